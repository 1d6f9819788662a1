/*
 * Picks the combatants that a scripted skill reaches. The range gathers candidates from the
 * running battle, and the living ones that IsTarget accepts remain; TargetTeamCondition alone
 * skips this filter. BattleEventCondition joins the results of its conditions, so they add up
 * rather than restrict each other, and a combatant matched by two of them is listed twice.
 */
namespace Quillfen.Game.Battle;

/// <summary>
/// Team and Enemy are the fixed sides of the battle, whoever is acting. None, which also applies
/// when the data gives no range, selects nobody.
/// </summary>
public enum TargetRange
{
    None = 0,
    Team = 1,
    Enemy = 2,
    All = 3,
    Own = 4,
}

/// <summary>Selects the targets of a scripted event.</summary>
[JsonObject(MemberSerialization.OptIn)]
[JsonConverter(typeof(TargetConditionConverter))]
public abstract class TargetConditionBase
{
    [JsonProperty("range")] public TargetRange Range { get; set; }

    /// <summary>
    /// Deferred: life and traits are checked when the result is enumerated, not when this is
    /// called. Living reserves can pass too.
    /// </summary>
    public virtual IEnumerable<BattleCharacter> DecideTarget() =>
        GetRangeCharacter().Where(character => character.IsAlive && IsTarget(character));

    protected abstract bool IsTarget(BattleCharacter character);

    /// <summary>Includes dead combatants and reserves.</summary>
    protected IEnumerable<BattleCharacter> GetRangeCharacter()
    {
        var battle = BattleDataHolder.Instance;
        // The field comes before the reserve, and with All the enemies before the team. Own is the
        // first living member in order of entry: if the first of three has fallen, it is the
        // second. Subclasses filter after that choice, so a stock id that only the third has then
        // finds nobody.
        return Range switch
        {
            TargetRange.Team => battle.TeamList.Union(battle.SubTeamList),
            TargetRange.Enemy => battle.EnemyList.Union(battle.SubEnemyList),
            TargetRange.All => battle.GetAllCharacter().Union(battle.SubTeamList).Union(battle.SubEnemyList),
            TargetRange.Own => battle.TeamList.Where(member => member.IsAlive).Take(1),
            _ => [],
        };
    }
}

public sealed class TargetConditionConverter() : FamilyConverter<TargetConditionBase>(Classes)
{
    private static readonly Dictionary<string, Type> Classes = new()
    {
        ["TargetTeamCondition"] = typeof(TargetTeamCondition),
        ["TargetCardStockIdCondition"] = typeof(TargetCardStockIdCondition),
        ["TargetSidekickStockIdCondition"] = typeof(TargetSidekickStockIdCondition),
        ["TargetStockIdCondition"] = typeof(TargetStockIdCondition),
        ["TargetRoleCondition"] = typeof(TargetRoleCondition),
        ["TargetOfficeCondition"] = typeof(TargetOfficeCondition),
        ["TargetBaseRankCondition"] = typeof(TargetBaseRankCondition),
    };
}

/// <summary>Everybody, the fallen included.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class TargetTeamCondition : TargetConditionBase
{
    public override IEnumerable<BattleCharacter> DecideTarget() => GetRangeCharacter();

    protected override bool IsTarget(BattleCharacter character) => true;
}

[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class TargetCardStockIdCondition : TargetConditionBase
{
    [JsonProperty("stockId")] public int StockId { get; set; }

    protected override bool IsTarget(BattleCharacter character) => character.StockId == StockId;
}

[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class TargetSidekickStockIdCondition : TargetConditionBase
{
    [JsonProperty("stockId")] public int StockId { get; set; }

    /// <summary>
    /// Without a sidekick the left side is null, which equals no number, so the combatant is left
    /// out.
    /// </summary>
    protected override bool IsTarget(BattleCharacter character) => character.Sidekick?.StockId == StockId;
}

/// <summary>The hero or its sidekick.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class TargetStockIdCondition : TargetConditionBase
{
    [JsonProperty("stockId")] public int StockId { get; set; }

    protected override bool IsTarget(BattleCharacter character) =>
        character.Sidekick?.StockId == StockId || character.StockId == StockId;
}

[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class TargetRoleCondition : TargetConditionBase
{
    [JsonProperty("roles")] public List<CharacterRole> Roles { get; set; } = [];

    /// <summary>
    /// An empty list selects nobody; it does not stand for every role.
    /// </summary>
    protected override bool IsTarget(BattleCharacter character) => Roles.Contains(character.Data.Role);
}

[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class TargetOfficeCondition : TargetConditionBase
{
    [JsonProperty("offices")] public List<int> Offices { get; set; } = [];

    protected override bool IsTarget(BattleCharacter character) => Offices.Contains(character.Data.AffiliationOfficeId);
}

[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class TargetBaseRankCondition : TargetConditionBase
{
    [JsonProperty("baseRanks")] public List<int> BaseRanks { get; set; } = [];

    /// <summary>
    /// The rank is looked up in the card master by stock id, not read from the combatant's data as
    /// role and office are.
    /// </summary>
    protected override bool IsTarget(BattleCharacter character) =>
        BaseRanks.Contains(CardMaster.GetBaseRarity(character.StockId));
}
