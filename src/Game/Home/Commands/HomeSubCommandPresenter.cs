/*
 * Connects each small button to a window message through On, so that a tap builds the message and
 * publishes it.
 */
namespace Quillfen.Game.Home;

/// <summary>The small buttons beside the figure.</summary>
public sealed class HomeSubCommandPresenter : Component
{
    [Fill] public Button OptionButton { get; set; } = null!;
    [Fill] public Button MissionButton { get; set; } = null!;
    [Fill] public Button PresentButton { get; set; } = null!;
    [Fill] public Button FriendButton { get; set; } = null!;

    public void Initialization()
    {
        On(OptionButton, scene => WindowMessage.CreateOpenWindow(scene, "OptionWindow"));
        On(MissionButton, scene => WindowMessage.CreateMissionWindowMessage(scene, [1, 2, 3], (int)MissionCategory.Daily, null));
        On(PresentButton, scene => WindowMessage.CreateOpenFrontWindow(scene, "MessageWindow"));
        On(FriendButton, scene => WindowMessage.CreateOpenFrontWindow(scene, "FriendWindow"));
    }

    /// <summary>
    /// The message is built at the tap, not during Initialization, so each tap publishes a fresh
    /// one with the scene name of that moment.
    /// </summary>
    private void On(Button button, Func<string, WindowMessage> open) => button.OnTap(this, () => open(SceneName).Publish());
}
