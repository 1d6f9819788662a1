using Quillfen.Packing;
using Quillfen.Packing.Checks;
using Xunit;

namespace Quillfen.Tests;

/// <summary>A copy of the whole content with one fault of each kind.</summary>
public sealed class ContentCheckTests(ContentTests.Packed packed) : IClassFixture<ContentTests.Packed>, IDisposable
{
    private readonly DirectoryInfo _root = Directory.CreateTempSubdirectory();

    public void Dispose() => _root.Delete(true);

    [Fact]
    public void EveryKindOfFaultIsToldWithItsFileAndLine()
    {
        var sources = Copy();
        File.WriteAllText(sources.In("things", "lost.svg"), "<svg/>");
        File.WriteAllText(sources.In("screens", "LostWindow.xml"), """
            <ground>
              <image picture="item_lost"/>
              <button id="Ok" sound="se_lost" text="UI_LOST"/>
              <row class="LostRow"/>
            </ground>
            """);
        File.WriteAllText(sources.In("screens", "GoneWindow.cases.json"), """{ "default": {} }""");
        File.WriteAllText(sources.In("scenarios", "yard.txt"), "= yard\n: ...\n@SetGameParameter seen true");
        File.WriteAllText(sources.In("texts", "yard.json"), """{ "UI_OK": "OK" }""");
        Replace(sources.In("tables", "plain", "EventMaster.json"), "item:medal-fireworks", "item:lost");
        Replace(sources.In("tables", "plain", "EventMaster.json"), "SidekickQuestRewardBonus", "LostBonus");
        Replace(sources.In("tables", "plain", "EventMaster.json"), "\"baseResourceName\": \"expedition\"", "\"baseResourceName\": \"lost\"");
        Replace(sources.In("tables", "plain", "EventMaster.json"), "\"tutorialKey\": \"Expedition\"", "\"tutorialKey\": \"Lost\"");
        Replace(sources.In("tables", "plain", "EventMaster.json"), "\"salesRegionIds\": [201, 8], \"storeId\": 5", "\"salesRegionIds\": [201, 88], \"storeId\": 55");
        Replace(sources.In("tables", "plain", "EventMaster.json"), "EVENT_TERM_EVE", "EVENT_TERM_LOST");
        Replace(sources.In("tables", "shop.json"), "banner_store_bakery", "banner_store_lost");
        Replace(sources.In("tables", "quests", "205-debut.json"), "\"sortWeight\": 205", "\"chapterType\": 2");
        Replace(sources.In("texts", "quest-select.json"), "CONDITION_103004", "CONDITION_103001");
        Replace(sources.In("tables", "shop.json"), "\"for\": { \"penlight\"", "\"for\": { \"coin\"");
        Replace(sources.In("tables", "plain", "OfficeProductMaster.json"), "\"objectId\": \"item:key\", \"objectValue\": 1 ",
            "\"objectId\": \"item:coin\", \"objectValue\": 1 ");
        Replace(sources.In("tables", "skills", "system.json"), "\"TurnEnd\", \"do\": [{ \"ChangeHp\": 3 }]",
            "\"TurnStart\", \"do\": [{ \"ChangeHp\": 3 }]");
        Replace(sources.In("characters", "recipes", "chuhachi.json"), "{\"number\": 2, ", "{");
        Replace(sources.In("tables", "items.json"), "\"number\": 606, ", "");
        Replace(sources.In("tables", "skills", "learned.json"), "\"number\": 3055, ", "");
        Replace(sources.In("tables", "shop.json"), "{ \"number\": 20, ", "{ ");
        Replace(sources.In("tables", "shop.json"), "\"hotan\": 15, ", "");
        Replace(sources.In("tables", "sales.json"), "\"number\": 2, \"name\": \"新茶まつりの司会\"", "\"number\": 1, \"name\": \"新茶まつりの司会\"");
        Replace(sources.In("tables", "opponents", "baribori.json"), "\"stock\": 301, ", "");
        Replace(sources.In("tables", "heroes", "hisaka-honori.json"), "\"after\": [7]", "\"after\": [17]");
        Replace(sources.In("tables", "shop.json"), "\"medal-harbour\": 40 }, \"limit\": 5, \"again\": \"Weekly\"", "\"medal-harbour\": 40 }, \"limit\": 5");
        Replace(sources.In("tables", "quests", "220-guest-stars.json"), "\"targetTutorial\": 14", "\"targetTutorial\": 5");
        Replace(sources.In("tables", "quests", "206-touring.json"), "\"heroCardId\": 1016", "\"heroCardId\": 1015");
        Replace(sources.In("tables", "quests", "206-touring.json"), "\"conditionChapterId\": 101", "\"conditionChapterId\": 100");
        Replace(sources.In("tables", "quests", "302-fireworks-night.json"), "\"quests\": [", "\"after\": 302001, \"quests\": [");
        Replace(sources.In("tables", "missions.json"), "\"times\": 9, \"counts\": { \"what\": \"missions\"", "\"times\": 11, \"counts\": { \"what\": \"missions\"");

        Replace(sources.In("tables", "missions.json"), "\"event\": 1 }", "\"event\": 9 }");

        var faults = ContentCheck.Run(sources, _ => packed.Made);

        Assert.Equal(
            [
                "content/characters/recipes/chuhachi.json(7): this needs a \"number\" of its own: 2 is free",
                "content/scenarios/yard.txt(3): a scene stores before its first line, so that skipping it changes nothing",
                "content/screens/GoneWindow.cases.json(1): nothing uses this file",
                "content/screens/LostWindow.xml(2): there is no item_lost",
                "content/screens/LostWindow.xml(3): there is no se_lost",
                "content/screens/LostWindow.xml(3): there is no text UI_LOST",
                "content/screens/LostWindow.xml(4): there is no class 'LostRow'",
                "content/tables/heroes/hisaka-honori.json(20): the skill tree has no entry 17",
                "content/tables/items.json(16): 祭り券 is taken again and again, and comes only so many times",
                "content/tables/items.json(64): けいこ場の鍵 is sold again and again, and taken only once",
                "content/tables/items.json(67): 応援ライト is paid, and nothing takes it",
                "content/tables/items.json(88): this needs a \"number\" of its own: 606 is free",
                "content/tables/missions.json(26): nobody can ever fulfil the mission 2011: {\"what\":\"missions\",\"group\":2} never happens so often",
                "content/tables/missions.json(64): nobody can ever fulfil the mission 11002: {\"what\":\"quest\",\"event\":9} never happens so often",
                "content/tables/opponents/baribori.json(1): this needs a \"stock\" that nobody else has",
                "content/tables/plain/EventMaster.json(20): EventMaster: there is no text EVENT_TERM_LOST",
                "content/tables/plain/EventMaster.json(28): there is no salesRegionIds 88",
                "content/tables/plain/EventMaster.json(28): there is no storeId 55",
                "content/tables/plain/EventMaster.json(34): there is no item \"lost\"",
                "content/tables/plain/EventMaster.json(38): there is no ui_banner_event_lost",
                "content/tables/plain/EventMaster.json(38): there is no ui_banner_event_questbanner_lost",
                "content/tables/plain/EventMaster.json(40): there is no EventTutorial_Lost",
                "content/tables/plain/EventMaster.json(8): there is no class LostBonus",
                "content/tables/quests/103-under-the-stage.json(8): what is special about 席はまだあたたかい needs the text UI_QUEST_DETAIL_SPECIAL_CONDITION_103004",
                "content/tables/quests/204-special-bills.json(16): a stage sends no skill \"on\" TurnStart",
                "content/tables/quests/205-debut.json(1): a chapter that says it changes every day needs quests with \"days\"",
                "content/tables/quests/206-touring.json(14): nobody can ever play 灯台の下の千秋楽: the condition IsLimitBreakCard can't come true",
                "content/tables/quests/206-touring.json(3): 旅まわり sends players to a chapter without quests",
                "content/tables/quests/220-guest-stars.json(38): nobody can ever play 座長は客席で・昼の部: the condition TutorialClear can't come true",
                "content/tables/quests/302-fireworks-night.json(6): nobody can ever play くもり、のち、くもり: waits for itself",
                "content/tables/sales.json(31): this has the number 1, as content/tables/sales.json(29) does: whichever of the two is new takes 2",
                "content/tables/shop.json(15): there is no banner_store_lost",
                "content/tables/shop.json(37): this needs a \"number\" of its own: 20 is free",
                "content/tables/shop.json(48): what is sold for hotan needs a \"number\" of its own: 24 is free",
                "content/tables/skills/learned.json(44): this needs a \"number\" of its own: 3055 is free",
                "content/texts/yard.json(1): the text UI_OK is written twice",
                "content/things/lost.svg(1): nothing uses this file",
            ], faults.Order(StringComparer.Ordinal));
    }

