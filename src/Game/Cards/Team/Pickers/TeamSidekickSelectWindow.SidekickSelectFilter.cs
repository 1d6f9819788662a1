using Quillfen.Game.Cards;
using Quillfen.Game.UI;

namespace Quillfen.Game.TeamEdit;

public partial class TeamSidekickSelectWindow
{
    /// <summary>Hides the sidekicks that can't go into a position of the team.</summary>
    public class SidekickSelectFilter(UserTeam team, int sidekickId, int heroId) : ISelectorFilter
    {
        private readonly int _heroCharacterId = CardMaster.Find(heroId)?.CharacterId ?? 0;

        public FilterKind FilterKind => FilterKind.DefaultSidekickFilter;

        public bool Filtering<T>(T item) => item is int id && (id == sidekickId || IsTheHero(id) || WouldBreakOtherRule(id));

        public void BlackOut(int id, IconObject icon)
        {
            if (team.GetTeamSidekick().Exists(card => card.CardId == id))
            {
                icon.Selected?.ActiveSelf = true;
            }
        }

        // The swap would move the current sidekick to the chosen card's position.
        private bool WouldBreakOtherRule(int id) => sidekickId != 0 && team.Positions.OfType<UserCardPositionInfo>()
            .Any(position => position.SidekickCardId == id && !position.AllowsSidekick(sidekickId, team));

        private bool IsTheHero(int id) =>
            _heroCharacterId != 0 && SidekickMaster.Find(id)?.CharacterId == _heroCharacterId;
    }
}
