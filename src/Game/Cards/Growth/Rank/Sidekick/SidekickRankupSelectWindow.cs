using Quillfen.Game.Cards;
using Quillfen.Game.Character;
using Quillfen.Game.TeamEdit;
using Quillfen.Game.UI;

namespace Quillfen.Game.Powerup;

/// <summary>Chooses the sidekick to rank up.</summary>
public sealed class SidekickRankupSelectWindow : PowerUpSidekickSelectWindowBase
{
    protected override void OpenCardSelector() =>
        Selector.OpenSidekickSelector(new SidekickRankUpFilter(), EventMaster.GetInSessionQuestBonuses());

    protected override void SelectCardAct(int cardId) => WindowMessage.CreateRankUpSidekickWindow(SceneName, cardId).Publish();

    /// <summary>Covers the sidekicks at the last rank, and those for which the player holds no heart.</summary>
    public sealed class SidekickRankUpFilter() : SelectorFilter(FilterKind.DefaultRankUpSidekickFilter)
    {
        public override void BlackOut(int id, IconObject icon)
        {
            if (icon is SidekickIconObject && UserSidekickCard.FindInAnyRank(id) is { } sidekick)
            {
                icon.BlackOut?.ActiveSelf = sidekick.RemainLevelZone == 0 || !sidekick.HasHearts();
            }
        }

        protected override bool Hides(int id) => !UserSidekickCard.HasCard(id);
    }
}
