using Newtonsoft.Json.Linq;
using Quillfen.Game.Battle;
using Quillfen.Game.Data;
using Quillfen.Game.Data.Playable.Condition;
using Quillfen.Game.Event.Roguelike;
using Quillfen.Game.Gacha;
using Quillfen.Game.Home;
using Quillfen.Packing.Checks;

namespace Quillfen.Packing.Tables;

/// <summary>Reads the data as the game does, and names what its records don't know or can't take.</summary>
internal sealed class RecordCheck(TableSet tables, TableSet server, Problems problems)
{
    public void Run()
    {
        foreach (var (name, table) in tables.Tables)
        {
            foreach (var row in name == "ShopMaster" ? [(JObject)table] : GameData.RowsOf(table))
            {
                Read(RowType(name), row);
            }
        }

        // What the server hands on as it is, and what the game reads later.
        ReadAll<List<ExecuteConditionBase>>(tables.Tables["QuestMaster"], "*.conditions");
        ReadAll<GachaData>(server.Tables["gacha"], "*.record");
        ReadAll<RogueBattleEvent>(server.Tables["roguelike"], "stops[*][*].event");
        ReadAll<QuestNotice>(server.Tables["news"], "notice");
        foreach (var step in server.Tables["quests"].SelectTokens("*.events[*]")
            .Concat(server.Tables["roguelike"].SelectTokens("stops[*][*].battle")))
        {
            ReadStep((JObject)step.DeepClone());
        }

        foreach (var banner in server.Tables["news"]["banners"]?.Where(banner => HomeBanner.Read(banner) is null) ?? [])
        {
            problems.AddSlip(banner,
                "a banner needs an \"address\", a \"class\" that the game knows, and in its \"info\" where it leads");
        }

        CheckNames();
    }

    /// <summary>Names of classes and of a battle's states that the game looks for while it runs.</summary>
    private void CheckNames()
    {
        foreach (var named in tables.Tables.Values.Append(server.Tables["quests"]).Append(server.Tables["roguelike"])
            .SelectMany(table => table.SelfAndDescendants()).OfType<JProperty>()
            .Where(named => named.Name is "class" or "state" && !GameClasses.HasRecord($"{named.Value}")))
        {
            problems.AddSlip(named.Value, $"there is no {named.Name} {named.Value}");
        }
    }

    private void ReadStep(JObject step)
    {
        // Guests are written as the server's recipes, from which it makes the records.
        step.SelectTokens("$..['systemHeroCard','npcs']").ToList().ForEach(guest => guest.Parent!.Remove());

        ReadAll<List<BattleDirectionCondition>>(step, "directionCondition");
        ReadAll<List<BattleEventCondition>>(step, "eventCondition");
        Read(QuestEvent.FindClass(step["eventType"])!, step);
    }

    private void ReadAll<T>(JToken table, string path)
    {
        foreach (var part in table.SelectTokens(path))
        {
            Read(typeof(T), part);
        }
    }

    private void Read(Type type, JToken part) => SourceJson.As(type, part, problems);

    private static Type RowType(string table) => table == "UnexploredSkillMaster" ? typeof(UnexploredSupportSkillMaster)
        : typeof(CardMaster).Assembly.GetType("Quillfen.Game.Data." + table)!;
}
