/*
 * Draws the sidekick's icon and sets up the relation gain, which needs an own hero, a sidekick and
 * that sidekick's card. Otherwise the relation area is hidden.
 */
using Quillfen.Game.Character;
using Quillfen.Game.UI;

namespace Quillfen.Game.Battle;

/// <summary>The sidekick's half of a result banner: its icon and, for the player's own pair, their relation.</summary>
public sealed class RelationBannerDrawer : ExpGainDrawer
{
    [Fill] public SidekickSimpleIconObject SidekickIcon { get; set; } = null!;
    [Fill] public SceneObject RelationArea { get; set; } = null!;

    public Task Draw(UserBattleHero hero, UserBattleSidekick? sidekick, int getExp)
    {
        if (hero.SupportType == CardOwnerType.User && sidekick is not null && UserSidekickCard.FindInAnyRank(sidekick.CardId) is { } card)
        {
            // The level belongs to the pair of hero and sidekick, but its cap comes from the
            // sidekick's card.
            var level = UserFavorability.GetFavorability(hero, sidekick);
            DrawGain(level, SidekickCardExpMaster.RankMaxLv(card), SidekickCardExpMaster.GetNowLvExp(hero, sidekick), getExp);
        }
        else
        {
            RelationArea.ActiveSelf = false;
            HideGain();
        }

        // Separate from the gain: a guest's sidekick still shows its icon, and only a hero without
        // one hides it.
        SidekickIcon.Object.ActiveSelf = sidekick is not null;
        return sidekick is null ? Task.CompletedTask : SidekickIcon.CreateIcon(sidekick);
    }

    protected override int GetSpan(int level) => SidekickCardExpMaster.GetNextExp(level);
}
