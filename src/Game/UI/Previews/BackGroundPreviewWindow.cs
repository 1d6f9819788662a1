namespace Quillfen.Game.UI;

/// <summary>Shows a background before it is bought.</summary>
public sealed class BackGroundPreviewWindow : WindowBase
{
    [Fill] public Text Title { get; set; } = null!;
    [Fill] public Image Image { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        BeforeOpenWindow();
        Title.Value = (string?)message.Json?["title"] ?? "";
        OpenWindowAction().Forget();
        Draw((string?)message.Json?["address"] ?? "").Forget();
    }

    public Task Draw(string address) => UniUtility.SetFigure(Image, address, this);
}
