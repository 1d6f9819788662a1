using System.Xml.Linq;
using Newtonsoft.Json.Linq;
using Quillfen.Engine;
using Quillfen.Engine.Workshop;
using Quillfen.Game.Data;
using Quillfen.Game.Framework;
using Quillfen.Game.Office.Room;

namespace Quillfen.Packing.Checks;

/// <summary>Reads what travels as it is written - screens, timelines, particles, clips and the theme - as the game does.</summary>
internal sealed class PlayedCheck(Sources sources, Problems problems)
{
    static PlayedCheck() => ComponentClasses.Register(typeof(CardMaster).Assembly);

    public void Run()
    {
        // Everything that follows names its colours.
        if (SourceJson.Load(sources.In("theme.json"), problems) is not JObject theme || !new ThemeCheck(theme, problems).Run())
        {
            return;
        }

        sources.ReadAll<ParticleEffect>("particles", "*.json", problems);
        sources.ReadAll<OfficeReformDetailDatas>("data", "OfficeReformDetails.json", problems);
        sources.ReadAll<NotDisplayStatusList>("data", "NotDisplayStatusList.json", problems);
        sources.ReadAll<ClipSet>("data", "*Clips.json", problems);
        sources.ReadAll<Dictionary<string, JObject>>("screens", "*" + SampleCases.Extension, problems);
        CheckScreens().ForEach(problems.AddSlip);
        CheckTimelines();
    }

    /// <summary>What is wrong in the screens, each with its place.</summary>
    /// <param name="hasAsset">Whether there is an asset with an address; known only once all are made.</param>
    public List<string> CheckScreens(Func<string, bool>? hasAsset = null)
    {
        var files = sources.Files("screens", "*.xml").ToList();
        var roots = new Dictionary<string, XElement>();
        files.ForEach(file => problems.Collect(() => roots[file] = SourceXml.Load(file)));
        if (roots.Count < files.Count)
        {
            return [];
        }

        var pieces = roots.Where(one => one.Value.Name.LocalName == "piece")
            .ToDictionary(one => Path.GetFileNameWithoutExtension(one.Key), one => one.Value);
        // What is wrong in a piece is found with everybody who uses it, and ends with its place.
        return
        [
            .. roots.Where(one => !pieces.ContainsValue(one.Value))
                .SelectMany(one => FindFaults(one.Key, one.Value, pieces.GetValueOrDefault, hasAsset))
                .DistinctBy(fault => fault.EndsWith(')') ? fault[fault.IndexOf(": ", StringComparison.Ordinal)..] : fault),
        ];
    }

    private static List<string> FindFaults(string file, XElement root, Func<string, XElement?> findPiece, Func<string, bool>? hasAsset)
    {
        var faults = new List<string>();
        var (name, text, place) = (Path.GetFileNameWithoutExtension(file), File.ReadAllText(file), new SourcePlace(file, 1).File);
        try
        {
            var unfilled = root.Name.LocalName == "scene" ? SceneTemplate.Read(name, text, place, findPiece, faults, hasAsset).FindFaults()
                : Template.Read(name, text, place, findPiece, faults, hasAsset).FindFaults();
            // A wrong attribute also leaves its member unfilled.
            return faults.Count > 0 ? faults : [.. unfilled];
        }
        catch (TemplateException fault)
        {
            return [.. faults, fault.Message];
        }
    }

    private void CheckTimelines()
    {
        var all = sources.Files("timelines", "*.json").ToDictionary(
            file => Path.GetFileNameWithoutExtension(file), file => SourceJson.Load(file, problems) as JObject);
        if (all.ContainsValue(null))
        {
            return;
        }

        foreach (var source in all.Values)
        {
            problems.Read(source!, () => SourceJson.As<Timeline>(TimelineSource.Resolve(
                (JObject)source!.DeepClone(), name => (JObject?)all.GetValueOrDefault(name)?.DeepClone()), problems));
        }
    }
}
