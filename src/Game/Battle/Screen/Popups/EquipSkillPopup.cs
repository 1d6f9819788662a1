namespace Quillfen.Game.Battle;

/// <summary>The name of a passive skill.</summary>
public sealed class EquipSkillPopup : BattlePopupBase
{
    protected override void OnCreated() => SetStyle("passive");
}
