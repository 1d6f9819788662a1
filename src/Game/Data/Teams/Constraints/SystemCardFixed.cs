/*
 * Describes a team slot whose hero the quest supplies, and hands out the picker filters and
 * position info for it. Each filter is built on first request and then kept; later requests just
 * point the same instance at the team passed in, so it marks cards of the latest team.
 */
using Quillfen.Game.Cards;

namespace Quillfen.Game.Data;

/// <summary>The quest supplies the hero for this slot.</summary>
[JsonObject(MemberSerialization.OptIn)]
[JsonConverter(typeof(DefaultJsonConverter))]
public class SystemCardFixed : TeamConditionBase
{
    private UserHeroCardFixFilter? _heroCardFilter;
    private UserSidekickCardFixFilter? _sidekickCardFilter;

    [JsonProperty("systemHeroCard")] public SupportHeroCard? SystemCard { get; set; }

    /// <summary>Whether the player may give the hero a sidekick of their own.</summary>
    [JsonProperty("userSidekickEnable")] public bool UserSidekickEnable { get; set; }

    [JsonProperty("userSidekickFavorability")] public int UserSidekickFavorability { get; set; }
    [JsonProperty("sidekickCardIds")] public List<int> SidekickCardIds { get; set; } = [];

    public override ISelectorFilter? GetHeroCardFilter(UserTeam selectedTeam) =>
        (_heroCardFilter ??= new UserHeroCardFixFilter()).SetSelectedTeam(selectedTeam);

    /// <summary>
    /// The filter copies SidekickCardIds when it is first built, so the list must be filled before
    /// this call; later changes to it have no effect. An empty list hides all sidekicks.
    /// </summary>
    public override ISelectorFilter? SidekickCardFilter(UserTeam selectedTeam) =>
        (_sidekickCardFilter ??= new UserSidekickCardFixFilter(SidekickCardIds)).SetSelectedTeam(selectedTeam);

    public override TeamPositionInfoBase GetTeamPositionInfo(int positionId) =>
        new SystemCardPositionInfo(positionId, this);

    /// <summary>Hides all of the player's heroes.</summary>
    public sealed class UserHeroCardFixFilter() : HeroConstraintFilter(FilterKind.SystemCardFixFilter)
    {
        /// <summary>
        /// Refusing a card here makes the inherited Filtering return true, which means hide.
        /// </summary>
        protected override bool IsAllowed(UserHeroCard card) => false;
    }
}
