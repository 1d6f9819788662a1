namespace Quillfen.Game.Battle;

/// <param name="IsRunning">False for the order of a new turn, true for changes within one.</param>
public readonly record struct OrderAnnouncement(bool IsRunning, IReadOnlyList<BattleCharacter> Order);

/// <summary>
/// Who acts when. The order of a turn holds everybody once, the fastest first and who waits last; effects add actions
/// and take them away. Its first entry is whoever acts now.
/// </summary>
public sealed partial class BattleOrderModel
{
    private readonly List<BattleCharacter> _added = [];
    private bool _isNewTurn = true;

    /// <summary>The actions left in this turn.</summary>
    public List<BattleCharacter> BattleOrder { get; private set; } = [];

    public void Receive(AddOrderMessage message) => _added.Add(message.Character);

    public void Receive(RemoveOrderMessage message)
    {
        if (BattleOrder.Remove(message.Character))
        {
            _change?.OnNext(message.Character);
        }
    }

    /// <summary>Brings the order up to date and gives whoever acts now.</summary>
    public BattleCharacter DecideOrder()
    {
        var isNewTurn = _isNewTurn || !ExistUnActedCharacter();
        _isNewTurn = false;
        if (isNewTurn)
        {
            BattleOrder = [.. CreateOrderList(), .. BattleOrder];
        }

        var regular = BattleOrder.Count;
        if (_added.Count > 0)
        {
            BattleOrder.AddRange(_added.Distinct());
        }

        _added.Clear();
        RemoveFallen();
        if (!isNewTurn || BattleOrder.Count > regular)
        {
            BattleOrder = SortCharacterListByAgi(BattleOrder);
        }

        Announce(isRunning: !isNewTurn);
        BattleDataHolder.Instance.Effects?.PlayMoreTurnEffect();
        return BattleOrder[0];
    }

    /// <summary>Ends the turn: the next decision begins a new order.</summary>
    public void TurnEndDecideNextOrder()
    {
        _isNewTurn = true;
        AnnounceNext(isRunning: true);
    }

    /// <summary>
    /// Takes the actions of the fallen away. Whoever comes back to life in a later turn must not have them still.
    /// </summary>
    public void RemoveFallen()
    {
        _added.RemoveAll(character => !character.IsAlive);
        for (var index = BattleOrder.Count - 1; index >= 0; index--)
        {
            if (!BattleOrder[index].IsAlive)
            {
                Receive(new RemoveOrderMessage(BattleOrder[index]));
            }
        }
    }

    /// <summary>Whether anybody alive has an action left in this turn.</summary>
    public bool ExistUnActedCharacter() =>
        _added.Exists(character => character.IsAlive) || BattleOrder.Exists(character => character.IsAlive);

    /// <summary>Whether the combatant has still to act; whoever acts now counts.</summary>
    public bool IsBeforeSkillCharacter(int battleId)
    {
        foreach (var character in BattleOrder)
        {
            if (character.BattleId == battleId)
            {
                return true;
            }
        }

        return false;
    }

    public bool IsBeforeSkillCharacterWithoutSpecialBattleId(int battleId, int withoutBattleId) =>
        battleId != withoutBattleId && IsBeforeSkillCharacter(battleId);

    /// <summary>The actions left to a side, without those of one combatant.</summary>
    public int GetBeforeSkillCharacterWithoutSpecialBattleId(bool isEnemy, int battleId) =>
        BattleOrder.Count(character => character.IsEnemy == isEnemy && character.BattleId != battleId);

    private static List<BattleCharacter> CreateOrderList()
    {
        var entries = new List<Entry>();
        foreach (var character in BattleDataHolder.Instance.GetAllCharacter())
        {
            if (character.IsAlive)
            {
                entries.Add(new Entry(character, character.Data.GetModifiedAgi(), character.IsWait()));
            }
        }

        return Sort(entries);
    }

    /// <summary>The order by the agility that each combatant will have at each of its actions.</summary>
    private static List<BattleCharacter> SortCharacterListByAgi(List<BattleCharacter> order)
    {
        var entries = new List<Entry>(order.Count);
        foreach (var character in order)
        {
            var (earlier, agility) = (0, int.MaxValue);
            foreach (var entry in entries)
            {
                if (entry.Character == character)
                {
                    (earlier, agility) = (earlier + 1, entry.Agility);
                }
            }

            // A later action never comes before an earlier one.
            agility = Math.Min(agility, character.Data.GetSpecifiedTurnAfterAgi(earlier));
            entries.Add(new Entry(character, agility, character.IsWait()));
        }

        return Sort(entries);
    }

    private static List<BattleCharacter> Sort(List<Entry> entries)
    {
        entries.Sort();
        return entries.ConvertAll(entry => entry.Character);
    }

    /// <summary>Who waits comes last, then the slower, then the higher battle id.</summary>
    private readonly record struct Entry(BattleCharacter Character, int Agility, bool IsWait) : IComparable<Entry>
    {
        public int CompareTo(Entry other)
        {
            if (IsWait != other.IsWait)
            {
                return IsWait ? 1 : -1;
            }

            return Agility != other.Agility
                ? other.Agility.CompareTo(Agility)
                : Character.BattleId.CompareTo(other.Character.BattleId);
        }
    }
}
