/*
 * Goes through the finished tables and puts each broken rule down in the problems, at the place of
 * the row or value that breaks it. Run gathers the members of the tables once for the checks of
 * numbers and texts, which look at names wherever they occur; the other checks read the rows of
 * particular tables. It must run after everything has been added, because a row or text added
 * later would be reported as missing. The checks change no table and don't build on each other's
 * results.
 */
using Newtonsoft.Json.Linq;
using Quillfen.Game.Battle;
using Quillfen.Game.Character;

namespace Quillfen.Packing.Tables;

/// <summary>Validates the invariants that the game relies on in its tables.</summary>
internal sealed class Checks(TableSet tables, TableSet server, Words words, ScenarioBooks scenarios, Problems problems)
{
    // Nobody can point at the targets of these skills.
    private static readonly int[] NotAimed = [5, 10, 11, 12, 15];

    /// <summary>What rows are called, who names them, and where they are.</summary>
    private static readonly (string Rows, string Members, string Table)[] Named =
    [
        ("effect", "skillEffectId", "SkillEffectMaster"), ("skill", "skillId beforeSkillId afterSkillId", "SkillMaster"),
        ("item", "itemId eventItemIds", "ItemMaster"), ("hero", "heroCardId", "CardMaster"), ("sidekick", "sidekickCardId", "SidekickMaster"),
        ("chapter", "chapterId lookBackChapterId", "ChapterMaster"), ("quest", "questId baseQuestId identificationQuestId", "QuestMaster"),
        ("region", "regionId salesRegionIds", "RegionMaster"), ("job", "salesId", "SalesMaster"), ("event", "eventId", "EventMaster"),
        ("mission", "missionIds", "MissionMaster"),
    ];

    /// <summary>
    /// Tables whose rows form a chain of experience, as CheckChain expects. A new table belongs
    /// here only if its rows have "totalExp" and "nextExp" and stand in rising order.
    /// </summary>
    private static readonly string[] Experience =
        ["HeroCardExpMaster", "SidekickCardExpMaster", "ParallelWeaponExpMaster", "SealExpMaster", "UserRankMaster"];

    /// <summary>
    /// Members whose strings are keys of texts, at whatever depth below the member they stand. A
    /// key under a name that isn't listed here goes unchecked.
    /// </summary>
    private static readonly string[] TextKeys =
    [
        "textKey", "missionTextKey", "serifKey", "bgmTitleKey", "bgTitleKey", "descriptionTextKey",
        "scoreAttackHintTextKey", "label", "keys", "missionCategoryButtonLabels",
    ];

    public void Run()
    {
        // Of opponents there are no cards, and a quest's steps have numbers of their own.
        var members = tables.Tables.Concat(server.Tables.Where(one => one.Key is not ("quests" or "roguelike")))
            .SelectMany(one => one.Value.SelfAndDescendants()).OfType<JProperty>().ToList();
        CheckNumbers(members);
        CheckTexts(members);
        foreach (var skill in Rows("SkillMaster"))
        {
            CheckAim(skill);
        }

        // The empty name at the end lets a card without an office pass. CheckOffice cuts it off
        // again when it lists the offices in its message, so it has to stay last.
        var offices = Rows("AffiliationOfficeMaster").Select(office => (string?)office["officeName"]).Append("").ToList();
        foreach (var card in Rows("CardMaster"))
        {
            // A hero's cap follows from the card's own rarity, so rarity 4 must end at level 40;
            // sidekicks have the fixed cap 100. Balance makes the growth points with the same
            // caps, and a change there must be made here too.
            CheckGrowth(card, (int)card["rarity"]! * 10);
            CheckOffice(card, offices);
        }

        foreach (var card in Rows("SidekickMaster"))
        {
            CheckGrowth(card, 100);
            CheckOffice(card, offices);
        }

        foreach (var sales in Rows("SalesMaster"))
        {
            CheckReports(sales);
        }

        // The two kinds of cards count their ranks in different columns, so the column is handed
        // over with the table.
        CheckFirstRanks("CardMaster", "stockOrder");
        CheckFirstRanks("SidekickMaster", "levelZone");
        foreach (var name in Experience)
        {
            CheckChain(name);
        }

        CheckTrees();
        CheckSeals();
        CheckEffects();
        CheckRules();
        CheckStageSkills();
        foreach (var (label, at) in tables.Addresses
            .Where(one => one.Key.StartsWith(ScenarioBooks.Prefix, StringComparison.Ordinal)))
        {
            // What follows the prefix is the label of the scene, and it must match a known label
            // exactly.
            var scene = label[ScenarioBooks.Prefix.Length..];
            if (!scenarios.Labels.Contains(scene))
            {
                problems.Add(at, $"there is no scene {scene}");
            }
        }
    }

