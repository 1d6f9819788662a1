/*
 * Turns each scene from AllPlaces into a job that draws it and adds its pictures and data to a
 * workbench. All is lazy: the digest and the guests' files are gathered once when enumeration
 * starts, while drawing waits until a job runs its action. MakePlace then takes a scene through
 * layers, joined picture, icon and JSON. The names written by MakeLayers and those listed by
 * Addresses must follow the same rule, or the data would point to pictures that were never added.
 */
using Quillfen.Packing.Characters;
using Quillfen.Packing.Drawing;
using Quillfen.Packing.Jobs;
using SkiaSharp;

namespace Quillfen.Packing.Places;

/// <summary>
/// Every place whole ("bg_NAME"), layer by layer ("bg_NAME_LAYER", to be shifted against each other), and what a screen
/// needs to put figures into it ("place_NAME").
/// </summary>
internal sealed class PlaceJobs(Sources sources, CodeDigest code)
{
    private const int IconSize = 128, LogoWidth = 520;

    /// <summary>All code that draws places; when it changes, they are made anew.</summary>
    public static readonly string[] CodeFolders = ["Packing/Drawing", "Packing/Places", "Packing/Characters", "Engine/Skeletons"];

    public IEnumerable<Job> All()
    {
        string digest = code.Of(CodeFolders);
        var kit = new Kit(sources);
        // Goes as input to scenes with a crowd and to no others; Distinct drops files that several
        // guests share.
        string[] crowd = [.. Crowd.Guests().SelectMany(kit.FilesOf).Distinct()];
        foreach (var scene in AllPlaces.Of(new Crowd(kit)))
        {
            yield return new(
                $"place-{scene.Name}", scene.Name == "title" ? "builtin" : $"place-{scene.Name}", bench => MakePlace(bench, scene))
            {
                Inputs = scene.HasCrowd ? crowd : [],
                Code = digest,
                Cost = 40,
            };
        }

        yield return new("office-extensions", "place-office", MakeExtensions) { Code = digest, Cost = 2 };
    }

    private static void MakeExtensions(Workbench bench)
    {
        foreach (var (id, width, height, draw) in OfficeExtensions.All)
        {
            using var picture = OfficeExtensions.DrawPicture(width, height, draw);
            bench.AddPicture($"office_extension_{id}", picture);
        }
    }

    private static void MakePlace(Workbench bench, Scene scene)
    {
        // "story-rain" becomes story_rain, and its whole picture bg_story_rain.
        string name = scene.Name.Replace('-', '_'), address = "bg_" + name;
        using var whole = MakeLayers(bench, scene, address);
        MakeIcon(bench, whole, "item_icon_" + address);
        if (name == "title")
        {
            MakeLogo(bench);
        }

        bench.AddJson("place_" + name, "data", new
        {
            behind = Addresses(scene, address, front: false),
            before = Addresses(scene, address, front: true),
            tint = scene.Hour.Tint,
            spots = scene.Spots,
        });
    }

    // Returns the whole place, from which its icon is cut.
    private static SKImage MakeLayers(Workbench bench, Scene scene, string address)
    {
        // Join needs the layers alive, so they are disposed after it; the joined picture passes to
        // the caller, who disposes it.
        SKImage[] layers = [.. scene.Layers.Select(scene.Draw)];
        var whole = Scene.Join(layers);
        bench.AddPicture(address, whole);
        foreach (var (layer, picture) in scene.Layers.Zip(layers))
        {
            // A lone layer is already covered by the whole, so it gets no picture of its own;
            // Addresses makes the same exception.
            if (layers.Length > 1)
            {
                bench.AddPicture($"{address}_{layer.Name}", picture);
            }

            picture.Dispose();
        }

        return whole;
    }

    // The upper middle of a wallpaper stands for it in lists.
    private static void MakeIcon(Workbench bench, SKImage wallpaper, string address)
    {
        // Takes x 60 to 580 and y 200 to 720, so the wallpaper has to reach that far.
        using var square = wallpaper.Subset(SKRectI.Create(60, 200, 520, 520));
        using var icon = Images.Shrink(square, IconSize, IconSize);
        bench.AddPicture(address, icon);
    }

    private static void MakeLogo(Workbench bench)
    {
        using var logo = Logo.Draw(LogoWidth * 2);
        bench.AddPicture("logo", logo, 2);
        bench.AddPicture("titleLogo", logo, 2);
    }

    /// <summary>
    /// With one layer the whole picture counts as behind, whatever IsInFront says, and nothing as
    /// before.
    /// </summary>
    private static string[] Addresses(Scene scene, string address, bool front) => scene.Layers.Length == 1
        ? front ? [] : [address]
        : [.. scene.Layers.Where(layer => layer.IsInFront == front).Select(layer => $"{address}_{layer.Name}")];
}
