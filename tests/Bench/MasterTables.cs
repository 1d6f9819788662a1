/*
 * Writes a JSON file of made-up rows for each name in MasterDataLoader.MASTER_DATA_LIST. Write
 * asks CreateTable for the content, serialises it and saves it under the loader's path prefix.
 * CreateTable chooses the shape by name: a single object, a plain list, lists by stock, one of the
 * large tables, or a small table of levels for the names that nothing else covers. Many sequences
 * inside the rows are lazy and only run while they are serialised. The files have to be written
 * before MasterDataLoader reads them, as SortBench does.
 */
namespace Quillfen.Bench;

/// <summary>Makes master files as large as those of a game that has run for years.</summary>
internal static class MasterTables
{
    /// <summary>
    /// SortBench loads player cards with the ids 1 to 2,000, and each needs its row here.
    /// </summary>
    private const int Heroes = 2000;
    private const int Sidekicks = 600;
    /// <summary>
    /// Heroes refer to skills up to their own id + 3, so this has to be at least 2,003 for each of
    /// those skills to have a row.
    /// </summary>
    private const int Skills = 8000;
    /// <summary>
    /// Skill 8,000 refers to effects up to 8,002. While this is larger, the remainder in
    /// CreateSkill changes nothing and each effect that a skill names has a row.
    /// </summary>
    private const int Effects = 12000;
    private const int Quests = 4000;

    private static readonly Dictionary<string, (int Rows, Func<int, object> Create)> Large = new()
    {
        ["CardMaster"] = (Heroes, CreateHero),
        ["SidekickMaster"] = (Sidekicks, CreateSidekick),
        ["SkillMaster"] = (Skills, CreateSkill),
        ["SkillEffectMaster"] = (Effects, CreateEffect),
        ["QuestMaster"] = (Quests, CreateQuest),
        ["StatusMaster"] = (600, id => new { statusId = id, statusName = "Status", statusType = id % 3, description = "Text." }),
        ["ItemMaster"] = (1500, id => new
        {
            itemId = id,
            itemName = "Item",
            itemType = 1024,
            effect = new[] { new { @class = "HeroPieceItemEffect", addFan = 1 } },
        }),
        ["SkillUpgradeMaster"] = (3000, id => new
        {
            skillEntryId = id,
            skillId = id % Skills,
            description = "Text.",
            conditionIds = new[] { id - 1 },
            nextEntryIds = new[] { id + 1 },
        }),
    };

    /// <summary>
    /// Tables that hold a list of lines under each key instead of one row.
    /// </summary>
    private static readonly HashSet<string> ListsByStock =
        ["CardPositionMaster", "SerifMaster", "VoiceMaster", "CardSkinMaster", "SerifOverwriteMaster"];

    /// <summary>
    /// Tables written as a JSON array, with the name of the one property that each of their rows
    /// has. CreateTable asks here before it looks at the other two collections.
    /// </summary>
    private static readonly Dictionary<string, string> RowKeys = new()
    {
        ["ParallelWeaponFormMaster"] = "parallelWeaponFormId",
        ["ParallelWeaponExpMaster"] = "level",
        ["SealExpMaster"] = "level",
        ["SealEffectMaster"] = "sealLevel",
    };

    /// <returns>The bytes of all files.</returns>
    public static long Write()
    {
        var bytes = 0L;
        foreach (var name in MasterDataLoader.MASTER_DATA_LIST)
        {
            var json = JsonConvert.SerializeObject(CreateTable(name));
            FileOperator.Save(MasterDataLoader.MASTER_DATA_PATH_PREFIX + name, json);
            // Counts characters. All made-up text is ASCII, where a character is one byte in
            // UTF-8.
            bytes += json.Length;
        }

        return bytes;
    }

    private static object CreateTable(string name)
    {
        // The only file that is one object and not a collection of rows.
        if (name == "ShopMaster")
        {
            return new { shopId = 1 };
        }

        if (RowKeys.TryGetValue(name, out var key))
        {
            // The ids run from 0 to 99 here, while the keyed tables begin at 1. For
            // "SealEffectMaster" the first row is {"sealLevel":0}.
            return Enumerable.Range(0, 100).Select(id => new Dictionary<string, int> { [key] = id });
        }

        if (ListsByStock.Contains(name))
        {
            // 900 keys with eight lines each, 7,200 lines a file. The lines are made during
            // serialisation, not here.
            return Enumerable.Range(1, 900).ToDictionary(id => id, _ => Enumerable.Range(1, 8).Select(CreateLine));
        }

        // Names without an entry get 100 levels of 100 experience each, so row 7 has a totalExp of
        // 700.
        return Large.TryGetValue(name, out var table)
            ? Enumerable.Range(1, table.Rows).ToDictionary(id => id, table.Create)
            : Enumerable.Range(1, 100).ToDictionary(id => id, id => new { level = id, nextExp = 100, totalExp = id * 100 });
    }

    /// <summary>
    /// Only voiceKind tells the eight lines of a stock apart.
    /// </summary>
    private static object CreateLine(int number) => new
    {
        resourceName = "character",
        cardType = 1,
        rarity = 3,
        voiceKind = number,
        serifKey = "SERIF_KEY",
        displayType = 1,
    };