    private void CheckNumbers(List<JProperty> members)
    {
        // Every kind of number has to be known before Run compares the members with them.
        var numbers = new NumberCheck(problems);
        foreach (var (rows, names, table) in Named)
        {
            numbers.Know(rows, names, tables.Tables[table]);
        }

        numbers.Know("store", "storeId", tables.Tables["ShopMaster"]["stores"]!);
        numbers.Know("gacha", "gachaId", server.Tables["gacha"]);
        // Groups of missions have no table of their own: a group exists as soon as one mission
        // names it, so its numbers are collected from the missions.
        numbers.Know("group of missions", "missionGroupIds", Rows("MissionMaster").Select(mission => $"{mission["missionGroupId"]}"));
        numbers.Run(members);
    }

    private void CheckTexts(List<JProperty> members)
    {
        // Empty strings and values that aren't strings pass. Keys are compared in upper case, so
        // "ui_start" is found as "UI_START", while the message shows the key as written.
        foreach (var key in members.Where(member => TextKeys.Contains(member.Name))
            .SelectMany(member => member.Value.SelfAndDescendants()).OfType<JValue>()
            .Where(key => key.Value is string { Length: > 0 } text && !tables.Texts.ContainsKey(text.ToUpperInvariant())))
        {
            problems.Add(key, $"there is no text {key}");
        }
    }

    private void CheckAim(JObject skill)
    {
        // Timing 0 is a skill used by hand. One that is sent at another moment needs nobody to
        // point, so it may have any target.
        var active = (int)skill["timingEntity"]!["timing"]! == 0;
        if (active && NotAimed.Contains((int)skill["targetFlag"]!))
        {
            problems.Add(skill, $"nobody can aim the skill {skill["skillName"]}: it is used by hand");
        }
    }

    private void CheckGrowth(JObject card, int cap)
    {
        var levels = card["growths"]!.Select(point => (int)point["level"]!).ToList();
        // Sorting and removing doubles must change nothing, which holds only for strictly rising
        // levels. With cap 20, the levels 1, 10, 20 pass; 1, 10, 10, 20 and 1, 20, 10 don't.
        if (levels[0] != 1 || levels[^1] != cap || !levels.SequenceEqual(levels.Order().Distinct()))
        {
            problems.Add(card, $"{card["cardName"]} must grow from level 1 to {cap}");
        }
    }

    private void CheckOffice(JObject card, List<string?> offices)
    {
        if (!offices.Contains((string?)card["affiliationOffice"]))
        {
            problems.Add(card["affiliationOffice"]!,
                $"there is no office {card["affiliationOffice"]}, only {string.Join(", ", offices.SkipLast(1))}");
        }
    }

    private void CheckReports(JObject sales)
    {
        // One report is enough, but it must suit every case: it has no condition, and its text has
        // no "{1}", which a hero alone would leave unfilled.
        if (!sales["reports"]!.Any(report => report["condition"] is null && !tables.Texts[(string)report["textKey"]!].Contains("{1}")))
        {
            problems.Add(sales, $"{sales["salesName"]} needs a report for a hero who goes alone");
        }
    }

    private void CheckFirstRanks(string table, string order)
    {
        foreach (var stock in Rows(table).GroupBy(card => (int)card["stockId"]!))
        {
            // All cards of one stock are ranks of the same character. Exactly one must have order
            // 1: none is as wrong as two, and either is told once, at the first card of the stock.
            if (stock.Count(card => (int)card[order]! == 1) != 1)
            {
                var card = stock.First();
                problems.Add(card, $"{card["cardName"]} needs one row of the first rank");
            }
        }
    }

