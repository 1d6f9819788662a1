using System.Text.RegularExpressions;
using Newtonsoft.Json.Linq;
using Quillfen.Packing.Bundles;
using Quillfen.Packing.Jobs;
using Quillfen.Packing.Tables;

namespace Quillfen.Packing.Checks;

/// <summary>
/// Reads all of content/, and the text keys in the game's code, and tells what is wrong, as "file(line): error": slips within the files,
/// pictures, sounds, texts and classes that are named and do not exist, files that nothing uses, and quests and missions that nobody can
/// ever play or fulfil.
/// </summary>
public sealed partial class ContentCheck
{
    private readonly Sources _sources;
    private readonly GameData _data;
    private readonly HashSet<string> _assets;

    private ContentCheck(Sources sources, GameData data, IReadOnlyList<Made> made)
    {
        (_sources, _data) = (sources, data);
        _assets =
        [
            .. made.SelectMany(part => part.Assets).SelectMany(asset => new[] { asset.Address, asset.File }),
            .. data.Scenarios.Values().SelectMany(book => ((JObject)book).Properties()).Select(scene => ScenarioBooks.Prefix + scene.Name),
        ];
    }

    [GeneratedRegex("([aA]ddress|Prefab|Window|^logo|^bg|^bgm|^sceneName|^onCurrencyLack)$")]
    private static partial Regex AddressMember { get; }

    [GeneratedRegex("<(?:img src|a href)=\"([^\":]+)\"")]
    private static partial Regex PageLink { get; }

    /// <param name="make">Gives what the jobs make.</param>
    public static IReadOnlyList<string> Run(Sources sources, Func<IReadOnlyList<Job>, IReadOnlyList<Made>> make)
    {
        var problems = new Problems();
        problems.Collect(() => Versions.Read(sources));
        problems.Collect(new RecipeCheck(sources, problems).Run);
        problems.Collect(new DrawingCheck(sources, problems).Run);
        new PlayedCheck(sources, problems).Run();
        problems.Collect(() =>
        {
            var data = GameData.Build(sources, problems);
            CheckRules(sources, data);
            if (!problems.HasSlips)
            {
                var jobs = PackCommand.Jobs(sources, data);
                new ContentCheck(sources, data, make(jobs)).FindMissing();
                new UsedFiles(sources, data, jobs).Unused()
                    .ForEach(file => problems.Add(new SourcePlace(file, 1), "nothing uses this file"));
            }
        });
        return problems.Lines;
    }

    /// <summary>What is wrong with the data itself, whatever pictures and sounds there are.</summary>
    public static void CheckRules(Sources sources, GameData data)
    {
        new RecordCheck(data).Run();
        new StoryCheck(data).Run();
        new PlayerCheck(sources, data).Run();
        if (!data.Problems.HasSlips)
        {
            new TableCheck(data).Run();
            new CurrencyCheck(data).Run();
            new QuestConditionCheck(sources, data).Run();
            new MissionCheck(data).Run();
        }
    }

    private void FindMissing()
    {
        foreach (var one in NamedInTables().Concat(NamedInFiles()))
        {
            if (one.Kind == NamedKind.Text ? !_data.Texts.ContainsKey(one.Name) : !IsThere(one.Name))
            {
                _data.Problems.Add(one.At, one.Kind == NamedKind.Text ? $"there is no text {one.Name}" : $"there is no {one.Name}");
            }
        }

        // Pictures and sounds are recognised by their names, and have been checked above.
        new PlayedCheck(_sources, _data.Problems).CheckScreens(address => NamedThings.IsAddress(address) || IsThere(address))
            .ForEach(_data.Problems.Add);
    }

    private IEnumerable<NamedThing> NamedInTables() =>
    [
        .. _data.Addresses.Concat(ComposedAddresses.Find(_data)).DistinctBy(one => one.Key)
            .Select(one => new NamedThing(NamedKind.Asset, one.Key, one.Value)),
        .. from value in _data.Tables.Values.Concat(_data.Server.Values).SelectMany(table => table.SelfAndDescendants()).OfType<JValue>()
           let text = value.Value as string
           where !string.IsNullOrEmpty(text) && !_data.Addresses.ContainsKey(text) && IsAddress(value.Parent as JProperty, text)
           select new NamedThing(NamedKind.Asset, text, value),
    ];

    private IEnumerable<NamedThing> NamedInFiles()
    {
        var keys = new TextKeysInCode(_data.Texts.Keys);
        return
        [
            .. NamedThings.Folders.SelectMany(folder => _sources.Files(folder, "*.*")).Append(_sources.In("theme.json"))
                .SelectMany(NamedThings.Read),
            .. TextKeysInCode.Files(_sources).SelectMany(file => keys.Read(file, File.ReadLines(file))),
            .. from page in _sources.Files("pages", "*.html")
               from line in File.ReadLines(page).Index()
               from link in PageLink.Matches(line.Item)
               select new NamedThing(NamedKind.Asset, link.Groups[1].Value, new SourcePlace(page, line.Index + 1)),
        ];
    }

    /// <summary>Music is named without the part that plays, frames by what they have in common, and pages lie beside the pictures.</summary>
    private bool IsThere(string address) => address.EndsWith('*')
        ? _assets.Any(asset => asset.StartsWith(address[..^1], StringComparison.Ordinal))
        : _assets.Contains(address) || _assets.Contains(address + "_loop") || File.Exists(_sources.In(address))
            || File.Exists(_sources.In("pages", address));

    /// <summary>To an address that ends in "Base" the game adds something.</summary>
    private static bool IsAddress(JProperty? member, string text) => member?.Name.EndsWith("BaseAddress", StringComparison.Ordinal) != true
        && (NamedThings.IsAddress(text) || text.StartsWith("pages/", StringComparison.Ordinal)
            || member is not null && AddressMember.IsMatch(member.Name));
}
