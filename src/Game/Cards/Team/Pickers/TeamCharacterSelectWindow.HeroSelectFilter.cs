/*
 * Decides which heroes a position's picker leaves out: Filtering returns true for a card to hide.
 * Choosing a hero that is already in the team swaps the two, so besides the current hero and the
 * sidekick's character it tests what the swap would do to the other position. BlackOut marks the
 * player's own heroes that are in the team.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.UI;

namespace Quillfen.Game.TeamEdit;

public partial class TeamCharacterSelectWindow
{
    /// <summary>Hides the heroes that can't go into a position of the team.</summary>
    public class HeroSelectFilter(UserTeam team, int cardId, int sidekickId) : ISelectorFilter
    {
        /// <summary>
        /// 0 for an empty position, which IsCharacterOf treats as no match.
        /// </summary>
        private readonly int _heroCharacterId = CardMaster.Find(cardId)?.CharacterId ?? 0;
        private readonly int _sidekickCharacterId = SidekickMaster.Find(sidekickId)?.CharacterId ?? 0;

        public FilterKind FilterKind => FilterKind.DefaultHeroFilter;

        public bool Filtering<T>(T item) =>
            item is UserHeroCard card
            && (card.CardId == cardId
                || IsCharacterOf(card.CharacterId, _sidekickCharacterId)
                || WouldBringHeroToItself(card)
                || WouldBreakOtherRule(card)
                || IsFixed(card));

        public void BlackOut(int id, IconObject icon)
        {
            if (team.GetTeamHero().Exists(card => card.CardId == id && card.Owner == CardOwnerType.User))
            {
                icon.Selected?.ActiveSelf = true;
            }
        }

        // The swap would move the current hero to the chosen card's position, whose sidekick may be the same character.
        private bool WouldBringHeroToItself(UserHeroCard card) => team.Positions.Exists(position =>
            position.GetHeroCard()?.CardId == card.CardId
            && IsCharacterOf(position.GetSidekickCard()?.CharacterId ?? 0, _heroCharacterId));

        /// <summary>
        /// An empty position has no current hero to send back, so this rule then hides nothing.
        /// </summary>
        private bool WouldBreakOtherRule(UserHeroCard card) =>
            UserHeroCard.FindInAnyRank(cardId) is { } current && team.Positions.OfType<UserCardPositionInfo>()
                .Any(position => position.HeroCardId == card.CardId && !position.Allows(current, team));

        private bool IsFixed(UserHeroCard card) => team.Positions.Exists(position =>
            position is UserCardFixedPositionInfo && position.GetHeroCard()?.CardId == card.CardId);

        /// <summary>
        /// Without the check for 0, a picker on an empty position would hide the heroes that stand
        /// in the team without a sidekick, as 0 would equal 0.
        /// </summary>
        private static bool IsCharacterOf(int characterId, int wantedId) => wantedId != 0 && characterId == wantedId;
    }
}
