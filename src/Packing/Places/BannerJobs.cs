/*
 * Turns the banner list and the regions into jobs that write sprites to two atlases. All yields a
 * job for each banner, which runs Make later, and then a single job for the regions. While a
 * banner is painted, the painter asks Behind for its place. The scenes and the finished places are
 * made on first use and shared by the jobs of this object.
 */
using Newtonsoft.Json;
using Quillfen.Packing.Characters;
using Quillfen.Packing.Jobs;
using SkiaSharp;

namespace Quillfen.Packing.Places;

/// <summary>Banners with places and players on them, and the landscapes of the regions.</summary>
public sealed class BannerJobs(Sources sources, CodeDigest code)
{
    private const string Atlas = "banners.webp", RegionAtlas = "regions.webp";

    private readonly Lazy<IReadOnlyList<Scene>> _places = new(() => AllPlaces.Of(new Crowd(new Kit(sources))));
    private readonly Dictionary<string, Lazy<SKImage>> _behind = [];

    public IEnumerable<Job> All()
    {
        string digest = code.Of("Packing/Drawing", "Packing/Places", "Packing/Characters", "Engine/Skeletons");
        var kit = new Kit(sources);
        foreach (var banner in sources.Read<Banner[]>("banners/list.json"))
        {
            // The banner itself is serialised into Code, so an edit to its entry in the list
            // changes that job's value and leaves those of the other banners alone.
            yield return new($"banner-{banner.Form}-{banner.Id}", "banners", bench => Make(bench, banner))
            {
                Inputs = banner.Characters.SelectMany(character => kit.FilesOf(character.Id)),
                Code = digest + JsonConvert.SerializeObject(banner),
                Cost = 20,
            };
        }

        yield return new("regions", "banners", MakeRegions) { Code = digest, Cost = 20 };
    }

    private void Make(Workbench bench, Banner banner)
    {
        using var picture = new BannerPainter(new Kit(sources), Behind).Draw(banner);
        bench.Sprite(banner.Address, picture, Atlas);
    }

    // Several banners show the same place, so each is drawn once.
    private SKImage Behind(string name)
    {
        Lazy<SKImage> place;
        // The lock covers only the lookup. The drawing runs at place.Value, so a slow place does
        // not hold up others, while callers for the same place wait for one drawing.
        lock (_behind)
        {
            if (!_behind.TryGetValue(name, out place!))
            {
                _behind[name] = place = new(() => _places.Value.First(scene => scene.Name == name).Behind().Whole());
            }
        }

        return place.Value;
    }

    private static void MakeRegions(Workbench bench)
    {
        foreach (var (id, _, draw) in Regions.All)
        {
            using var picture = Regions.Picture(draw);
            bench.Sprite("region_" + id.Replace('-', '_'), picture, RegionAtlas);
        }
    }
}
