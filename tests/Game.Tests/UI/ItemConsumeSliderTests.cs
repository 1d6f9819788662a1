/*
 * Checks the slider that spends items to raise a weapon's level, from its first display to the
 * level reached after three taps on plus. Tables, the items held and the hero's weapon must be in
 * place before Initialization, which reads them.
 */
using Quillfen.Game.UI;
using Xunit;

namespace Quillfen.Tests.UI;

public class ItemConsumeSliderTests : WidgetTest
{
    /// <summary>
    /// Level 3 begins at 30 experience and each item gives one. From 0 it costs 30; with 4 already
    /// gained it costs 26, and the next level is 6 away instead of 10.
    /// </summary>
    [Theory]
    [InlineData(0, "10", "30")]
    [InlineData(4, "6", "26")]
    public void LevelsAreBoughtAsFarAsTheItemsReachAndCostWhatIsMissing(int totalExp, string toNextLevel, string price)
    {
        ParallelWeaponExpMaster.Load("""
            [{level: 1, nextExp: 10, totalExp: 0}, {level: 2, nextExp: 20, totalExp: 10}, {level: 3, nextExp: 30, totalExp: 30}]
            """);
        ItemMaster.Load("""{5: {itemId: 5, resourceName: "coin", limitValue: 99}}""");
        UserItem.Load("{5: {itemId: 5, value: 35}}");
        Provide("item_coin");
        LoadHeroes([1]);
        var hero = UserHeroCard.Find(1)!;
        hero.ParallelWeapon = new UserParallelWeapon { Level = 1, TotalExp = totalExp };
        var chooser = Make<ItemConsumeSlider>("""
            <group class="ItemConsumeSlider" size="600 600" itemIcon="Price">
              <slider id="Slider" at="100 0" size="300 60"/><image id="Price" size="10"/>
              <group id="UserItemView" class="View.UserItemView"><image id="ItemIcon"/><text id="Num"/></group>
              <text id="ConsumeText"/><text id="NextLevelReachText"/><text id="BeforeParallelWeaponLevel"/>
              <text id="AfterParallelWeaponLevel"/>
              <panel id="MinusSliderButton" class="LongTapIntervalButton" at="0 0" size="60"/>
              <panel id="PlusSliderButton" class="LongTapIntervalButton" at="420 0" size="60"/>
            </group>
            """);
        Run(() => chooser.Initialization(5, hero));
        Assert.Equal(("35/99", toNextLevel), (chooser.UserItemView.Num.Value, chooser.NextLevelReachText.Value));
        // Leaving level 3 would take 60 experience in all, more than the 35 items can give, so the
        // taps end at level 3.
        for (var tap = 0; tap < 3; tap++)
        {
            Driver.Tap(chooser.PlusSliderButton.Object);
        }

        Assert.Equal((price, "30"), (chooser.ConsumeText.Value, chooser.NextLevelReachText.Value));
        Assert.Equal("<color=orange>3</color>", chooser.AfterParallelWeaponLevel.Value);
    }
}
