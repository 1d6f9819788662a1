using System.Numerics;
using R3;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>A bulb for each page of a <see cref="PageView"/>; the one of the page shown is lit.</summary>
[Element("pageDots")]
public sealed class PageDots : Graphic
{
    private const float Size = 14;
    private const float Pitch = 24;

    private readonly Box _rest = new();
    private readonly Box _lit = new();
    private PanelStyle _restStyle = PanelStyle.Empty;
    private PanelStyle _litStyle = PanelStyle.Empty;

    [Fill] public PageView Pages { get; set; } = null!;

    /// <summary>The panel style of an unlit bulb; the lit one's has the suffix "Lit".</summary>
    public string Look { get; set; } = "dot";

    public PageDots() => IsTouchable = false;

    protected override void OnCreated()
    {
        _restStyle = Theme.Current.Panel(Look);
        _litStyle = Theme.Current.Panel(Look + "Lit");
        Own(Pages.Index.Subscribe(_ => Changed()));
    }

    protected internal override void Draw(SKCanvas canvas, Vector2 extent)
    {
        var count = Pages.Pages.Count;
        canvas.Translate((extent.X - ((count - 1) * Pitch) - Size) / 2, (extent.Y - Size) / 2);
        for (var i = 0; i < count; i++)
        {
            var isLit = i == Pages.Index.Value;
            (isLit ? _lit : _rest).Draw(canvas, isLit ? _litStyle : _restStyle, SKRect.Create(Size, Size), Tint);
            canvas.Translate(Pitch, 0);
        }
    }
}
