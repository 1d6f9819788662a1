namespace Quillfen.Game.Framework;

/// <summary>A message popup that needs no code of its own; it plays the default open animation.</summary>
public class CommonPopupMessageWindow : WindowBase
{
    public override void Initialization(WindowMessage message) => OpenWindowAction().Forget();
}

/// <summary>A window whose panel takes the size of its content.</summary>
public class ResizableWindow : WindowBase
{
    [Fill]
    public LayoutGroup Layout { get; set; } = null!;

    [Fill]
    public Place Content { get; set; } = null!;

    /// <summary>The width and height that the panel adds to its content's size.</summary>
    [Fill(Optional = true)]
    public Vector2 Adjuster { get; set; }

    public override void Initialization(WindowMessage message) => OpenWindowAction().Forget();

    public override Task OpenWindowAction()
    {
        GameHost.Current.Layout.ApplyNow(Layout.Object);
        PopupRect?.SetExtent(Content.Extent + Adjuster);
        return base.OpenWindowAction();
    }
}

/// <summary>Placeholder for a missing window: shows which one is missing and can be closed.</summary>
public sealed class PlainWindow : CommonPopupMessageWindow
{
    public const string Address = "PlainWindow";

    [Fill]
    public Text MissingName { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        MissingName.Value = message.Address ?? "";
        base.Initialization(message);
    }
}

/// <summary>Shows a quest's description before the quest starts.</summary>
public class QuestSelectedWindow : WindowBase;
