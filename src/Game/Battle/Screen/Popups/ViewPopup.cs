namespace Quillfen.Game.Battle;

/// <summary>The change of the View gauge, which hops beside the counter. It belongs to no pool.</summary>
public sealed class ViewPopup : BattlePopupBase
{
    private const float JumpHeight = 0.3f * Screen.PixelsPerUnit;
    private const float JumpSeconds = 0.5f;

    private Tween? _jump;

    public override void Emit()
    {
        _jump?.Complete();
        Object.ActiveSelf = true;
        _jump = Text.Place.JumpTo(Text.Place.Position, JumpHeight, JumpSeconds).Then(() => Object.ActiveSelf = false);
    }
}
