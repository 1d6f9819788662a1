namespace Quillfen.Game.Battle;

/// <summary>A hit that is harder or softer than a plain one has its own size and colours.</summary>
public sealed class DamagePopup : BattlePopupBase
{
    public override void Set(BattlePopupInfo info)
    {
        SetStyle(info switch
        {
            NumberPopupInfo { TotalMult: > 1 } => "strong",
            NumberPopupInfo { TotalMult: < 1 } => "weak",
            _ => "damage",
        });
        base.Set(info);
    }
}
