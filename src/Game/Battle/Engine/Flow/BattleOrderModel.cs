namespace Quillfen.Game.Battle;

/// <param name="IsRunning">False for the order of a new turn, true for changes within one.</param>
public readonly record struct OrderAnnouncement(bool IsRunning, IReadOnlyList<BattleCharacter> Order);

/// <summary>
/// Who acts when. The order of a turn holds everybody once, the fastest first and who waits last; effects add actions
/// and take them away. Its first entry is whoever acts now.
/// </summary>
public sealed partial class BattleOrderModel
{
    readonly List<BattleCharacter> added = [];
    bool isNewTurn = true;

    /// <summary>The actions left in this turn.</summary>
    public List<BattleCharacter> BattleOrder { get; private set; } = [];

    public void Receive(AddOrderMessage message) => added.Add(message.Character);

    public void Receive(RemoveOrderMessage message)
    {
        if (BattleOrder.Remove(message.Character)) change?.OnNext(message.Character);
    }

    /// <summary>Brings the order up to date and gives whoever acts now.</summary>
    public BattleCharacter DecideOrder()
    {
        var wasNewTurn = isNewTurn;
        isNewTurn = false;
        if (wasNewTurn) BattleOrder = [.. CreateOrderList(), .. BattleOrder];
        var regular = BattleOrder.Count;
        BattleOrder.AddRange(added.Distinct());
        added.Clear();
        foreach (var fallen in BattleOrder.Where(character => !character.IsAlive).ToArray())
            Receive(new RemoveOrderMessage(fallen));
        if (!wasNewTurn || BattleOrder.Count > regular) BattleOrder = SortCharacterListByAgi(BattleOrder);
        Announce(isRunning: !wasNewTurn);
        BattleDataHolder.Instance.Effects?.PlayMoreTurnEffect();
        return BattleOrder[0];
    }

    /// <summary>Ends the turn: the next decision begins a new order.</summary>
    public void TurnEndDecideNextOrder()
    {
        isNewTurn = true;
        AnnounceNext(isRunning: true);
    }

    /// <summary>Whether anybody alive has an action left in this turn.</summary>
    public bool ExistUnActedCharacter() =>
        added.Exists(character => character.IsAlive) || BattleOrder.Exists(character => character.IsAlive);

    /// <summary>Whether the combatant has still to act; whoever acts now counts.</summary>
    public bool IsBeforeSkillCharacter(int battleId)
    {
        foreach (var character in BattleOrder)
            if (character.BattleId == battleId)
                return true;
        return false;
    }

    public bool IsBeforeSkillCharacterWithoutSpecialBattleId(int battleId, int withoutBattleId) =>
        battleId != withoutBattleId && IsBeforeSkillCharacter(battleId);

    /// <summary>The actions left to a side, without those of one combatant.</summary>
    public int GetBeforeSkillCharacterWithoutSpecialBattleId(bool isEnemy, int battleId) =>
        BattleOrder.Count(character => character.IsEnemy == isEnemy && character.BattleId != battleId);

    static List<BattleCharacter> CreateOrderList() => Sort(
        BattleDataHolder.Instance.GetLivingCharacters()
            .Select(character => new Entry(character, character.Data.GetModifiedAgi(), character.IsWait())));

    /// <summary>The order by the agility that each combatant will have at each of its actions.</summary>
    static List<BattleCharacter> SortCharacterListByAgi(List<BattleCharacter> order)
    {
        var entries = new List<Entry>(order.Count);
        foreach (var character in order)
        {
            var (earlier, agility) = (0, int.MaxValue);
            foreach (var entry in entries)
                if (entry.Character == character)
                    (earlier, agility) = (earlier + 1, entry.Agility);

            // A later action never comes before an earlier one.
            agility = Math.Min(agility, character.Data.GetSpecifiedTurnAfterAgi(earlier));
            entries.Add(new Entry(character, agility, character.IsWait()));
        }
        return Sort(entries);
    }

    static List<BattleCharacter> Sort(IEnumerable<Entry> entries) =>
    [
        .. entries
            .OrderBy(entry => entry.IsWait)
            .ThenByDescending(entry => entry.Agility)
            .ThenBy(entry => entry.Character.BattleId)
            .Select(entry => entry.Character),
    ];

    readonly record struct Entry(BattleCharacter Character, int Agility, bool IsWait);
}
