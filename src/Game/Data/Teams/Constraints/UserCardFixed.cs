/*
 * Ties a team slot to one hero card id while leaving the sidekick free. The hero filter takes the
 * id when first requested and is reused from then on, so HeroCardId has to be set before that.
 */
using Quillfen.Game.Cards;

namespace Quillfen.Game.Data;

/// <summary>Requires one specific card of the player in this slot.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public class UserCardFixed : TeamConditionBase
{
    private UserHeroCardFixFilter? _heroCardFilter;

    [JsonProperty("heroCardId")] public int HeroCardId { get; set; }

    public override ISelectorFilter? GetHeroCardFilter(UserTeam selectedTeam) =>
        (_heroCardFilter ??= new UserHeroCardFixFilter(HeroCardId)).SetSelectedTeam(selectedTeam);

    public override ISelectorFilter? SidekickCardFilter(UserTeam selectedTeam) => null;

    public override TeamPositionInfoBase GetTeamPositionInfo(int positionId) =>
        new UserCardFixedPositionInfo(positionId, this);

    public sealed class UserHeroCardFixFilter(int fixCardId)
        : HeroConstraintFilter(FilterKind.HeroCardFixConstraintFilter)
    {
        public int FixCardId { get; } = fixCardId;

        /// <summary>With no fixed card set, nothing is hidden.</summary>
        public override bool Filtering<T>(T item) => FixCardId != 0 && base.Filtering(item);

        /// <summary>
        /// With FixCardId 7, card 7 gives true and stays visible, while card 8 gives false and is
        /// hidden. With 0, Filtering returns before it gets here.
        /// </summary>
        protected override bool IsAllowed(UserHeroCard card) => card.CardId == FixCardId;
    }
}
