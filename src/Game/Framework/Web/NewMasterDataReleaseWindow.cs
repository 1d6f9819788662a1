namespace Quillfen.Game.Web;

/// <summary>Master data or the account has changed, or a download is damaged, so the player must return to the title.</summary>
public sealed class NewMasterDataReleaseWindow : Component
{
    [Fill] public Button OKButton { get; set; } = null!;

    public void NewMasterDataReleased()
    {
        NetworkCanceledException.GoTitle();
        Object.ActiveSelf = false;
    }

    protected override void OnCreated() =>
        OKButton.OnTap(this, NewMasterDataReleased);
}
