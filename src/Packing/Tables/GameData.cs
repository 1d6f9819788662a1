using Newtonsoft.Json.Linq;
using Quillfen.Game.Data;

namespace Quillfen.Packing.Tables;

/// <summary>
/// The game's tables, texts and scenarios, made from the sources under content/. The sources are short: what follows
/// from a rule is computed here, so that nobody writes it twice.
/// </summary>
public sealed class GameData
{
    private GameData(
        TableSet tables, TableSet server, ScenarioBooks scenarios, Words words, Positions positions, TableSources sources, Problems problems)
    {
        Tables = tables.Tables;
        Texts = tables.Texts;
        Server = server.Tables;
        Scenarios = scenarios.Books;
        Words = words;
        Positions = positions;
        Problems = problems;
        Files = sources.Used;
        Addresses = tables.Addresses;
    }

    /// <summary>The master tables by name, as they are delivered.</summary>
    public IReadOnlyDictionary<string, JToken> Tables { get; }

    /// <summary>The text catalog.</summary>
    public IReadOnlyDictionary<string, string> Texts { get; }

    /// <summary>What only the game server knows, by file name.</summary>
    public IReadOnlyDictionary<string, JToken> Server { get; }

    /// <summary>The scenario books: scenes by label, each a list of rows.</summary>
    public JObject Scenarios { get; }

    /// <summary>What the descriptions of skills are put together from.</summary>
    public Words Words { get; }

    /// <summary>Fills the one table that takes the drawn figures. Until then it has no rows.</summary>
    public Positions Positions { get; }

    /// <summary>What is wrong with it. Further checks add to them.</summary>
    public Problems Problems { get; }

    /// <summary>The files it was made from.</summary>
    public IReadOnlySet<string> Files { get; }

    /// <summary>The address of every picture, sound and window that the data names, and where.</summary>
    public IReadOnlyDictionary<string, SourcePlace> Addresses { get; }

    /// <summary>The rows of a master table, whether it is a list, goes by keys, or has a list under each.</summary>
    public IEnumerable<JObject> Rows(string table) => Tables[table].Children()
        .Select(row => row is JProperty member ? member.Value : row)
        .SelectMany(row => row is JArray list ? list.Children() : (IEnumerable<JToken>)[row]).OfType<JObject>();

    /// <param name="problems">Takes what is wrong.</param>
    /// <exception cref="InvalidDataException">A slip keeps the tables from being made; the message names all that were found.</exception>
    public static GameData Build(Sources content, Problems? problems = null)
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

    private static GameData Make(Sources content, Problems problems)
    {
        var sources = new TableSources(content, problems);
        var tables = new TableSet(problems);
        var server = new TableSet(problems);
        var words = Words.Read(sources);
        var balance = new Balance(sources, problems);
        var references = new References(problems);
        var skills = new SkillTables(sources, tables, words, problems);
        var items = new ItemTables(sources, tables, references);
        var scenarios = new ScenarioBooks(tables, sources, problems);
        var opponents = new Opponents(sources, tables, balance, skills, problems);

        var cast = new Cast(sources, tables, balance, references, skills, items, problems);
        cast.AddAll(scenarios, opponents);
        var positions = new Positions(tables, sources, references, cast.Characters);
        new FurtherSkills(sources, tables, references, skills, items).AddAll();
        items.AddWritten();
        new LevelTables(tables, balance).AddAll();
        new PlainTables(tables, references, sources, problems).AddAll();
        new SalesTables(tables, balance, references, sources, problems).AddAll();
        new ShopTables(tables, references, sources, problems).AddAll();
        new MissionTables(tables, server, references, sources, problems).AddAll();
        var events = new QuestEvents(tables, server, balance, references, opponents, sources, problems);
        new QuestTables(tables, balance, references, events, sources, problems).AddAll();
        new RoguelikeTables(tables, server, events, balance, references, sources, problems).AddAll();
        new CommonTexts(tables, sources, problems).AddAll();
        scenarios.AddAll();
        // Those without rows are delivered, too.
        foreach (var name in MasterDataLoader.MASTER_DATA_LIST.Except(tables.Tables.Keys).ToList())
        {
            tables.Set(name, name == PlainTables.List ? new JArray() : new JObject());
        }

        foreach (var file in sources.Files("tables/server", "*.json"))
        {
            server.Set(Path.GetFileNameWithoutExtension(file), (JObject)references.Resolve(sources.Object(file)));
        }

        return new GameData(tables, server, scenarios, words, positions, sources, problems);
    }
}
