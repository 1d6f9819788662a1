using Quillfen.Engine.Skeletons;
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Characters;

/// Draws the pieces of a battle model and packs them into one picture.
public static class ModelPacker
{
    static readonly string[] Faces = ["angry", "hurt", "happy", "rest"];

    public static (SKImage Atlas, PuppetSheet Sheet) Pack(Kit kit, Recipe recipe, float scale = 0.25f)
    {
        if (recipe.Drawing != "")
        {
            var creature = new Creature(kit, recipe);
            // Bosses fill a third of the stage; sidekicks would be lost on it in their own size.
            float size = recipe.Boss ? 2.3f : recipe.Companion != "" ? 1.8f : 1.15f;
            return Pack(creature.Pieces(MathF.Max(1.2f, 2.3f / size)), scale * MathF.Min(size, 1.6f), new() { Size = size, Soles = creature.Soles, Motions = kit.Motions(recipe) });
        }
        Figure With(string face) => new(kit, recipe, face, small: true) { InkScale = 2.1f };
        var model = With("neutral");
        // The other faces lie at the same height in the pile.
        var pieces = model.Pieces().SelectMany(p => p.Info.Name != "head" ? [p] :
            Faces.Select(f => With(f).Pieces().Last() is var h ? h with { Info = h.Info with { Look = f } } : p).Prepend(p));
        return Pack(pieces, scale, new() { Stride = model.Stride, Soles = [.. model.Soles()], Motions = kit.Motions(recipe) });
    }

    static (SKImage, PuppetSheet) Pack(IEnumerable<Piece> pieces, float scale, PuppetSheet sheet)
    {
        List<(PuppetPiece Info, SKImage Image)> drawn = [.. pieces.Select(p => Render(p, scale))];
        // Shelves: tall pieces first, as wide as a square would be.
        const int gap = 4;
        int wide = (int)Math.Max(drawn.Max(d => d.Image.Width) + gap, Math.Sqrt(drawn.Sum(d => (double)(d.Image.Width + gap) * (d.Image.Height + gap))) * 1.1);
        int x = 0, y = 0, shelf = 0;
        var spots = new SKPointI[drawn.Count];
        foreach (int i in Enumerable.Range(0, drawn.Count).OrderByDescending(i => drawn[i].Image.Height))
        {
            var image = drawn[i].Image;
            if (x + image.Width + gap > wide) (x, y, shelf) = (0, y + shelf, 0);
            spots[i] = new(x + gap / 2, y + gap / 2);
            x += image.Width + gap;
            shelf = Math.Max(shelf, image.Height + gap);
        }
        using var surface = SKSurface.Create(new SKImageInfo(wide, y + shelf));
        for (int i = 0; i < drawn.Count; i++) surface.Canvas.DrawImage(drawn[i].Image, spots[i].X, spots[i].Y, SKSamplingOptions.Default);
        return (surface.Snapshot(), sheet with { Scale = scale, Pieces = [.. drawn.Select((d, i) => d.Info with { Rect = [spots[i].X, spots[i].Y, d.Image.Width, d.Image.Height] })] });
    }

    static (PuppetPiece, SKImage) Render(Piece piece, float scale)
    {
        // A rough drawing first, to know how much room the piece takes.
        const int half = 2600;
        const float probe = 0.05f;
        SKImage Draw(SKRectI room, float scale)
        {
            using var surface = SKSurface.Create(new SKImageInfo(room.Width, room.Height));
            surface.Canvas.Translate(-room.Left, -room.Top);
            surface.Canvas.Scale(scale);
            piece.Draw(surface.Canvas);
            return surface.Snapshot();
        }
        int far = (int)(half * probe);
        using var small = Draw(new(-far, -far, far, far), probe);
        var b = Ink(small, 0);
        int At(int edge, int more) => (int)((edge - far + more) / probe * scale);
        var room = new SKRectI(At(b.Left, -2), At(b.Top, -2), At(b.Right, 2), At(b.Bottom, 2));
        using var all = Draw(room, scale);
        var box = Ink(all);
        box.Inflate(1, 1);
        box.Intersect(new(0, 0, room.Width, room.Height));
        return (piece.Info with { At = [(box.Left + room.Left) / scale, (box.Top + room.Top) / scale] }, all.Subset(box));
    }

    /// The smallest rectangle that holds everything drawn.
    public static SKRectI Ink(SKImage image, byte above = 3)
    {
        using var map = SKBitmap.FromImage(image);
        var pixels = map.GetPixelSpan();
        int l = map.Width, t = map.Height, r = 0, b = 0;
        for (int y = 0; y < map.Height; y++)
            for (int x = 0; x < map.Width; x++)
                if (pixels[y * map.RowBytes + x * 4 + 3] > above)
                    (l, t, r, b) = (Math.Min(l, x), Math.Min(t, y), Math.Max(r, x + 1), Math.Max(b, y + 1));
        return l < r ? new(l, t, r, b) : new(0, 0, 1, 1);
    }
}
