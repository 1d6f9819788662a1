namespace Quillfen.Game.Battle;

// The popups that differ only in their style.

/// <summary>A hit that is harder or softer than a plain one has its own size and colours.</summary>
public sealed class DamagePopup : BattlePopupBase
{
    public override void Set(BattlePopupInfo info)
    {
        SetStyle(info switch
        {
            DamagePopupInfo { TotalMult: > 1 } => "strong",
            DamagePopupInfo { TotalMult: < 1 } => "weak",
            _ => "damage",
        });
        base.Set(info);
    }
}

public sealed class HealPopup : BattlePopupBase
{
    protected override void OnCreated() => SetStyle("heal");
}

/// <summary>The name of a passive skill.</summary>
public sealed class EquipSkillPopup : BattlePopupBase
{
    protected override void OnCreated() => SetStyle("neutral");
}

/// <summary>A word such as that for a critical hit or a dodge.</summary>
public sealed class GeneralPopup : BattlePopupBase
{
    protected override void OnCreated() => SetStyle("word");
}
