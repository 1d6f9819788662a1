using System.Numerics;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>
/// A box in a theme style, which its own attributes override. Texts and icons on it inherit its ink colour.
/// </summary>
[Element("panel")]
public class Panel : Graphic
{
    private readonly Box _box = new();
    private PanelStyle? _given;
    private PanelStyle? _style;

    /// <summary>The style's name in the theme.</summary>
    [StyleName("panel")]
    public string Look { get; set => Set(ref field, value); } = "paper";

    /// <summary>One colour, or several for a gradient.</summary>
    public SKColor[]? Colors { get; set => Set(ref field, value); }

    /// <summary>The gradient's direction in degrees: 180 runs down.</summary>
    public float? Angle { get; set => Set(ref field, value); }

    public SKColor? Border { get; set => Set(ref field, value); }

    public float? BorderWidth { get; set => Set(ref field, value); }

    public Corners? Radius { get; set => Set(ref field, value); }

    public bool? Shadow { get; set => Set(ref field, value); }

    public SKColor? Ink { get; set => Set(ref field, value); }

    /// <summary>What is drawn: the style, given or named, with the panel's own attributes over it.</summary>
    public PanelStyle Style
    {
        get => _style ??= Compose(_given ?? (Look.Length > 0 ? Theme.Current.Panel(Look) : PanelStyle.Empty));
        set => Set(ref _given, value);
    }

    protected internal override void Draw(SKCanvas canvas, Vector2 extent)
    {
        var style = Style;
        var area = new SKRect(0, 0, extent.X, extent.Y);
        if (style.HasBeams)
        {
            StageLight.DrawGround(canvas, extent, style, Alpha);
        }
        else
        {
            _box.Draw(canvas, style, area, Tint);
        }

        if (style.Bulbs != BulbStrip.None)
        {
            StageLight.DrawBulbs(canvas, area, style, Alpha);
        }
    }

    private PanelStyle Compose(PanelStyle look)
    {
        if (Colors is null && Angle is null && Border is null && BorderWidth is null && Radius is null && Shadow is null && Ink is null)
        {
            return look;
        }

        var border = Border ?? look.Border;
        return look with
        {
            Fill = Colors ?? look.Fill,
            Stops = Colors is null ? look.Stops : null,
            Angle = Angle ?? look.Angle,
            Border = border,
            BorderWidth = BorderWidth ?? (Border is null ? look.BorderWidth : Math.Max(2, look.BorderWidth)),
            Radius = Radius ?? look.Radius,
            HasShadow = Shadow ?? look.HasShadow,
            Ink = Ink ?? look.Ink,
        };
    }

    private void Set<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            _style = null;
            StyleChanged();
        }
    }

    private void StyleChanged()
    {
        if (IsCreated)
        {
            Changed();
            InkInheritance.Spread(Object);
        }
    }
}
