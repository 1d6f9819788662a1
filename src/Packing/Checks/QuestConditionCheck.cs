using System.Text.RegularExpressions;
using Newtonsoft.Json.Linq;
using Quillfen.Game.Data;
using Quillfen.Game.Data.Playable.Condition;
using Quillfen.Game.Tutorial;
using Quillfen.Packing.Tables;

namespace Quillfen.Packing.Checks;

/// <summary>Finds quests and chapters that nobody can ever play, because what they ask for can't come true in the game.</summary>
internal sealed partial class QuestConditionCheck(Sources sources, GameData data)
{
    // No page of a tutorial ends with these: the game's code sets them.
    private static readonly TutorialType[] Deeds = [TutorialType.OfficeLv2, TutorialType.OfficeLv3, TutorialType.RogueStartScenario];

    private readonly HashSet<string> _tutorials =
    [
        .. Deeds.Select(deed => $"{deed}"),
        .. sources.Files("screens", "*.xml").SelectMany(file => TutorialFlag.Matches(File.ReadAllText(file)))
            .Select(flag => flag.Groups[1].Value),
    ];

    private readonly HashSet<int> _earnedItems = [.. data.Tables.Values.Concat(data.Server.Values)
        .SelectMany(table => table.SelfAndDescendants()).OfType<JObject>()
        .Where(part => (int?)part["rewardType"] == (int)ResourceObjectType.Item).Select(part => (int)part["objectId"]!)];

    [GeneratedRegex("TutorialFlagKeys=\"(\\w+)\"")]
    private static partial Regex TutorialFlag { get; }

    public void Run()
    {
        foreach (var chapter in data.Rows("ChapterMaster").Where(chapter => !LeadsSomewhere(chapter)))
        {
            data.Problems.Add(chapter, $"{chapter["chapterName"]} sends players to a chapter without quests");
        }

        foreach (var (quest, obstacle) in Unreachable.Find(data.Rows("QuestMaster"), "questId", FindObstacle))
        {
            data.Problems.Add(quest, $"nobody can ever play {quest["questName"]}: {obstacle}");
        }
    }

    private bool LeadsSomewhere(JObject chapter) => (int?)chapter["conditionChapterId"] is null or 0
        || data.Rows("QuestMaster").Any(quest => JToken.DeepEquals(quest["chapterId"], chapter["conditionChapterId"]));

    private string? FindObstacle(JObject quest, IReadOnlySet<int> closed)
    {
        if (!IsEverOpen(quest) || !IsEverOpen((JObject)data.Tables["ChapterMaster"][$"{quest["chapterId"]}"]!))
        {
            return "it is never open";
        }

        var unmet = new ExecuteConditions(quest["conditions"]).Conditions.FindAll(condition => !CanBeMet(condition, closed));
        return unmet.Find(condition => condition is not QuestClear) is { } never ? $"the condition {never.GetType().Name} can't come true"
            : unmet.Count > 0 ? Unreachable.WaitsForAnother
            : null;
    }

    /// <summary>False for a quest of the day without days, and where no runs at all are allowed.</summary>
    private static bool IsEverOpen(JObject row) => ((int?)row["questKind"] != (int)QuestType.Day || (int?)row["dayOfWeek"] > 0)
        && (int?)row["executeLimit"]?["executeLimit"] != 0;

    // Every character can be drawn, so it is enough that there is one.
    private bool CanBeMet(ExecuteConditionBase condition, IReadOnlySet<int> closed) => condition switch
    {
        QuestClear quest => !closed.Contains(quest.QuestId),
        Stamina stamina => data.Rows("UserRankMaster").Any(rank => (int)rank["maxStamina"]! >= stamina.NeedStamina),
        ItemConsume item => _earnedItems.Contains(item.ItemId),
        HavingStockCard cards =>
            data.Rows("CardMaster").Concat(data.Rows("SidekickMaster")).Any(row => cards.StockIds.Contains((int)row["stockId"]!)),
        IsLimitBreakCard card => data.Tables["CardMaster"][$"{card.HeroCardId}"]?["limitBreakItems"] is JArray { Count: > 0 },
        TutorialClear tutorial => _tutorials.Contains($"{tutorial.TargetTutorial}"),
        // Whether the job or the card exists is asked of every table.
        _ => true,
    };
}
