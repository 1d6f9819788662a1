namespace Quillfen.Game.Framework;

/// <summary>A message popup that needs no code of its own; it plays the default open animation.</summary>
public class CommonPopupMessageWindow : WindowBase
{
    public override void Initialization(WindowMessage message) => OpenWindowAction().Forget();
}
