namespace Quillfen.Game.Tutorial;

/// <summary>A page that ends when a scene change is requested.</summary>
public sealed class HomeTutorialTapWindow : TutorialWindow
{
    protected override void OnStarted() => EndWith<SceneMessage>();
}
