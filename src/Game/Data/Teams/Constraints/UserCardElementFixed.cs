/*
 * Limits a team slot to heroes whose element is listed and to sidekicks whose id is listed. The
 * deserialised lists feed two filters, built on first request and reused afterwards with the team
 * of the latest call. The position info gets this constraint itself instead of a copy.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.Character;

namespace Quillfen.Game.Data;

/// <summary>Restricts the slot to heroes of certain elements and to certain sidekicks.</summary>
[JsonObject(MemberSerialization.OptIn)]
[JsonConverter(typeof(DefaultJsonConverter))]
public class UserCardElementFixed : TeamConditionBase
{
    private UserHeroCardFixFilter? _heroCardFilter;
    private UserSidekickCardFixFilter? _sidekickCardFilter;

    [JsonProperty("elements")] public List<Element> Elements { get; set; } = [];
    [JsonProperty("sidekickCardIds")] public List<int> SidekickCardIds { get; set; } = [];

    /// <summary>
    /// Elements is copied into the filter on the first call, so it must be set by then.
    /// </summary>
    public override ISelectorFilter? GetHeroCardFilter(UserTeam selectedTeam) =>
        (_heroCardFilter ??= new UserHeroCardFixFilter(Elements)).SetSelectedTeam(selectedTeam);

    public override ISelectorFilter? SidekickCardFilter(UserTeam selectedTeam) =>
        (_sidekickCardFilter ??= new UserSidekickCardFixFilter(SidekickCardIds)).SetSelectedTeam(selectedTeam);

    public override TeamPositionInfoBase GetTeamPositionInfo(int positionId) =>
        new UserCardElementFixedPositionInfo(positionId, this);

    public sealed class UserHeroCardFixFilter(IEnumerable<Element> elements)
        : HeroConstraintFilter(FilterKind.HeroElementConstraintFilter)
    {
        public List<Element> FixElements { get; } = [.. elements];

        /// <summary>
        /// A match keeps the card visible, since Filtering negates this result. With an empty list
        /// nothing matches and all heroes are hidden.
        /// </summary>
        protected override bool IsAllowed(UserHeroCard card) => FixElements.Contains(card.Element);
    }
}
