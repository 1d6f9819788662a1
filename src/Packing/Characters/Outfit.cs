using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Characters;

/// <summary>Everything that lies on one body: skin, hair and clothes, and what damage does to them.</summary>
internal sealed class Outfit
{
    private readonly Part? _damage;

    public Outfit(Kit kit, FigureRecipe recipe, Body body, bool damaged)
    {
        (Skin, Hair) = (kit.Part(body.Skin), kit.Part("hair/" + recipe.Hair));
        Clothes = [.. recipe.Wear.Select(name => kit.Part("wear/" + name))];
        _damage = damaged ? kit.Part("damage") : null;
    }

    public Part Skin { get; }
    public Part Hair { get; }

    /// <summary>From the innermost to the outermost.</summary>
    public IReadOnlyList<Part> Clothes { get; }

    /// <summary>Scratches and smudges.</summary>
    public IReadOnlyList<Shape> DamageOnFace => _damage?["face"] ?? [];

    public IEnumerable<Shape> BehindHead => ClothesOn("hat-back").Concat(Hair["back"]);

    public IEnumerable<Shape> ClothesOn(string layer) => Clothes.SelectMany(part => part[layer]);

    /// <summary>Draws one layer of all clothes.</summary>
    public void Draw(Painter painter, string layer, Func<SKPoint, SKPoint> map)
    {
        foreach (var part in Clothes)
        {
            painter.Draw(Torn(part[layer], layer).Map(map));
        }
    }

    /// <summary>Draws an arm or a leg with its sleeves or stockings.</summary>
    public void DrawLimb(Painter painter, string layer, Limb limb, Side side)
    {
        foreach (var part in Clothes.Prepend(Skin))
        {
            painter.Draw(LimbShapes(part, layer, limb, side));
        }
    }

    /// <summary>One drawing serves both limbs, but each is damaged in its own way.</summary>
    public IEnumerable<Shape> LimbShapes(Part part, string layer, Limb limb, Side side) =>
        (part == Skin ? part[layer] : Torn(part[layer], layer + side.Letter())).Map(limb.Map);

    // Damage cuts holes into clothes and leaves marks on them; the parts themselves know nothing of it.
    private IEnumerable<Shape> Torn(IEnumerable<Shape> shapes, string layer)
    {
        if (_damage?[layer] is not { Count: > 0 } damage)
        {
            return shapes;
        }

        var holes = damage.Where(shape => shape.Role == Role.Form);
        var marks = damage.Where(shape => shape.Role == Role.On);
        return shapes.SelectMany(shape => shape.Role == Role.Form ? marks.Prepend(WithHoles(shape, holes)) : [shape]);
    }

    private static Shape WithHoles(Shape cloth, IEnumerable<Shape> holes) => cloth with
    {
        Path = holes.Aggregate(cloth.Path, (path, hole) => path.Op(hole.Path, SKPathOp.Difference)),
    };
}
