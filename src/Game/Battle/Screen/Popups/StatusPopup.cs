/*
 * Colours the text by the kind of status and loads the icon, which then fades along with the text.
 */
namespace Quillfen.Game.Battle;

/// <summary>The icon and name of a status that a combatant has received.</summary>
public sealed class StatusPopup : BattlePopupBase
{
    [Fill] public Image IconImage { get; set; } = null!;

    public override void Set(BattlePopupInfo info)
    {
        var status = ((StatusPopupInfo)info).SkillEffect;
        SetStyle(status.GetStatusType() switch
        {
            StatusType.DeBuff => "bad",
            StatusType.Buff => "good",
            _ => "neutral",
        });
        base.Set(info);

        var icon = status.GetIconFileName();
        // Relies on base.Set having filled Text; a view reused for a status without name or icon
        // hides the old picture.
        IconImage.Object.ActiveSelf = Text.Value != "" && icon != "";
        if (IconImage.Object.ActiveSelf)
        {
            ResourceLoader.AsyncSpriteLoad(IconImage, icon, this);
        }
    }

    protected override void SetAlpha(float alpha) => Text.Alpha = IconImage.Alpha = alpha;
}
