using Quillfen.Game.Cards;

namespace Quillfen.Game.Data;

/// <summary>The slot for a support hero.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public class SupportCardSet : TeamConditionBase
{
    public override ISelectorFilter? GetHeroCardFilter(UserTeam selectedTeam) => null;

    public override ISelectorFilter? SidekickCardFilter(UserTeam selectedTeam) => null;

    public override TeamPositionInfoBase GetTeamPositionInfo(int positionId) => new SupportCardPositionInfo(positionId);
}

/// <summary>The slot must stay empty, so no picker opens and no filter is needed.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public class NoCardSet : TeamConditionBase
{
    public override ISelectorFilter? GetHeroCardFilter(UserTeam selectedTeam) => throw new NotSupportedException();

    public override ISelectorFilter? SidekickCardFilter(UserTeam selectedTeam) => throw new NotSupportedException();

    public override TeamPositionInfoBase GetTeamPositionInfo(int positionId) => new NoCardSetPositionInfo(positionId);
}
