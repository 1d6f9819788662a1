using Quillfen.Packing;
using Quillfen.Packing.Checks;
using Quillfen.Packing.Jobs;
using Xunit;

namespace Quillfen.Tests;

/// <summary>A copy of the whole content with faults of each kind.</summary>
public sealed class ContentCheckTests(ContentTests.Packed packed) : IClassFixture<ContentTests.Packed>, IDisposable
{
    private readonly DirectoryInfo _root = Directory.CreateTempSubdirectory();

    public void Dispose() => _root.Delete(true);

    /// <summary>What can't be read as it is written. Everything that only they say would be missed, so nothing else is told.</summary>
    private static readonly (string File, string Right, string Wrong, string Told)[] Slips =
    [
        ("characters/parts/poses.json", "\"armN\": [-14, -84, 0], \"armF\": [46", "\"armN\": [-14], \"armF\": [46", "(4): 3 numbers are expected here"),
        ("characters/recipes/chuhachi.json", "\"trade\": \"ねずみ花火\",", "\"trade\": \"ねずみ花火\"", "(2): a comma is missing"),
        ("characters/recipes/hisaka-honori.json", "\"element\": \"fire\"", "\"element\": \"fyre\"", "(2): fyre is no Element, only"),
        ("characters/recipes/hisaka-honori.json", "\"hair\": \"ember\"", "\"hair\": \"embr\"", "(3): \"embr\" is none of braid"),
        ("characters/recipes/hisaka-honori.json", "\"capelet\"]", "\"capelt\"]", "(4): \"capelt\" is none of apron"),
        ("characters/recipes/hisaka-honori.json", "\"pose\": \"staff\"", "\"pose\": \"staf\"", "(5): \"staf\" is none of staff"),
        ("characters/recipes/hisaka-honori.json", "\"lean\"", "\"laen\"", "(5): there is no \"laen\" here, only"),
        ("characters/recipes/hisaka-honori.json", "\"main\": \"#c8433a\"", "\"mian\": \"#c8433a\"", "(6): \"mian\" is none of skin"),
        ("characters/recipes/hisaka-honori.json", "{\"far\": \"tray\"}", "{\"left\": \"tray\"}", "(9): \"left\" is none of near, far"),
        ("particles/confetti.json", "\"rate\"", "\"raet\"", "(4): there is no \"raet\" here, only"),
        ("scenarios/act1.txt", "@Wait 1.2", "@Wait long", "(6): Wait: 'long' is no Single"),
        ("screens/startup/ResumeConSfirmWindow.xml", "kind=\"primary\"", "kind=\"primry\"", "(8): the theme has no control 'primry'"),
        ("screens/startup/ResumeConSfirmWindow.xml", "ResumeConfirmWindow", "ResumeWindow", "(1): there is no class 'ResumeWindow'"),
        ("tables/heroes/hisaka-honori.json", "\"battleStart\"", "\"battlestart\"", "(30): \"battlestart\" is none of h_gachaResult"),
        ("tables/heroes/hisaka-honori.json", "\"after\": [1], \"do\": { \"MultipleDefence\"", "\"after\": [1], \"do\": { \"MultiplyDefence\"", "(14): there is no class MultiplyDefence"),
        ("tables/heroes/hisaka-honori.json", "{ \"Damage\": 40 }", "{ \"Damage\": \"40%\" }", "(13): \"40%\" is no number"),
        ("tables/items.json", "\"repairValue\": 10, \"isPercent\": false }] },\n  \"spark\":", "\"value\": 10 }] },\n  \"spark\":", "(3): there is no \"value\" here, only repairValue"),
        ("tables/items.json", "\"number\": 606, ", "", "(88): this needs a \"number\" of its own: 606 is free"),
        ("tables/missions.json", "\"what\": \"quest\", \"event\": 1", "\"what\": \"quest\", \"evnt\": 1", "(64): there is no \"evnt\" here, only"),
        ("tables/opponents/baribori.json", "\"stock\": 301", "\"stock\": \"new\"", "(2): Could not convert string to integer: new"),
        ("tables/plain/EventMaster.json", "SidekickQuestRewardBonus", "LostBonus", "(8): there is no class LostBonus"),
        ("tables/plain/EventMaster.json", "\"2035-08-31T23:59:59+09:00\"", "\"2035-08-31 23:59:59\"", "(20): \"2035-08-31 23:59:59\" is no moment"),
        ("tables/plain/EventMaster.json", "\"missionGroupIds\": [11]", "\"missionGroupId\": [11]", "(27): there is no \"missionGroupId\" here, only"),
        ("tables/plain/EventMaster.json", "\"canRemember\": true", "\"canRemember\": \"yes\"", "(33): Could not convert string to boolean: yes"),
        ("tables/plain/EventMaster.json", "\"2024-08-15 12:00:00\"", "\"2024-08-15T12:00:00+09:00\"", "(33): \"2024-08-15T12:00:00+09:00\" is no time like"),
        ("tables/quests/101-first-light.json", "\"boss\": true", "\"boss\": \"yes\"", "(15): Could not convert string to boolean: yes"),
        ("tables/quests/101-first-light.json", "\"state\": \"TurnStartState\", \"times\": 3", "\"state\": \"TurnState\", \"times\": 3", "(19): there is no state TurnState"),
        ("tables/quests/102-rain.json", "\"drops\": {", "\"drop\": {", "(3): there is no \"drop\" here, only"),
        ("tables/quests/103-under-the-stage.json", "\"canNotDetail\"", "\"canNotDetial\"", "(9): there is no \"canNotDetial\" here, only"),
        ("tables/quests/206-touring.json", "\"canNotContinue\"", "\"canNotContinu\"", "(11): there is no \"canNotContinu\" here, only"),
        ("tables/quests/220-guest-stars.json", "\"supportLevelLimit\"", "\"levelLimit\"", "(11): there is no \"levelLimit\" here, only"),
        ("tables/sales.json", "\"number\": 2, \"name\": \"新茶まつりの司会\"", "\"number\": 1, \"name\": \"新茶まつりの司会\"", "(31): this has the number 1, as content/tables/sales.json(29) does: whichever of the two is new takes 2"),
        ("tables/server/gacha.json", "\"gachaName\": \"喝采スカウト\"", "\"gachaNme\": \"喝采スカウト\"", "(6): there is no \"gachaNme\" here, only"),
        ("tables/shop.json", "\"limit\": 3, \"again\": \"Daily\"", "\"limt\": 3, \"again\": \"Daily\"", "(19): there is no \"limt\" here, only"),
        ("tables/shop.json", "\"hotan\": 15, ", "", "(48): what is sold for hotan needs a \"number\" of its own: 24 is free"),
        ("tables/shop.json", "\"ShowInStoreBySidekickCondition\"", "\"ShowInStore\"", "(53): there is no class ShowInStore"),
        ("texts/friends.json", "\"UI_FRIEND_LIST\"", "UI_FRIEND_LIST\"", "(3): "),
        ("theme.json", "\"tag.plain\", \"fill\": [\"velvetDeep\"]", "\"tag.plain\", \"fill\": [\"velvetDep\"]", "(157): the theme has no colour 'velvetDep'"),
        ("things/list.json", "\"spark-jar\"", "\"spark-jra\"", "(5): there is no drawing \"spark-jra\""),
        ("timelines/battle/attack_fire.json", "attack_none", "attack_non", "(1): 'attack_non' is no timeline of its own"),
    ];

