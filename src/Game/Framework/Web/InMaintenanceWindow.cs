namespace Quillfen.Game.Web;

/// <summary>The maintenance notice; the game quits from this window.</summary>
public sealed class InMaintenanceWindow : Component
{
    [Fill] public Button OKButton { get; set; } = null!;
    [Fill] public Text MessageArea { get; set; } = null!;

    public void Open(string message)
    {
        MessageArea.Value = message;
        Object.ActiveSelf = true;
    }

    protected override void OnCreated() => OKButton.OnTap(this, () => Device.Quit());
}
