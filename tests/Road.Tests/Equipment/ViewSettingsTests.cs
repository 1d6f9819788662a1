/*
 * Opens the skill view windows by message, taps their sliders and toggles, and checks the cost
 * labels on screen or the values handed back on closing. The hero constants pick a card with or
 * without fans or seal, so each case depends on the sample data behind those ids.
 */
using Quillfen.Game.TeamEdit;
using Xunit;

namespace Quillfen.Tests.Equipment;

public sealed class ViewSettingsTests : EquipmentTest
{
    private const int WithSealSix = 1016, With120Fans = 1135, WithoutFans = 1072;

    /// <summary>
    /// A stored -1 stands for all fans: one Minus from it gives 119 of 120. Stored values above the
    /// maximum count as the maximum, so 500 also becomes 119, and reaching 120 again is handed back
    /// as -1, not 120. Zero is the lower limit.
    /// </summary>
    [Theory]
    [InlineData(With120Fans, -1, "", -1)]
    [InlineData(With120Fans, -1, "Minus", 119)]
    [InlineData(With120Fans, 119, "Plus Plus", -1)]
    [InlineData(With120Fans, 500, "Minus", 119)]
    [InlineData(With120Fans, 0, "Minus", 0)]
    [InlineData(WithoutFans, -1, "Plus", -1)]
    public void AllFansAreHandedBackAsMinusOne(int hero, int stored, string taps, int expected)
    {
        Open(WindowMessage.CreateSkillViewControlWindow(Scene, 1, true, stored, hero, false));
        foreach (var tap in taps.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            Tap(tap + "SliderButton");
        }

        Assert.Equal(expected, CloseBy("CloseButton").Read<int>("useFan"));
    }

    [Fact]
    public void TheSealLowersCostsOnlyWhileItIsOn()
    {
        Open(WindowMessage.CreateSkillViewControlWindow(Scene, 1, true, -1, WithSealSix, false));
        var dearest = Shown<SkillIconView>("SealSkillViewSettingPresenter")[^1];
        Assert.Equal(("180", "169"), (dearest.BeforeViewValue!.ShownText, dearest.AfterViewValue!.ShownText));

        // The same view object is read again afterwards, so the label must change in place.
        TapAndSettle("Toggle");
        Assert.Equal("180", dearest.AfterViewValue.ShownText);
        Assert.False(CloseBy("CloseButton").Read<bool>("useSeal"));
    }

    [Fact]
    public void TheOverviewShowsTheLoweredCostWhileTheSealIsOn()
    {
        Open(WindowMessage.CreateViewEffectSettingPopup(Scene));
        var banners = Shown<TeamCharacterFanBanner>("Content");
        Assert.Equal(4, banners.Count);
        Assert.Equal("169", banners[0].TeamBannerList[2].View.ShownText);

        Driver.Tap(banners[0].SealToggle.Object);
        Assert.Equal("180", banners[0].TeamBannerList[2].View.ShownText);
    }
}
