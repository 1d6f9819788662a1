using Newtonsoft.Json.Linq;
using Quillfen.Packing.Characters;
using Quillfen.Packing.Drawing;
using Quillfen.Packing.Places;
using Quillfen.Packing.Things;
using SkiaSharp;

namespace Quillfen.Packing.Checks;

/// <summary>Finds drawings that can't be read, and what the lists of things, skills, marks and banners name and isn't there.</summary>
internal sealed class DrawingCheck(Sources sources, Problems problems)
{
    public void Run()
    {
        foreach (string file in sources.Files("characters/parts", "*.svg"))
        {
            problems.Collect(() => CheckLayers(file, new Part(file)));
        }

        foreach (string folder in (string[])["things", "skills", "marks"])
        {
            CheckList(folder);
        }

        foreach (string file in sources.Files("marks", "*.svg").Concat(sources.Files("interface", "*.svg")))
        {
            problems.Collect(() => Emblems.Border(file, 1));
        }

        CheckBanners();
    }

    private void CheckLayers(string file, Part part)
    {
        // The layers of closed eyes and of mouths are chosen by expressions.
        var known = Path.GetFileName(file) == "shut.svg" ? null
            : Figure.Layers.GetValueOrDefault(Path.GetFileName(Path.GetDirectoryName(file))!);
        var pieces = part.Groups.Keys.Select(layer => layer.Split(':')[0]).Concat(["body", ""]).ToList();
        foreach (var (layer, notes) in part.Groups)
        {
            var at = new Place(Place.NameOf(file), part.Lines[layer]);
            if (known?.Contains(layer) == false)
            {
                problems.AddSlip(at, $"nobody has the layer \"{layer}\", only {string.Join(", ", known)}");
            }

            if (notes.GetValueOrDefault("on") is { } carrier && !pieces.Contains(carrier))
            {
                problems.AddSlip(at, $"there is no \"{carrier}\" to carry this");
            }
        }
    }

    private void CheckList(string folder)
    {
        foreach (var (written, entry) in ReadList<Entry>(folder))
        {
            string file = sources.In(folder, entry.Id + ".svg");
            if (!File.Exists(file))
            {
                problems.AddSlip(written, $"there is no drawing \"{entry.Id}\"");
            }
            else if (folder != "marks")
            {
                problems.Collect(() => SvgShapes.Read(file));
            }

            if (folder == "skills")
            {
                problems.Need(written, entry.Ground, Grounds.Names);
                problems.Need(written, entry.Kind, Grounds.Kinds);
            }
        }
    }

    private void CheckBanners()
    {
        var kit = new Kit(sources);
        List<string> places = [.. AllPlaces.Of(new Crowd(kit)).Select(scene => scene.Name), ""], characters = [.. kit.Ids];
        foreach (var (written, banner) in ReadList<Banner>("banners"))
        {
            problems.Need(written, banner.Form, Banner.Forms);
            problems.Need(written, banner.Place, places);
            if (!SKColor.TryParse(banner.Plate, out _))
            {
                problems.AddSlip(written, $"\"{banner.Plate}\" is no colour like #c8433a");
            }

            foreach (var who in banner.Characters)
            {
                problems.Need(written, who.Id, characters);
                problems.Need(written, who.Look, kit.Looks);
            }
        }
    }

    private IEnumerable<(JToken Written, T Entry)> ReadList<T>(string folder) =>
        from written in sources.Load(sources.In(folder, "list.json"), problems)?.Children() ?? []
        let entry = SourceJson.As<T>(written, problems)
        where entry is not null
        select (written, entry);
}
