/*
 * Checks the small displays of a run's state, such as skills, currency, rank and tiredness, and
 * the cost and history behind them. Displays are reached through the map or by opening their
 * window alone, while cost and history are read after a plain Start. HintsWhileHolding serves the
 * icons that tell something while they are held.
 */
using Quillfen.Engine.Workshop;
using Quillfen.Game.Event.Roguelike;
using Xunit;

namespace Quillfen.Tests;

/// <summary>The small views of a run's state, and the records behind them.</summary>
public sealed class RogueStatusTests : MapTest
{
    [Fact]
    public void ASkillOnTheMapTellsWhatItDoesWhileItIsHeld()
    {
        StartWithRun(wins: 1);
        OpenMap();
        var icons = Driver.FindAll<RogueSkillIconObject>().ToList();
        var skill = SkillMaster.Find(SaveData.ObserverSkillIds[0])!;
        Assert.Equal([skill.Name], HintsWhileHolding(icons[0].Object));
        // After one win the second icon has no skill to tell of, so holding it yields no title.
        Assert.Empty(HintsWhileHolding(icons[1].Object));
    }

    [Fact]
    public void TheCurrencyShowsItsCountAndTellsItsName()
    {
        // The arguments come from the window's sample named "nothing"; just the drops are
        // replaced, so the ×3 can be traced to objectValue.
        var arguments = SampleCases.Of(Stage.Templates, "BattleResultWindow").Arguments("nothing");
        arguments["drops"] = JArray.Parse("""[{ "rewardType": 14, "objectValue": 3 }]""");
        Open("BattleResultWindow", arguments);
        Driver.WaitFor("×3");
        Assert.Equal(["臨時コイン"], HintsWhileHolding(Shown<RogueCurrencyIconObject>().Object));
    }

    [Fact]
    public void TheObserverIsShownAtTheFirstRank()
    {
        Open("RoguePlayerInfo");
        var info = Shown<RoguePlayerInfoDrawer>();
        info.DrawObserverArea();
        info.RogueCurrencyAreaView.DrawCurrency(12);
        Driver.Settle();
        Assert.All(["観測Lv:1", "0/5", "Lv上限:30", "観測値:5", "臨時コイン:12"], text => Assert.True(Driver.Sees(text), text));
    }

    [Fact]
    public void AHeroCostsByTheRarityWithWhichItBegan()
    {
        Start();
        // Leaves one hero for each base rarity, lowest first, so that the costs can be compared as
        // a row. Together they cost 0 + 0 + 1 + 2 + 3 = 6.
        var heroes = UserHeroCard.GetAllValues().DistinctBy(hero => CardMaster.GetBaseRarity(hero.StockId))
            .OrderBy(hero => CardMaster.GetBaseRarity(hero.StockId)).ToList();
        Assert.Equal([0, 0, 1, 2, 3], heroes.Select(RoguelikeCalculator.GetCost));
        Assert.Equal(6, RoguelikeCalculator.GetCost(heroes));
    }

    [Fact]
    public void TheHistoryEndsWithTheEvent()
    {
        Start();
        Assert.Null(ReadHistory().EndAt);

        EventMaster.Find(RoguelikeIds.Event)!.EndTimeString = "2099-05-01 09:00:00";
        // The end time names no zone and is read as nine hours ahead of UTC, so 09:00 becomes
        // midnight UTC.
        Assert.Equal(new DateTimeOffset(2099, 5, 1, 0, 0, 0, TimeSpan.Zero), ReadHistory().EndAt);

        RoguePlayHistory ReadHistory() => Run(() => RoguelikeAPIConnector.GetPlayHistory(RoguelikeIds.Unexplored))!;
    }

    [Fact]
    public void TirednessIsShownOnlyForThePlayersOwn()
    {
        Open("RogueTiredness");
        // One hero of the player's own, an empty place and a hero of another owner: three places,
        // but two level texts, as the empty one gets no banner.
        UserBattleHero?[] team = [Hero(1016, CardOwnerType.User), null, Hero(1135, (CardOwnerType)1)];
        var presenter = Shown<RogueTirednessPresenter>();
        Run(() => presenter.Initialization(team,
            [new(ResourceObjectType.RoguelikeTiredness, 0, 3), new(ResourceObjectType.RoguelikeTiredness, 0, 4)]));
        Shown<RogueRankSliderPresenter>().SetResultExp(2);
        Driver.Settle();
        Assert.Equal(["60", "Lv:50"], presenter.BannerDrawers.Select(banner => banner.LvValueText.ShownText));
        // The two rewards are added up, 3 + 4 = 7, and the sum appears twice as the tiredness and
        // twice as the gain.
        Assert.Equal((2, 2), (Driver.FindAll("疲労度:7").Count, Driver.FindAll("+7").Count));

        static UserBattleHero Hero(int cardId, CardOwnerType owner) => DataJson.Read<UserBattleHero>($$$"""
            {heroCardId: {{{cardId}}}, resourceName: "hisakahonori", rarity: 6, level: 50, element: 1, supportType: {{{(int)owner}}},
             sidekick: {sidekickCardId: 2016, stockId: 201, resourceName: "chuhachi"}}
            """);
    }

    private List<string> HintsWhileHolding(SceneObject icon)
    {
        // A message without a hint or title is noted as empty text and dropped at the end, so an
        // icon with nothing to tell gives an empty list. The subscription ends with the method,
        // which keeps the hints of two icons apart.
        var titles = new List<string>();
        using var watching = Messenger.Subscribe<HintMessage>(message => titles.Add(message.Hint?.Title ?? ""));
        Driver.Hold(icon, seconds: 1);
        return titles.FindAll(title => title != "");
    }
}
