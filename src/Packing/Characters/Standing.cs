using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Characters;

/// <summary>
/// One standing figure with its place in the picture; its faces are drawn without measuring it again.
/// </summary>
public sealed class Standing
{
    private const int Rim = 16;

    /// <summary>How far the chin of a creature may lie below what is shown as its middle, in units of its drawing.</summary>
    private const float LowestChin = 120;

    private readonly Kit _kit;
    private readonly Recipe _recipe;
    private readonly bool _damaged;
    private readonly int _width, _height;
    private readonly float _unit, _margin;
    private readonly SKMatrix _place;

    /// <summary>Drawn behind and before the figure, in pixels of the picture.</summary>
    public Action<SKCanvas>? Behind { get; init; }

    public Action<SKCanvas>? Before { get; init; }

    /// <summary>Margin: the share of the picture that is kept free around the figure.</summary>
    public Standing(
        Kit kit, Recipe recipe, bool damaged = false, int width = 640, int height = 960, float margin = 0)
    {
        _margin = margin;
        (_kit, _recipe, _damaged, _width, _height) = (kit, recipe, damaged, width, height);
        (_unit, _place) = recipe.IsHero ? PlaceHero() : PlaceCreature();
    }

    /// <summary>The middle of the face, or of a whole creature, in pixels of the picture.</summary>
    public SKPoint Face => _place.MapPoint(_recipe.IsHero ? HeroFace() : CreatureFace());

    public SKImage Draw(string look = "neutral") => Draw(look, new(0, 0, _width, _height));

    /// <summary>Another face as the piece that changes.</summary>
    public (SKImage Patch, SKPointI At)? Change(SKImage whole, string look)
    {
        var room = _recipe.IsHero ? HeadRoom() : new(0, 0, _width, _height);
        using var before = whole.Subset(room);
        // Drawn with a rim, since light and shade look beyond the edge.
        var wide = SKRectI.Intersect(SKRectI.Inflate(room, Rim, Rim), new(0, 0, _width, _height));
        using var more = Draw(look, wide);
        using var after = more.Subset(
            SKRectI.Create(room.Left - wide.Left, room.Top - wide.Top, room.Width, room.Height));
        return Difference.Between(before, after) is var (patch, at) ? (patch, new(at.X + room.Left, at.Y + room.Top)) : null;
    }

    private SKImage Draw(string look, SKRectI room)
    {
        using var raw = Images.Draw(room.Width, room.Height, canvas =>
        {
            canvas.Translate(-room.Left, -room.Top);
            canvas.Concat(_place);
            Body(canvas, look);
        });
        using var lit = StageLight.Finish(raw, _recipe.ElementName, _unit, room.Location);
        return Images.Draw(room.Width, room.Height, canvas =>
        {
            canvas.Translate(-room.Left, -room.Top);
            Behind?.Invoke(canvas);
            canvas.DrawImage(lit, room.Left, room.Top, SKSamplingOptions.Default);
            Before?.Invoke(canvas);
        });
    }

    private void Body(SKCanvas canvas, string look)
    {
        if (_recipe.IsHero)
        {
            new Figure(_kit, _recipe, look, _damaged).Draw(canvas);
        }
        else
        {
            new Creature(_kit, _recipe).Draw(canvas, _damaged ? "hurt damage" : look, _damaged ? _recipe.Beaten : null);
        }
    }

    private (float, SKMatrix) PlaceHero()
    {
        var figure = new Figure(_kit, _recipe, "neutral", _damaged);
        var box = Images.Extent(figure.Draw);
        float size = _height / 1920f, floor = _height * 0.972f, tall = figure.Floor - box.Top;
        float fit = MathF.Min(_width * 0.97f / (box.Width * size), floor * 0.985f / (tall * size));
        float u = size * (1 - _margin) * MathF.Min(1.06f, fit);
        floor -= _height * _margin * 0.4f;
        // The body in the middle, unless what it holds would leave the picture.
        float x = MathF.Max(MathF.Min(_width / 2f, _width * 0.985f - box.Right * u), _width * 0.015f - box.Left * u);
        return (u, Images.Place(new(x, floor), u, new(0, figure.Floor)));
    }

    private (float, SKMatrix) PlaceCreature()
    {
        float size = _height / 1920f, floor = _height * 0.972f;
        // Sidekicks keep their size among each other, opponents fill the picture.
        if (_recipe.Companion != "" && _margin == 0)
        {
            return (size * 1.25f, Images.Place(new(_width / 2f, floor), size * 1.25f, default));
        }

        var all = Images.Extent(canvas => Body(canvas, "neutral"));
        if (_recipe.Companion != "")
        {
            float large = MathF.Min(_width * 0.6f / all.Width, _height * 0.4f / all.Height);
            return (large, Images.Place(new(_width / 2f, _height * 0.78f), large, new(all.MidX, all.Bottom)));
        }

        float foot = MathF.Max(0, all.Bottom - 20);
        float u = MathF.Min(size * 1.3f, MathF.Min(_width * 0.96f / all.Width, floor * 0.97f / (foot - all.Top)));
        return (u, Images.Place(new(_width / 2f, floor), u, new(all.MidX, foot)));
    }

    private SKPoint HeroFace()
    {
        var box = FaceBox;
        return new(box.MidX, box.MidY);
    }

    // Creatures are shown whole. But a face far below the middle, such as a kettle's below its flame, would lie behind the name.
    private SKPoint CreatureFace()
    {
        var all = Images.Extent(canvas => Body(canvas, "neutral"));
        return new(all.MidX, MathF.Max(all.MidY, new Creature(_kit, _recipe).Chin - LowestChin));
    }

    private SKRect FaceBox => new Figure(_kit, _recipe, "neutral", _damaged).FaceBox;

    // Where a face can change, with room for the light that falls on its edge.
    private SKRectI HeadRoom()
    {
        var box = SKRectI.Ceiling(_place.MapRect(FaceBox));
        box.Inflate(12, 12);
        return SKRectI.Intersect(box, new(0, 0, _width, _height));
    }
}
