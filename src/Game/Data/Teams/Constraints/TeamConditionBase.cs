using Quillfen.Game.Cards;

namespace Quillfen.Game.Data;

/// <summary>A quest's rule for one slot of the team.</summary>
[JsonObject(MemberSerialization.OptIn)]
[JsonConverter(typeof(TeamConstraintBaseConverter))]
public abstract class TeamConditionBase
{
    protected TeamConditionBase() => ClassName = GetType().Name;

    [JsonProperty("class")] public string ClassName { get; set; }

    public virtual bool IsCardSelectable { get; set; } = true;

    /// <summary>The filter of the hero picker; null to show all cards.</summary>
    public abstract ISelectorFilter? GetHeroCardFilter(UserTeam selectedTeam);

    /// <summary>The filter of the sidekick picker; null to show all cards.</summary>
    public abstract ISelectorFilter? SidekickCardFilter(UserTeam selectedTeam);

    public abstract TeamPositionInfoBase GetTeamPositionInfo(int positionId);
}

public sealed class TeamConstraintBaseConverter() : FamilyConverter<TeamConditionBase>(Classes)
{
    private static readonly Dictionary<string, Type> Classes = new()
    {
        ["UserCardFixed"] = typeof(UserCardFixed),
        ["UserCardStockFixed"] = typeof(UserCardStockFixed),
        ["UserCardElementFixed"] = typeof(UserCardElementFixed),
        ["SystemCardFixed"] = typeof(SystemCardFixed),
        ["UserCardLevelFixed"] = typeof(UserCardLevelFixed),
        ["RoguelikeUserCardSet"] = typeof(RoguelikeUserCardSet),
        ["SupportCardSet"] = typeof(SupportCardSet),
        ["NoCardSet"] = typeof(NoCardSet),
    };
}
