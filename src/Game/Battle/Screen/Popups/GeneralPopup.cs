namespace Quillfen.Game.Battle;

/// <summary>A word such as that for a critical hit or a dodge.</summary>
public sealed class GeneralPopup : BattlePopupBase
{
    protected override void OnCreated() => SetStyle("word");
}
