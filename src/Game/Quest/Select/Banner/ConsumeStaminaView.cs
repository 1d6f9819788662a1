/*
 * Compares the quest's current cost with its original one and picks background, text colour and
 * outline from the result. A cost of 10 changed to 5 is highlighted, and so is a raised one.
 */
using SkiaSharp;

namespace Quillfen.Game.Questselect;

/// <summary>A quest's stamina cost, highlighted while a campaign changes it; hidden for a free quest.</summary>
public sealed class ConsumeStaminaView : Component
{
    [Fill] public SceneObject NormalBackGround { get; set; } = null!;
    [Fill] public SceneObject FixBackGround { get; set; } = null!;
    [Fill] public Text StaminaValue { get; set; } = null!;
    [Fill] public SKColor NormalColor { get; set; }
    [Fill] public SKColor FixColor { get; set; }

    public void Draw(QuestMaster quest)
    {
        var isOverwritten = quest.NeedStamina != quest.OriginalNeedStamina;
        // Tests the current cost, so a quest whose cost has dropped from 10 to 0 is hidden,
        // highlight included.
        Object.ActiveSelf = quest.NeedStamina > 0;
        (NormalBackGround.ActiveSelf, FixBackGround.ActiveSelf) = (!isOverwritten, isOverwritten);
        StaminaValue.Color = isOverwritten ? FixColor : NormalColor;
        StaminaValue.Outline = Theme.Current.Outline(isOverwritten ? "Normal" : "Black");
        StaminaValue.SetNumber(quest.NeedStamina);
    }
}
