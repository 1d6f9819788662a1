using Quillfen.Messaging;
using Quillfen.SceneManagement;
using Quillfen.Engine;

namespace Quillfen.Desktop;

/// <summary>For a debug control that starts a test battle anew. The developer supplies the scene "Battle".</summary>
public sealed class BattleDebugger : Component
{
    public void ReLoad() => Messenger.Publish(CreateBattleLoadMessage());

    private static SceneMessage CreateBattleLoadMessage() =>
        SceneMessage.CreateSceneRequest([new("Battle", (SceneOperation.Move, null))])!;
}
