using Quillfen.Engine.Skeletons;
using Quillfen.Packing.Characters;
using SkiaSharp;

namespace Quillfen.Packing.Sheets;

/// <summary>A character as it moves in the game.</summary>
internal sealed class Actor
{
    private readonly PuppetSheet _sheet;
    private readonly Puppet _puppet;

    public Actor(Kit kit, string id)
    {
        Recipe = kit.Recipe(id);
        (var atlas, _sheet) = ModelPacker.Pack(kit, Recipe);
        _puppet = new Puppet(atlas, _sheet);
    }

    public FigureRecipe Recipe { get; }

    public IReadOnlyDictionary<string, PuppetMotion> Motions => _sheet.Motions;

    /// <summary>How far a motion has taken it from its place by then, in its own measure.</summary>
    public float WayAt(string motion, float moment) => (PuppetTrack.Of(Motions[motion], "x")?.Value(moment) ?? 0) * _sheet.Size;

    public void Draw(SKCanvas canvas, string motion, float moment) => _puppet.Draw(canvas, motion, moment);
}