    private static readonly (string File, string Right, string Wrong, string Told)[] Members =
    [
        ("tables/plain/EventMaster.json", "\"canRemember\": true", "\"canRemember\": \"yes\"", "(33): Could not convert string to boolean: yes"),
        ("tables/plain/EventMaster.json", "\"2024-08-15 12:00:00\"", "\"2024-08-15T12:00:00+09:00\"", "(33): \"2024-08-15T12:00:00+09:00\" is no time like"),
        ("tables/plain/EventMaster.json", "\"2035-08-31T23:59:59+09:00\"", "\"2035-08-31 23:59:59\"", "(20): \"2035-08-31 23:59:59\" is no moment"),
        ("tables/plain/EventMaster.json", "\"missionGroupIds\": [11]", "\"missionGroupId\": [11]", "(27): there is no \"missionGroupId\" here, only"),
        ("tables/plain/EventMaster.json", "\"resourceName\": \"honamitoto\"", "\"resourceName\": \"honami\"", "(24): there is no fg_honami_h01"),
        ("tables/plain/EventMaster.json", "bgm_story_merry", "bgm_story_mery", "(11): there is no bgm_story_mery"),
        ("tables/plain/EventMaster.json", "\"roguelike_start\"", "\"roguelike\"", "(41): there is no scene roguelike"),
        ("tables/items.json", "\"repairValue\": 10, \"isPercent\": false }] },\n  \"spark\":", "\"value\": 10 }] },\n  \"spark\":", "(3): there is no \"value\" here, only repairValue"),
        ("tables/quests/206-touring.json", "\"canNotContinue\"", "\"canNotContinu\"", "(11): there is no \"canNotContinu\" here, only"),
        ("tables/quests/103-under-the-stage.json", "\"canNotDetail\"", "\"canNotDetial\"", "(9): there is no \"canNotDetial\" here, only"),
        ("tables/quests/101-first-light.json", "\"state\": \"TurnStartState\", \"times\": 3", "\"state\": \"TurnState\", \"times\": 3", "(19): there is no state TurnState"),
        ("tables/quests/220-guest-stars.json", "\"supportLevelLimit\"", "\"levelLimit\"", "(11): there is no \"levelLimit\" here, only"),
        ("tables/shop.json", "\"ShowInStoreBySidekickCondition\"", "\"ShowInStore\"", "(53): there is no class ShowInStore"),
        ("tables/shop.json", "\"limit\": 3, \"again\": \"Daily\"", "\"limt\": 3, \"again\": \"Daily\"", "(19): there is no \"limt\" here, only"),
        ("tables/missions.json", "\"what\": \"quest\", \"event\": 1", "\"what\": \"quest\", \"evnt\": 1", "(64): there is no \"evnt\" here, only"),
        ("tables/server/gacha.json", "\"gachaName\": \"喝采スカウト\"", "\"gachaNme\": \"喝采スカウト\"", "(6): there is no \"gachaNme\" here, only"),
        ("tables/server/friends.json", "\"rank\": 42", "\"rank\": \"high\"", "(3): Could not convert string to integer: high"),
        ("particles/confetti.json", "\"rate\"", "\"raet\"", "(4): there is no \"raet\" here, only"),
        ("timelines/battle/attack_fire.json", "\"hit\"", "\"hitt\"", "(1): attack_none has no {hitt}"),
        ("timelines/battle/attack_none.json", "\"SPINE_1\"", "\"SPINE_9\"", "(7): no screen has the object \"SPINE_9\""),
        ("pages/news.html", "guide.html", "giude.html", "(10): there is no giude.html"),
        ("screens/startup/ResumeConSfirmWindow.xml", "kind=\"primary\"", "kind=\"primry\"", "(8): the theme has no control 'primry'"),
        ("scenarios/act1.txt", "@Wait 1.2", "@Wait long", "(6): Wait: 'long' is no Single"),
        ("players/grown.json", "\"daysPlayed\"", "\"dayPlayed\"", "(8): there is no \"dayPlayed\" here, only"),
        ("players/grown.json", "\"101\": { \"rank\"", "\"191\": { \"rank\"", "(13): CardMaster has no stockId 191"),
        ("characters/parts/motions/hero.json", "\"armF\": 40,", "\"armf\": 40,", "(5): no model has the piece \"armf\""),
    ];

