using System.Text.RegularExpressions;
using System.Xml.Linq;
using Newtonsoft.Json.Linq;
using Quillfen.Engine;
using Quillfen.Engine.Workshop;
using Quillfen.Game.Battle;
using Quillfen.Game.Data;
using Quillfen.Game.Framework;
using Quillfen.Game.Office.Room;
using Quillfen.Packing.Drawing;

namespace Quillfen.Packing.Checks;

/// <summary>Reads what travels as it is written - screens, timelines, particles, clips and the theme - as the game does.</summary>
internal sealed partial class PlayedCheck(Sources sources, Problems problems)
{
    private readonly Dictionary<string, (string File, XElement Root)> _screens = [];
    private readonly Dictionary<string, JObject> _timelines = [];

    private readonly HashSet<string> _wrongPieces = [];

    /// <summary>What models and objects can play.</summary>
    private readonly HashSet<string> _plays = [.. Enum.GetNames<AnimationPattern>()];

    /// <summary>What signals can call.</summary>
    private readonly HashSet<string> _calls =
    [
        .. new[] { typeof(CardMaster), typeof(Component) }.SelectMany(one => one.Assembly.GetTypes())
            .Where(type => type.IsSubclassOf(typeof(Component))).SelectMany(type => type.GetMethods()).Select(method => method.Name),
    ];

    private HashSet<string> Names => field ??=
    [
        .. _screens.Values.SelectMany(screen => screen.Root.DescendantsAndSelf().Attributes()).Select(attribute => attribute.Value),
        .. TextKeysInCode.Files(sources).SelectMany(file => Literal.Matches(File.ReadAllText(file))).Select(text => text.Groups[1].Value),
    ];

    [GeneratedRegex(@"^(.*) \((\w+)\.xml, line (\d+)\)$")]
    private static partial Regex InPiece { get; }

    [GeneratedRegex("\"([^\"\n]+)\"")]
    private static partial Regex Literal { get; }

    static PlayedCheck() => ComponentClasses.Register(typeof(CardMaster).Assembly);

    public void Run()
    {
        // Everything that follows names its colours.
        if (sources.Load(sources.In("theme.json"), problems) is not JObject theme || !new ThemeCheck(theme, problems).Run())
        {
            return;
        }

        ReadAll<ParticleEffect>("particles", "*.json");
        ReadAll<OfficeReformDetailDatas>("data", "OfficeReformDetails.json");
        ReadAll<NotDisplayStatusList>("data", "NotDisplayStatusList.json");
        ReadAll<Dictionary<string, JObject>>("screens", "*" + SampleCases.Extension);
        CheckScreens();
        foreach (var clips in ReadAll<ClipSet>("data", "*Clips.json"))
        {
            _plays.UnionWith(clips.Children<JProperty>().Select(clip => clip.Name));
            CheckObjects(clips, "$.*.objects");
        }

        CheckTimelines();
    }

    private List<JToken> ReadAll<T>(string folder, string pattern)
    {
        var all = sources.Files(folder, pattern).Select(file => sources.Load(file, problems)).OfType<JToken>().ToList();
        all.ForEach(json => SourceJson.As<T>(json, problems));
        return all;
    }

    /// <summary>Objects are called by screens, and by code that binds a track to one.</summary>
    private void CheckObjects(JToken json, string moved)
    {
        foreach (var one in json.SelectTokens(moved).SelectMany(objects => objects.Children<JProperty>())
            .Where(one => !Names.Contains(one.Name)))
        {
            problems.Add(one, $"no screen has the object \"{one.Name}\"");
        }
    }

    private void CheckScreens()
    {
        var all = sources.Files("screens", "*.xml").ToList();
        foreach (string file in all)
        {
            problems.Collect(() => _screens[Path.GetFileNameWithoutExtension(file)] =
                (file, SvgShapes.Named(file, () => XElement.Load(file, LoadOptions.SetLineInfo))));
        }

        if (_screens.Count < all.Count)
        {
            return;
        }

        foreach (var (name, screen) in _screens.OrderByDescending(screen => IsPiece(screen.Value.Root)))
        {
            foreach (string fault in FindFaults(name, screen.File, screen.Root))
            {
                Tell(fault, IsPiece(screen.Root));
            }
        }
    }

    private static bool IsPiece(XElement root) => root.Name.LocalName == "piece";

    /// <summary>A piece is read as it is when its user says nothing.</summary>
    private List<string> FindFaults(string name, string file, XElement root)
    {
        var faults = new List<string>();
        var (text, place) = (IsPiece(root) ? $"<{name}/>" : File.ReadAllText(file), Place.NameOf(file));
        try
        {
            return [.. root.Name.LocalName == "scene" ? SceneTemplate.Read(name, text, place, FindPiece, faults).FindFaults()
                : Template.Read(name, text, place, FindPiece, faults).FindFaults(), .. faults];
        }
        catch (TemplateException fault)
        {
            return [.. faults, fault.Message];
        }
    }

    private XElement? FindPiece(string name) => _screens.TryGetValue(name, out var known) && IsPiece(known.Root) ? known.Root : null;

    /// <summary>What is wrong in a piece itself is told there, and not again for everybody who uses it.</summary>
    private void Tell(string fault, bool isPiece)
    {
        string what = fault[(fault.IndexOf(": ", StringComparison.Ordinal) + 2)..];
        if (!isPiece && _wrongPieces.Contains(what))
        {
            return;
        }

        if (isPiece && InPiece.Match(what) is { Success: true } found)
        {
            _wrongPieces.Add(what);
            fault = $"{Place.NameOf(_screens[found.Groups[2].Value].File)}({found.Groups[3].Value}): {found.Groups[1].Value}";
        }

        problems.AddSlip(fault);
    }

    private void CheckTimelines()
    {
        foreach (string file in sources.Files("timelines", "*.json"))
        {
            if (sources.Load(file, problems) is JObject source)
            {
                _timelines[Path.GetFileNameWithoutExtension(file)] = source;
            }
        }

        foreach (var source in _timelines.Values)
        {
            problems.Read(source, () => Check(source));
        }
    }

    private void Check(JObject source)
    {
        if (_timelines.GetValueOrDefault($"{source["like"]}") is { } original)
        {
            var gaps = original.Descendants().OfType<JValue>().Select(value => $"{value}").ToHashSet();
            foreach (var parameter in (source["with"]?.Children<JProperty>() ?? []).Where(one => !gaps.Contains($"{{{one.Name}}}")))
            {
                problems.AddSlip(parameter, $"{source["like"]} has no {{{parameter.Name}}}");
            }
        }

        var whole = TimelineSource.Resolve((JObject)source.DeepClone(), name => (JObject?)_timelines.GetValueOrDefault(name)?.DeepClone());
        SourceJson.As<Timeline>(whole, problems);
        CheckObjects(whole, "$..tracks");
        NeedAll(whole, "$..play[*][1]", _plays, "to play");
        NeedAll(whole, "$..signals[*][1]", _calls, "to call");
        NeedAll(whole, "$.template", _screens.Keys, "among the screens");
    }

    private void NeedAll(JToken whole, string path, IReadOnlyCollection<string> known, string use)
    {
        foreach (var name in whole.SelectTokens(path).Where(name => !known.Contains($"{name}".Split('.')[^1])))
        {
            problems.Add(name, $"there is no \"{name}\" {use}");
        }
    }
}
