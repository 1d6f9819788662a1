/*
 * Checks where the buttons of the two growth menus lead, what they show and when they are offered.
 * The growth scene's menu opens pickers, while a team member's menu opens windows for that member
 * directly. Both share seven button names, and the eighth, for the skill tree, is added by the
 * test because its name differs. Follow taps a button, records the window message it causes and
 * closes the window again, so that many buttons can be checked in one run.
 */
using Newtonsoft.Json.Linq;
using Quillfen.Engine.Workshop;
using Quillfen.Game.Powerup;
using Quillfen.Game.TeamEdit;
using Xunit;

namespace Quillfen.Tests.Growth;

public sealed class GrowthMenuTests : GrowthScreenTest
{
    private const string Member = "TeamCharacterPowerUpWindow";

    /// <summary>
    /// The order matters: the tests compare the results by position with their expected lists, so a
    /// new button needs an entry at the same place there.
    /// </summary>
    private static readonly string[] Buttons =
    [
        "PowerupButton", "RankupButton", "LoveindexupButton", "SidekickRankupButton", "IncreaseFanButton", "ParallelWeaponButton",
        "EquipGetButton",
    ];

    [Fact]
    public void TheFooterLeadsToTheMenuAndEachButtonToItsPicker()
    {
        // Starts at home and not in the scene, so that the footer's own button is tested on the
        // way. The taps happen while the assertion reads the sequence, one button after another,
        // with the window closed in between.
        StartHome();
        TapAndSettle("Grow");
        Assert.Equal(
            [
                "PowerUpCharacterSelectWindow", "RankUpCharacterSelectWindow lvupSequence=False", "LoveIndexUpCharacterSelectWindow",
                "RankUpSidekickSelectWindow", "BaseViewUpCharacterSelectWindow", "PWPowerUpCharacterSelectWindow",
                "EquipGetCharacterSelectWindow", "SkillUpgradeHeroSelectWindow",
            ],
            Buttons.Append("SkillUpgradeButton").Select(button => Follow(button, GrowthScene)));

        // The flag is switched after the menu has opened, so the button must look at it when
        // tapped and not when the menu is built.
        UserProfile.Instance!.IsParallelWeaponReleased = false;
        Assert.Equal("ParallelWeaponNotActiveWindow", Follow("ParallelWeaponButton", GrowthScene));
    }

    /// <summary>
    /// The item type is found backwards: the picture on the button is matched with the icon file
    /// names of the items, and the first match decides. If two types shared an icon, their order
    /// among the items would matter.
    /// </summary>
    [Theory]
    [InlineData(GrowthScene, "SkillUpgradeButton")]
    [InlineData(Member, "SkillTreeButton")]
    public void EachButtonShowsWhatItsStepTakes(string menu, string treeButton)
    {
        Open(menu);
        Assert.Equal(
            [
                ItemType.CardExp, ItemType.CardLimitBreak, ItemType.LoveIndexUpItem, ItemType.SidekickHeart, ItemType.HeroPiece,
                ItemType.ParallelWeaponExpItem, ItemType.SkillLearnItem, ItemType.CardSkillGrow,
            ],
            Buttons.Append(treeButton).Select(button => Driver.WaitFor(button).Find<Image>()!.Picture)
                .Select(picture => ItemMaster.GetAllValues().First(item => item.GetIconFilename() == picture).Type));
    }

    [Fact]
    public void APickerTappedWhileTheMenuFadesOutDoesNotTakeTheFooterFromTheNextScene()
    {
        // The first visit loads the picker's template, so that the second can beat the fade.
        OpenPicker("PowerupButton");
        // Back on the menu, whose buttons are needed for the two touches that follow.
        TapAndSettle("backbutton");
        // Both points are taken before the first touch, as the menu starts to leave the screen
        // once the shop is tapped.
        foreach (var point in Array.ConvertAll(["Shop", "PowerupButton"], name => GameDriver.ScreenPoint(Driver.WaitFor(name))))
        {
            // The touches go straight to the host, without the settling that the tap helpers do,
            // so the second one lands while the menu is still fading.
            Host.Touches.Add(new TouchInput(TouchKind.Down, point));
            Host.Touches.Add(new TouchInput(TouchKind.Up, point));
            Driver.Frames();
        }

        Driver.Settle();
        Assert.True(SceneManager.CheckExistScene("Add_Shop"));
        Assert.True(Driver.Sees("Home"));
    }

    /// <summary>
    /// Two windows mean that the tree lies over the menu, one that the menu is alone. Hero 1016
    /// gets its tree on the way back, 1026 does not, and without the flag 1016 stays at the menu
    /// too.
    /// </summary>
    [Theory]
    [InlineData(true, 1016, 2)]
    [InlineData(true, 1026, 1)]
    [InlineData(false, 1016, 1)]
    public void OnlyTheWayBackToAnUnlockedTreeOpensIt(bool isBack, int hero, int windows)
    {
        Open(GrowthScene, new JObject { ["skillTree"] = new JObject { ["IsBackSkillTree"] = isBack, ["HeroCardId"] = hero } });
        Assert.Equal(windows, Stage.WindowsOf(GrowthScene).WindowStack.Count);
    }

