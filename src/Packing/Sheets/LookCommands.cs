using Quillfen.Packing.Characters;
using Quillfen.Packing.Drawing;
using Quillfen.Packing.Sounds;
using SkiaSharp;

namespace Quillfen.Packing.Sheets;

/// <summary>Pictures and sounds to look at and listen to while working on them; they go to .build/look.</summary>
public sealed class LookCommands(Sources sources)
{
    private string File(string name) => Path.Combine(sources.Made, "look", name);

    /// <summary>Contact sheets, all or only the named ones.</summary>
    public void Sheets(string[] names)
    {
        var kit = new Kit(sources);
        var characters = new CharacterSheets(kit);
        var places = new PlaceSheets(sources, kit);
        var things = new ThingSheets(sources);
        var all = new Dictionary<string, Func<SKImage>>
        {
            ["icons"] = characters.Icons,
            ["figures"] = characters.Figures,
            ["faces"] = characters.Faces,
            ["movements"] = characters.Movements,
            ["parts"] = characters.Parts,
            ["places"] = places.Places,
            ["fights"] = places.Fights,
            ["banners"] = places.Banners,
            ["effects"] = places.Effects,
            ["items"] = things.Items,
            ["skills"] = things.Skills,
            ["marks"] = things.Marks,
        };
        foreach (string name in names.Length > 0 ? names : [.. all.Keys])
        {
            Save(all.TryGetValue(name, out var sheet) ? sheet() : throw Unknown(name, all.Keys), name);
        }
    }

    /// <summary>One character, place, thing, skill, mark, piece of music, effect or speaker.</summary>
    public void Try(string name)
    {
        var kit = new Kit(sources);
        var places = new PlaceSheets(sources, kit);
        var things = new ThingSheets(sources);
        string? folder = ((string[])["things", "skills", "marks"]).FirstOrDefault(f => things.Has(f, name));
        bool found = true;
        if (kit.Ids.Contains(name))
        {
            Save(new CharacterSheets(kit).Glance(name), name);
        }
        else if (places.Has(name))
        {
            Save(places.Whole(name), name);
        }
        else if (folder != null)
        {
            Save(things.Glance(folder, name), name);
        }
        else
        {
            found = false;
        }

        foreach (string sound in new Listening(sources).Play(name, File(name)))
        {
            Console.WriteLine(sound);
            found = true;
        }

        if (!found)
        {
            throw Unknown(name, ["a character, place, thing, skill, mark, piece of music, effect or speaker"]);
        }
    }

    private void Save(SKImage image, string name)
    {
        Images.Save(image, File(name + ".png"));
        Console.WriteLine(File(name + ".png"));
    }

    private static InvalidDataException Unknown(string name, IEnumerable<string> known) =>
        new($"there is no {name}; known: {string.Join(", ", known)}");
}
