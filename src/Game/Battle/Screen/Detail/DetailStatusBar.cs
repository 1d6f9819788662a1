using Quillfen.Game.Battle.SkillEffect;

namespace Quillfen.Game.Battle;

/// <summary>One status: its icon with the turns left, its name on the colour of its type, and what it does.</summary>
public sealed class DetailStatusBar : Component
{
    [Fill] public StatusIcon StatusIcon { get; set; } = null!;
    [Fill] public Text SkillName { get; set; } = null!;
    [Fill] public Text Description { get; set; } = null!;
    [Fill] public Panel NameFrame { get; set; } = null!;

    public void Draw(SkillEffectBase status)
    {
        var type = status.GetStatusType();
        SkillName.Value = status.GetStatusName();
        Description.Value = status.GetStatusDescription();
        StatusIcon.Draw(status);
        if (type is StatusType.Buff or StatusType.DeBuff)
        {
            NameFrame.Colors = [Theme.Current.Color(type == StatusType.Buff ? "value.buff" : "value.debuff")];
        }
    }
}
