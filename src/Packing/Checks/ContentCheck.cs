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
    private readonly Problems _problems;
    private readonly HashSet<string> _assets;

    private ContentCheck(Sources sources, GameData data, IReadOnlyList<Made> made)
    {
        (_sources, _data, _problems) = (sources, data, data.Found);
        _assets = [.. made.SelectMany(m => m.Assets).SelectMany(asset => new[] { asset.Address, asset.File })];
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
            var data = GameData.Build(sources.Content, problems);
            CheckRules(sources, data);
            if (!problems.HasSlips)
            {
                var jobs = PackCommand.Jobs(sources, data);
                var made = make(jobs);
                new ContentCheck(sources, data, made).FindMissing();
                FindUnused(sources, data, jobs);
            }
        });
        return problems.Lines;
    }

    /// <summary>What is wrong with the data itself, whatever pictures and sounds there are.</summary>
    public static void CheckRules(Sources sources, GameData data)
    {
        new StoryCheck(data).Run();
        new PlayerCheck(sources, data).Run();
        if (!data.Found.HasSlips)
        {
            new QuestConditionCheck(sources, data).Run();
            new MissionCheck(data).Run();
        }
    }

    private void FindMissing()
    {
        foreach (var (address, place) in _data.Addresses)
        {
            Need(address, place);
        }

        foreach (var value in _data.Tables.Values.Concat(_data.Server.Values)
            .SelectMany(table => table.SelfAndDescendants()).OfType<JValue>())
        {
            if (value.Value is string { Length: > 0 } text && !_data.Addresses.ContainsKey(text)
                && IsAddress(value.Parent as JProperty, text))
            {
                Need(text, Place.Of(value));
            }
        }

        foreach (string file in NamedThings.Folders.SelectMany(folder => _sources.Files(folder, "*.*")).Append(_sources.In("theme.json")))
        {
            NeedAll(file, NamedThings.Read(file));
        }

        var keys = new TextKeysInCode(_data.Texts.Keys);
        foreach (string file in TextKeysInCode.Files(_sources))
        {
            NeedAll(file, keys.Read(File.ReadLines(file)));
        }

        foreach (string page in _sources.Files("pages", "*.html"))
        {
            NeedAll(page, File.ReadLines(page).Index().SelectMany(line => PageLink.Matches(line.Item)
                .Select(link => new NamedThing(NamedKind.Asset, link.Groups[1].Value, line.Index + 1))));
        }
    }

    private void NeedAll(string file, IEnumerable<NamedThing> all)
    {
        foreach (var one in all)
        {
            var at = new Place(Path.GetRelativePath(_sources.Root, file).Replace('\\', '/'), one.Line);
            if (one.Kind != NamedKind.Text)
            {
                Need(one.Name, at);
            }
            else if (!_data.Texts.ContainsKey(one.Name))
            {
                _problems.Add(at, $"there is no text {one.Name}");
            }
        }
    }

    /// <summary>Music is named without the part that plays, frames by what they have in common, and pages lie beside the pictures.</summary>
    private void Need(string address, Place at)
    {
        var isThere = address.EndsWith('*') ? _assets.Any(asset => asset.StartsWith(address[..^1], StringComparison.Ordinal))
            : _assets.Contains(address) || _assets.Contains(address + "_loop") || File.Exists(_sources.In(address))
                || File.Exists(_sources.In("pages", address));
        if (!isThere)
        {
            _problems.Add(at, $"there is no {address}");
        }
    }

    /// <summary>To an address that ends in "Base" the game adds something.</summary>
    private static bool IsAddress(JProperty? member, string text) => member?.Name.EndsWith("BaseAddress", StringComparison.Ordinal) != true
        && (NamedThings.IsAddress(text) || text.StartsWith("pages/", StringComparison.Ordinal)
            || member is not null && AddressMember.IsMatch(member.Name));

    private static void FindUnused(Sources sources, GameData data, IReadOnlyList<Job> jobs)
    {
        foreach (string file in new UsedFiles(sources, data, jobs).Unused())
        {
            data.Found.Add(new Place(Place.NameOf(file), 1), "nothing uses this file");
        }
    }
}