    /// <summary>
    /// The sample pairs hero 1016 with sidekick 2016. The arguments are compared as well as the
    /// addresses, since a window opened for the wrong half of the pair would otherwise pass.
    /// </summary>
    [Fact]
    public void AMembersButtonsOpenTheWindowsOfThatPair()
    {
        Open(Member, "pair");
        Assert.Equal(
            [
                "LvupWindow cardId=1016", "RankUpWindow cardId=1016 lvupSequence=False", "LoveIndexUpWindow cardId=1016 sidekickId=2016",
                "RankUpSidekickWindow sidekickId=2016", "BaseViewUpWindow cardId=1016", "PWPowerUpWindow cardId=1016",
                "EquipGetWindow cardId=1016", "SkillUpGradeSkillTreeWindow cardId=1016",
            ],
            Buttons.Append("SkillTreeButton").Select(button => Follow(button, Scene)));
    }

    /// <summary>
    /// A locked tree keeps its button visible but off, with the condition written out. A member
    /// alone loses the use of both sidekick buttons and shows neither the tree's button nor the
    /// condition.
    /// </summary>
    [Theory]
    [InlineData("treeLocked", true, true)]
    [InlineData("alone", false, false)]
    public void AMemberIsOfferedOnlyWhatItCanDo(string sample, bool hasSidekick, bool showsTree)
    {
        Open(Member, sample);
        var menu = Shown<TeamCharacterPowerUpPresenter>();
        Assert.Equal((hasSidekick, hasSidekick), (menu.LoveindexupButton.Interactable, menu.SidekickRankupButton.Interactable));
        Assert.Equal((showsTree, false), (menu.SkillTreeButton.IsActive, menu.SkillTreeButton.Interactable));
        Assert.Equal(showsTree, Driver.Sees("「ひとり芝居」のクリアでひらきます"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheMenuFollowsARankUpAndBringsBackTheScreenBelow(bool isSupport)
    {
        const string teams = nameof(SceneCategory.Add_Teamedit);
        // Hero 103 stands in the team and among the supports, so both runs can follow the same
        // card from 1033 to 1034.
        Start(changes: """{ "teams": { "1": [{ "hero": 103 }] }, "support": { "1": { "hero": 103 } } }""");
        Open(teams, []);
        if (isSupport)
        {
            Open(WindowMessage.CreatePlayerSupportEditWindow(teams));
        }

        TapAndSettle("PowerUpModeButton");
        // With the supports open, buttons of the same name also exist on the team screen beneath,
        // so the first one that a touch can reach is taken.
        TapAndSettle(Driver.FindAll("PowerUpButton").Where(Driver.CanReach).First());
        TapAndSettle("IncreaseFanButton");
        // The rank up is run without its window while another one covers the menu. The menu
        // therefore has to learn of the new card by itself, which the address with 1034 proves
        // below.
        Run(() => UpgradeAPIConnector.ExecuteRankUp(UserHeroCard.Find(1033)!));
        TapAndSettle("CloseButton");
        Assert.Equal((isSupport, !isSupport), (IsShown<PlayerSupportEditWindow>(), IsShown<TeamEditWindow>()));
        Assert.Equal(!isSupport, IsShown<UnderMenuButton>());
        Assert.Equal("LvupWindow cardId=1034", Follow("PowerupButton", teams));

        // The search is limited to the menu, because other open windows may have a button of that
        // name.
        TapAndSettle("CloseButton", Shown<TeamCharacterPowerUpWindow>().Object);
        Assert.False(IsShown<TeamCharacterPowerUpWindow>());
    }

    /// <summary>Taps a button, closes what it opens and returns that window's address with its arguments.</summary>
    private string Follow(string button, string scene)
    {
        // Listening ends before the closing message is published, so that message is not
        // collected. The first window opened is the one reported, and a button that opens none
        // makes the test fail at the index. A message without arguments gives the bare address;
        // otherwise they follow as in "LvupWindow cardId=1016".
        var opened = new List<WindowMessage>();
        using (Messenger.Receive<WindowMessage>().Subscribe(opened.Add))
        {
            TapAndSettle(button);
        }

        WindowMessage.CreateDestroyWindowMessage(scene, 1).Publish();
        // The window must be gone before the caller taps the next button, which it would otherwise
        // cover.
        Driver.Settle();
        var arguments = opened[0].Json?.Properties().Select(key => $" {key.Name}={key.Value}") ?? [];
        return opened[0].Address + string.Concat(arguments);
    }
}
