/*
 * Saves pictures as PNG files in the look folder and previews sounds by name, printing what it
 * made. The constructor builds one Kit that character, place and fight drawings share. Sheets
 * picks drawing functions from a table, while Try asks for a picture first and then for sounds
 * under the same name. Pictures from both go through Save, and names nobody knows end in the
 * exception from Unknown.
 */
using Quillfen.Packing.Characters;
using Quillfen.Packing.Drawing;
using Quillfen.Packing.Sounds;
using SkiaSharp;

namespace Quillfen.Packing.Sheets;

/// <summary>Pictures and sounds to look at and listen to while working on them; they go to .build/look.</summary>
internal sealed class LookCommands
{
    private readonly Sources _sources;
    private readonly Kit _kit;
    private readonly CharacterSheets _characters;
    private readonly PlaceSheets _places;
    private readonly ThingSheets _things;

    public LookCommands(Sources sources)
    {
        _sources = sources;
        _kit = new(sources);
        _characters = new(_kit);
        _places = new(sources, _kit);
        _things = new(sources);
    }

    /// <summary>Contact sheets, all or only the named ones.</summary>
    public void Sheets(string[] names)
    {
        // The values are functions, so a sheet is drawn when its turn comes. The keys serve as
        // command words, file names and the list of known names in the error.
        var all = new Dictionary<string, Func<SKImage>>
        {
            ["icons"] = _characters.DrawIcons,
            ["figures"] = _characters.DrawFigures,
            ["faces"] = _characters.DrawFaces,
            ["movements"] = _characters.DrawMovements,
            ["parts"] = _characters.DrawParts,
            ["places"] = _places.DrawPlaces,
            ["fights"] = new FightSheet(_kit).Draw,
            ["banners"] = _places.DrawBanners,
            ["effects"] = ThingSheets.DrawEffects,
            ["items"] = _things.DrawItems,
            ["skills"] = _things.DrawSkills,
            ["marks"] = _things.DrawMarks,
        };
        // No names means the whole table. Names are handled one by one, so with "icons" and then
        // an unknown word, icons.png is saved before the exception.
        foreach (string name in names.Length > 0 ? names : [.. all.Keys])
        {
            Save(all.TryGetValue(name, out var sheet) ? sheet() : throw Unknown(name, all.Keys), name);
        }
    }

    /// <summary>One character, place, thing, skill, mark, piece of music, effect or speaker.</summary>
    public void Try(string name)
    {
        bool found = false;
        if (DrawByName(name) is { } picture)
        {
            Save(picture, name);
            found = true;
        }

        // Asked even after a picture was drawn, since a name may have both. The path goes in
        // without an extension.
        foreach (string sound in new SoundPreview(_sources).Play(name, File(name)))
        {
            Console.WriteLine(sound);
            found = true;
        }

        if (!found)
        {
            throw Unknown(name, ["a character, place, thing, skill, mark, piece of music, effect or speaker"]);
        }
    }

    /// <summary>
    /// DrawThing comes last because it answers null for a name it doesn't know; DrawPlace would
    /// throw, so Has guards it. A name used twice goes to the character, then the place.
    /// </summary>
    private SKImage? DrawByName(string name) =>
        _kit.Ids.Contains(name) ? _characters.DrawCharacter(name) : _places.Has(name) ? _places.DrawPlace(name) : _things.DrawThing(name);

    private void Save(SKImage image, string name)
    {
        Images.Save(image, File(name + ".png"));
        Console.WriteLine(File(name + ".png"));
    }

    private string File(string name) => Path.Combine(_sources.Made, "look", name);

    /// <summary>
    /// Returned, not thrown, so that callers can use it in a throw expression.
    /// </summary>
    private static InvalidDataException Unknown(string name, IEnumerable<string> known) =>
        new($"there is no {name}; known: {string.Join(", ", known)}");
}
