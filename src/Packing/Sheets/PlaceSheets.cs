using Quillfen.Packing.Characters;
using Quillfen.Packing.Drawing;
using Quillfen.Packing.Places;
using Quillfen.Packing.Things;
using SkiaSharp;

namespace Quillfen.Packing.Sheets;

/// <summary>Places, banners and effects at a glance.</summary>
public sealed class PlaceSheets(Sources sources, Kit kit)
{
    private readonly IReadOnlyList<Scene> _places = AllPlaces.Of(new Crowd(kit));

    public bool Has(string name) => _places.Any(scene => scene.Name == name);

    public SKImage Whole(string name) => _places.First(scene => scene.Name == name).Whole();

    public SKImage Places()
    {
        var board = new Board();
        foreach (var place in _places)
        {
            using var whole = place.Whole();
            board.Add(
                Images.Shrink(whole, 256, 454), $"{place.Name}: {string.Join(" ", place.Layers.Select(layer => layer.Name))}");
        }

        return board.Add(Logo.Picture(520), "logo").Draw();
    }

    public SKImage Banners()
    {
        var board = new Board();
        var painter = new BannerPainter(kit, name => _places.First(scene => scene.Name == name).Behind().Whole());
        foreach (var banner in sources.Read<Banner[]>("banners/list.json"))
        {
            board.Add(painter.Draw(banner), banner.Address);
        }

        foreach (var (id, name, draw) in Regions.All)
        {
            board.Add(Regions.Picture(draw), $"{id} {name}");
        }

        foreach (var (id, width, height, draw) in OfficeExtensions.All)
        {
            board.Add(OfficeExtensions.Picture(width, height, draw), $"office extension {id}");
        }

        return board.Draw();
    }

    public SKImage Effects()
    {
        var board = new Board(1960, "#d8a880");
        foreach (var effect in Things.Effects.All)
        {
            const int size = Things.Effects.Size, columns = 5;
            using var strip = Things.Effects.Strip(effect.Draw);
            board.Heading($"{effect.Id} {effect.Name} {effect.Milliseconds} ms");
            for (int frame = 0; frame < Things.Effects.Frames; frame++)
            {
                board.Add(strip.Subset(SKRectI.Create(frame % columns * size, frame / columns * size, size - 12, size)));
            }
        }

        return board.Heading("confetti").Add(Confetti.Sheet()).Draw();
    }
}
