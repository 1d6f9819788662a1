/*
 * Lays out the places, and the banners with related pictures, on contact sheets, and draws single
 * places by name. One list of scenes, built with the object, serves the lookups, the board of
 * places and the backgrounds that banners ask for.
 */
using Quillfen.Packing.Characters;
using Quillfen.Packing.Drawing;
using Quillfen.Packing.Places;
using SkiaSharp;

namespace Quillfen.Packing.Sheets;

/// <summary>Places and banners at a glance.</summary>
internal sealed class PlaceSheets(Sources sources, Kit kit)
{
    private readonly IReadOnlyList<Scene> _places = AllPlaces.Of(new Crowd(kit));

    public bool Has(string name) => _places.Any(scene => scene.Name == name);

    /// <summary>
    /// Throws for an unknown name, so callers ask Has first.
    /// </summary>
    public SKImage DrawPlace(string name) => _places.First(scene => scene.Name == name).DrawWhole();

    public SKImage DrawPlaces()
    {
        var board = new ContactSheet();
        foreach (var place in _places)
        {
            // The full-size picture is needed just for shrinking and is released at the end of
            // each pass, so that these don't pile up.
            using var whole = place.DrawWhole();
            board.Add(
                Images.Shrink(whole, 256, 454), $"{place.Name}: {string.Join(" ", place.Layers.Select(layer => layer.Name))}");
        }

        return board.Add(Logo.Draw(520), "logo").Draw();
    }

    public SKImage DrawBanners()
    {
        var board = new ContactSheet();
        // The painter gets a function, not pictures: it names a scene and receives what Behind
        // leaves of it. A name that is in no scene throws.
        var painter = new BannerPainter(kit, name => _places.First(scene => scene.Name == name).Behind().DrawWhole());
        foreach (var banner in sources.Read<Banner[]>("banners/list.json"))
        {
            board.Add(painter.Draw(banner), banner.Address);
        }

        foreach (var (id, name, draw) in Regions.All)
        {
            board.Add(Regions.DrawPicture(draw), $"{id} {name}");
        }

        foreach (var (id, width, height, draw) in OfficeExtensions.All)
        {
            board.Add(OfficeExtensions.DrawPicture(width, height, draw), $"office extension {id}");
        }

        return board.Draw();
    }
}
