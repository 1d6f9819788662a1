/*
 * Fills the window in two parts: Initialization sets the title and starts the opening, while
 * InitializationAsync returns the task that puts the picture at the message's address into Image.
 */
namespace Quillfen.Game.UI;

/// <summary>Shows a background before it is bought.</summary>
public sealed class BackGroundPreviewWindow : WindowBase
{
    [Fill] public Text Title { get; set; } = null!;
    [Fill] public Image Image { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        BeforeOpenWindow();
        Title.Value = message.Read<string>("title");
        OpenWindowAction().Forget();
    }

    public override Task InitializationAsync(WindowMessage message) => Draw(message.Read<string>("address"));

    public Task Draw(string address) => UniUtility.SetFigure(Image, address, this);
}
