namespace Quillfen.Game.Framework;

/// <summary>Placeholder for a missing window: shows which one is missing and can be closed.</summary>
public sealed class PlainWindow : CommonPopupMessageWindow
{
    public const string Address = "PlainWindow";

    [Fill] public Text MissingName { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        MissingName.Value = message.Address ?? "";
        base.Initialization(message);
    }
}
