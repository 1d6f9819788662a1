namespace Quillfen.Game.Tutorial;

/// <summary>A page that ends when any window opens or closes.</summary>
public sealed class TutorialTapWindow : TutorialWindow
{
    protected override void OnStarted() => EndWith<WindowMessage>();
}
