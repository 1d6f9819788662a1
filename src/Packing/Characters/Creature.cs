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
public sealed class Creature
{
    private readonly Part _part;
    private readonly Palette _palette;
    private readonly PuppetSheet _sheet;

    public Creature(Kit kit, Recipe recipe)
    {
        (_part, _palette) = (kit.Part(recipe.Drawing), new Palette(recipe.Colours));
        _sheet = new()
        {
            Pieces = [.. _part.Groups.Select(g => Info(g.Key, g.Value))],
            Soles = [
                .. _part.Groups.SelectMany(g => Points(g.Value, "sole").Select(s => new PuppetSole(g.Key, s.X, s.Y)))
            ]
        };
    }

    public PuppetSole[] Soles => _sheet.Soles;

    /// <summary>What the icon shows, if not everything: middle and half the side.</summary>
    public SKPoint3? Portrait =>
        _part.Groups.Values.Select(g => Points(g, "icon").ToArray()).FirstOrDefault(p => p.Length > 0) is [var a, var b]
            ? new(a.X, a.Y, b.X)
            : null;

    /// <summary>Where the piece "face" ends; above everything for a creature without one.</summary>
    public float Chin => _part["face"].Select(shape => shape.Path.TightBounds.Bottom).DefaultIfEmpty(float.MinValue).Max();

    private static IEnumerable<SKPoint> Points(IReadOnlyDictionary<string, string> notes, string name) =>
        SvgShapes.Points(notes.GetValueOrDefault(name, ""));

    private static PuppetPiece Info(string id, IReadOnlyDictionary<string, string> notes)
    {
        string[] s = id.Split(':');
        var pivot = Points(notes, "pivot").FirstOrDefault();
        var info = new PuppetPiece(
            s[0], notes.GetValueOrDefault(
                "on", s[0] == "body" ? "" : "body"), [pivot.X, pivot.Y], [], [])
        { Look = s.Length > 1 ? s[1] : "" };
        bool sway = notes.ContainsKey("sway");
        if (!sway && !notes.ContainsKey("bend"))
        {
            return info;
        }

        var tip = Points(notes, sway ? "sway" : "bend").First();
        return info with
        {
            Sway = sway,
            Axis = MathF.Atan2(-tip.X, tip.Y) * 180 / MathF.PI,
            Joints = [new(s[0], tip.Length * 0.55f, tip.Length * 0.5f)]
        };
    }

    /// <summary>The pieces of the battle model.</summary>
    public IEnumerable<Piece> Pieces(float ink) =>
        _part.Groups.Keys.Zip(_sheet.Pieces).Where(p => p.Second.Look != "still")
        .Select(p => new Piece(p.Second, canvas => new Painter(canvas, _palette, ink).Draw(_part[p.First])));

    /// <summary>The whole creature in a pose.</summary>
    public void Draw(
        SKCanvas canvas, string look = "", IReadOnlyDictionary<string, float>? angles = null, float ink = 1)
    {
        var pose = new PuppetPose(_sheet, key => angles?.GetValueOrDefault(key) ?? 0);
        var p = new Painter(canvas, _palette, ink);
        canvas.Save();
        canvas.Concat(pose.Body);
        var shown = Puppet.Shown(_sheet.Pieces, [.. look.Split(' '), "still"])
            .ToHashSet(ReferenceEqualityComparer.Instance);
        foreach (var (id, info) in _part.Groups.Keys.Zip(_sheet.Pieces).Where(x => shown.Contains(x.Second)))
        {
            p.Draw(
                _part[id].Select(shape =>
                    info.IsSoft ? shape.Map(q => pose.Map(info.Name, q)) : shape.Map(pose.Near(info.Name, default))));
        }

        canvas.Restore();
    }
}
