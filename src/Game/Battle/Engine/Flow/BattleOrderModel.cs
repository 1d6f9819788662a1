namespace Quillfen.Game.Battle;

/// <param name="IsRunning">False for the order of a new turn, true for changes within one.</param>
public readonly record struct OrderAnnouncement(bool IsRunning, IReadOnlyList<BattleCharacter> Order);

/// <summary>
/// The turn order. Each combatant appears once per turn, fastest first and waiting ones last; effects add and remove
/// actions. The first entry is the current actor.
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

    /// <summary>Updates the order and returns the current actor.</summary>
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
    /// Removes the actions of dead combatants, so that one revived in a later turn does not keep them.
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

    /// <summary>The combatant's actions left in this turn, the one under way included.</summary>
    public int CountActions(BattleCharacter character) => BattleOrder.Count(other => other == character);

    /// <summary>Whether the combatant has yet to act; true for the current actor too.</summary>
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

    internal void Save(BattleProgress progress) =>
        progress.GrantedTurns = _added.ConvertAll(character => character.BattleId);

    internal void Restore(BattleProgress progress) =>
        _added.AddRange(progress.GrantedTurns.Select(id => BattleProgress.Find(id)).OfType<BattleCharacter>());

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

    /// <summary>Sorts by: waiting combatants last, then higher agility first, then lower battle id first.</summary>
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
