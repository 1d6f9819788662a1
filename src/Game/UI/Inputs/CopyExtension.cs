namespace Quillfen.Game.UI;

public static class CopyExtension
{
    private const double NoteSeconds = 2;

    /// <summary>A tap puts the text on the clipboard, which the button's label tells for a moment.</summary>
    public static void OnCopy(this Button button, Component owner, Func<string> getText) => button.OnTap(owner, async () =>
    {
        Device.WriteClipboard(getText());
        var label = button.Object.Find<Text>()!;
        label.Key = "UI_COPIED";
        await Frames.Delay(NoteSeconds).EndWith(owner);
        label.Key = "UI_COPY";
    });
}
