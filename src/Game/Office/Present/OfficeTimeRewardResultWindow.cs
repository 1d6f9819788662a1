namespace Quillfen.Game.Office.Spine;

/// <summary>Shows what the office's present held. The characters below stay where they are.</summary>
public sealed class OfficeTimeRewardResultWindow : WindowBase
{
    [Fill] public SceneObject InstantiateArea { get; set; } = null!;
    [Fill] public Template ItemBanner { get; set; } = null!;
    [Fill] public Button CloseButton { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        CloseButton.OnTap(this, () => WindowMessage.CreateDontRedrawOfficeSpineCloseMessage(SceneName).Publish());
        OpenWindowAction().Forget();
        Audio.PlaySE(SEAddressConstant.ItemGet);
    }

    public override Task InitializationAsync(WindowMessage message) => Task.WhenAll(
        message.Read<List<Reward>>("rewards", []).Select(reward => ItemBanner.Create<TimeRewardBanner>(InstantiateArea).DrawReward(reward)));
}
