/*
 * Draws one sprite into a rectangle at the canvas origin: stretched, in nine slices, tiled, or
 * scaled in proportion. Draw compares the look with the last one and calls Prepare only if it
 * differs; Prepare derives the target rectangle, lattice, clip and paint from it, and Draw then
 * just picks the matching canvas call. The painter owns its clip, filter and shader and disposes
 * of them when they are replaced, while the sprite's image belongs to others.
 */
using System.Numerics;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>The parameters with which a sprite is drawn.</summary>
internal readonly record struct SpriteLook(
    Sprite Sprite, Vector2 Extent, ImageMode Mode, float Amount, FillSide From, Corners Radius, SKColorF Tint, SKColor? Flat);

/// <summary>Draws a sprite into a rectangle. Paints and shaders are cached until the parameters change.</summary>
internal sealed class SpritePainter
{
    /// <summary>Size of the renderer's resource cache in bytes; it mostly holds mipmaps.</summary>
    private const long KeptBytes = 128 << 20;

    /// <summary>Blending two mipmap levels would take twenty times as long.</summary>
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Nearest);

    /// <summary>
    /// The limit holds for all of Skia in this process, not just for this class.
    /// </summary>
    static SpritePainter() => SKGraphics.SetResourceCacheTotalByteLimit(KeptBytes);

    private readonly SKPaint _paint = new() { IsAntialias = true };
    private SpriteLook _look;
    private SKRect _goal;
    private SKPath? _clip;
    private SKLattice _parts;

    public void Draw(SKCanvas canvas, in SpriteLook look)
    {
        // Everything cached depends on the look alone, so a new parameter that affects drawing has
        // to become part of SpriteLook.
        if (look != _look)
        {
            Prepare(look);
        }

        // Set before any scaling, as the clip is in units of the canvas and not in the sprite's
        // pixels.
        if (_clip is not null)
        {
            canvas.Save();
            canvas.ClipPath(_clip, antialias: true);
        }

        // Prepare sets a shader for tiles only.
        if (_paint.Shader is not null)
        {
            canvas.DrawRect(_goal, _paint);
        }
        else if (HasParts(look))
        {
            canvas.Save();
            // Undoes the enlargement made in Goal. At a scale of 2, an extent of 100 becomes a
            // goal of 200 and is drawn as 100 again, but a border of 20 pixels, which the lattice
            // keeps at its size, takes up 10.
            canvas.Scale(1 / look.Sprite.Scale);
            canvas.DrawImageLattice(look.Sprite.Image, _parts, _goal, SKFilterMode.Linear, _paint);
            canvas.Restore();
        }
        else
        {
            canvas.DrawImage(look.Sprite.Image, look.Sprite.Source, _goal, Smooth, _paint);
        }

        if (_clip is not null)
        {
            canvas.Restore();
        }
    }

    private void Prepare(in SpriteLook look)
    {
        _look = look;
        _goal = Goal(look);
        _parts = HasParts(look) ? Parts(look.Sprite) : default;
        _clip?.Dispose();
        _clip = ClipFor(look);
        // The paint carries just the alpha of the tint; colours are left to the filter.
        _paint.Color = SKColors.White.WithAlpha((byte)(look.Tint.Alpha * 255));
        _paint.ColorFilter?.Dispose();
        _paint.ColorFilter = FilterFor(look);
        _paint.Shader?.Dispose();
        _paint.Shader = look.Mode == ImageMode.Tile ? Tiles(look.Sprite) : null;
    }

    private static bool HasParts(in SpriteLook look) => look.Sprite.Border != default && look.Mode == ImageMode.Stretch;

    /// <summary>Nine-slice drawing.</summary>
    private static SKLattice Parts(Sprite sprite)
    {
        // A lattice takes whole pixels, counted from the edge of the image and not of the sprite:
        // a source from 100 to 160 with borders of 8 and 12 is divided at 108 and 148.
        var (source, border) = (SKRectI.Round(sprite.Source), sprite.Border);
        return new SKLattice
        {
            Bounds = source,
            XDivs = [source.Left + (int)border.Left, source.Right - (int)border.Right],
            YDivs = [source.Top + (int)border.Top, source.Bottom - (int)border.Bottom],
        };
    }

    private static SKRect Goal(in SpriteLook look)
    {
        var area = new SKRect(0, 0, look.Extent.X, look.Extent.Y);
        if (look.Mode is ImageMode.Stretch or ImageMode.Tile)
        {
            return HasParts(look) ? new SKRect(0, 0, area.Width * look.Sprite.Scale, area.Height * look.Sprite.Scale) : area;
        }

        var size = look.Sprite.Size;
        var (x, y) = (look.Extent.X / size.X, look.Extent.Y / size.Y);
        // A sprite of 200 by 100 in a square of 100 becomes 100 by 50 when it has to stay inside.
        // Otherwise it keeps 200 by 100 and juts out by 50 on the left and right, which ClipFor
        // cuts off.
        size *= look.Mode == ImageMode.Inside ? Math.Min(x, y) : Math.Max(x, y);
        return SKRect.Create(area.MidX - (size.X / 2), area.MidY - (size.Y / 2), size.X, size.Y);
    }

    private static SKColorFilter? FilterFor(in SpriteLook look)
    {
        if (look.Flat is { } flat)
        {
            // Keeps the sprite's shape and replaces its colours, so of the tint only the alpha
            // still has an effect.
            return SKColorFilter.CreateBlendMode(flat, SKBlendMode.SrcIn);
        }

        return Tinting.Filter(look.Tint);
    }

    private static SKShader Tiles(Sprite sprite)
    {
        // Cut out first, since a shader repeats its whole image, including whatever else lies
        // around the sprite.
        using var tile = sprite.Image.Subset(SKRectI.Round(sprite.Source));
        return tile.ToShader(
            SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, Smooth, SKMatrix.CreateScale(1 / sprite.Scale, 1 / sprite.Scale));
    }

    private static SKPath? ClipFor(in SpriteLook look)
    {
        var (width, height) = (look.Extent.X, look.Extent.Y);
        // A partial fill is clipped by its amount alone; the radii aren't read then.
        if (look.Amount < 1)
        {
            return look.From == FillSide.Around ? Sector(width, height, look.Amount) : Part(look.From, width, height, look.Amount);
        }

        // Cover needs a clip even with square corners, because its goal can be larger than the
        // extent.
        if (look.Radius == default && look.Mode != ImageMode.Cover)
        {
            return null;
        }

        using var corners = new SKRoundRect();
        var (a, b, c, d) = look.Radius;
        corners.SetRectRadii(new SKRect(0, 0, width, height), [new(a, a), new(b, b), new(c, c), new(d, d)]);
        using var builder = new SKPathBuilder();
        builder.AddRoundRect(corners);
        return builder.Detach();
    }

    private static SKPath Part(FillSide from, float width, float height, float amount)
    {
        // The amount is a share of the full side: with a width of 200 and an amount of 0.25, Left
        // shows 0 to 50 and Right 150 to 200. Sides not named here fill from the bottom.
        var area = from switch
        {
            FillSide.Left => new SKRect(0, 0, width * amount, height),
            FillSide.Right => new SKRect(width * (1 - amount), 0, width, height),
            FillSide.Top => new SKRect(0, 0, width, height * amount),
            _ => new SKRect(0, height * (1 - amount), width, height),
        };
        using var builder = new SKPathBuilder();
        builder.AddRect(area);
        return builder.Detach();
    }

    /// <summary>Radial fill, clockwise from the top.</summary>
    private static SKPath Sector(float width, float height, float amount)
    {
        // Longer than half the diagonal, so the arc lies outside the rectangle and only the two
        // straight edges of the sector are visible.
        var reach = width + height;
        using var builder = new SKPathBuilder();
        builder.MoveTo(width / 2, height / 2);
        // Angles start at the right and grow clockwise, so -90 is the top; an amount of 0.25
        // sweeps 90 degrees and ends at the right. The arc is joined to the centre by a line, and
        // Close adds the other edge.
        builder.ArcTo(
            SKRect.Create((width / 2) - reach, (height / 2) - reach, reach * 2, reach * 2), -90, 360 * amount, false);
        builder.Close();
        return builder.Detach();
    }
}
