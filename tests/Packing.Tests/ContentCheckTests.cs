/*
 * Plants mistakes in a copy of the game's content and checks that ContentCheck tells each of them
 * at the right file and line, and nothing else. The two lists of faults are data for one test:
 * Plant puts a wrong text into its file and works out the start of the message that must come of
 * it. Copy gives a test its own folder, because the packed content of the fixture is shared by the
 * whole class and must stay as it is. Smaller tests look at free numbers, unreadable drawings, and
 * text keys named in the code.
 */
using Quillfen.Packing;
using Quillfen.Packing.Checks;
using Quillfen.Packing.Jobs;
using Quillfen.Packing.Tables;
using Xunit;

namespace Quillfen.Tests;

/// <summary>A copy of the whole content with faults of each kind.</summary>
public sealed class ContentCheckTests(ContentTests.Packed packed) : IClassFixture<ContentTests.Packed>, IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test case, so every case has a folder of its own, and
    /// the faults of one can't show up in another.
    /// </summary>
    private readonly DirectoryInfo _root = Directory.CreateTempSubdirectory();

    /// <summary>
    /// Deleting with everything below removes the link to src as a link. The code it points to
    /// stays.
    /// </summary>
    public void Dispose() => _root.Delete(true);

    /// <param name="Told">What the check says of it, with the line in which the text becomes wrong.</param>
    /// <param name="At">Where it says so instead, if that isn't there: a file, and behind a space a text in the first such line.</param>
    private sealed record Fault(string File, string Right, string Wrong, string Told, string At = "");

    /// <summary>What can't be read as it is written. Everything that only they say would be missed, so nothing else is told.</summary>
    private static readonly Fault[] Slips =
    [
        new("characters/parts/poses.json", "\"armN\": [-14, -84, 0], \"armF\": [46", "\"armN\": [-14], \"armF\": [46", "3 numbers are expected here"),
        new("characters/recipes/chuhachi.json", "\"trade\": \"ねずみ花火\",", "\"trade\": \"ねずみ花火\"", "a comma is missing"),
        new("characters/recipes/hisaka-honori.json", "\"element\": \"fire\"", "\"element\": \"fyre\"", "fyre is no Element, only"),
        new("characters/recipes/hisaka-honori.json", "\"hair\": \"ember\"", "\"hair\": \"embr\"", "\"embr\" is none of braid"),
        new("characters/recipes/hisaka-honori.json", "\"capelet\"]", "\"capelt\"]", "\"capelt\" is none of apron"),
        new("characters/recipes/hisaka-honori.json", "\"pose\": \"staff\"", "\"pose\": \"staf\"", "\"staf\" is none of staff"),
        new("characters/recipes/hisaka-honori.json", "\"lean\"", "\"laen\"", "there is no \"laen\" here, only"),
        new("characters/recipes/hisaka-honori.json", "\"main\": \"#c8433a\"", "\"mian\": \"#c8433a\"", "\"mian\" is none of skin"),
        new("characters/recipes/hisaka-honori.json", "{\"far\": \"tray\"}", "{\"left\": \"tray\"}", "\"left\" is none of near, far"),
        new("particles/confetti.json", "\"rate\"", "\"raet\"", "there is no \"raet\" here, only"),
        new("scenarios/act1.txt", "@Wait 1.2", "@Wait long", "Wait: 'long' is no Single"),
        new("screens/startup/ResumeConSfirmWindow.xml", "kind=\"primary\"", "kind=\"primry\"", "the theme has no control 'primry'"),
        new("screens/startup/ResumeConSfirmWindow.xml", "ResumeConfirmWindow", "ResumeWindow", "there is no class 'ResumeWindow'"),
        new("characters/recipes/player1.json", "\"element\": \"none\"", "\"element\": \"noneq\"", "noneq is no Element, only"),
        new("tables/balance.json", "\"Attacker\":", "\"Attaker\":", "Could not convert string 'Attaker'"),
        new("tables/effects.json", "\"Burst\":", "\"TargetWeightChange\": { \"mark\": \"lost\" }, \"Burst\":", "there is no status \"lost\""),
        new("tables/heroes/hisaka-honori.json", "\"battleStart\"", "\"battlestart\"", "\"battlestart\" is none of h_gachaResult"),
        new("tables/heroes/hisaka-honori.json", "\"after\": [1], \"do\": { \"MultipleDefence\"", "\"after\": [1], \"do\": { \"TargetWeightChange\"", "there is no class TargetWeightChange in EffectClasses"),
        new("tables/heroes/hisaka-honori.json", "{ \"Damage\": 40 }", "{ \"Damage\": \"40%\" }", "\"40%\" is no number"),
        new("tables/heroes/kikudama-senko.json", "\"stock\": 102", "\"stock\": 101", "this has the \"stock\" 101, as content/tables/heroes/hisaka-honori.json("),
        new("tables/items.json", "\"repairValue\": 10, \"isPercent\": false }] },\n  \"spark\":", "\"value\": 10 }] },\n  \"spark\":", "there is no \"value\" here, only repairValue"),
        new("tables/items.json", "\"number\": 606, ", "", "this needs a \"number\" of its own: "),
        new("tables/missions.json", "\"what\": \"quest\", \"event\": 1", "\"what\": \"quest\", \"evnt\": 1", "there is no \"evnt\" here, only"),
        new("tables/opponents/baribori.json", "\"stock\": 301", "\"stock\": \"new\"", "Could not convert string to integer: new"),
        new("tables/plain/EventMaster.json", "SidekickQuestRewardBonus", "LostBonus", "there is no class LostBonus"),
        new("tables/plain/EventMaster.json", "\"2035-08-31T23:59:59+09:00\"", "\"2035-08-31 23:59:59\"", "\"2035-08-31 23:59:59\" is no moment"),
        new("tables/plain/EventMaster.json", "\"missionGroupIds\": [11]", "\"missionGroupId\": [11]", "there is no \"missionGroupId\" here, only"),
        new("tables/plain/EventMaster.json", "\"canRemember\": true", "\"canRemember\": \"yes\"", "Could not convert string to boolean: yes"),
        new("tables/plain/EventMaster.json", "\"2024-08-15 12:00:00\"", "\"2024-08-15T12:00:00+09:00\"", "\"2024-08-15T12:00:00+09:00\" is no time like"),
        new("tables/quests/101-first-light.json", "\"boss\": true", "\"boss\": \"yes\"", "Could not convert string to boolean: yes"),
        new("tables/quests/101-first-light.json", "\"state\": \"TurnStartState\", \"times\": 3", "\"state\": \"TurnState\", \"times\": 3", "there is no state TurnState"),
        new("tables/quests/102-rain.json", "\"drops\": {", "\"drop\": {", "there is no \"drop\" here, only"),
        new("tables/quests/103-under-the-stage.json", "\"canNotDetail\"", "\"canNotDetial\"", "there is no \"canNotDetial\" here, only"),
        new("tables/quests/206-touring.json", "\"canNotContinue\"", "\"canNotContinu\"", "there is no \"canNotContinu\" here, only"),
        new("tables/quests/206-touring.json", "\"endAt\": \"2035", "\"startAt\": \"2036-01-01 00:00:00\", \"endAt\": \"2035", "this ends before it begins"),
        new("tables/quests/220-guest-stars.json", "\"supportLevelLimit\"", "\"levelLimit\"", "there is no \"levelLimit\" here, only"),
        new("tables/sales.json", "\"number\": 2, \"name\": \"新茶まつりの司会\"", "\"number\": 1, \"name\": \"新茶まつりの司会\"", "this has the number 1, as content/tables/sales.json("),
        new("tables/server/gacha.json", "\"gachaName\": \"喝采スカウト\"", "\"gachaNme\": \"喝采スカウト\"", "there is no \"gachaNme\" here, only"),
        new("tables/shop.json", "\"limit\": 3, \"again\": \"Daily\"", "\"limt\": 3, \"again\": \"Daily\"", "there is no \"limt\" here, only"),
        new("tables/shop.json", "\"hotan\": 15, ", "", "what is sold for hotan needs a \"number\" of its own: ",
            At: "tables/shop.json \"each\": \"sidekick\""),
        new("tables/shop.json", "\"ShowInStoreBySidekickCondition\"", "\"ShowInStore\"", "there is no class ShowInStore"),
        new("texts/friends.json", "\"UI_FRIEND_LIST\"", "UI_FRIEND_LIST\"", ""),
        new("theme.json", "\"tag.plain\", \"fill\": [\"velvetDeep\"]", "\"tag.plain\", \"fill\": [\"velvetDep\"]", "the theme has no colour 'velvetDep'"),
        new("things/list.json", "\"spark-jar\"", "\"spark-jra\"", "there is no drawing \"spark-jra\""),
        new("timelines/battle/attack_fire.json", "attack_none", "attack_non", "'attack_non' is no timeline of its own"),
    ];

    /// <summary>What can be read and doesn't fit the rest.</summary>
    private static readonly Fault[] Gaps =
    [
        new("pages/news.html", "guide.html", "giude.html", "there is no giude.html"),
        new("players/grown.json", "\"101\": { \"rank\"", "\"191\": { \"rank\"", "there is no hero 191"),
        new("scenarios/yard.txt", "", "= yard\n: ...\n@SetGameParameter seen true", "a scene stores before its first line, so that skipping it changes nothing",
            At: "scenarios/yard.txt @SetGameParameter"),
        new("screens/GoneWindow.cases.json", "", "{ \"default\": {} }", "nothing uses this file"),
        new("screens/home/homecommands.xml", "\"HomeCharacterChangeWindow\"", "\"HomeCharacterWindow\"", "there is no HomeCharacterWindow"),
        new("screens/quests/QuestSelectWindow.xml", "\"ScoreAttackQuestSelector\"", "\"ScoreSelector\"", "there is no ScoreSelector",
            At: "screens/quests/QuestSelectWindow.xml QuestSelectPresenter"),
        new("screens/roguelike/RoguelikeRetireWindow.xml", "\"rogue_retire\"", "\"rogue_lost\"", "there is no rogue_lost ("),
        new("screens/pieces/price.xml", "item_coin", "item_lost", "there is no item_lost"),
        new("screens/startup/ResumeConSfirmWindow.xml", "UI_MAKING_START", "UI_LOST", "there is no text UI_LOST"),
        new("tables/balance.json", "\"2\": { \"cloth-{element}\": 6, \"script-1\"", "\"2\": { \"cloth-{element}\": 6, \"lost\"", "there is no item \"lost\""),
        new("tables/heroes/hisaka-honori.json", "\"after\": [7]", "\"after\": [17]", "there is no entry of a skill tree 101917"),
        new("tables/missions.json", "\"times\": 9, \"counts\": { \"what\": \"missions\"", "\"times\": 99, \"counts\": { \"what\": \"missions\"", "nobody can ever fulfil the mission 2011: {\"what\":\"missions\",\"group\":2} never happens so often"),
        new("tables/missions.json", "\"event\": 1 }", "\"event\": 99 }", "nobody can ever fulfil the mission 11002: {\"what\":\"quest\",\"event\":99} never happens so often"),
        new("tables/opponents/baribori.json", "\"stock\": 301, ", "", "this needs a \"stock\" that nobody else has",
            At: "tables/opponents/baribori.json {"),
        new("tables/plain/EventMaster.json", "bgm_story_merry", "bgm_story_mery", "there is no bgm_story_mery"),
        new("tables/plain/EventMaster.json", "EVENT_TERM_EVE", "EVENT_TERM_LOST", "there is no text EVENT_TERM_LOST"),
        new("tables/plain/EventMaster.json", "\"resourceName\": \"honamitoto\"", "\"resourceName\": \"honami\"", "there is no fg_honami_h01"),
        new("tables/plain/EventMaster.json", "\"salesRegionIds\": [201, 8]", "\"salesRegionIds\": [201, 88]", "there is no region 88"),
        new("tables/plain/EventMaster.json", "\"storeId\": 5", "\"storeId\": 55", "there is no store 55"),
        new("tables/plain/EventMaster.json", "item:medal-fireworks", "item:lost", "there is no item \"lost\""),
        new("tables/plain/EventMaster.json", "\"baseResourceName\": \"expedition\"", "\"baseResourceName\": \"lost\"", "there is no ui_banner_event_"),
        new("tables/plain/EventMaster.json", "\"tutorialKey\": \"Expedition\"", "\"tutorialKey\": \"Lost\"", "there is no EventTutorial_Lost"),
        new("tables/plain/EventMaster.json", "\"roguelike_start\"", "\"roguelike\"", "there is no scene roguelike"),
        new("tables/plain/OfficeProductMaster.json", "\"objectId\": \"item:key\", \"objectValue\": 1 ", "\"objectId\": \"item:coin\", \"objectValue\": 1 ", "けいこ場の鍵 is sold again and again, and taken only once",
            At: "tables/items.json \"key\":"),
        new("tables/positions.json", "\"hisaka-honori\": -40", "\"hisaka-honri\": -40", "there is no stock \"hisaka-honri\""),
        new("tables/quests/102-rain.json", "\"drops\": { \"cloth-water\"", "\"drops\": { \"lost\"", "there is no item \"lost\""),
        new("tables/quests/102-rain.json", "\"after\": 101006", "\"after\": 101066", "there is no quest 101066"),
        new("tables/quests/104-festival.json", "\"place\": \"battle-shrine\"", "\"place\": \"lost\"", "there is no bg_lost"),
        new("tables/quests/205-debut.json", "\"sortWeight\": 205", "\"chapterType\": 2", "a chapter that says it changes every day needs quests with \"days\""),
        new("tables/quests/206-touring.json", "\"conditionChapterId\": 101", "\"conditionChapterId\": 100", "旅まわり sends players to a chapter without quests"),
        new("tables/quests/206-touring.json", "\"heroCardId\": 1016", "\"heroCardId\": 1015", "nobody can ever play 灯台の下の千秋楽: the condition IsLimitBreakCard can't come true",
            At: "tables/quests/206-touring.json 灯台の下の千秋楽"),
        new("tables/quests/220-guest-stars.json", "\"targetTutorial\": 14", "\"targetTutorial\": 5", "nobody can ever play 座長は客席で・昼の部: the condition TutorialClear can't come true",
            At: "tables/quests/220-guest-stars.json 座長は客席で・昼の部"),
        new("tables/quests/302-fireworks-night.json", "\"quests\": [", "\"after\": 302001, \"quests\": [", "nobody can ever play くもり、のち、くもり: waits for itself",
            At: "tables/quests/302-fireworks-night.json くもり、のち、くもり"),
        new("tables/quests/801-skill-trees.json", "\"solo\": \"hisaka-honori\"", "\"solo\": \"lost\"", "there is no hero \"lost\""),
        new("tables/roguelike.json", "\"stops\": [", "\"stops\": [{},", "the boss waits at stop 8, and there are 9"),
        new("tables/server/new-player.json", "\"weaponsAfterChapter\": 101", "\"weaponsAfterChapter\": 100", "there is no chapter 100"),
        new("tables/server/news.json", "QUEST_NOTICE_HARBOUR", "QUEST_NOTICE_LOST", "there is no text QUEST_NOTICE_LOST"),
        new("tables/server/news.json", "\"Add_Shop\"", "\"Add_Lost\"", "there is no Add_Lost"),
        new("tables/shop.json", "banner_store_bakery", "banner_store_lost", "there is no banner_store_lost"),
        new("tables/plain/OfficeProductMaster.json", "item:key-gold", "item:coin", "屋根裏の金の鍵 is paid, and nothing takes it",
            At: "tables/items.json \"key-gold\":"),
        new("tables/shop.json", "\"medal-harbour\": 40 }, \"limit\": 5, \"again\": \"Weekly\"", "\"medal-harbour\": 40 }, \"limit\": 5", "祭り券 is taken again and again, and comes only so many times",
            At: "tables/items.json \"ticket-event\":"),
        new("tables/skills/system.json", "\"TurnEnd\", \"do\": [{ \"ChangeHp\": 3 }]", "\"TurnStart\", \"do\": [{ \"ChangeHp\": 3 }]", "a stage sends no skill \"on\" TurnStart",
            At: "tables/quests/204-special-bills.json skill:bad-weather"),
        new("timelines/growth/growth_result.json", "\"GrowthResultStage\"", "\"ResultStage\"", "there is no ResultStage"),
        new("texts/quest-select.json", "CONDITION_103004", "CONDITION_103001", "what is special about 席はまだあたたかい needs the text UI_QUEST_DETAIL_SPECIAL_CONDITION_103004",
            At: "tables/quests/103-under-the-stage.json 席はまだあたたかい"),
        new("texts/yard.json", "", "{ \"UI_OK\": \"OK\" }", "the text UI_OK is written twice"),
        new("things/lost.svg", "", "<svg/>", "nothing uses this file"),
    ];

    /// <summary>
    /// The two lists need a run each. As long as something can't be read, the check tells nothing
    /// about what doesn't fit the rest, so slips planted together with gaps would hide the gaps.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void EveryFaultIsToldWhereItStandsAndNothingThatFollowsFromIt(bool isSlip)
    {
        // All faults of a list go into the same copy, so one run of the slow check covers them
        // all.
        var (sources, wrong) = (Copy(), isSlip ? Slips : Gaps);
        // The array makes Plant run for every fault before the check starts. A lazy query would
        // plant them during the assertions, after the check. Faults in the same file are planted
        // one after another, and the expected line is fixed at once, so a fault in a file with
        // several must not add or remove a line break.
        string[] told = [.. wrong.Select(one => Plant(sources, one))];

        // Whatever the check wants made, it gets what the fixture has made already. That saves
        // packing again, and suits faults that lie in texts and tables and not in the drawings.
        var faults = ContentCheck.Run(sources, _ => packed.Made);

        // First direction: each planted fault is told. The beginning is enough, because many
        // messages go on with a list of the names that would be right. A fault with an empty Told
        // fixes just the file and the line and leaves the wording open.
        Assert.All(told, one => Assert.Contains(faults, fault => fault.StartsWith(one, StringComparison.Ordinal)));
        // Second direction: each message belongs to a planted fault. This catches messages that
        // merely follow from another fault, such as complaints about everything that uses a broken
        // file.
        Assert.All(faults, fault => Assert.Contains(told, one => fault.StartsWith(one, StringComparison.Ordinal)));
    }

    /// <summary>
    /// The first row has the number 7, and the second has none or the same. Both messages offer 8,
    /// the number after 7, although 1 to 6 are unused as well.
    /// </summary>
    [Theory]
    [InlineData(0, "this needs a \"number\" of its own: 8 is free")]
    [InlineData(7, "this has the number 7, as content(1) does: whichever of the two is new takes 8")]
    public void ARowWithoutANumberOfItsOwnIsToldAFreeOne(int number, string told)
    {
        // Collects what the table sources find wrong, so the test can read the messages without
        // running the whole check.
        var problems = new Problems();

        new TableSources(packed.Sources, problems).Numbered([new ItemRecipe { Number = 7 }, new ItemRecipe { Number = number }]);

        // These recipes were made here and read from no file, so their place is told as
        // content(1). Comparing the whole list also shows that the first row isn't blamed.
        Assert.Equal([$"content(1): {told}"], problems.Lines);
    }

    [Fact]
    public void ADrawingThatCannotBeReadIsToldOnce()
    {
        var sources = Copy();
        // Drops one letter of a colour class in the drawing. If the text to replace weren't there,
        // the drawing would stay right and the test would fail for want of a message.
        Replace(sources.In("characters/parts/wear/blouse.svg"), "class=\"on white-shade\" points=\"10,330", "class=\"on whit-shade\" points=\"10,330");

        // Here the real JobRunner does the jobs. The finished result of the fixture was made from
        // the unchanged drawing and couldn't show the mistake.
        var faults = ContentCheck.Run(sources, new JobRunner(Path.Combine(packed.Sources.Made, "packing")).Run);

        // Single makes sure that one message comes of it, even if several things are made from
        // this drawing. The message names the line of the wrong class and not merely the file.
        Assert.StartsWith("content/characters/parts/wear/blouse.svg(11): \"whit-shade\" is no colour", Assert.Single(faults));
    }

    [Fact]
    public void ATextThatOnlyTheCodeNamesIsMissed()
    {
        var sources = Copy();
        // The key is renamed wherever it is written. A single file in which it remained would be
        // enough for the text to exist.
        foreach (string file in sources.Files("texts", "*.json"))
        {
            // The quotes belong to the searched text, so a longer key that begins in the same way
            // isn't touched.
            Replace(file, "\"UI_DOWNLOAD_SIZE\"", "\"UI_RENAMED\"");
        }

        var faults = ContentCheck.Run(sources, _ => packed.Made);

        // The message has to point into the code, at the place that names the key, and not into
        // the content. Other messages may come as well, so it is enough that this one is among
        // them.
        Assert.Contains(faults, fault => fault.StartsWith("src/Game/") && fault.EndsWith("there is no text UI_DOWNLOAD_SIZE"));
    }

    /// <summary>
    /// UI_NEW, UI_OLD and SHOP_TITLE aren't among the known keys passed in, and are found all the
    /// same; otherwise a key without a text could never be noticed. BGM_VOLUME_KEY begins like the
    /// known BGM_TITLE, but is the name of a preference. UI_RANK is merely the first half of a key
    /// that is put together at run time, and the last line is a comment. An empty expectation means
    /// that nothing is found.
    /// </summary>
    [Theory]
    [InlineData("""label.Key = isNew ? "UI_NEW" : "UI_OLD";""", "UI_NEW UI_OLD")]
    [InlineData("""GameText.Get("SHOP_TITLE", 3)""", "SHOP_TITLE")]
    [InlineData("""Preferences.Get("BGM_VOLUME_KEY")""", "")]
    [InlineData("""GameText.Get("UI_RANK" + rank)""", "")]
    [InlineData("""/// <see cref="UI_LIMIT"/>""", "")]
    public void TextKeysAreToldFromOtherLiterals(string line, string keys) =>
        Assert.Equal(keys, string.Join(' ', new TextKeysInCode(["UI_OK", "BGM_TITLE"]).Read("", [line]).Select(named => named.Name)));

    /// <summary>Puts the wrong text into its file, and returns what the check must say of it.</summary>
    private static string Plant(Sources sources, Fault one)
    {
        // A file that doesn't exist counts as empty. Together with an empty Right this plants a
        // whole new file, as for screens/GoneWindow.cases.json.
        string file = sources.In(one.File), text = File.Exists(file) ? File.ReadAllText(file) : "";
        // Stops with a clear message when the content has changed and the text to spoil is gone.
        // Without it IndexOf would give -1, and Remove would throw without naming the fault.
        Assert.Contains(one.Right, text);
        // The first occurrence is the one that gets spoiled, so Right has to be long enough to
        // meet the intended place first. Earlier faults in the same file are already in the text
        // that is searched.
        var start = text.IndexOf(one.Right, StringComparison.Ordinal);
        var same = one.Right.Zip(one.Wrong).TakeWhile(pair => pair.First == pair.Second).Count();
        File.WriteAllText(file, text.Remove(start, one.Right.Length).Insert(start, one.Wrong));
        // Splitting into two parts at most keeps further spaces inside the searched text, as in
        // "each": "sidekick". An empty At gives a single part and takes the other branch. There
        // the line breaks before the first differing character are counted, plus 1. The fault with
        // repairValue spans two lines and differs right after its first quote, so the upper line
        // is expected.
        return one.At.Split(' ', 2) is [var other, var there]
            ? $"content/{other}({LineOf(sources.In(other), there)}): {one.Told}"
            : $"content/{one.File}({text[..(start + same)].Count(c => c == '\n') + 1}): {one.Told}";
    }

    /// <summary>
    /// Counts the lines before the first one that contains the text: if two lines go by, the answer
    /// is 3. If no line has it, the result is one more than the file has lines.
    /// </summary>
    private static int LineOf(string file, string text) => File.ReadLines(file).TakeWhile(line => !line.Contains(text)).Count() + 1;

    /// <summary>
    /// Gives a test a content folder that it may write to. It can be called once in a test, because
    /// File.Copy throws when the target is there already.
    /// </summary>
    private Sources Copy()
    {
        foreach (string file in packed.Sources.Files("", "*.*"))
        {
            // The path below the root is kept, so that messages name the same files as they would
            // for the real content.
            string copy = Path.Combine(_root.FullName, Path.GetRelativePath(packed.Sources.Root, file));
            // File.Copy doesn't make folders. CreateDirectory does nothing if the folder exists,
            // so it can run for each file.
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }

        // The check also reads the code, for instance to find the text keys it names. The tests
        // don't change the code, so a link is enough and spares copying it. On Windows, making a
        // symbolic link needs the right to do so or developer mode.
        Directory.CreateSymbolicLink(Path.Combine(_root.FullName, "src"), Path.Combine(packed.Sources.Root, "src"));
        // The new Sources stands on the copy, so the paths from In and Files lead there and not
        // into the shared content.
        return new Sources(_root.FullName);
    }

    /// <summary>
    /// Unlike Plant, this replaces every occurrence and accepts a file without any. The loop over
    /// all text files relies on that, since a file needn't contain the key.
    /// </summary>
    private static void Replace(string file, string old, string now) =>
        File.WriteAllText(file, File.ReadAllText(file).Replace(old, now));
}
