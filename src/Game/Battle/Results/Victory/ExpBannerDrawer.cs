/*
 * Draws the hero's icon and level, and sets up the experience gain for the player's own heroes
 * only. The bar's current state comes from the player's card, while a guest's level comes from the
 * battle data.
 */
using Quillfen.Game.Character;
using Quillfen.Game.UI;

namespace Quillfen.Game.Battle;

/// <summary>The hero's half of a result banner: icon, level and experience.</summary>
public sealed class ExpBannerDrawer : ExpGainDrawer
{
    [Fill] public HeroSimpleIconObject HeroIcon { get; set; } = null!;

    /// <summary>Marks a hero that is not the player's own.</summary>
    [Fill] public SceneObject GuestMark { get; set; } = null!;

    public Task Draw(UserBattleHero character, int getExp)
    {
        var isOwn = character.SupportType == CardOwnerType.User;
        GuestMark.ActiveSelf = !isOwn;
        // An own hero whose card is not found also takes the else branch: level without gain, and
        // no guest mark.
        if (isOwn && UserHeroCard.FindInAnyRank(character.CardId) is { } hero)
        {
            DrawGain(hero.Level, HeroCardExpMaster.RankMaxLv(hero), HeroCardExpMaster.GetNowLvExp(hero), getExp);
        }
        else
        {
            LvValueText?.Value = LvNotation(character.Level);
            HideGain();
        }

        return HeroIcon.CreateIconAsync(character);
    }

    public override string LvNotation(int lv) => $"{GameText.Get("UI_LV")}:{base.LvNotation(lv)}";

    protected override int GetSpan(int level) => HeroCardExpMaster.GetNextExp(level);
}
