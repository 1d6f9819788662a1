using Quillfen.Engine.Skeletons;
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Characters;

/// <summary>
/// Opponents and sidekicks, each in one drawing with the ground at the origin. Every group is a piece, from back to
/// front; data-on names the piece that carries it, data-pivot the point it turns about, data-bend the way from there to
/// its soft tip (data-sway, if it hangs in a row), data-sole points that stand on the ground. "face:happy" is the piece
/// "face" with another look; what is "still" belongs to the standing picture only.
/// </summary>
internal sealed class Creature
{
    private readonly Part _part;
    private readonly Palette _palette;
    private readonly PuppetSheet _sheet;

    public Creature(Kit kit, FigureRecipe recipe)
    {
        (_part, _palette) = (kit.Part(recipe.Drawing), new Palette(recipe.Colours));
        _sheet = new() { Pieces = [.. _part.Groups.Select(group => PieceOf(group.Key, group.Value))], Soles = [.. ReadSoles()] };
    }

    public PuppetSole[] Soles => _sheet.Soles;

    /// <summary>What the icon shows, if not everything: middle and half the side.</summary>
    public SKPoint3? Portrait =>
        _part.Groups.Values.Select(notes => Points(notes, "icon").ToArray()).FirstOrDefault(points => points.Length > 0)
            is [var middle, var side] ? new(middle.X, middle.Y, side.X) : null;

    /// <summary>Where the piece "face" ends; above everything for a creature without one.</summary>
    public float Chin => _part["face"].Select(shape => shape.Path.TightBounds.Bottom).DefaultIfEmpty(float.MinValue).Max();

    /// <summary>The pieces of the battle model.</summary>
    /// <param name="ink">How heavy the lines are.</param>
    public IEnumerable<Piece> Pieces(float ink) =>
        from drawn in Drawn
        where drawn.Piece.Look != "still"
        select new Piece(drawn.Piece, canvas => new Painter(canvas, _palette, ink).Draw(_part[drawn.Group]));

    /// <summary>The whole creature in a pose.</summary>
    /// <param name="look">Names of looks, as in "hurt damage".</param>
    /// <param name="angles">Degrees by the name of a piece.</param>
    public void Draw(
        SKCanvas canvas, string look = "", IReadOnlyDictionary<string, float>? angles = null, float ink = 1)
    {
        var pose = new PuppetPose(_sheet, key => angles?.GetValueOrDefault(key) ?? 0);
        var painter = new Painter(canvas, _palette, ink);
        var shown = Puppet.Shown(_sheet.Pieces, [.. look.Split(' '), "still"])
            .ToHashSet(ReferenceEqualityComparer.Instance);
        painter.At(pose.Body, () =>
        {
            foreach (var (group, piece) in Drawn.Where(drawn => shown.Contains(drawn.Piece)))
            {
                painter.Draw(piece.IsSoft
                    ? _part[group].Map(point => pose.Map(piece.Name, point))
                    : _part[group].Map(pose.Near(piece.Name, default)));
            }
        });
    }

    private IEnumerable<(string Group, PuppetPiece Piece)> Drawn => _part.Groups.Keys.Zip(_sheet.Pieces);

    private IEnumerable<PuppetSole> ReadSoles() => _part.Groups.SelectMany(group =>
        Points(group.Value, "sole").Select(sole => new PuppetSole(group.Key, sole.X, sole.Y)));

    private static PuppetPiece PieceOf(string group, IReadOnlyDictionary<string, string> notes)
    {
        string[] words = group.Split(':');
        string name = words[0], carrier = notes.GetValueOrDefault("on", name == "body" ? "" : "body");
        var pivot = Points(notes, "pivot").FirstOrDefault();
        var piece = new PuppetPiece(name, carrier, [pivot.X, pivot.Y], [], []) { Look = words.Length > 1 ? words[1] : "" };
        bool sways = notes.ContainsKey("sway");
        if (!sways && !notes.ContainsKey("bend"))
        {
            return piece;
        }

        var tip = Points(notes, sways ? "sway" : "bend").First();
        return piece with
        {
            Sway = sways,
            Axis = MathF.Atan2(-tip.X, tip.Y) * 180 / MathF.PI,
            Joints = [new(name, tip.Length * 0.55f, tip.Length * 0.5f)],
        };
    }

    private static IEnumerable<SKPoint> Points(IReadOnlyDictionary<string, string> notes, string name) =>
        SvgShapes.Points(notes.GetValueOrDefault(name, ""));
}
