/*
 * Drives the hero and sidekick lists as a player does: tap a button, change something in the
 * filter or sort window, tap OK, then compare the ids in the grid. The constructor opens the hero
 * list, and tests that need another list or a picker open it over that. Choose holds the steps of
 * one visit to a window, while Listed and Heroes read the outcome from the selector. Filters and
 * sorts are saved outside the windows, so several tests check what a later window or list makes of
 * an earlier choice.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.CardSelect;
using Quillfen.Game.Character;
using Quillfen.Game.Quest.Bonus;
using Quillfen.Game.TeamEdit;
using Quillfen.Game.UI;
using Xunit;

namespace Quillfen.Tests.Cards;

/// <summary>The hero and sidekick lists with their filter and sort windows.</summary>
public sealed class CardListTests : PlayerTest
{
    public CardListTests() => Open(WindowMessage.CreateHeroListWindowMessage(Scene));

    /// <summary>
    /// Looked up anew at each use, since a test may have opened another list in the meantime.
    /// </summary>
    private CardSelector Selector => Host.Scenes.FindFirst<CardSelector>()!;

    /// <summary>
    /// The rows are joined in grid order. The cell that removes a card counts as id 0.
    /// </summary>
    private List<int> Listed => [.. Selector.Controller.GridDictionary.Values.SelectMany(row => row)];

    /// <summary>
    /// Reads the ids as hero cards, so it suits a list of heroes without the remove cell.
    /// </summary>
    private List<UserHeroCard> Heroes => Listed.ConvertAll(id => UserHeroCard.Find(id)!);

    [Fact]
    public void ChoicesSurviveAVisitToTheSidekicksWhichKeepTheirOwn()
    {
        Choose("FilterButton", () => TapChip("ElementToggles", (int)Element.Water));
        Choose("SortButton", () => Tap("レベル"));
        // Sorting starts with the lowest first, so this one tap puts level 47 in front.
        Tap("AscendButton");
        Assert.Equal([47, 40, 33, 14], Heroes.Select(hero => hero.Level));
        Assert.Equal(("4", "primary"), (Selector.CardCount!.Shown.Value, Selector.FilterButton!.Kind));

        Tap("相棒へ");
        Driver.WaitFor("相棒一覧");
        // Sidekicks still stand in order of id: neither the heroes' element nor their level order
        // has been carried over.
        Assert.Equal(UserSidekickCard.GetAllDatas().Keys.Order(), Listed);
        Tap("ヒーローへ");
        Driver.WaitFor("ヒーロー一覧");
        Assert.Equal([47, 40, 33, 14], Heroes.Select(hero => hero.Level));
        // Hidden windows count too, so going there and back must not pile up lists.
        Assert.Single(Host.Scenes.FindFirst<CardListWindow>()!.Object.Parent!.FindAll<CardListWindow>(includeHidden: true));

        // Both windows show what is in force: OK changes nothing but the toggle that was tapped.
        Choose("SortButton", () => { });
        // The None chip lifts the element choice: 44, 9 and 1 join the four water heroes, and the
        // falling order of levels stays.
        Choose("FilterButton", () => TapChip("ElementToggles", (int)Element.None));
        Assert.Equal([47, 44, 40, 33, 14, 9, 1], Heroes.Select(hero => hero.Level));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AnUntouchedFilterWindowHidesNobodyAndEveryRankHasAToggle(bool ofSidekicks)
    {
        if (ofSidekicks)
        {
            Tap("相棒へ");
            Driver.WaitFor("相棒一覧");
        }

        var all = Listed;
        // OK without a change must not count as a filter: the list stays whole and the button
        // stays "plain", where a choice in force makes it "primary".
        Choose("FilterButton", () => { });
        Assert.Equal(all, Listed);
        Assert.Equal("plain", Selector.FilterButton!.Kind);

        // With no rarity switched on nobody passes; an empty choice is not taken to mean no
        // filter.
        Choose("FilterButton", () => Group("RarityToggles").TurnOnOnly([]));
        Assert.Empty(Listed);
        Assert.True(Driver.Sees("NoCards"));

        Choose("FilterButton", () => Driver.Tap("AllButton", Group("RarityToggles").Object));
        Assert.Equal(all, Listed);
        Assert.False(Driver.Sees("NoCards"));
    }

    /// <summary>A chip that no card of the game answers to could only empty the list.</summary>
    [Theory]
    [InlineData("HeroFilterWindow")]
    [InlineData("SidekickFilterWindow")]
    public void EverySkillChipFindsSomebody(string window)
    {
        Open(window);
        // Gathers the skills by card: a hero's own and passive ones, or a sidekick's own and those
        // of its equipment, which may be null.
        IEnumerable<IEnumerable<SkillMaster?>> cards = window == "HeroFilterWindow"
            ? CardMaster.GetAllValues().Select(hero => hero.Skills.Concat(hero.PassiveSkills))
            : SidekickMaster.GetAllValues().Select(sidekick => sidekick.Skills.Concat(sidekick.EquipmentSkills ?? []));
        var known = cards.SelectMany(skills => skills).SelectMany(skill => skill!.GetSkillEffectTiming(null))
            .SelectMany(timing => timing.GetSkill()!.SkillEffectJSON!.SkillFilters).ToHashSet();
        // The first argument is the larger set: each chip that is on must occur among the skills'
        // filters. Chips that are off aren't looked at, so the test relies on a newly opened
        // window having them on.
        Assert.Subset(known, Group("SkillToggles").OnValues.ToHashSet());
    }

    [Fact]
    public void APickerThatIsLeftWithTheRemoveCellSaysThatNobodyFits()
    {
        // Both the remove cell and the empty skill filter have to be set before the selector
        // opens, as it builds its grid from them.
        Selector.IsRemovable = true;
        CardSelector.FilterSaveData.SaveFilter(new HeroSkillFilter([]));
        Selector.OpenHeroSelector([], [], null);
        Driver.Settle();
        // The grid isn't empty, as it holds the remove cell, yet the notice must appear and must
        // not cover that cell.
        Assert.Equal([0], Listed);
        Assert.True(Driver.Sees("NoCards") && Driver.CanReach(Driver.WaitFor("RemoveObject")));
    }

    [Theory]
    [InlineData("HeroCardListWindow", "HP 攻撃力 速度 集客力 道具Lv 刻印Lv")]
    [InlineData("SidekickCardListWindow", "HP 攻撃力 絆の上限")]
    [InlineData("TeamSidekickSelectWindow", "HP 攻撃力 速度 集客力")]
    public void TheNumbersUnderTheCardsRiseInTheChosenOrder(string list, string orders)
    {
        Open(list);
        foreach (var order in orders.Split(' '))
        {
            // The tap is confined to the sort window, because the list behind it shows the name of
            // the order in force as well.
            Choose("SortButton", () => Driver.Tap(order, Host.Scenes.FindFirst<SortWindowBase>()!.Object));
            var lines = Selector.Object.FindAll<HeroIconObject>().Select(icon => (Id: icon.CardId, Text: icon.Detail))
                .Concat(Selector.Object.FindAll<SidekickIconObject>().Select(icon => (Id: icon.SidekickId, Text: icon.DetailText)));
            // Icons are put in grid order, as the search may find them in another one. The remove
            // cell has no number and is left out, and "1,234" is read as 1234.
            var numbers = lines.Where(line => line.Id != 0).OrderBy(line => Listed.IndexOf(line.Id))
                .Select(line => int.Parse(line.Text.Value.Replace(",", ""))).ToList();
            Assert.Equal(numbers.Order(), numbers);
            // Equal numbers would pass the check of the order, so the last must be truly greater
            // than the first.
            Assert.True(numbers[0] < numbers[^1], order);
            Assert.Equal(order, Selector.SortName!.Value);
        }
    }

    [Theory]
    [InlineData("HeroCardListWindow", "ランク")]
    [InlineData("SidekickCardListWindow", "★の数")]
    public void TheStarsOfHeroesAreARankAndThoseOfSidekicksAreNot(string list, string order)
    {
        Open(list);
        // The tap finds its label in the open sort window, so it fails if that list calls the
        // order by the other name.
        Choose("SortButton", () => Driver.Tap(order, Host.Scenes.FindFirst<SortWindowBase>()!.Object));
        Assert.Equal(order, Selector.SortName!.Value);
    }

    [Fact]
    public void TheFirstRarityFiltersOnlyListsThatCanSwitchItOff()
    {
        var all = Listed;
        Open(WindowMessage.CreateRoguelikeHeroFilterWindow(Scene, []));
        TapChip("BaseRarityToggles", 3);
        Tap("OKButton");
        Driver.Settle();
        // The choice of 3 is stored but has no effect here, since the selector removes this kind
        // of filter.
        Assert.Equal(all, Listed);

        // With nothing left to remove, the stored 3 comes into force at the next OK; the window
        // already shows it switched on.
        Selector.RemoveFilterKind = [];
        Open(WindowMessage.CreateRoguelikeHeroFilterWindow(Scene, []));
        Assert.Equal([3], Group("BaseRarityToggles").OnValues);
        Tap("OKButton");
        Driver.Settle();
        Assert.Equal([3], Heroes.Select(hero => CardMaster.GetBaseRarity(hero.StockId)).Distinct());
    }

    [Fact]
    public void AFilterWindowThatIsClosedWithoutOkChangesNothing()
    {
        var all = Listed;
        Tap("FilterButton");
        TapChip("SkillToggles", (int)SkillFilter.SkillFilterEnum.Heal);
        Driver.Tap(Host.Scenes.FindFirst<SelectorFilterWindow>()!.Object.FindAll<WindowDestroyButton>().Single().Object);
        Assert.Equal(all, Listed);

        // The same chip with OK must hide some heroes but not all, which shows that the unchanged
        // list above was due to the missing OK.
        Choose("FilterButton", () => TapChip("SkillToggles", (int)SkillFilter.SkillFilterEnum.Heal));
        Assert.InRange(Listed.Count, 1, all.Count - 1);
    }

    [Fact]
    public void ABonusItemKeepsThoseWhoEarnItUntilAListWithoutThatItemOpens()
    {
        var all = Heroes;
        var item = ItemMaster.GetAllValues()[0].GetKey();
        // Both bonuses name the same item, so the window must offer one toggle for the two heroes,
        // as Assert.Single demands below.
        Selector.OpenHeroSelector(new NotFiltering(), [.. all.Take(2).Select(hero =>
            new HeroQuestRewardBonus { TargetStockId = hero.StockId, ResourceObjectType = ResourceObjectType.Item, ObjectId = item })]);
        Choose("FilterButton", () => Driver.Tap(Assert.Single(Group("EventToggles").ToggleGroup).Object));
        // A second visit with a bare OK must keep the item chosen.
        Choose("FilterButton", () => { });
        Assert.Equal(all.Take(2), Heroes);

        // Without bonuses the item can't be offered or switched off, so the choice must no longer
        // hide anybody.
        Selector.OpenHeroSelector(new NotFiltering(), []);
        Assert.Equal(all, Heroes);
    }

    [Fact]
    public void APickerWithALevelLimitShowsTheCappedLevelsBehindTheRemoveCell()
    {
        Selector.IsRemovable = true;
        Selector.OpenHeroSelector([], [], new HeroSelectorOption { LevelLimit = 25 });
        Choose("SortButton", () => Tap("レベル"));
        Tap("AscendButton");
        // Levels from 25 up all count as 25 and tie; ties fall by card id. Of 47, 44, 40, 33, 14,
        // 9 and 1 the first four are capped, so they fill the places behind the remove cell, 0.
        var capped = UserHeroCard.GetAllValues().Where(hero => hero.Level >= 25).Select(hero => hero.CardId).OrderDescending().ToList();
        Assert.Equal([0, .. capped], Listed.Take(capped.Count + 1));
        Assert.StartsWith("25/", Selector.Object.FindAll<HeroIconObject>().Single(icon => icon.CardId == capped[0]).Detail.Value);
    }

    [Fact]
    public void ATapAndALongPressBothAskForTheDetailsOfAHero()
    {
        var asked = new List<(string?, int)>();
        using var listening = Messenger.Receive<WindowMessage>().Where(message => message.Address is not null)
            .Subscribe(message => asked.Add((message.Address, message.Read("heroId", 0))));
        var id = Listed[0];
        // The third message has the same id but is of a sidekick and must open no hero window:
        // three messages, two entries. The check follows without a frame between, so the answer
        // has to come during Publish.
        IconSelectMessage[] taps = [new(id, IconType.Hero, false), new(id, IconType.Hero, true), new(id, IconType.Sidekick, false)];
        Array.ForEach(taps, Messenger.Publish);
        Assert.Equal([("HeroDetailWindow", id), ("HeroDetailWindow", id)], asked);
    }

    [Fact]
    public void TheRelationOrderIsOfferedOnlyForAHeroAndFollowsThatHerosRelations()
    {
        var hero = Heroes[0];
        var closest = UserSidekickCard.GetAllValues().MaxBy(sidekick => UserFavorability.GetFavorability(hero, sidekick))!;
        var sort = SidekickSortFactory.CreateRelationSort(hero.CardId);
        // The sort puts the weakest relation first, so the closest sidekick is the last.
        Assert.Equal(closest.CardId, sort.Sort([.. UserSidekickCard.GetAllDatas().Keys])[^1]);

        CardSelector.SortSaveData.SaveSort(sort);
        Open(WindowMessage.CreateSidekickSortWindow(Scene, hero.CardId));
        Assert.True(Driver.WaitFor("Relation").Get<Toggle>()!.IsOn);
        Tap("OKButton");
        // Without a hero there is no relation to sort by. The saved order can't be shown then, and
        // the window falls back to the order by id.
        Open(WindowMessage.CreateSidekickSortWindow(Scene, null));
        Assert.False(Driver.Sees("Relation"));
        Assert.Equal((int)SidekickSortType.Id, Host.Scenes.FindFirst<SidekickSortWindow>()!.Toggles.On!.Object.Get<ToggleValue>()!.Value);
    }

    /// <summary>
    /// Lets the window settle before the action, so that its toggles are there to be tapped, and
    /// again after OK, so that callers read the new list. An empty action is a bare OK.
    /// </summary>
    private void Choose(string button, Action inWindow)
    {
        Tap(button);
        Driver.Settle();
        inWindow();
        Tap("OKButton");
        Driver.Settle();
    }

    private FilterToggleGroup Group(string name) => Driver.WaitFor(name).Get<FilterToggleGroup>()!;

    /// <summary>
    /// Finds the chip by its value, not its label; Single fails if the group has none or two with
    /// that value.
    /// </summary>
    private void TapChip(string group, int value) =>
        Driver.Tap(Group(group).Object.FindAll<ToggleValue>().Single(chip => chip.Value == value).Object);
}
