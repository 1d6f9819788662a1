namespace Quillfen.Game.Framework;

/// <summary>A message that needs no code: it opens with the usual movement.</summary>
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

    /// <summary>What the panel has more than its content, in width and height.</summary>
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

/// <summary>Stands for a window that cannot be found, says which, and can be closed.</summary>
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

/// <summary>A quest's explanation on the way into it.</summary>
public class QuestSelectedWindow : WindowBase;
