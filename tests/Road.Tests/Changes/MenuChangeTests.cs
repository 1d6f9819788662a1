/*
 * Walks through the menus and checks each frame on the way: Watch demands a mixture of the old and
 * new screens, and the popup test demands a home that stays fully visible.
 */
using Quillfen.Game.Character;
using Quillfen.Game.Home;
using Xunit;

namespace Quillfen.Tests;

public sealed class MenuChangeTests : PlayerTest
{
    [Fact]
    public void ThePlacesOfTheFooterFlowIntoEachOther()
    {
        StartHome();
        // Gacha and Home come twice, so they are reached from different neighbours.
        foreach (var place in new[] { "Shop", "Home", "Gacha", "Team", "Grow", "Sales", "Quest", "Gacha", "Home" })
        {
            Driver.Watch(place, () => TapAndSettle(place));
        }
    }

    [Fact]
    public void TheWayToAHeroAndBackFlows()
    {
        StartHome();
        TapAndSettle("Grow");
        Driver.Watch("the list", () => TapAndSettle("PowerupButton"));
        Driver.Watch("a hero", () => TapAndSettle(Driver.FindAll<HeroIconObject>().First().Object));
        Driver.Watch("the list again", () => TapAndSettle("backbutton"));
        Driver.Watch("the menu again", () => TapAndSettle("backbutton"));
    }

    [Fact]
    public void APopupThatClosesLeavesTheHomeAsItWas()
    {
        StartHome();
        TapAndSettle("MissionButton");
        var home = Shown<HomeWindow>().Object.Get<CanvasGroup>()!;
        // Hooked in after the popup has opened, so it checks each frame of the closing; one frame
        // of a fading home fails the test.
        Driver.FrameEnded += () => Assert.Equal(1, home.Opacity);
        TapAndSettle(Shown<WindowDestroyButton>().Object);
        Assert.True(Driver.CanReach(Driver.WaitFor("MissionButton")));
    }
}
