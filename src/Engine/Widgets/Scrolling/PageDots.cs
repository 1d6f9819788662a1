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

    private readonly SKPaint _paint = new() { IsAntialias = true };

    [Fill]
    public PageView Pages { get; set; } = null!;

    public SKColorF Rest { get; set; } = Theme.Current.Color("paper");

    public SKColorF RestEdge { get; set; } = Theme.Current.Color("edge");

    public SKColorF Lit { get; set; } = Theme.Current.Color("light");

    public SKColorF LitEdge { get; set; } = Theme.Current.Color("lightDeep");

    protected override void OnCreated() => Own(Pages.Index.Subscribe(_ => Changed()));

    protected internal override void Draw(SKCanvas canvas, Vector2 extent)
    {
        var count = Pages.Pages.Count;
        var x = (extent.X - ((count - 1) * Pitch)) / 2;
        for (var i = 0; i < count; i++, x += Pitch)
        {
            var isLit = i == Pages.Index.Value;
            _paint.ColorF = isLit ? LitEdge : RestEdge;
            canvas.DrawCircle(x, extent.Y / 2, Size / 2, _paint);
            _paint.ColorF = isLit ? Lit : Rest;
            canvas.DrawCircle(x, extent.Y / 2, (Size / 2) - 2, _paint);
        }
    }

    protected internal override bool IsHit(Vector2 local) => false;
}
