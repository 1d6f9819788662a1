using Quillfen.Engine.Skeletons;
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Characters;

/// <summary>Draws the pieces of a battle model and packs them into one picture.</summary>
public static class ModelPacker
{
    /// <summary>
    /// Pixels for one unit of the body. On the battle stage 0.1 is shown; the rest is for larger windows.
    /// </summary>
    public const float Scale = 0.14f;

    private const int Gap = 4;

    private static readonly string[] Faces = ["angry", "hurt", "happy", "rest"];

    public static (SKImage Atlas, PuppetSheet Sheet) Pack(Kit kit, Recipe recipe, float scale = Scale)
    {
        if (!recipe.IsHero)
        {
            var creature = new Creature(kit, recipe);
            // Bosses fill a third of the stage; sidekicks would be lost on it in their own size.
            float size = recipe.Boss ? 2.3f : recipe.Companion != "" ? 1.8f : 1.15f;
            var sheet = new PuppetSheet { Size = size, Soles = creature.Soles, Motions = kit.Motions(recipe) };
            return Pack(creature.Pieces(MathF.Max(1.2f, 2.3f / size)), scale * size, sheet);
        }

        Figure With(string face, bool damaged = false) =>
            new(kit, recipe, face, damaged, small: true) { InkScale = 2.1f };
        var model = With("neutral");
        // The other faces and the torn clothes lie at the same height in the pile.
        var torn = With("neutral", true).Pieces().Where(p => p.Info.Name == "torso").Select(p => p.As("damage"));
        var pieces = model.Pieces().SelectMany(p => p.Info.Name switch
        {
            "head" => Faces.Select(f => With(f).Pieces().Last().As(f)).Prepend(p),
            "torso" => torn.Prepend(p),
            _ => [p],
        });
        return Pack(pieces.Concat(model.Extras()), scale, new()
        {
            Stride = model.Stride,
            Soles = [.. model.Soles()],
            Motions = kit.Motions(recipe),
        });
    }

    private static (SKImage, PuppetSheet) Pack(IEnumerable<Piece> pieces, float scale, PuppetSheet sheet)
    {
        List<(PuppetPiece Info, SKImage Image)> drawn = [.. pieces.Select(p => Render(p, scale))];
        var (spots, wide, tall) = Shelves([.. drawn.Select(d => d.Image)]);
        var atlas = Images.Draw(wide, tall, canvas =>
        {
            for (int i = 0; i < drawn.Count; i++)
            {
                canvas.DrawImage(drawn[i].Image, spots[i].X, spots[i].Y, SKSamplingOptions.Default);
            }
        });
        PuppetPiece Placed(int i) =>
            drawn[i].Info with { Rect = [spots[i].X, spots[i].Y, drawn[i].Image.Width, drawn[i].Image.Height] };
        return (atlas, sheet with { Scale = scale, Pieces = [.. Enumerable.Range(0, drawn.Count).Select(Placed)] });
    }

    // Tall pieces first, as wide as a square would be.
    private static (SKPointI[] Spots, int Width, int Height) Shelves(SKImage[] images)
    {
        double area = images.Sum(i => (double)(i.Width + Gap) * (i.Height + Gap));
        int wide = (int)Math.Max(images.Max(i => i.Width) + Gap, Math.Sqrt(area) * 1.1), x = 0, y = 0, shelf = 0;
        var spots = new SKPointI[images.Length];
        foreach (int i in Enumerable.Range(0, images.Length).OrderByDescending(i => images[i].Height))
        {
            if (x + images[i].Width + Gap > wide)
            {
                (x, y, shelf) = (0, y + shelf, 0);
            }

            spots[i] = new(x + Gap / 2, y + Gap / 2);
            x += images[i].Width + Gap;
            shelf = Math.Max(shelf, images[i].Height + Gap);
        }

        return (spots, wide, y + shelf);
    }

    private static (PuppetPiece, SKImage) Render(Piece piece, float scale)
    {
        SKImage Draw(SKRectI room, float scale) => Images.Draw(room.Width, room.Height, canvas =>
        {
            canvas.Translate(-room.Left, -room.Top);
            canvas.Scale(scale);
            piece.Draw(canvas);
        });
        // A rough drawing first, to know how much room the piece takes.
        const int half = 2600;
        const float probe = 0.05f;
        const int far = (int)(half * probe);
        using var small = Draw(new(-far, -far, far, far), probe);
        var b = Images.Bounds(small, 0);
        int At(int edge, int more) => (int)((edge - far + more) / probe * scale);
        var room = new SKRectI(At(b.Left, -2), At(b.Top, -2), At(b.Right, 2), At(b.Bottom, 2));
        using var all = Draw(room, scale);
        var box = Images.Bounds(all);
        box.Inflate(1, 1);
        box.Intersect(new(0, 0, room.Width, room.Height));
        var info = piece.Info with { At = [(box.Left + room.Left) / scale, (box.Top + room.Top) / scale] };
        return (info, all.Subset(box));
    }
}
