using Quillfen.Game.Questselect;
using Quillfen.Game.Support;

namespace Quillfen.Game.Friend;

/// <summary>A row with another player and the button that shows all their supports.</summary>
public abstract class FriendBannerBase : Component
{
    [Fill] public SupportBannerView SupportBannerView { get; set; } = null!;
    [Fill] public Button SupportButton { get; set; } = null!;

    protected SupportUserData SupportData { get; private set; } = null!;

    public void DrawBanner(SupportUserData player)
    {
        SupportData = player;
        SupportButton.Interactable = player.HeroCards is { Count: > 0 };
        SupportBannerView.DrawLeadingSupport(player);
    }

    protected override void OnCreated() =>
        SupportButton.OnTap(this, () => WindowMessage.CreateFriendSupportCharacterWindow(SceneName, SupportData).Publish());
}
