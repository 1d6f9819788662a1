/*
 * Limits a team slot to heroes of listed stock ids and to sidekicks with listed card ids. Both
 * filters copy their list when first requested and are then kept, so the lists must be filled
 * beforehand; later calls change just the team whose members are marked.
 */
using Quillfen.Game.Cards;

namespace Quillfen.Game.Data;

/// <summary>Restricts the slot to certain characters and to certain sidekicks.</summary>
[JsonObject(MemberSerialization.OptIn)]
[JsonConverter(typeof(DefaultJsonConverter))]
public class UserCardStockFixed : TeamConditionBase
{
    private UserHeroCardFixFilter? _heroCardFilter;
    private UserSidekickCardFixFilter? _sidekickCardFilter;

    [JsonProperty("heroCardStockIds")] public List<int> HeroCardStockIds { get; set; } = [];
    [JsonProperty("sidekickCardIds")] public List<int> SidekickCardIds { get; set; } = [];

    public override ISelectorFilter? GetHeroCardFilter(UserTeam selectedTeam) =>
        (_heroCardFilter ??= new UserHeroCardFixFilter(HeroCardStockIds)).SetSelectedTeam(selectedTeam);

    public override ISelectorFilter? SidekickCardFilter(UserTeam selectedTeam) =>
        (_sidekickCardFilter ??= new UserSidekickCardFixFilter(SidekickCardIds)).SetSelectedTeam(selectedTeam);

    public override TeamPositionInfoBase GetTeamPositionInfo(int positionId) =>
        new UserCardStockFixedPositionInfo(positionId, this);

    public sealed class UserHeroCardFixFilter(IEnumerable<int> stockIds)
        : HeroConstraintFilter(FilterKind.HeroStockFixConstraintFilter)
    {
        public List<int> FixCardStockIds { get; } = [.. stockIds];

        /// <summary>
        /// Compares the stock id, not the card id, so different cards of one stock all pass. With
        /// ids 3 and 5, a card of stock 5 stays visible and one of stock 4 is hidden.
        /// </summary>
        protected override bool IsAllowed(UserHeroCard card) => FixCardStockIds.Contains(card.StockId);
    }
}
