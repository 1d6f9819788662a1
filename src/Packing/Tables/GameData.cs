using Newtonsoft.Json.Linq;

namespace Quillfen.Packing.Tables;

/// <summary>
/// The game's tables, texts and scenarios, made from the sources under content/. The sources are short: what follows
/// from a rule is computed here, so that nobody writes it twice.
/// </summary>
public sealed class GameData
{
    private GameData(
        TableSet tables, TableSet server, ScenarioBooks scenarios, TableSources sources, Problems problems)
    {
        Tables = tables.Tables;
        Texts = tables.Texts;
        Server = server.Tables;
        Scenarios = scenarios.Books;
        Found = problems;
        Files = sources.Used;
        Addresses = tables.Addresses.Where(one => !one.Key.StartsWith(ScenarioBooks.Prefix, StringComparison.Ordinal))
            .ToDictionary(one => one.Key, one => one.Value);
    }

    /// <summary>The master tables by name, as they are delivered.</summary>
    public IReadOnlyDictionary<string, JToken> Tables { get; }

    /// <summary>The text catalog.</summary>
    public IReadOnlyDictionary<string, string> Texts { get; }

    /// <summary>What only the game server knows, by file name.</summary>
    public IReadOnlyDictionary<string, JToken> Server { get; }

    /// <summary>The scenario books: scenes by label, each a list of rows.</summary>
    public JObject Scenarios { get; }

    /// <summary>What is wrong, as "file(line): error".</summary>
    public IReadOnlyList<string> Problems => Found.Lines;

    /// <summary>Takes what further checks find.</summary>
    internal Problems Found { get; }

    /// <summary>The files it was made from, relative to the content.</summary>
    public IReadOnlySet<string> Files { get; }

    /// <summary>The address of every picture, sound and window that the data names, and where.</summary>
    public IReadOnlyDictionary<string, Place> Addresses { get; }

    /// <summary>The rows of a master table, whether it is a list, goes by keys, or has a list under each.</summary>
    public IEnumerable<JObject> Rows(string table) => RowsOf(Tables[table]);

    internal static IEnumerable<JObject> RowsOf(JToken table) => table.Children()
        .Select(row => row is JProperty member ? member.Value : row)
        .SelectMany(row => row is JArray list ? list.Children() : (IEnumerable<JToken>)[row]).OfType<JObject>();

    /// <param name="problems">Takes what is wrong.</param>
    /// <exception cref="InvalidDataException">A slip keeps the tables from being made; the message names all that were found.</exception>
    public static GameData Build(string content, Problems? problems = null)
    {
        problems ??= new Problems();
        try
        {
            return Make(content, problems);
        }
        catch (Exception failure) when (problems.HasSlips)
        {
            throw new InvalidDataException(string.Join('\n', problems.Lines), failure);
        }
    }

    private static GameData Make(string content, Problems problems)
    {
        var sources = new TableSources(content, problems);
        var tables = new TableSet(problems);
        var server = new TableSet(problems);
        var words = new Words(sources, problems);
        var balance = new Balance(sources, problems);
        var references = new References(problems);
        var skills = new SkillTables(sources, tables, words, problems);
        var items = new ItemTables(sources, tables, words, references);
        var scenarios = new ScenarioBooks(tables, sources, problems);
        var opponents = new Opponents(sources, tables, words, balance, skills, problems);

        new Cast(sources, tables, words, balance, references, skills, items, problems).AddAll(scenarios, opponents);
        new FurtherSkills(sources, tables, references, skills, items).AddAll();
        items.AddWritten();
        new LevelTables(tables, balance).AddAll();
        new PlainTables(tables, references, sources, problems).AddAll();
        new SalesTables(tables, words, balance, references, sources, problems).AddAll();
        new ShopTables(tables, references, sources, problems).AddAll();
        new MissionTables(tables, server, references, sources, problems).AddAll();
        var events = new QuestEvents(tables, server, balance, references, opponents, sources, problems);
        new QuestTables(tables, balance, references, events, sources, problems).AddAll();
        new RoguelikeTables(tables, server, events, balance, references, sources, problems).AddAll();
        new CommonTexts(tables, sources, problems).AddAll();
        scenarios.AddAll();
        MasterTables.Complete(tables);
        foreach (var file in sources.Files("tables/server", "*.json"))
        {
            server.Set(Path.GetFileNameWithoutExtension(file), (JObject)references.Resolve(sources.Object(file)));
        }

        new RecordCheck(tables, server, problems).Run();
        if (!problems.HasSlips)
        {
            new EventCheck(tables, problems).Run();
            new Checks(tables, server, words, scenarios, problems).Run();
            new CurrencyCheck(tables, server, problems).Run();
        }

        return new GameData(tables, server, scenarios, sources, problems);
    }
}
