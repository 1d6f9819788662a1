using Quillfen.Engine.Skeletons;
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Characters;

/// <summary>Draws the pieces of a battle model and packs them into one picture.</summary>
internal static class ModelPacker
{
    /// <summary>
    /// Pixels for one unit of the body. On the battle stage 0.1 is shown; the rest is for larger windows.
    /// </summary>
    public const float Scale = 0.14f;

    private const int Gap = 4;

    private static readonly string[] Faces = ["angry", "hurt", "happy", "rest"];

    public static (SKImage Atlas, PuppetSheet Sheet) Pack(Kit kit, FigureRecipe recipe, float scale = Scale) =>
        recipe.IsHero ? PackHero(kit, recipe, scale) : PackCreature(kit, recipe, scale);

    private static (SKImage, PuppetSheet) PackCreature(Kit kit, FigureRecipe recipe, float scale)
    {
        var creature = new Creature(kit, recipe);
        // Bosses fill a third of the stage; sidekicks would be lost on it in their own size.
        float size = recipe.Boss ? 2.3f : recipe.Companion != "" ? 1.8f : 1.15f;
        var sheet = new PuppetSheet { Size = size, Soles = creature.Soles, Motions = kit.Motions(recipe) };
        return Pack(creature.Pieces(MathF.Max(1.2f, 2.3f / size)), scale * size, sheet);
    }

    private static (SKImage, PuppetSheet) PackHero(Kit kit, FigureRecipe recipe, float scale)
    {
        var model = new BattleFigure(kit, recipe);
        // The other faces and the torn clothes lie at the same height in the pile.
        var pieces = model.Pieces().SelectMany(piece => piece.Info.Name switch
        {
            "head" => Faces.Select(look => new BattleFigure(kit, recipe, look).Face().As(look)).Prepend(piece),
            "torso" => [piece, new BattleFigure(kit, recipe, damaged: true).Trunk().As("damage")],
            _ => [piece],
        });
        return Pack(pieces.Concat(model.ExtraHat()), scale, new()
        {
            Stride = model.Stride,
            Soles = [.. model.Soles()],
            Motions = kit.Motions(recipe),
        });
    }

    private static (SKImage, PuppetSheet) Pack(IEnumerable<Piece> pieces, float scale, PuppetSheet sheet)
    {
        List<(PuppetPiece Info, SKImage Image)> drawn = [.. pieces.Select(piece => Render(piece, scale))];
        var (corners, size) = LayOut([.. drawn.Select(piece => piece.Image)]);
        var atlas = Images.Draw(size.Width, size.Height, canvas =>
        {
            foreach (var (piece, corner) in drawn.Zip(corners))
            {
                canvas.DrawImage(piece.Image, corner.X, corner.Y, SKSamplingOptions.Default);
            }
        });
        var placed = drawn.Zip(corners, (piece, corner) =>
            piece.Info with { Rect = [corner.X, corner.Y, piece.Image.Width, piece.Image.Height] });
        return (atlas, sheet with { Scale = scale, Pieces = [.. placed] });
    }

    // A little wider than a square of the same area, since some room is lost.
    private static (SKPointI[] Corners, SKSizeI Size) LayOut(SKImage[] images)
    {
        double area = images.Sum(image => (double)(image.Width + Gap) * (image.Height + Gap));
        int width = (int)Math.Max(images.Max(image => image.Width) + Gap, Math.Sqrt(area) * 1.1);
        var shelves = new Shelves(images, length => length + Gap, width);
        return (
            [.. shelves.Spots.Select(spot => new SKPointI(spot.At.X + Gap / 2, spot.At.Y + Gap / 2))], new(width, shelves.Pages[0].Height));
    }

    private static (PuppetPiece, SKImage) Render(Piece piece, float scale)
    {
        var room = Measure(piece, scale);
        using var drawn = Draw(piece, room, scale);
        var box = Images.Bounds(drawn);
        box.Inflate(1, 1);
        box.Intersect(new(0, 0, room.Width, room.Height));
        var info = piece.Info with { At = [(box.Left + room.Left) / scale, (box.Top + room.Top) / scale] };
        return (info, drawn.Subset(box));
    }

    // How many pixels the piece takes, found on a rough drawing that has room for the largest boss.
    private static SKRectI Measure(Piece piece, float scale)
    {
        const float roughScale = 0.05f;
        const int reach = (int)(2600 * roughScale);
        using var rough = Draw(piece, new(-reach, -reach, reach, reach), roughScale);
        var box = Images.Bounds(rough, 0);
        return new(Edge(box.Left, -2), Edge(box.Top, -2), Edge(box.Right, 2), Edge(box.Bottom, 2));
        int Edge(int at, int spare) => (int)((at - reach + spare) / roughScale * scale);
    }

    private static SKImage Draw(Piece piece, SKRectI room, float scale) => Images.Draw(room.Width, room.Height, canvas =>
    {
        canvas.Translate(-room.Left, -room.Top);
        canvas.Scale(scale);
        piece.Draw(canvas);
    });
}
