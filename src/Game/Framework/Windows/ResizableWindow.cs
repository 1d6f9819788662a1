namespace Quillfen.Game.Framework;

/// <summary>A window whose panel takes the size of its content.</summary>
public class ResizableWindow : WindowBase
{
    [Fill] public LayoutGroup Layout { get; set; } = null!;
    [Fill] public Place Content { get; set; } = null!;

    /// <summary>The width and height that the panel adds to its content's size.</summary>
    [Fill(Optional = true)] public Vector2 Adjuster { get; set; }

    /// <summary>The panel grows no higher; a window that may reach this keeps its content in a scroll area.</summary>
    public float MaxHeight { get; set; } = float.MaxValue;

    public override void Initialization(WindowMessage message) => OpenWindowAction().Forget();

    public override Task OpenWindowAction()
    {
        GameHost.Current.Layout.ApplyNow(Layout.Object);
        var size = Content.Extent + Adjuster;
        PopupRect?.SetExtent(size with { Y = MathF.Min(size.Y, MaxHeight) });
        return base.OpenWindowAction();
    }
}