    private void CheckChain(string table)
    {
        var rows = Rows(table).ToList();
        for (var i = 1; i < rows.Count; i++)
        {
            // Each row must begin where the one before ends: a total of 100 with 150 to the next
            // asks for 250 in the following row. The "nextExp" of the last row is not looked at.
            if ((int)rows[i - 1]["totalExp"]! + (int)rows[i - 1]["nextExp"]! != (int)rows[i]["totalExp"]!)
            {
                problems.Add(rows[i], $"{table}: a gap before row {i + 1}");
            }
        }
    }

    private void CheckTrees()
    {
        foreach (var before in Rows("SkillUpgradeMaster").SelectMany(entry => entry["conditionIds"] ?? new JArray()))
        {
            if (tables.Tables["SkillUpgradeMaster"][$"{before}"] is null)
            {
                // The last two digits of the number are the entry within its tree, so 120403 is
                // told as entry 3.
                problems.Add(before, $"the skill tree has no entry {(int)before % 100}");
            }
        }
    }

    private void CheckSeals()
    {
        // A missing row, an effect that is no object and a missing name all end in the same
        // message. There may be no row to point at, so the place is the start of balance.json.
        if (Rows("SealEffectMaster")
            .FirstOrDefault(row => (int)row["sealLevel"]! == 0)?["sealEffectJson"] is not JObject effect
            || new[] { "atk", "hp", "useView" }.Any(name => effect[name] is null))
        {
            problems.Add(new Place("content/tables/balance.json", 1),
                "seals need a level 0 that names atk, hp and useView");
        }
    }

    /// <summary>The sample game shows everything that skills can do.</summary>
    private void CheckEffects()
    {
        var used = Rows("SkillEffectMaster").SelectMany(row => row["skillEffectJson"]!["effects"]!)
            .Select(one => (string)one["class"]!).ToHashSet();
        // The fault is put at the description of the effect, since there is no skill to blame.
        foreach (var effect in words.Effects.Values.Where(effect => !used.Contains(effect.Id)))
        {
            problems.Add(effect.At, $"no skill has the effect {effect.Id}");
        }
    }

    /// <summary>
    /// Who can't continue, can't use auto or wins in another way learns it before the start. A contest tells its rules itself.
    /// </summary>
    private void CheckRules()
    {
        // A quest that doesn't mention "hasScoreAttack" counts as no contest and is checked.
        foreach (var quest in Rows("QuestMaster").Where(quest => (bool?)quest["hasScoreAttack"] != true))
        {
            var (id, key) = ($"{quest["questId"]}", $"UI_QUEST_DETAIL_SPECIAL_CONDITION_{quest["questId"]}");
            // The quest's own row is checked together with its events, which stand only in the
            // server's tables; one part with special rules is enough. For quest 1203 the key ends
            // in "_1203".
            if (!tables.Texts.ContainsKey(key) && server.Tables["quests"][id]!["events"]!.Prepend(quest).Any(HasOwnRules))
            {
                problems.Add(quest, $"what is special about {quest["questName"]} needs the text {key}");
            }
        }
    }

    private void CheckStageSkills()
    {
        foreach (var effect in Rows("QuestMaster").SelectMany(quest => quest["questEffects"] ?? new JArray()))
        {
            // An effect whose skill has no row yields null and is passed over here; the number
            // itself is a matter for CheckNumbers.
            var timing = (SkillTiming?)(int?)tables.Tables["SkillMaster"][$"{effect["skillId"]}"]?["timingEntity"]?["timing"];
            if (timing is { } moment && StageSkill.FindMoment(moment) is null)
            {
                problems.Add(effect, $"a stage sends no skill \"on\" {moment}");
            }
        }
    }

    /// <summary>
    /// Works on rows of quests and on events alike: a member that is missing counts as the usual
    /// rule, hence the comparisons with true.
    /// </summary>
    private static bool HasOwnRules(JToken part) =>
        (bool?)part["canNotContinue"] == true || (bool?)part["canNotAuto"] == true
        || part["phaseEndCondition"]?.Any(end => !((EndConditionType)(int)end["conditionType"]!).IsUsual()) == true;

    private IEnumerable<JObject> Rows(string table) => GameData.RowsOf(tables.Tables[table]);
}
