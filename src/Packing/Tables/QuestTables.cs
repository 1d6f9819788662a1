/*
 * Turns the chapter recipes under tables/quests into ChapterMaster rows, and their quests into
 * QuestMaster rows with events for the server. A chapter's usual values are merged into the JSON
 * of its quests before recipes are read from it. Each quest is then added in turn, and the number
 * it returns becomes the condition for the next, which chains the quests of a chapter.
 */
using Newtonsoft.Json.Linq;
using Quillfen.Game.Data;

namespace Quillfen.Packing.Tables;

/// <summary>Makes the rows of chapters and quests, and the events that the server leads a player through.</summary>
internal sealed class QuestTables(TableSet tables, Balance balance, References references, QuestEvents events,
    TableSources sources, Problems problems)
{
    /// <summary>
    /// TreeQuest builds its number as Add does, chapter * 1000 + quest, so stock 12 means 801012.
    /// The two formulas must change together.
    /// </summary>
    private const int TreeChapter = 801;

    /// <summary>The quest that opens a hero's skill tree.</summary>
    public static int TreeQuest(int stock) => TreeChapter * 1000 + stock;

    public void AddAll()
    {
        foreach (var chapter in sources.Numbered(sources.Folder<ChapterRecipe>("tables/quests")))
        {
            problems.Read(chapter.Json, () => Add(chapter));
        }
    }

    private void Add(ChapterRecipe chapter)
    {
        // Resolve returns a copy, so the recipe's source stays as written. Below, "=" overrides a
        // key from "more", while "??=" lets it stand.
        var row = (JObject)references.Resolve(chapter.More);
        row["chapterId"] = chapter.Number;
        row["groupType"] = (int)chapter.Group;
        row["chapterType"] ??= 0;
        row["chapterName"] = chapter.Name;
        row["subName"] = chapter.Sub;
        row["peepingName"] = chapter.Peek;
        row["sortWeight"] ??= chapter.Number;
        row["bannerResourceName"] = row["selectBannerAddress"] = Banner(chapter.Banner, chapter.PlaceOf("banner"));
        row["bgResourceName"] = tables.Needs(Names.Place(chapter.Place), chapter.PlaceOf("place"));
        row["missionGroupId"] ??= 0;
        tables.Add("ChapterMaster", chapter.Number, row, chapter.At);
        CheckDays(row, chapter);
        var before = chapter.After;
        foreach (var json in chapter.Quests.OfType<JObject>())
        {
            AddMissing(json, chapter.Usual);
            // A quest without "battle" has just received the whole usual one. One with its own is
            // filled key by key: usual {a: 1, b: 2} and own {b: 3} give {b: 3, a: 1}.
            if (json["battle"] is JObject battle && chapter.Usual["battle"] is JObject usual)
            {
                AddMissing(battle, usual);
            }
        }

        foreach (var (index, quest) in sources.Numbered<QuestRecipe>(chapter.Quests).Index())
        {
            // The place in the list only sorts, while the number makes the id. "before" moves on
            // only when Add returns.
            problems.Read(quest.Json, () => before = Add(chapter, quest, index + 1, before));
        }
    }

    private static void AddMissing(JObject own, JObject usual)
    {
        foreach (var one in usual.Properties().Where(one => !own.ContainsKey(one.Name)))
        {
            own.Add(one.DeepClone());
        }
    }

    private void CheckDays(JObject row, ChapterRecipe chapter)
    {
        if (((ChapterType)(int)row["chapterType"]!).HasFlag(ChapterType.Daily)
            && !chapter.Quests.OfType<JObject>().Any(quest => quest["days"] is not null))
        {
            problems.Add(row["chapterType"]!, "a chapter that says it changes every day needs quests with \"days\"");
        }
    }

    /// <summary>Adds a quest that opens once the one before is cleared, and returns its number.</summary>
    private int Add(ChapterRecipe chapter, QuestRecipe quest, int place, int before)
    {
        // Quest 3 of chapter 12 becomes 12003. Quest numbers must stay below 1000, or they run
        // into the next chapter's range.
        var id = chapter.Number * 1000 + quest.Number;
        var row = (JObject)references.Resolve(quest.More);
        // Must come before Fights and Conditions are read: it fills Events, and for a solo quest
        // adds to Needs.
        quest.WriteOut();
        var fights = quest.Fights.ToList();
        row["questId"] = id;
        row["questName"] = quest.Name;
        row["subName"] = quest.Sub;
        row["bannerResourceName"] ??= Banner(chapter.Banner, chapter.PlaceOf("banner"));
        row["iconFilename"] ??= events.Icon(fights);
        row["questKind"] = (int)(quest.Kind ?? chapter.Kind);
        row["dayOfWeek"] = (int)quest.Days;
        row["chapterId"] = chapter.Number;
        row["sortWeight"] = place;
        row["enemyLevel"] = fights.Count > 0 ? quest.Level : 0;
        row["conditions"] = new JArray(Conditions(chapter, quest, before));
        row["rewards"] = references.Rewards(quest.First);
        // PaysOnce is asked of the finished conditions, so they must be in the row by now.
        row["drops"] = new QuestMaster { ConditionJson = row["conditions"] }.PaysOnce ? new JArray() : Drops(quest.Drops);
        row["enemies"] = events.Faces(fights);
        row["hasBattle"] = fights.Count > 0;
        row["hasAdv"] = quest.Events.OfType<JObject>().Any(one => one["story"] is not null);
        tables.Add("QuestMaster", id, row, quest.At);
        events.Add(id, chapter, quest);
        return id;
    }

    private IEnumerable<JObject> Conditions(ChapterRecipe chapter, QuestRecipe quest, int before)
    {
        // An open quest skips this condition, yet its number is still returned, so the next quest
        // waits for it.
        if (before > 0 && !quest.Open)
        {
            yield return new JObject
            {
                ["class"] = "QuestClear",
                ["questId"] = before,
                ["isBannerDisplay"] = chapter.ShowAll
            }.From(before == chapter.After ? chapter.PlaceOf("after") : quest.At);
        }

        // A stamina of 0 in the recipe isn't replaced by the balance's value and leaves the
        // condition out.
        if (Stamina(quest) is > 0 and var stamina)
        {
            yield return new JObject { ["class"] = "Stamina", ["stamina"] = stamina, ["isBannerDisplay"] = true };
        }

        foreach (var need in quest.Needs)
        {
            yield return (JObject)references.Resolve(need);
        }
    }

    private int Stamina(QuestRecipe quest) => quest.Stamina ?? balance.Stamina(quest.Level);

    private JArray Drops(JObject written)
    {
        var drops = new JArray();
        foreach (var one in written.Properties())
        {
            // A chance in percent, or [chance, how many].
            var (chance, count) = one.Value is JArray pair ? (pair[0], (int)pair[1]) : (one.Value, 1);
            // {"coin": [25, 3]} becomes a reward of 3 coins with "prob" 25; a plain 25 means one
            // coin.
            var drop = (JObject)references.Rewards(new JObject { [one.Name] = count }.From(one))[0];
            drop["prob"] = chance.DeepClone();
            drops.Add(drop);
        }

        return drops;
    }

    private string Banner(string id, SourcePlace at) => id == "" ? "" : tables.Needs(Names.Banner(id), at);
}
