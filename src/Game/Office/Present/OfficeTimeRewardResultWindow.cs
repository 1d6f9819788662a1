/*
 * Creates one banner for each reward in the message, or none when the message carries no rewards,
 * and closes with a message of its own that spares the office's characters a rebuild.
 */
namespace Quillfen.Game.Office.Spine;

/// <summary>Shows what the office's present held. The characters below stay where they are.</summary>
public sealed class OfficeTimeRewardResultWindow : ResizableWindow
{
    [Fill] public SceneObject InstantiateArea { get; set; } = null!;
    [Fill] public Template ItemBanner { get; set; } = null!;
    [Fill] public Button CloseButton { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        foreach (var reward in message.Read<List<Reward>>("rewards", []))
        {
            // Not awaited, so the window opens without waiting for its banners.
            ItemBanner.Create<TimeRewardBanner>(InstantiateArea).DrawReward(reward).Forget();
        }

        CloseButton.OnTap(this, () => WindowMessage.CreateDontRedrawOfficeSpineCloseMessage(SceneName).Publish());
        base.Initialization(message);
        Audio.PlaySE(SEAddressConstant.ItemGet);
    }
}
