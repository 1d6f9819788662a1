/*
 * Draws a track and a thumb for a scroll area and turns drags of the thumb into changes of the
 * area's offset. Creation binds the area and subscribes to its scrolling and size changes, which
 * request a redraw. Drawing and dragging share the same thumb length, so the thumb keeps pace with
 * the finger.
 */
using System.Numerics;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>
/// Shows how much of a scroll area is seen and where that lies; the thumb can be dragged. Lies inside the area or names
/// it.
/// </summary>
[Element("scrollbar")]
public sealed class ScrollBar : Graphic, IDragHandler
{
    private const float ShortestThumb = 44;

    private readonly Box _track = new();
    private readonly Box _thumb = new();
    private PanelStyle _trackStyle = PanelStyle.Empty;
    private PanelStyle _thumbStyle = PanelStyle.Empty;

    [Fill(Optional = true)] public ScrollArea Area { get; set; } = null!;

    private Vector2 Axis => Area.Vertical ? Vector2.UnitY : Vector2.UnitX;

    public bool TakesDrag(Vector2 movement) => Along(Area.Range) > 0;

    public void OnDragBegin(TouchEvent e) => Touches.TakePress(e);

    public void OnDrag(TouchEvent e)
    {
        var way = Along(Place.Extent) - Thumb;
        if (way > 0)
        {
            var moved = Area.Vertical ? -e.Delta.Y : e.Delta.X;
            // Travel is scaled so that moving the thumb over its free way scrolls the whole range:
            // with way 300 and range 1500, 30 of movement scrolls 150.
            Area.Offset += Axis * moved * Along(Area.Range) / way;
        }
    }

    public void OnDragEnd(TouchEvent e) { }

    protected override void OnCreated()
    {
        Area ??= Object.FindAbove<ScrollArea>()!;
        Area.RunCreated();
        Area.Scrolled += _ => Changed();
        Own(Area.Content.OnResized(_ => Changed()));
        Own(Area.Place.OnResized(_ => Changed()));
        _trackStyle = Theme.Current.Panel("scrollTrack");
        _thumbStyle = Theme.Current.Panel("scrollThumb");
    }

    protected internal override void Draw(SKCanvas canvas, Vector2 extent)
    {
        if (Along(Area.Range) <= 0)
        {
            return;
        }

        _track.Draw(canvas, _trackStyle, new SKRect(0, 0, extent.X, extent.Y), Tint);
        // Clamped so that overscroll can't push the thumb off the track.
        var start = Axis * (Along(extent) - Thumb) * Math.Clamp(Along(Area.Position), 0, 1);
        var size = (extent * (Vector2.One - Axis)) + (Axis * Thumb);
        canvas.Translate(start.X, start.Y);
        _thumb.Draw(canvas, _thumbStyle, SKRect.Create(size.X, size.Y), Tint);
    }

    private float Thumb
    {
        get
        {
            var (bar, view) = (Along(Place.Extent), Along(Area.Place.Extent));
            // The visible share of the bar: bar 400, view 500, range 1500 gives 100. The outer
            // minimum wins on a bar shorter than the shortest thumb.
            return Math.Min(bar, Math.Max(ShortestThumb, bar * view / (view + Along(Area.Range))));
        }
    }

    private float Along(Vector2 pair) => Vector2.Dot(pair, Axis);
}
