/*
 * Compares hand-written lists with what can really be drawn. Run goes through the list.json of
 * three folders of drawings and then through that of the banners; ReadList turns each entry into a
 * typed record and keeps its token, so that a slip is reported where it is written.
 */
using Newtonsoft.Json.Linq;
using Quillfen.Packing.Characters;
using Quillfen.Packing.Places;
using Quillfen.Packing.Things;
using SkiaSharp;

namespace Quillfen.Packing.Checks;

/// <summary>Finds what the lists of things, skills, marks and banners name and isn't there.</summary>
internal sealed class DrawingCheck(Sources sources, Problems problems)
{
    public void Run()
    {
        foreach (string folder in (string[])["things", "skills", "marks"])
        {
            CheckList(folder);
        }

        CheckBanners();
    }

    private void CheckList(string folder)
    {
        foreach (var (written, entry) in ReadList<DrawingEntry>(folder))
        {
            // The id is also the file name: an entry "lamp" in things needs things/lamp.svg.
            if (!File.Exists(sources.In(folder, entry.Id + ".svg")))
            {
                problems.AddSlip(written, $"there is no drawing \"{entry.Id}\"");
            }

            if (folder == "skills")
            {
                problems.Need(written, entry.Ground, SkillPictures.Grounds);
                problems.Need(written, entry.Kind, SkillPictures.Kinds);
            }
        }
    }

    private void CheckBanners()
    {
        var kit = new Kit(sources);
        // The names come from the scenes and the kit themselves, so a new place or character is
        // accepted here without a second list.
        List<string> places = [.. AllPlaces.Of(new Crowd(kit)).Select(scene => scene.Name), ""], characters = [.. kit.Ids];
        foreach (var (written, banner) in ReadList<Banner>("banners"))
        {
            problems.Need(written, banner.Form, Banner.Forms);
            problems.Need(written, banner.Place, places);
            // Short colours such as #c43 and colours with alpha are read too.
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

    /// <summary>
    /// A list that gives null counts as empty, and entries that As turns into null are dropped. The
    /// query is lazy, so an entry is converted only when the caller's loop reaches it.
    /// </summary>
    private IEnumerable<(JToken Written, T Entry)> ReadList<T>(string folder) =>
        from written in SourceJson.Load(sources.In(folder, "list.json"), problems)?.Children() ?? []
        let entry = SourceJson.As<T>(written, problems)
        where entry is not null
        select (written, entry);
}
