/*
 * Builds the header's counters from small markup and reads the texts they show as the user's data
 * or the clock changes. Make creates a drawer and runs two frames, after which a test changes
 * items or lets time pass and reads the text again. The clock comes from GameTest and moves only
 * with frames.
 */
using Quillfen.Game.Home;
using Xunit;

namespace Quillfen.Tests;

/// <summary>The counters that follow what the player has.</summary>
public sealed class HomeHeaderTests : GameTest
{
    [Fact]
    public void SparksAreCountedTogetherAndAlone()
    {
        UserItem.Load("{1: {itemId: 1, value: 30}}");
        var all = Make<EtherDrawer>("<group class='EtherDrawer'><text id='EtherValue'/></group>");
        var free = Make<FreeEtherDrawer>("<group class='FreeEtherDrawer'><text id='EtherValue'/></group>");
        // Item 2 is not there yet, so the free counter shows 0 while the total shows the 30 of
        // item 1.
        Assert.Equal(("30", "0"), (all.EtherValue.ShownText, free.EtherValue.ShownText));
        UserItem.Reload("{1: {itemId: 1, value: 25}, 2: {itemId: 2, value: 1200}}", reload: false);
        // The total is 25 + 1200 = 1,225, and the free counter shows item 2 alone.
        Assert.Equal(("1,225", "1,200"), (all.EtherValue.ShownText, free.EtherValue.ShownText));
    }

    [Fact]
    public void StaminaCountsDownToTheMomentWhenItIsFull()
    {
        Mount(("Japanese", """{"UI_REPAIR_AT": "full in {0}"}"""));
        Run(() => TextBundle.Initialize(loadFromBuildIn: true));
        UserRankMaster.Load("{1: {userRank: 1, totalExp: 0, nextExp: 0, maxStamina: 100}}");
        // The test clock starts at 03:00:00, so stamina is full five seconds later and one point
        // is missing until then: 99 of 100.
        UserStamina.CreateUserStamina(DataJson.ReadObject("{repairAt: '2026-04-01 03:00:05'}"), true);
        var stamina = Make<StaminaDrawer>("""
            <group class="StaminaDrawer"><gauge id="Slider"/><text id="NowStamina"/><text id="RepairAtText"/></group>
            """);
        Assert.Equal(("99/100", "full in 00:00:05"), (stamina.NowStamina.ShownText, stamina.RepairAtText.ShownText));
        Pass(2);
        Assert.Equal("full in 00:00:03", stamina.RepairAtText.ShownText);
        // Six seconds have now passed, beyond the five that were needed, so the count is full and
        // the countdown is hidden.
        Pass(4);
        Assert.Equal("100/100", stamina.NowStamina.ShownText);
        Assert.False(stamina.RepairAtText.Object.ActiveSelf);
    }

    private T Make<T>(string markup)
        where T : Component
    {
        var made = Template.Read("counter", markup, "counter.xml", _ => null).Create<T>();
        Frame(2);
        return made;
    }
}