    /// <summary>
    /// Four heroes in a row share a character and a stock, and differ in order and rarity. Heroes 4
    /// to 7 all have stock 1; hero 7 is the last of them with order 4, rarity 5 and element 1. The
    /// first group has only three, as ids begin at 1.
    /// </summary>
    private static object CreateHero(int id) => new
    {
        heroCardId = id,
        cardName = "Hero",
        characterId = id / 4,
        stockId = id / 4,
        stockOrder = (id % 4) + 1,
        element = id % 6,
        parameter = CreateParameter(1),
        rarity = (id % 4) + 2,
        resourceName = "character",
        growths = new[] { CreateParameter(1), CreateParameter(20), CreateParameter(60) },
        skillIds = new[] { id, id + 1, id + 2 },
        passiveSkillIds = new[] { id + 3 },
        rankUpItems = Enumerable.Range(1, 5).Select(item => new { itemId = item, value = 10 }),
        limitBreakItems = Enumerable.Range(1, 5).Select(item => new { itemId = item, value = 10, limitBreakCount = item }),
        role = 1,
        job = "Job",
        characterVoice = "Voice",
        illustrator = "Artist",
        affiliationOffice = $"Office {id % 60}",
        skillProvider = new
        {
            activeSkills = Enumerable.Range(1, 6).Select(CreateEntry),
            passiveSkills = Enumerable.Range(1, 3).Select(CreateEntry),
        },
    };

    /// <summary>
    /// Each sidekick is a stock of its own, unlike the heroes, who share one among four.
    /// </summary>
    private static object CreateSidekick(int id) => new
    {
        sidekickCardId = id,
        cardName = "Sidekick",
        stockId = id,
        rarity = 3,
        resourceName = "character",
        growths = new[] { CreateParameter(1), CreateParameter(100) },
        skillIds = new[] { id },
        equipmentSkills = new[] { id, id + 1 },
        levelZone = 3,
        salesBonus = new { bonusIds = new[] { 1, 2 } },
    };

    /// <summary>
    /// Neighbouring skills share effects: skill 10 uses effects 10, 11 and 12, skill 11 uses 11, 12
    /// and 13. With three effects each, the 8,000 skills make 24,000 entries.
    /// </summary>
    private static object CreateSkill(int id) => new
    {
        skillId = id,
        skillName = "Skill",
        useView = 30,
        targetFlag = 2,
        resourceName = "icon",
        subResourceName = "icon",
        timingEntity = new { timing = 0 },
        description = "Deals damage to one enemy and raises the team's attack.",
        effects = Enumerable.Range(0, 3).Select(effect => new
        {
            effectTarget = 2,
            skillEffectId = (id + effect) % Effects,
            prob = 100.0,
            sequenceGroupId = effect,
            probGroupId = effect,
            randomGroupId = 0,
            conditionEntityId = 0,
            conditionGroupId = 0,
            conditionPriority = 0,
            conditionDescription = "",
        }),
        cutin = new[] { new { name = "cutin", info = new { @class = "Skill" } } },
        isEquip = false,
        isHeroSkill = true,
    };

    /// <summary>
    /// The effect proper is a nested object, whereas its trigger is a string that itself holds
    /// JSON, an empty array. Both entries of the effects array need the same property names and
    /// types, or the array would have no common type and wouldn't compile.
    /// </summary>
    private static object CreateEffect(int id) => new
    {
        skillEffectId = id,
        skillEffectJson = new
        {
            statusId = id % 600,
            isImmediate = false,
            canDuplicate = false,
            isCountDownEffect = true,
            canDispel = true,
            turn = 3,
            persistence = false,
            filename = "icon",
            description = "Attack rises.",
            trigger = "[]",
            filterIds = new[] { 1, 2 },
            effects = new[]
            {
                new { @class = "MultipleAttack", parameter = new { value = 120, isFixed = false } },
                new { @class = "Critical", parameter = new { value = 10, isFixed = false } },
            },
        },
    };

    /// <summary>
    /// Ten quests share a chapter: 10 to 19 have chapter 1. With five rewards and ten drops each,
    /// the table holds 60,000 of these small objects, far more than it has quests.
    /// </summary>
    private static object CreateQuest(int id) => new
    {
        questId = id,
        questName = "Quest",
        chapterId = id / 10,
        questKind = 1,
        dayOfWeek = 127,
        startAt = "2024-01-01 00:00:00",
        endAt = "2034-01-01 00:00:00",
        enemyLevel = 50,
        sortWeight = id,
        rewards = Enumerable.Range(1, 5).Select(item => new { rewardType = 3, objectId = item, objectValue = 10 }),
        drops = Enumerable.Range(1, 10).Select(item => new { rewardType = 3, objectId = item, objectValue = 1, prob = 12.5 }),
    };

    /// <summary>
    /// Hit points and attack grow in step with the level: level 20 has 2,000 and 600.
    /// </summary>
    private static object CreateParameter(int level) => new { level, hp = level * 100, attack = level * 30, agility = 50, addView = 10 };

    /// <summary>
    /// The upgrade runs 1, 2, 0 and begins again, so some entries have none.
    /// </summary>
    private static object CreateEntry(int number) => new { skillId = number, skillLearnNo = number, skillUpgrade = number % 3 };
}
