/*
 * Covers raising a hero's weapon by levels, changing its form, and releasing the feature through
 * the story. Level tests work in the power-up window, and form tests go on from there through its
 * change button by way of OpenForms. Results are checked twice, in the texts of the windows and in
 * the stored user data behind Weapon. Refused requests and lost answers are staged to see that the
 * windows keep or correct the player's choice.
 */
using Quillfen.Game.Powerup.ParallelWeapon;
using Xunit;

namespace Quillfen.Tests.Growth;

/// <summary>Honori's weapon is at level 32, in the attacker's form.</summary>
public sealed class WeaponTests : GrowthScreenTest
{
    private const int Honori = 1016, Untouched = 1033, Gear = 59;
    private const string LevelUp = "/api/user/card/pw/promotion", ChangeForm = "/api/user/card/pw/form/change";

    /// <summary>
    /// Read from the user's data at every use, so it reflects the state after the latest answer.
    /// </summary>
    private static UserParallelWeapon Weapon => UserHeroCard.Find(Honori)!.ParallelWeapon;

    private PWPowerUpPresenter Levels => Shown<PWPowerUpPresenter>();

    private PWPowerUpFormChangePresenter Forms => Shown<PWPowerUpFormChangePresenter>();

    [Fact]
    public void TheChosenLevelsArePreviewedBoughtAndPlayed()
    {
        OpenPicker("ParallelWeaponButton");
        Pick(Honori);
        Assert.False(Levels.PowerUpButton.Interactable);
        Tap("PlusSliderButton");
        Tap("PlusSliderButton");
        // Each level has its own price: 32 to 33 costs the entry for 32, and 33 to 34 the entry
        // for 33. The 140 gears held at the start pay for both.
        var price = ParallelWeaponExpMaster.GetNextExp(32) + ParallelWeaponExpMaster.GetNextExp(33);
        Assert.Equal("<color=orange>34</color>", Levels.PwPowerUpStatusView.NowLv!.Value);
        Assert.Equal("+136", Levels.PwPowerUpStatusView.AtkParameter.IncreaseValue!.ShownText);

        TapAndSettle("PowerUpButton");
        var result = WatchResult<PWPowerUpResultPresenter>();
        Assert.Equal(("32", "34"), (result.BeforeValue.NowLv!.Value, result.AfterValue.NowLv!.Value));
        Assert.Equal((34, 140 - price), (Weapon.Level, UserItem.Find(Gear).Value));

        TapAndSettle("TapArea");
        // The window has taken 34 as its new starting point, so the slider is back at zero and
        // there is nothing to buy yet.
        Assert.Equal(("34", 0f), (Levels.PwPowerUpStatusView.NowLv!.Value, Levels.ItemConsumeSlider.Slider.Value));
        Assert.False(Levels.PowerUpButton.Interactable);
    }

    [Fact]
    public void AGivenUpLevelUpLeavesTheChoice()
    {
        Open(WindowMessage.CreatePWPowerUpwindow(Scene, Honori));
        Tap("PlusSliderButton");
        TapRefused("PowerUpButton", LevelUp);
        Assert.Equal((32, "33", 1f), (Weapon.Level, Levels.PwPowerUpStatusView.NowLv!.ShownText, Levels.ItemConsumeSlider.Slider.Value));
    }

    [Fact]
    public void AfterALostAnswerTheWindowOffersOnlyTheLevelsThatAreLeft()
    {
        Start(changes: """{ "heroes": { "101": { "weapon": 48 } }, "items": { "59": 5000 } }""");
        Open(WindowMessage.CreatePWPowerUpwindow(Scene, Honori));
        Tap("PlusSliderButton");
        // The level was raised to 49, but the window has not heard of it and still counts from 48.
        // The next attempt must bring it up to date: one level is left below the maximum, so the
        // slider ends at 1.
        TapAndLoseAnswer("PowerUpButton", LevelUp);
        Tap("PlusSliderButton");
        TapInTurn("PowerUpButton", "CancelButton");
        Assert.Equal((49, 1f, 1f), (Weapon.Level, Levels.ItemConsumeSlider.Slider.Value, Levels.ItemConsumeSlider.Slider.Max));

        TapAndSettle("PowerUpButton");
        Assert.Equal(ParallelWeaponExpMaster.MaxLevel, Weapon.Level);
    }

