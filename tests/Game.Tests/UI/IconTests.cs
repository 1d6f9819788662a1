/*
 * Checks item icons and the markers that depend on missions. The constructor loads one hero, four
 * items and the entries that tie two of them to that hero, then makes the icon that the first two
 * tests use. The mission tests load their own tables before they make a widget, which reads them
 * as it is made.
 */
using Quillfen.Game.UI;
using Xunit;

namespace Quillfen.Tests.UI;

public class IconTests : WidgetTest
{
    private readonly ItemIconObject _icon;

    public IconTests()
    {
        LoadHeroes([1]);
        // Items 7 and 8 share their picture and their target hero and differ in itemType, which
        // alone decides whether the hero is shown.
        ItemMaster.Load("""
            {
              5: {itemId: 5, resourceName: "coin"}, 7: {itemId: 7, resourceName: "hat", itemType: 262144},
              8: {itemId: 8, resourceName: "hat", itemType: 786432}, 9: {itemId: 9, itemType: 1024}
            }
            """);
        BattleModelCustomMaster.Load("""
            {
              1: {itemId: 7, customJson: {class: "CustomSpineParts", targetStockId: 1}},
              2: {itemId: 8, customJson: {class: "CustomSpineParts", targetStockId: 1}}
            }
            """);
        Provide("item_coin", "item_hat", "icon_hero1_h01");
        _icon = Make<ItemIconObject>("""<item at="20 20"/>""");
    }

    [Theory]
    [InlineData(5, false, true)]
    [InlineData(7, true, false)]
    [InlineData(8, false, false)]
    public void ThingsToWearShowTheirHeroAndNoCount(int id, bool hasHero, bool hasCount)
    {
        _icon.CreateIcon(id);
        _icon.SetValue(3);
        Frame(2);
        Assert.Equal((hasHero, hasCount), (_icon.CharacterIconArea!.ActiveSelf, _icon.ValueObject.ActiveSelf));
        // Asking for id 0 leaves the icon with the item it had.
        _icon.CreateIcon(0);
        Assert.Equal(id, _icon.ItemId);
    }

    /// <summary>
    /// The bonus is a percentage in which 100 is the plain value. 250.7 gives 150 once the fraction
    /// is dropped, and 100.05 leaves less than one percent, so nothing is shown.
    /// </summary>
    [Theory]
    [InlineData(100.05f, "")]
    [InlineData(150, "+50%")]
    [InlineData(250.7f, "+150%")]
    public void ARewardTellsWhatItIsWorthBeyondItsPlainValue(float bonus, string shown)
    {
        _icon.SetReward(new Reward(ResourceObjectType.Item, 5, 1, bonus));
        _icon.DrawBonusByReward();
        Assert.Equal(shown, _icon.CardBonusDrawer.Object.ActiveSelf ? _icon.CardBonusDrawer.BonusText.Value : "");
    }

    [Fact]
    public void BadgesCountWhatWaitsAndHideWhenNothingDoes()
    {
        MissionMaster.Load("{1: {missionId: 1, missionGroupId: 10}, 2: {missionId: 2, missionGroupId: 20}}");
        UserMission.Load("""
            {1: {missionId: 1, isCleared: true}, 2: {missionId: 2, isCleared: true}, 3: {missionId: 3, isReceived: true}}
            """);
        var badge = Make<MissionChecker>("""
            <group class="MissionChecker" size="40"><group id="Checker"><text id="CheckerValueText"/></group></group>
            """);
        // Missions 1 and 2 are cleared and wait to be received; 3 has been received and does not
        // count. Without group ids both groups are counted.
        Assert.Equal("2", badge.CheckerValueText.Value);
        badge.SetMissionGroupIds([10], true);
        Assert.Equal("1", badge.CheckerValueText.Value);
        // No mission belongs to group 30, so the badge hides instead of showing 0.
        badge.SetMissionGroupIds([30], true);
        Assert.False(badge.Checker.ActiveSelf);
    }

    /// <summary>
    /// Ids are parted by a bar, and all of them must be received. 99 has no record, so "3|99" fails
    /// that test; isApeear="False" turns the result round and shows the target.
    /// </summary>
    [Theory]
    [InlineData("3", true, true)]
    [InlineData("3|99", true, false)]
    [InlineData("3|99", false, true)]
    public void AnUnknownMissionCountsAsNotReceived(string missions, bool appears, bool isShown)
    {
        UserMission.Load("{3: {missionId: 3, isReceived: true}}");
        var widget = Make<WidgetDisplayMissionChecker>($"""
            <group class="WidgetDisplayMissionChecker" missionId="{missions}" isApeear="{appears}"><group id="Target"/></group>
            """);
        Assert.Equal(isShown, widget.Target.ActiveSelf);
    }
}
