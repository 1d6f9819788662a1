/*
 * Splits the effects it is given into debuffs and buffs and creates a banner for each in the
 * matching area. An area without effects shows its text instead. The window passes in only the
 * selected effects, so those that were off get no banner.
 */
using Quillfen.Game.Quest.QuestEffect;

namespace Quillfen.Game.Battle.QuestEffectBattle;

/// <summary>The home button, and a banner for each quest effect that was on.</summary>
public sealed class QuestEffectBattleResultPresenter : BattleResultPresenter
{
    [Fill] public Template Banner { get; set; } = null!;
    [Fill] public SceneObject BuffContentArea { get; set; } = null!;
    [Fill] public SceneObject DebuffContentArea { get; set; } = null!;
    [Fill] public SceneObject BuffEmptyText { get; set; } = null!;
    [Fill] public SceneObject DebuffEmptyText { get; set; } = null!;

    public void Initialization(List<QuestEffectStatus> selected)
    {
        DrawBanners(selected.FindAll(effect => !effect.IsBuff), DebuffContentArea, DebuffEmptyText);
        DrawBanners(selected.FindAll(effect => effect.IsBuff), BuffContentArea, BuffEmptyText);
    }

    private void DrawBanners(List<QuestEffectStatus> effects, SceneObject area, SceneObject emptyText)
    {
        emptyText.ActiveSelf = effects.Count == 0;
        // Banners are added and none removed, so a second call would repeat them.
        effects.ForEach(effect => Banner.Create<QuestEffectBanner>(area).DrawBanner(effect));
    }
}