    [Fact]
    public void AFormIsPreviewedAndChangedAtTheSecondTry()
    {
        OpenForms();
        TapAndSettle("DefForm");
        // Giving up the attacker's form for the guard's moves these two values in opposite
        // directions, hence the two colours.
        Assert.StartsWith("<color=#1F6FC0>", Forms.StatusView.AtkParameter.RealValue!.Value);
        Assert.StartsWith("<color=#DC3458>", Forms.StatusView.DecreaseDamageParameter.RealValue!.Value);

        TapAndSettle("ChangeButton");
        // A refusal leaves the question open, so the same button can be tapped again. The item is
        // spent once, by the attempt that succeeds.
        TapRefused("OKButton", ChangeForm);
        TapAndSettle("OKButton");
        Assert.Equal((ParallelWeaponForm.Guard, 32, 0), (Weapon.Form, Weapon.Level, UserItem.Find(63).Value));
        Assert.Equal("守りの形", Levels.PwPowerUpCharacterBanner.NowForm.ShownText);
    }

    /// <summary>
    /// AtkForm is the present form, so there is nothing to change or to lose. HpForm lacks its
    /// item, 62, and cannot be taken, yet leaving it still asks because another form was selected.
    /// </summary>
    [Theory]
    [InlineData("AtkForm", false, false)]
    [InlineData("HpForm", false, true)]
    [InlineData("NormalForm", true, true)]
    public void OnlyAnotherFormWithItsItemCanBeTakenAndLeavingItAsks(string form, bool canChange, bool asks)
    {
        Start(changes: """{ "items": { "62": 0 } }""");
        OpenForms();
        TapAndSettle(form);
        Assert.Equal(canChange, Forms.ChangeButton.Interactable);

        TapAndSettle("BackButton");
        Assert.Equal(asks, IsShown<ConfirmPWFormChangeClosePopup>());
        if (asks)
        {
            TapAndSettle("OKButton");
        }

        // Leaving never changes the form, whether or not the question came up.
        Assert.Equal("攻めの形", Levels.PwPowerUpCharacterBanner.NowForm.ShownText);
    }

    [Fact]
    public void AWeaponWithoutALevelHasNoForms()
    {
        Open(WindowMessage.CreatePWPowerUpwindow(Scene, Untouched));
        TapAndSettle("ChangeButton");
        Assert.True(Driver.Sees(GameText.Get("UI_WEAPON_FORM_NOTICE_TITLE")));
    }

    [Fact]
    public void WeaponsAreReleasedOnceTheWholeFirstChapterIsCleared()
    {
        // With six quests of chapter 101 cleared the feature is still closed, and the picker shows
        // a notice instead.
        OpenPicker("ParallelWeaponButton", """{ "chapters": { "101": 6 } }""");
        Assert.True(Driver.Sees(GameText.Get("UI_WEAPON_NOT_ACTIVE_TITLE")));

        Open(HomeScene, []);
        SkipStory();
        Driver.WaitUntil(() => UserQuestLog.IsClearedQuest(101007), "the end of the story");
        // The filter runs as the loop advances, so a quest that has been cleared by the time its
        // turn comes is skipped.
        foreach (var left in QuestMaster.GetAllValues().Where(quest => quest.ChapterId == 101 && !UserQuestLog.IsClearedQuest(quest.QuestId)))
        {
            Run(() => RoadTest.Play(left.QuestId));
        }

        Assert.True(UserProfile.Instance!.IsParallelWeaponReleased);
    }

    private void OpenForms()
    {
        Open(WindowMessage.CreatePWPowerUpwindow(Scene, Honori));
        TapAndSettle("ChangeButton");
    }
}