    /// <summary>What can be read and doesn't fit the rest.</summary>
    private static readonly (string File, string Right, string Wrong, string Told)[] Gaps =
    [
        ("pages/news.html", "guide.html", "giude.html", "(10): there is no giude.html"),
        ("players/grown.json", "\"101\": { \"rank\"", "\"191\": { \"rank\"", "(13): there is no hero 191"),
        ("scenarios/yard.txt", "", "= yard\n: ...\n@SetGameParameter seen true", "(3): a scene stores before its first line, so that skipping it changes nothing"),
        ("screens/GoneWindow.cases.json", "", "{ \"default\": {} }", "(1): nothing uses this file"),
        ("screens/pieces/price.xml", "item_coin", "item_lost", "(2): there is no item_lost"),
        ("screens/startup/ResumeConSfirmWindow.xml", "UI_MAKING_START", "UI_LOST", "(8): there is no text UI_LOST"),
        ("tables/balance.json", "\"2\": { \"cloth-{element}\": 6, \"script-1\"", "\"2\": { \"cloth-{element}\": 6, \"lost\"", "(45): there is no item \"lost\""),
        ("tables/heroes/hisaka-honori.json", "\"after\": [7]", "\"after\": [17]", "(20): there is no entry of a skill tree 101917"),
        ("tables/missions.json", "\"times\": 9, \"counts\": { \"what\": \"missions\"", "\"times\": 11, \"counts\": { \"what\": \"missions\"",
            "(26): nobody can ever fulfil the mission 2011: {\"what\":\"missions\",\"group\":2} never happens so often"),
        ("tables/missions.json", "\"event\": 1 }", "\"event\": 9 }",
            "(64): nobody can ever fulfil the mission 11002: {\"what\":\"quest\",\"event\":9} never happens so often"),
        ("tables/opponents/baribori.json", "\"stock\": 301, ", "", "(1): this needs a \"stock\" that nobody else has"),
        ("tables/plain/EventMaster.json", "bgm_story_merry", "bgm_story_mery", "(11): there is no bgm_story_mery"),
        ("tables/plain/EventMaster.json", "EVENT_TERM_EVE", "EVENT_TERM_LOST", "(20): there is no text EVENT_TERM_LOST"),
        ("tables/plain/EventMaster.json", "\"resourceName\": \"honamitoto\"", "\"resourceName\": \"honami\"", "(24): there is no fg_honami_h01"),
        ("tables/plain/EventMaster.json", "\"salesRegionIds\": [201, 8]", "\"salesRegionIds\": [201, 88]", "(28): there is no region 88"),
        ("tables/plain/EventMaster.json", "\"storeId\": 5", "\"storeId\": 55", "(28): there is no store 55"),
        ("tables/plain/EventMaster.json", "item:medal-fireworks", "item:lost", "(34): there is no item \"lost\""),
        ("tables/plain/EventMaster.json", "\"baseResourceName\": \"expedition\"", "\"baseResourceName\": \"lost\"", "(38): there is no ui_banner_event_"),
        ("tables/plain/EventMaster.json", "\"tutorialKey\": \"Expedition\"", "\"tutorialKey\": \"Lost\"", "(40): there is no EventTutorial_Lost"),
        ("tables/plain/EventMaster.json", "\"roguelike_start\"", "\"roguelike\"", "(41): there is no scene roguelike"),
        ("tables/plain/OfficeProductMaster.json", "\"objectId\": \"item:key\", \"objectValue\": 1 ", "\"objectId\": \"item:coin\", \"objectValue\": 1 ",
            "tables/items.json(64): けいこ場の鍵 is sold again and again, and taken only once"),
        ("tables/quests/102-rain.json", "\"after\": 101006", "\"after\": 101066", "(6): there is no quest 101066"),
        ("tables/quests/104-festival.json", "\"place\": \"battle-shrine\"", "\"place\": \"lost\"", "(3): there is no bg_lost"),
        ("tables/quests/205-debut.json", "\"sortWeight\": 205", "\"chapterType\": 2", "(1): a chapter that says it changes every day needs quests with \"days\""),
        ("tables/quests/206-touring.json", "\"conditionChapterId\": 101", "\"conditionChapterId\": 100", "(3): 旅まわり sends players to a chapter without quests"),
        ("tables/quests/206-touring.json", "\"heroCardId\": 1016", "\"heroCardId\": 1015",
            "(14): nobody can ever play 灯台の下の千秋楽: the condition IsLimitBreakCard can't come true"),
        ("tables/quests/220-guest-stars.json", "\"targetTutorial\": 14", "\"targetTutorial\": 5",
            "(38): nobody can ever play 座長は客席で・昼の部: the condition TutorialClear can't come true"),
        ("tables/quests/302-fireworks-night.json", "\"quests\": [", "\"after\": 302001, \"quests\": [", "(6): nobody can ever play くもり、のち、くもり: waits for itself"),
        ("tables/server/news.json", "\"Add_Shop\"", "\"Add_Lost\"", "(6): there is no Add_Lost"),
        ("tables/shop.json", "banner_store_bakery", "banner_store_lost", "(15): there is no banner_store_lost"),
        ("tables/shop.json", "\"for\": { \"penlight\"", "\"for\": { \"coin\"", "tables/items.json(67): 応援ライト is paid, and nothing takes it"),
        ("tables/shop.json", "\"medal-harbour\": 40 }, \"limit\": 5, \"again\": \"Weekly\"", "\"medal-harbour\": 40 }, \"limit\": 5",
            "tables/items.json(16): 祭り券 is taken again and again, and comes only so many times"),
        ("tables/skills/system.json", "\"TurnEnd\", \"do\": [{ \"ChangeHp\": 3 }]", "\"TurnStart\", \"do\": [{ \"ChangeHp\": 3 }]",
            "tables/quests/204-special-bills.json(16): a stage sends no skill \"on\" TurnStart"),
        ("texts/quest-select.json", "CONDITION_103004", "CONDITION_103001",
            "tables/quests/103-under-the-stage.json(8): what is special about 席はまだあたたかい needs the text UI_QUEST_DETAIL_SPECIAL_CONDITION_103004"),
        ("texts/yard.json", "", "{ \"UI_OK\": \"OK\" }", "(1): the text UI_OK is written twice"),
        ("things/lost.svg", "", "<svg/>", "(1): nothing uses this file"),
    ];

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void EveryFaultIsToldWhereItStandsAndNothingThatFollowsFromIt(bool isSlip)
    {
        var (sources, wrong) = (Copy(), isSlip ? Slips : Gaps);
        foreach (var one in wrong)
        {
            string file = sources.In(one.File), text = File.Exists(file) ? File.ReadAllText(file) : "";
            Assert.Contains(one.Right, text);
            File.WriteAllText(file, one.Right == "" ? one.Wrong : text.Replace(one.Right, one.Wrong));
        }

        var faults = ContentCheck.Run(sources, _ => packed.Made);

        string[] told = [.. wrong.Select(one => "content/" + (one.Told[0] == '(' ? one.File : "") + one.Told)];
        Assert.All(told, one => Assert.Contains(faults, fault => fault.StartsWith(one, StringComparison.Ordinal)));
        Assert.All(faults, fault => Assert.Contains(told, one => fault.StartsWith(one, StringComparison.Ordinal)));
    }

