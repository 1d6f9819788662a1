/*
 * Plans the work for banners and region pictures and does it when the jobs run. All reads the list
 * and yields jobs lazily; MakeBanner paints one banner and stores it as a sprite, and MakeRegions
 * handles the regions in one go. DrawBehind supplies the painter with places, kept by scene name
 * for as long as this object lives.
 */
using Newtonsoft.Json;
using Quillfen.Packing.Characters;
using Quillfen.Packing.Jobs;
using SkiaSharp;

namespace Quillfen.Packing.Places;

/// <summary>Banners with places and characters on them, and the landscapes of the sales regions.</summary>
internal sealed class BannerJobs(Sources sources, CodeDigest code)
{
    private const string Atlas = "banners.webp", RegionAtlas = "regions.webp";

    private readonly Lazy<IReadOnlyList<Scene>> _places = new(() => AllPlaces.Of(new Crowd(new Kit(sources))));
    private readonly Dictionary<string, Lazy<SKImage>> _behind = [];

    public IEnumerable<Job> All()
    {
        string digest = code.Of(PlaceJobs.CodeFolders);
        var kit = new Kit(sources);
        foreach (var banner in sources.Read<Banner[]>("banners/list.json"))
        {
            // Code joins the digest of the code folders with the banner's own JSON, so it changes
            // with either of them.
            yield return new($"banner-{banner.Form}-{banner.Id}", "banners", bench => MakeBanner(bench, banner))
            {
                Inputs = banner.Characters.SelectMany(character => kit.FilesOf(character.Id)),
                Code = digest + JsonConvert.SerializeObject(banner),
                Cost = 20,
            };
        }

        yield return new("regions", "banners", MakeRegions) { Code = digest, Cost = 20 };
    }

    private void MakeBanner(Workbench bench, Banner banner)
    {
        using var picture = new BannerPainter(new Kit(sources), DrawBehind).Draw(banner);
        bench.AddSprite(banner.Address, picture, Atlas);
    }

    // Several banners show the same place, so each is drawn once.
    private SKImage DrawBehind(string name)
    {
        Lazy<SKImage> place;
        lock (_behind)
        {
            if (!_behind.TryGetValue(name, out place!))
            {
                // Inside the lock the Lazy is only stored, not run. Its drawing starts at
                // place.Value, once for each name, and other threads that want the same place wait
                // for it. When no scene has the name, First throws, and the Lazy repeats that
                // exception for later callers.
                _behind[name] = place = new(() => _places.Value.First(scene => scene.Name == name).Behind().DrawWhole());
            }
        }

        return place.Value;
    }

    private static void MakeRegions(Workbench bench)
    {
        foreach (var (id, _, draw) in Regions.All)
        {
            using var picture = Regions.DrawPicture(draw);
            bench.AddSprite("region_" + id.Replace('-', '_'), picture, RegionAtlas);
        }
    }
}
