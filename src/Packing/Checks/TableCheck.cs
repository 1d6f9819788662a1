/*
 * Checks rules that span several tables, or tables and server data, and so can't be seen by
 * reading one row. Run gathers the members of these tables once for the number and text checks,
 * then goes through skills, cards, jobs, seals, effects and quests with a check for each. Findings
 * go to data.Problems with the token or place they concern, and a finding doesn't stop the checks
 * after it.
 */
using Newtonsoft.Json.Linq;
using Quillfen.Game.Battle;
using Quillfen.Game.Character;
using Quillfen.Packing.Tables;

namespace Quillfen.Packing.Checks;

/// <summary>Validates the invariants that the game relies on in its tables.</summary>
internal sealed class TableCheck(GameData data)
{
    // Nobody can point at the targets of these skills.
    private static readonly Target[] NotAimed =
        [Target.None, Target.FromAll, Target.MostDamagedTeamCharacter, Target.SubTeamAll, Target.SubEnemyAll];

    /// <summary>What rows are called, who names them, and where they are.</summary>
    private static readonly (string Rows, string Members, string Table)[] Named =
    [
        ("effect", "skillEffectId", "SkillEffectMaster"), ("skill", "skillId beforeSkillId afterSkillId", "SkillMaster"),
        ("item", "itemId eventItemIds", "ItemMaster"), ("hero", "heroCardId", "CardMaster"), ("sidekick", "sidekickCardId", "SidekickMaster"),
        ("chapter", "chapterId lookBackChapterId weaponsAfterChapter", "ChapterMaster"),
        ("quest", "questId baseQuestId identificationQuestId", "QuestMaster"),
        ("region", "regionId salesRegionIds", "RegionMaster"), ("job", "salesId", "SalesMaster"), ("event", "eventId", "EventMaster"),
        ("mission", "missionIds", "MissionMaster"), ("entry of a skill tree", "conditionIds", "SkillUpgradeMaster"),
    ];

    private static readonly string[] TextKeys =
    [
        "textKey", "missionTextKey", "serifKey", "bgmTitleKey", "bgTitleKey", "descriptionTextKey",
        "scoreAttackHintTextKey", "noticeTextKey", "label", "keys", "missionCategoryButtonLabels",
    ];

    public void Run()
    {
        // Of opponents there are no cards, and a quest's steps have numbers of their own.
        var members = data.Tables.Concat(data.Server.Where(one => one.Key is not ("quests" or "roguelike")))
            .SelectMany(one => one.Value.SelfAndDescendants()).OfType<JProperty>().ToList();
        CheckNumbers(members);
        CheckTexts(members);
        foreach (var skill in data.Rows("SkillMaster"))
        {
            CheckAim(skill);
        }

        // The empty name lets a card belong to no office. It must stay last, because CheckOffice
        // cuts off the last entry when it lists the offices in its message.
        var offices = data.Rows("AffiliationOfficeMaster").Select(office => (string?)office["officeName"]).Append("").ToList();
        foreach (var card in data.Rows("CardMaster").Concat(data.Rows("SidekickMaster")))
        {
            CheckOffice(card, offices);
        }

        foreach (var sales in data.Rows("SalesMaster"))
        {
            CheckReports(sales);
        }

        CheckSeals();
        CheckEffects();
        CheckRules();
        CheckStageSkills();
    }

    /// <summary>
    /// NumberCheck also accepts 0 and an empty string, so "skillId": 0 passes as no skill. Where a
    /// member holds an object, its property names are taken as the numbers.
    /// </summary>
    private void CheckNumbers(List<JProperty> members)
    {
        var numbers = new NumberCheck(data.Problems);
        foreach (var (rows, names, table) in Named)
        {
            numbers.Know(rows, names, data.Tables[table]);
        }

        // ShopMaster is a single object and not a set of rows, so the store numbers are the
        // property names under its "stores".
        numbers.Know("store", "storeId", data.Tables["ShopMaster"]["stores"]!);
        numbers.Know("gacha", "gachaId", data.Server["gacha"]);
        // Groups have no table of their own: a group exists as soon as one mission carries its
        // number.
        numbers.Know("group of missions", "missionGroupIds", data.Rows("MissionMaster").Select(mission => $"{mission["missionGroupId"]}"));
        numbers.Run(members);
    }