    /// <summary>Everything that only they say would be missed, so nothing else is told.</summary>
    private static readonly (string File, string Right, string Wrong, string Told)[] Drawings =
    [
        ("characters/recipes/hisaka-honori.json", "\"pose\": \"staff\"", "\"pose\": \"staf\"", "(5): \"staf\" is none of staff"),
        ("characters/recipes/hisaka-honori.json", "\"element\": \"fire\"", "\"element\": \"fyre\"", "(2): \"fyre\" is none of fire"),
        ("characters/recipes/hisaka-honori.json", "\"hair\": \"ember\"", "\"hair\": \"embr\"", "(3): \"embr\" is none of braid"),
        ("characters/recipes/hisaka-honori.json", "\"capelet\"]", "\"capelt\"]", "(4): \"capelt\" is none of apron"),
        ("characters/recipes/hisaka-honori.json", "\"lean\"", "\"laen\"", "(5): there is no \"laen\" here, only"),
        ("characters/recipes/hisaka-honori.json", "\"main\": \"#c8433a\"", "\"mian\": \"#c8433a\"", "(6): \"mian\" is none of skin"),
        ("characters/recipes/hisaka-honori.json", "{\"far\": \"tray\"}", "{\"left\": \"tray\"}", "(9): \"left\" is none of near, far"),
        ("characters/recipes/chuhachi.json", "\"trade\": \"ねずみ花火\",", "\"trade\": \"ねずみ花火\"", "(2): After parsing a value"),
        ("characters/parts/poses.json", "\"armN\": [-14, -84, 0], \"armF\": [46", "\"armN\": [-14], \"armF\": [46", "(4): 3 numbers are expected here"),
        ("characters/parts/wear/blouse.svg", "class=\"on white-shade\" points=\"10,330", "class=\"on whit-shade\" points=\"10,330", "(11): \"whit-shade\" is no colour"),
        ("characters/parts/opponent/popcorn.svg", "data-pivot=\"0,-640\"", "data-pivto=\"0,-640\"", "(4): there is no data-pivto here, only"),
        ("characters/parts/hold/lamp-pole.svg", "\"held\"", "\"hold\"", "(3): nobody has the layer \"hold\", only held"),
        ("theme.json", "\"like\": \"paper\", \"shadow\"", "\"like\": \"paper\", \"shadw\"", "(76): there is no \"shadw\" here, only"),
        ("things/list.json", "\"spark-jar\"", "\"spark-jra\"", "(5): there is no drawing \"spark-jra\""),
        ("tables/shop.json", "\"banner_store_bakery\",", "\"banner_store_bakery\"", "(15): After parsing a value"),
        ("texts/friends.json", "\"UI_FRIEND_LIST\"", "UI_FRIEND_LIST\"", "(3): "),
    ];

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ASlipIsToldWhereItStandsAndNothingThatFollowsFromIt(bool isDrawing)
    {
        var (sources, slips) = (Copy(), isDrawing ? Drawings : Members);
        foreach (var (file, right, wrong, _) in slips)
        {
            string text = File.ReadAllText(sources.In(file));
            Assert.Contains(right, text);
            File.WriteAllText(sources.In(file), text.Replace(right, wrong));
        }

        var faults = ContentCheck.Run(sources, _ => packed.Made);

        Assert.All(slips, slip => Assert.Contains(faults, fault => fault.StartsWith($"content/{slip.File}{slip.Told}", StringComparison.Ordinal)));
        Assert.All(faults, fault => Assert.Contains(slips, slip => fault.StartsWith($"content/{slip.File}{slip.Told}", StringComparison.Ordinal)));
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
        Assert.Equal(keys, string.Join(' ', new TextKeysInCode(["UI_OK", "BGM_TITLE"]).Read([line]).Select(named => named.Name)));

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