    [Fact]
    public void ADrawingThatCannotBeReadIsToldOnce()
    {
        var sources = Copy();
        Replace(sources.In("characters/parts/wear/blouse.svg"), "class=\"on white-shade\" points=\"10,330", "class=\"on whit-shade\" points=\"10,330");

        var faults = ContentCheck.Run(sources, new JobRunner(Path.Combine(packed.Sources.Made, "packing")).Run);

        Assert.StartsWith("content/characters/parts/wear/blouse.svg(11): \"whit-shade\" is no colour", Assert.Single(faults));
    }

    [Fact]
    public void ATextThatOnlyTheCodeNamesIsMissed()
    {
        var sources = Copy();
        foreach (string file in sources.Files("texts", "*.json"))
        {
            Replace(file, "\"UI_DOWNLOAD_SIZE\"", "\"UI_RENAMED\"");
        }

        var faults = ContentCheck.Run(sources, _ => packed.Made);

        Assert.Contains(faults, fault => fault.StartsWith("src/Game/") && fault.EndsWith("there is no text UI_DOWNLOAD_SIZE"));
    }

    [Theory]
    [InlineData("""label.Key = isNew ? "UI_NEW" : "UI_OLD";""", "UI_NEW UI_OLD")]
    [InlineData("""GameText.Get("SHOP_TITLE", 3)""", "SHOP_TITLE")]
    [InlineData("""Preferences.Get("BGM_VOLUME_KEY")""", "")]
    [InlineData("""GameText.Get("UI_RANK" + rank)""", "")]
    [InlineData("""/// <see cref="UI_LIMIT"/>""", "")]
    public void TextKeysAreToldFromOtherLiterals(string line, string keys) =>
        Assert.Equal(keys, string.Join(' ', new TextKeysInCode(["UI_OK", "BGM_TITLE"]).Read("", [line]).Select(named => named.Name)));

    private Sources Copy()
    {
        foreach (string file in packed.Sources.Files("", "*.*"))
        {
            string copy = Path.Combine(_root.FullName, Path.GetRelativePath(packed.Sources.Root, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }

        Directory.CreateSymbolicLink(Path.Combine(_root.FullName, "src"), Path.Combine(packed.Sources.Root, "src"));
        return new Sources(_root.FullName);
    }

    private static void Replace(string file, string old, string now) =>
        File.WriteAllText(file, File.ReadAllText(file).Replace(old, now));
}