    private void CheckTexts(List<JProperty> members)
    {
        // Keys are looked up in capitals, so "ui_ok" is found as UI_OK. Lists and nested objects
        // under these members are searched too, and empty strings are skipped.
        foreach (var key in members.Where(member => TextKeys.Contains(member.Name))
            .SelectMany(member => member.Value.SelfAndDescendants()).OfType<JValue>()
            .Where(key => key.Value is string { Length: > 0 } text && !data.Texts.ContainsKey(text.ToUpperInvariant())))
        {
            data.Problems.Add(key, $"there is no text {key}");
        }
    }

    private void CheckAim(JObject skill)
    {
        // Both values are stored as numbers and cast to their enums. Only Active skills matter, as
        // these are the ones used by hand.
        if ((int)skill["timingEntity"]!["timing"]! == (int)SkillTiming.Active && NotAimed.Contains((Target)(int)skill["targetFlag"]!))
        {
            data.Problems.Add(skill, $"nobody can aim the skill {skill["skillName"]}: it is used by hand");
        }
    }

    private void CheckOffice(JObject card, List<string?> offices)
    {
        if (!offices.Contains((string?)card["affiliationOffice"]))
        {
            data.Problems.Add(card["affiliationOffice"]!,
                $"there is no office {card["affiliationOffice"]}, only {string.Join(", ", offices.SkipLast(1))}");
        }
    }

    private void CheckReports(JObject sales)
    {
        // One report is enough if it has no condition and its text lacks "{1}"; a report that has
        // either doesn't count for a hero alone.
        if (!sales["reports"]!.Any(report => report["condition"] is null && !data.Texts[(string)report["textKey"]!].Contains("{1}")))
        {
            data.Problems.Add(sales, $"{sales["salesName"]} needs a report for a hero who goes alone");
        }
    }

    private void CheckSeals()
    {
        // All is true for an empty table, so having no seal rows is reported as well.
        if (data.Rows("SealEffectMaster").All(row => (int)row["sealLevel"]! != 0))
        {
            data.Problems.Add(new SourcePlace("content/tables/balance.json", 1), "seals need a level 0");
        }
    }

    /// <summary>The sample game shows everything that skills can do.</summary>
    private void CheckEffects()
    {
        // This looks from the word list to the tables: it collects the effect classes that skills
        // use, and what is left over in the list is reported where it is defined.
        var used = data.Rows("SkillEffectMaster").SelectMany(row => row["skillEffectJson"]!["effects"]!)
            .Select(one => (string)one["class"]!).ToHashSet();
        foreach (var effect in data.Words.Effects.Values.Where(effect => !used.Contains(effect.Id)))
        {
            data.Problems.Add(effect.At, $"no skill has the effect {effect.Id}");
        }
    }

    /// <summary>
    /// A player who can't continue, can't use auto or wins in another way learns it before the start. A contest tells its rules itself.
    /// </summary>
    private void CheckRules()
    {
        // A missing hasScoreAttack counts as false, so only quests that state true are left out.
        foreach (var quest in data.Rows("QuestMaster").Where(quest => (bool?)quest["hasScoreAttack"] != true))
        {
            var (id, key) = ($"{quest["questId"]}", $"UI_QUEST_DETAIL_SPECIAL_CONDITION_{quest["questId"]}");
            // The quest's row is put before its events so that one test covers both: a rule set on
            // the quest or on a single step calls for the text. For quest 12 the key ends in _12.
            if (!data.Texts.ContainsKey(key) && data.Server["quests"][id]!["events"]!.Prepend(quest).Any(HasOwnRules))
            {
                data.Problems.Add(quest, $"what is special about {quest["questName"]} needs the text {key}");
            }
        }
    }

    private void CheckStageSkills()
    {
        foreach (var effect in data.Rows("QuestMaster").SelectMany(quest => quest["questEffects"] ?? new JArray()))
        {
            // A skill that doesn't exist gives null here and is passed over, because CheckNumbers
            // already reports its skillId.
            var timing = (SkillTiming?)(int?)data.Tables["SkillMaster"][$"{effect["skillId"]}"]?["timingEntity"]?["timing"];
            if (timing is { } moment && StageSkill.FindMoment(moment) is null)
            {
                data.Problems.Add(effect, $"a stage sends no skill \"on\" {moment}");
            }
        }
    }

    /// <summary>
    /// Missing members count as no rule of their own, and a single unusual end condition among
    /// several is enough.
    /// </summary>
    private static bool HasOwnRules(JToken part) =>
        (bool?)part["canNotContinue"] == true || (bool?)part["canNotAuto"] == true
        || part["phaseEndCondition"]?.Any(end => !((EndConditionType)(int)end["conditionType"]!).IsUsual()) == true;
}
