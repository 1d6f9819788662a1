/*
 * Sets boost items and quest effects before a battle and checks the window, the remembered choice
 * and the team sent to the server. Most tests prepare a quest, borrow a hero, make their choice
 * and read the result of StartBattle. Remembered choices are JSON in Preferences, so a test can
 * write them before the preparation opens or read them after a window closes.
 */
using Quillfen.Game.Quest.BoostItem;
using Quillfen.Game.Quest.QuestEffect;
using Xunit;

namespace Quillfen.Tests;

/// <summary>The training quest allows three fans and three bells; the grown player holds eight and two.</summary>
public sealed class BoostAndEffectTests : PreparationTest
{
    private const int WithBoosts = 201003, WithEffects = 204004;
    private const int Fan = 300, Dye = 301, Bell = 302;
    private const int Rain = 21, Crowd = 22, FullHouse = 11;
    /// <summary>
    /// The effects are remembered under a key with the quest's number, the boosts under one without
    /// it.
    /// </summary>
    private const string Boosts = "BOOST_ITEM_SETTING", Effects = "QUEST_EFFECTS_SETTING_204004";

    [Fact]
    public void RememberedBoostsAreCutToWhatIsAllowedAndHeld()
    {
        // Five fans are cut to the three allowed, the dyes fall out because the quest doesn't take
        // them, and three bells become the two held.
        Preferences.Set(Boosts, """[{"itemId":300,"useValue":5},{"itemId":301,"useValue":2},{"itemId":302,"useValue":3}]""");
        Prepare(WithBoosts);
        Borrow(Friend);
        // Only the second icon warns: the bells are short, while the fans were merely over the
        // quest's limit.
        Assert.Equal([false, true], Driver.FindAll<BoostItemIconIndicatorPresenter>().Select(icon => icon.CautionIcon.ActiveSelf));
        Assert.Equal([(Fan, 3), (Bell, 2)], CountsOf(StartBattle()));
    }

    [Fact]
    public void CountersStopAtTheirLimitsAndTheChoiceIsRememberedOnlyOnRequest()
    {
        Prepare(WithBoosts);
        Borrow(Friend);
        Press("BoostItemButton");
        Assert.True(Driver.Sees("ItemEffectEmptyText"));
        foreach (var row in Driver.FindAll<BoostItemBanner>())
        {
            // Four taps are more than either limit, so the last ones must change nothing: the fans
            // stop at 3 and the bells at 2.
            for (var tap = 0; tap < 4; tap++)
            {
                Driver.TapAt(Engine.Workshop.GameDriver.ScreenPoint(row.ItemCountButtonComponent.PlusButton.Object));
            }
        }

        Assert.Equal(["60 アップ", "20 ダウン"], Driver.FindAll<BoostItemEffectBannerPresenter>().Select(line => line.EffectAmount.ShownText));
        Press("SaveSettingToggle");
        Press("OKButton");
        Assert.Equal([3, 2], BoostItemSaveData.LoadSetting(WithBoosts).Select(setting => setting.UseValue));

        Press("BoostItemButton");
        Press("SaveSettingToggle");
        Press("OKButton");
        // The fallback would show if the key were gone, so a choice that is no longer to be
        // remembered is overwritten, not deleted. The present battle still gets it.
        Assert.Equal("", Preferences.GetString(Boosts, "missing"));
        Assert.Equal([(Fan, 3), (Bell, 2)], CountsOf(StartBattle()));
    }

    [Fact]
    public void AQuestWithoutBoostItemsClosesTheirWindow()
    {
        Open(WindowMessage.CreateUseBoostItemWindow(Scene, WithEffects, [new() { ItemId = Dye, UseValue = 1 }]));
        Assert.Single(Stage.WindowsOf(Scene).WindowStack);
    }

    [Fact]
    public void DebuffsFillTheBannersFromTheTopAndBuffsFromTheBottom()
    {
        Prepare(WithEffects);
        Borrow(Friend);
        Press("QuestEffectButton");
        Switch(Rain, FullHouse, Crowd);
        // Zero stands for a banner that is switched off. The debuffs 21 and 22 fill from the left
        // of this list, the buff 11 from its end, while the saved list keeps the order of the
        // taps.
        Assert.Equal([Rain, Crowd, 0, 0, 0, FullHouse], Banners());
        Press("CloseButton");
        Assert.Equal("[21,11,22]", Preferences.GetString(Effects));

        // The icons on the button leave the tap to it.
        Driver.TapAt(Engine.Workshop.GameDriver.ScreenPoint(Driver.FindAll<Game.Character.Detail.SkillIconObject>().First().Object));
        Driver.WaitFor("CornerButton");
        Driver.Settle();
        // Each tap toggles: Rain goes off, and Crowd goes off, on and off again, which leaves only
        // FullHouse.
        Switch(Rain, Crowd, Crowd, Crowd);
        Assert.Equal([0, 0, 0, 0, 0, FullHouse], Banners());
        Press("CornerButton");
        Assert.Equal([FullHouse], StartBattle()["questEffects"]!.Values<int>());
    }

    [Fact]
    public void MoreEffectsThanBannersGetMoreBanners()
    {
        // The unknown 999 is dropped. Seven effects exceed the usual six banners, and the repeated
        // ones are not merged.
        Open(WindowMessage.CreateQuestEffectWindow(Scene, WithEffects, [999, .. Enumerable.Repeat(Rain, 7)]));
        Assert.Equal(Enumerable.Repeat(Rain, 7), Banners());
    }

    [Fact]
    public void ADamagedChoiceCountsAsNone()
    {
        Start();
        // The first text is broken JSON; the second is valid but an object where a list is needed.
        // Both load as an empty choice and report an error.
        Preferences.Set(Effects, "[");
        Preferences.Set(Boosts, "{}");
        Assert.Empty(QuestEffectSaveData.LoadSetting(WithEffects));
        ExpectError("Deserialize Quest Effect Error.");
        Assert.Empty(BoostItemSaveData.LoadSetting(WithBoosts));
        ExpectError("Deserialize Quest Boost Item Error.");
    }

    private static IEnumerable<(int, int)> CountsOf(JToken team) =>
        team["boostItems"]!.Select(one => ((int)one["itemId"]!, (int)one["useValue"]!));

    private IEnumerable<int> Banners() => Host.Scenes.FindFirst<QuestEffectDisplayPresenter>()!.QuestEffectBanners
        .Select(banner => banner.IsActive ? banner.Master!.SkillId : 0);

    /// <summary>
    /// Presses the icons in the order given, so a repeated id switches back. An id that is not on
    /// offer fails the test.
    /// </summary>
    private void Switch(params int[] skillIds)
    {
        foreach (var id in skillIds)
        {
            Press(Host.Scenes.FindFirst<QuestEffectSelectPresenter>()!.SkillIconObjects.Find(icon => icon.SkillId == id)!.Object);
        }
    }
}
