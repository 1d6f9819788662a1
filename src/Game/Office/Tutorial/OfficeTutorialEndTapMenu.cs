namespace Quillfen.Game.Office;

/// <summary>The office's menu has opened.</summary>
public sealed record OfficeTutorialDetectMenuTapMessage;

/// <summary>Moves a tutorial page's pointer from the menu button to the opened menu.</summary>
public sealed class OfficeTutorialEndTapMenu : Component
{
    /// <summary>Each pointer brings its own cover with the cut-out.</summary>
    [Fill] public SceneObject Hand1 { get; set; } = null!;
    [Fill] public SceneObject Hand2 { get; set; } = null!;

    protected override void OnCreated() => Messenger.Receive<OfficeTutorialDetectMenuTapMessage>()
        .Subscribe(_ => (Hand1.ActiveSelf, Hand2.ActiveSelf) = (false, true)).AddTo(this);
}
