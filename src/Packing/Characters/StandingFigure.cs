using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Characters;

/// <summary>
/// One standing figure with its place in the picture; its faces are drawn without measuring it again.
/// </summary>
internal sealed class StandingFigure
{
    /// <summary>How high the tallest hero may stand, in units of the drawing, and where the soles are in the picture.</summary>
    private const float Tallest = 1920, Ground = 0.972f;

    /// <summary>Light and shade look this many pixels beyond the edge of what is drawn anew.</summary>
    private const int Rim = 16;

    /// <summary>How far the chin of a creature may lie below what is shown as its middle, in units of its drawing.</summary>
    private const float LowestChin = 120;

    private readonly Kit _kit;
    private readonly FigureRecipe _recipe;
    private readonly bool _damaged;
    private readonly SKRectI _picture;
    private readonly float _margin;

    /// <summary>Pixels for one unit of the drawing.</summary>
    private readonly float _unit;

    private readonly SKMatrix _place;

    /// <param name="margin">The share of the picture that is kept free around the figure.</param>
    public StandingFigure(
        Kit kit, FigureRecipe recipe, bool damaged = false, int width = 640, int height = 960, float margin = 0)
    {
        (_kit, _recipe, _damaged, _picture, _margin) = (kit, recipe, damaged, new(0, 0, width, height), margin);
        (_unit, _place) = recipe.IsHero ? PlaceHero() : recipe.Companion != "" ? PlaceSidekick() : PlaceOpponent();
    }

    /// <summary>Drawn behind and before the figure, in pixels of the picture.</summary>
    public Action<SKCanvas>? Behind { get; init; }

    public Action<SKCanvas>? Before { get; init; }

    /// <summary>The middle of the face, or of a whole creature, in pixels of the picture.</summary>
    public SKPoint Face => _place.MapPoint(_recipe.IsHero ? new(FaceBox.MidX, FaceBox.MidY) : CreatureFace());

    public SKImage Draw(string look = "neutral") => Draw(look, _picture);

    /// <summary>Another face as the piece that changes.</summary>
    public (SKImage Patch, SKPointI At)? Change(SKImage whole, string look)
    {
        var room = _recipe.IsHero ? HeadRoom() : _picture;
        using var before = whole.Subset(room);
        var wide = SKRectI.Intersect(SKRectI.Inflate(room, Rim, Rim), _picture);
        using var drawn = Draw(look, wide);
        using var after = drawn.Subset(
            SKRectI.Create(room.Left - wide.Left, room.Top - wide.Top, room.Width, room.Height));
        return Difference.Between(before, after) is var (patch, at) ? (patch, new(at.X + room.Left, at.Y + room.Top)) : null;
    }

    private SKImage Draw(string look, SKRectI room)
    {
        using var raw = Images.Draw(room.Width, room.Height, canvas =>
        {
            canvas.Translate(-room.Left, -room.Top);
            canvas.Concat(_place);
            DrawBody(canvas, look);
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

    private void DrawBody(SKCanvas canvas, string look)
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

    private (float Unit, SKMatrix Place) PlaceHero()
    {
        var figure = new Figure(_kit, _recipe, "neutral", _damaged);
        var box = Images.Extent(figure.Draw);
        float width = _picture.Width, height = _picture.Height;
        float usual = height / Tallest, ground = height * Ground;
        float fitting = MathF.Min(
            width * 0.97f / (box.Width * usual), ground * 0.985f / ((figure.Floor - box.Top) * usual));
        float unit = usual * (1 - _margin) * MathF.Min(1.06f, fitting);
        // The body in the middle, unless what it holds would leave the picture.
        float x = MathF.Max(MathF.Min(width / 2f, width * 0.985f - box.Right * unit), width * 0.015f - box.Left * unit);
        return PlaceAt(new(x, ground - height * _margin * 0.4f), unit, new(0, figure.Floor));
    }

    // Standing, sidekicks keep their size among each other; in the great picture they float in its middle.
    private (float Unit, SKMatrix Place) PlaceSidekick()
    {
        float width = _picture.Width, height = _picture.Height;
        if (_margin == 0)
        {
            return PlaceAt(new(width / 2f, height * Ground), height / Tallest * 1.25f, default);
        }

        var box = CreatureBox();
        float unit = MathF.Min(width * 0.6f / box.Width, height * 0.4f / box.Height);
        return PlaceAt(new(width / 2f, height * 0.78f), unit, new(box.MidX, box.Bottom));
    }

    // Opponents fill the picture.
    private (float Unit, SKMatrix Place) PlaceOpponent()
    {
        float width = _picture.Width, height = _picture.Height, ground = height * Ground;
        var box = CreatureBox();
        float foot = MathF.Max(0, box.Bottom - 20);
        float unit = MathF.Min(
            height / Tallest * 1.3f, MathF.Min(width * 0.96f / box.Width, ground * 0.97f / (foot - box.Top)));
        return PlaceAt(new(width / 2f, ground), unit, new(box.MidX, foot));
    }

    private static (float, SKMatrix) PlaceAt(SKPoint to, float unit, SKPoint from) => (unit, Images.Place(to, unit, from));

    private SKRect CreatureBox() => Images.Extent(canvas => DrawBody(canvas, "neutral"));

    // Creatures are shown whole. But a face far below the middle, such as a kettle's below its flame, would lie behind the name.
    private SKPoint CreatureFace()
    {
        var box = CreatureBox();
        return new(box.MidX, MathF.Max(box.MidY, new Creature(_kit, _recipe).Chin - LowestChin));
    }

    private SKRect FaceBox => new Figure(_kit, _recipe, "neutral", _damaged).FaceBox;

    // Where a face can change, with room for the light that falls on its edge.
    private SKRectI HeadRoom()
    {
        var box = SKRectI.Ceiling(_place.MapRect(FaceBox));
        box.Inflate(12, 12);
        return SKRectI.Intersect(box, _picture);
    }
}
