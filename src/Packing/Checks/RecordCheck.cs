using Newtonsoft.Json.Linq;
using Quillfen.Game.Battle;
using Quillfen.Game.Data;
using Quillfen.Game.Data.Playable.Condition;
using Quillfen.Game.Event.Roguelike;
using Quillfen.Game.Gacha;
using Quillfen.Game.Home;
using Quillfen.Packing.Tables;

namespace Quillfen.Packing.Checks;

/// <summary>Reads the data as the game does, and names what its records don't know or can't take.</summary>
internal sealed class RecordCheck(GameData data)
{
    // Some conditions and cut-ins are spelt otherwise in tables than their classes.
    private static readonly HashSet<string> Classes =
    [
        .. typeof(CardMaster).Assembly.GetTypes().Select(type => type.Name), .. ConditionBaseConverter.Names,
        .. BattlePlayableProcessorFactory.SkillClasses,
    ];

    public void Run()
    {
        foreach (var (name, table) in data.Tables)
        {
            foreach (var row in name == "ShopMaster" ? [(JObject)table] : data.Rows(name))
            {
                Read(RowType(name), row);
            }
        }

        // What the server hands on as it is, and what the game reads later.
        ReadAll<List<ExecuteConditionBase>>(data.Tables["QuestMaster"], "*.conditions");
        ReadAll<GachaData>(data.Server["gacha"], "*.record");
        ReadAll<RogueBattleEvent>(data.Server["roguelike"], "stops[*][*].event");
        ReadAll<QuestNotice>(data.Server["news"], "notice");
        foreach (var step in data.Server["quests"].SelectTokens("*.events[*]")
            .Concat(data.Server["roguelike"].SelectTokens("stops[*][*].battle")))
        {
            ReadStep((JObject)step.DeepClone());
        }

        foreach (var banner in data.Server["news"]["banners"]?.Where(banner => HomeBanner.Read(banner) is null) ?? [])
        {
            data.Problems.AddSlip(banner,
                "a banner needs an \"address\", a \"class\" that the game knows, and in its \"info\" where it leads");
        }

        CheckNames();
    }

    /// <summary>
    /// Names of classes and of a battle's states that the game looks for while it runs. <see cref="EffectEntry"/> checks those of effects.
    /// </summary>
    private void CheckNames()
    {
        foreach (var named in data.Tables.Where(table => table.Key != "SkillEffectMaster").Select(table => table.Value)
            .Append(data.Server["quests"]).Append(data.Server["roguelike"])
            .SelectMany(table => table.SelfAndDescendants()).OfType<JProperty>()
            .Where(named => named.Name is "class" or "state" && !Classes.Contains($"{named.Value}")))
        {
            data.Problems.AddSlip(named.Value, $"there is no {named.Name} {named.Value}");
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

    private void Read(Type type, JToken part) => SourceJson.As(type, part, data.Problems);

    private static Type RowType(string table) => table == "UnexploredSkillMaster" ? typeof(UnexploredSupportSkillMaster)
        : typeof(CardMaster).Assembly.GetType("Quillfen.Game.Data." + table)!;
}
