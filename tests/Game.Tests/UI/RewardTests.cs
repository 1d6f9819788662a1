/*
 * Checks how rewards are drawn as a list of icons, as a banner with name and count, in the popup
 * of received things and in the summary of finished jobs. The constructor loads heroes 1 and 2 and
 * the items 5 and 6 with their pictures; item 99 is left out on purpose and serves as the unknown
 * reward. Drawing is asynchronous, so `Run` carries it to its end before icons and texts are read.
 * Several tests draw twice on one widget to show that nothing of the former drawing stays.
 */
using Quillfen.Game.Sales;
using Quillfen.Game.UI;
using Xunit;

namespace Quillfen.Tests.UI;

public class RewardTests : WidgetTest
{
    private const string Icons = """itemIconObject="ItemIcon" heroIconObject="HeroIcon" sidekickIconObject="SidekickIcon" """;

    public RewardTests()
    {
        LoadHeroes([1, 2]);
        ItemMaster.Load("""{5: {itemId: 5, itemName: "coin", resourceName: "coin"}, 6: {itemId: 6, resourceName: "tea"}}""");
        Provide("item_coin", "item_tea", "ui_sign_meal", "ui_sign_friend");
    }

    [Fact]
    public void AListShowsWhatEachRewardIsWorthAndLeavesUnknownOnesOut()
    {
        var drawer = Make<RewardListDrawer>($"""<row id="IconArea" class="RewardListDrawer" {Icons} size="600 140"/>""");
        Run(() => drawer.Draw(
        [
            new(ResourceObjectType.Item, 5, 3, 150, 1), new(ResourceObjectType.Item, 99, 1),
            new(ResourceObjectType.Stamina, 0, 5), new(ResourceObjectType.HeroCard, 2, 1),
        ]));
        // Of four rewards, item 5 and hero 2 get an icon. Item 99 has no master record, and
        // stamina adds no icon to this list.
        Assert.Equal(2, drawer.Icons.Count);
        // The reward was built with 3, followed by 150 and 1. The icon has to show the worth that
        // results from all of them, 5, and not the bare 3.
        Assert.Equal("×5", Assert.IsType<ItemIconObject>(drawer.Icons[0]).ValueText.Value);
        // An empty list is a drawing too: it has to clear away the two icons from before.
        Run(() => drawer.Draw([]));
        Assert.Empty(drawer.IconArea.Children);
    }

    [Fact]
    public void ABannerShowsOneIconWithNameAndCount()
    {
        var banner = Make<RewardBanner>(System.IO.File.ReadAllText(
            Path.Combine(SampleGame.Folder, "screens", "widgets", "RewardRow.xml")));
        // The hero is drawn first so that the item has something to replace. Were this left out,
        // the check for a single icon would prove little.
        Run(() => banner.DrawReward(new Reward(ResourceObjectType.HeroCard, 1, 1)));
        Run(() => banner.DrawReward(new Reward(ResourceObjectType.Item, 5, 12)));
        Assert.Equal(("coin", "×12"), (banner.Title.Value, banner.Num.Value));
        // Counts active children alone, so a former icon may stay in the area as long as it is
        // hidden.
        Assert.IsType<ItemIconObject>(Assert.Single(
            banner.RewardDrawer.IconArea.Children, child => child.ActiveSelf).Get<IconObject>());
        // Experience and stamina have no item record to take a name from, so their titles are
        // fixed words; stamina shows the sign "meal" in place of an icon.
        Run(() => banner.DrawReward(new Reward(ResourceObjectType.CardExp, 0, 700)));
        Assert.Equal(("経験値", "×700"), (banner.Title.Value, banner.Num.Value));
        Run(() => banner.DrawReward(new Reward(ResourceObjectType.Stamina, 0, 30)));
        Assert.Equal(("スタミナ", "meal"), (banner.Title.Value, banner.RewardDrawer.Sign!.Name));
        // Comes after stamina for a reason: the unknown item must take away the sign "meal" that
        // the banner still shows.
        Run(() => banner.DrawReward(new Reward(ResourceObjectType.Item, 99, 1)));
        Assert.Equal("", banner.RewardDrawer.Sign.Name);
    }

    [Fact]
    public void ThePopupOfWhatWasReceivedSoundsOnceAndLeavesUnknownThingsOut()
    {
        var sounds = new List<string>();
        Messenger.Subscribe<SoundManagementRequest>(request => sounds.Add(request.Filename), new SceneObject("ear"));
        var window = Make<ItemGetResultWindow>(System.IO.File.ReadAllText(
            Path.Combine(SampleGame.Folder, "screens", "widgets", "ItemGetWindow.xml")));
        var message = WindowMessage.CreateItemGetWindow("Start",
            [new(ResourceObjectType.Item, 5, 2), new(ResourceObjectType.Item, 99, 1), new(ResourceObjectType.CardExp, 0, 7)]);
        window.Initialization(message);
        Run(() => window.InitializationAsync(message));
        // Three things were received, but item 99 is unknown, which leaves two rows: item 5 and
        // the experience.
        Assert.Equal(2, window.InstantiateArea.Children.Count);
        // Looks for exactly one entry with this name, so other sounds would not disturb the check.
        Assert.Single(sounds, "se_itemget");
    }

    [Fact]
    public void FinishedJobsAddTheirThingsUpAndTellWhoEarnedTheRest()
    {
        // The drawer finds its row by the name in `itemBanner`, so "SalesRow" has to be mounted
        // before the banners are drawn.
        Mount(("SalesRow", $"""
            <group size="400 100" class="SalesCompositeRewardBanner">
              <group id="RewardDrawer" class="RewardDrawer" {Icons}><group id="IconArea"/></group>
              <text id="Title"/><text id="Num"/><button id="MemberButton" size="50"/>
            </group>
            """));
        var drawer = Make<SalesRewardBannerDrawer>(
            """<column id="InstantiateArea" class="SalesRewardBannerDrawer" itemBanner="SalesRow" size="400 900"/>""");
        Run(() => drawer.DrawBannersAsync(
        [
            new() { HeroIds = [1], Rewards = [new(ResourceObjectType.Item, 5, 2), new(ResourceObjectType.CardExp, 0, 90)] },
            new() { Rewards = [new(ResourceObjectType.Item, 5, 3)], RelationPair = new() { GetRelationValue = 7 } },
        ]));
        var banners = drawer.InstantiateArea.Children.Select(child => child.Get<SalesCompositeRewardBanner>()!).ToList();
        // The rows fill in their numbers on their own after the drawer is done, so the test waits
        // until each has a text.
        RunUntil(() => banners.TrueForAll(banner => banner.Num.Value.Length > 0));
        // Item 5 was earned by both jobs and is added up, 2 + 3 = 5, in one row. Experience and
        // relation follow in rows of their own.
        Assert.Equal(["×5", "×90", "×7"], banners.Select(banner => banner.Num.Value));
        // The summed item has no button for its members, while experience and relation belong to
        // certain heroes and can tell who they are.
        Assert.Equal([false, true, true], banners.Select(banner => banner.MemberButton.Object.ActiveSelf));
        var opened = new List<WindowMessage>();
        Messenger.Subscribe<WindowMessage>(opened.Add, drawer.Object);
        banners[1].MemberButton.Click();
        // Experience came from the first job alone, so the window it opens is given hero 1 as a
        // JSON list.
        Assert.Equal("[1]", (string?)Assert.Single(opened).Json!["heroes"]);
    }
}
