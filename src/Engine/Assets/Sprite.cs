using System.Numerics;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>A picture, or a part of a larger one, with the size it is meant to be shown in.</summary>
public sealed class Sprite
{
    private static readonly Lazy<Sprite> Checkers = new(MakeMissing);

    public Sprite(SKImage image, string name = "")
        : this(image, new AssetEntry { Address = name }) { }

    public Sprite(SKImage image, AssetEntry entry)
    {
        Image = image;
        Name = entry.Address;
        Source = entry.Rect is [var left, var top, var width, var height]
            ? SKRect.Create(left, top, width, height)
            : SKRect.Create(image.Width, image.Height);
        Scale = entry.Scale;
        Border = entry.Border is [var l, var t, var r, var b] ? new Edges(l, t, r, b) : default;
    }

    /// <summary>Shown in place of a picture that is missing or broken.</summary>
    public static Sprite Missing => Checkers.Value;

    public string Name { get; }

    public SKImage Image { get; }

    public SKRect Source { get; }

    /// <summary>Picture pixels for one pixel of the reference screen.</summary>
    public float Scale { get; }

    /// <summary>Nine-slice borders, in picture pixels.</summary>
    public Edges Border { get; }

    /// <summary>In pixels of the reference screen.</summary>
    public Vector2 Size => new Vector2(Source.Width, Source.Height) / Scale;

    private static Sprite MakeMissing()
    {
        using var surface = SKSurface.Create(new SKImageInfo(32, 32));
        surface.Canvas.Clear(new SKColor(0xDC, 0x34, 0x58));
        using var paint = new SKPaint { Color = SKColors.White };
        surface.Canvas.DrawRect(0, 0, 16, 16, paint);
        surface.Canvas.DrawRect(16, 16, 16, 16, paint);
        return new Sprite(surface.Snapshot(), "missing");
    }
}
