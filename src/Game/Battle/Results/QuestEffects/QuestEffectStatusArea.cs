/*
 * Draws the summary and the icons for one side, buffs or debuffs, of a quest's effects. Buffs read
 * ON as soon as one was selected, while debuffs show how many of them were.
 */
using Quillfen.Game.Character.Detail;
using Quillfen.Game.Quest.QuestEffect;

namespace Quillfen.Game.Battle.QuestEffectBattle;

/// <summary>Sums up a quest's buffs or its debuffs. The icons of those that were off are dimmed.</summary>
public sealed class QuestEffectStatusArea : Component
{
    [Fill] public Text Number { get; set; } = null!;
    [Fill] public SceneObject IconArea { get; set; } = null!;
    [Fill] public Template Icon { get; set; } = null!;

    /// <summary>Shown when every debuff was on.</summary>
    [Fill] public SceneObject Perfect { get; set; } = null!;

    public void DrawStatus(List<QuestEffectStatus> effects, bool isBuff)
    {
        var selected = effects.Count(effect => effect.IsSelected);
        var count = FormattableString.Invariant($"{selected}/{effects.Count}");
        // Must be set before the number, which reads it back to choose the colour: 3 of 3 debuffs
        // gives a coloured 3/3, 2 of 3 a plain 2/3.
        Perfect.ActiveSelf = !isBuff && selected == effects.Count;
        Number.Value = isBuff ? (selected > 0 ? "ON" : "OFF")
            : Perfect.ActiveSelf ? $"<color=#e08f50>{count}</color>"
            : count;
        effects.ForEach(DrawIcon);
    }

    private void DrawIcon(QuestEffectStatus effect)
    {
        var icon = Icon.Create<SkillIconObject>(IconArea);
        icon.CreateIcon(effect.SkillId);
        icon.Button.Interactable = effect.IsSelected;
        // An icon without a BlackOut object is left as it is.
        icon.BlackOut?.ActiveSelf = !effect.IsSelected;
    }
}
