/*
 * Edits the player's own teams on the team screen and checks three things against each other: the
 * banners, the records in UserTeam and the requests that the server received. OpenTeams starts the
 * game if needed, with changes to the player's data where a test asks for them, and finds the
 * window. Changes are then made by taps, drags or the messages that other windows send. AssertTeam
 * compares all three sides for team 1, so tests that turn pages come back to it before they call
 * it.
 */
using Quillfen.Game.Character;
using Quillfen.Game.TeamEdit;
using Xunit;

namespace Quillfen.Tests;

public sealed class TeamEditTests : TeamScreenTest
{
    private const string TeamScene = nameof(SceneCategory.Add_Teamedit);

    /// <summary>
    /// Changes of the active team go to a path of their own and don't count here, so paging leaves
    /// the number as it is.
    /// </summary>
    private int Saves => Server.BodiesOf(SaveTeam).Count;

    [Fact]
    public void ANewPlayerReachesTheTeamThroughTheFooter()
    {
        Start("new", """{ "tutorialsLeft": [] }""");
        StartHome();
        Press("Team");
        FindWindow();
        Assert.Equal(Saved(1), ShownHeroes);
        Assert.True(Driver.Sees("SupportMessage", Banner(5).Object));
    }

    [Fact]
    public void FillingSwappingRenamingAndBreakingUpSendOneRequestEach()
    {
        OpenTeams("""{ "teams": { "1": [{ "hero": 101, "sidekick": 201 }, { "hero": 111 }] } }""");
        TapOn(3, "EmptyHeroButton");
        // The key 0 belongs to the cell that removes a hero, which makes no sense for an empty
        // place.
        Assert.DoesNotContain(0, OfferedHeroes().Keys);
        Press(OfferedHeroes()[102].Object);
        AssertTeam(1, [101, 111, 102, 0, 0]);

        Drag(3, 1);
        AssertTeam(2, [102, 111, 101, 0, 0]);

        Rename("夜の部");
        // AssertTeam doesn't look at names, so the third request and the new name are checked
        // here.
        Assert.Equal((3, "夜の部"), (Saves, UserTeam.Find(1)!.Name));

        Press("BreakupButton");
        Press("CancelButton");
        // Cancelling the question leaves both the team and the number of requests as they were.
        AssertTeam(3, [102, 111, 101, 0, 0]);
        Press("BreakupButton");
        Press("OKButton");
        AssertTeam(4, [0, 0, 0, 0, 0]);
    }

    [Fact]
    public void WhatChangesNothingSendsNothing()
    {
        OpenTeams();
        var (name, middle) = (Board.TeamName.Text, Engine.Workshop.GameDriver.ScreenPoint(Banner(2).Object));
        // A drag of 50 ends above the banner's own place and must bring it back there.
        Driver.Drag(middle, middle + new Vector2(0, 50));
        Rename("");
        // A name of nothing but spaces, the full-width one included, counts as empty and is
        // refused like the one before.
        Rename("\u3000 ");
        TapOn(1, "HeroButton");
        Press(Stage.WindowsOf(TeamScene).Top!.Find<WindowDestroyButton>()!.Object);
        foreach (var button in new[] { "EquipSkillButton", "ViewControlButton" })
        {
            TapOn(1, button);
            var hero = UserHeroCard.FindByStock(101)!;
            // The picture is changed behind the open window, so closing it has to redraw the
            // banner without saving the team. The second round changes it back.
            hero.VisualType = hero.VisualType == VisualType.Still ? VisualType.Stand : VisualType.Still;
            Press("CloseButton");
            Assert.Equal(hero.GetIconFilename(), Banner(1).Object.Find<HeroIconObject>()!.Drawer.IconImage.Picture);
        }

        Assert.Equal((name, 149), (Board.TeamName.Text, Banner(2).Place.Position.Y));
        AssertTeam(0, [101, 111, 105, 115, 0]);
    }

    /// <summary>The login has brought the server's teams, perhaps those of another player.</summary>
    [Fact]
    public void AChangeThatIsGivenUpAfterTheNextLoginIsNoLongerShown()
    {
        OpenTeams();
        Server.RefuseNext(SaveTeam);
        // The refusal is held back, so that the login below falls between the change and its
        // failure.
        var held = Server.HoldNext(SaveTeam);
        Drag(1, 2);
        Run(() => UserAPIConnector.LoginUser(checkNewData: false));
        held.Release();
        GiveUpRequest();
        // The order from the login stands: neither the swap nor a return to what was there before
        // it may be written over the new records.
        Assert.Equal([101, 111, 105, 115, 0], Saved(1));
    }

    /// <summary>Its board has been drawn already.</summary>
    [Fact]
    public void ACostumeChangedOnTheWayToTheEquipmentIsWornInTheNextTeamToo()
    {
        // Hero 101 is in team 2 as well, whose board must take over the new costume though nobody
        // touched it.
        OpenTeams("""{ "teams": { "2": [{ "hero": 101 }] } }""");
        TapOn(1, "EquipSkillButton");
        Press(Shown<HeroEquipSkillSlotWindow>().Presenter.HeroIconObject.Object);
        Press("CharacterVisualChangeButton");
        Press("VisualButton");
        Press("CloseButton");
        // The windows lie on top of each other and are closed from the top down, until the team is
        // reached again.
        CloseTop();
        Press("CloseButton");
        Assert.Equal(UserHeroCard.FindByStock(101)!.GetIconFilename(), Banner(1).HeroButton.Drawer.IconImage.Picture);
        Press("NextButton");
        Assert.Equal(UserHeroCard.FindByStock(101)!.GetIconFilename(), Banner(1).HeroButton.Drawer.IconImage.Picture);
    }

    [Fact]
    public void TheSupportSlotMovesWithItsBanner()
    {
        OpenTeams();
        Drag(5, 2);
        // The support slot holds no hero of the player and counts as 0. It changes places with
        // 111, which goes to the fifth position.
        AssertTeam(1, [101, 0, 105, 115, 111]);
        Assert.Equal(2, UserTeam.Find(1)!.SupportPosition);
    }

    [Fact]
    public void TheRemoveCellLeavesNothingOfTheHeroOnTheBanner()
    {
        OpenTeams();
        TapOn(1, "HeroButton");
        // The cell with the key 0 takes the hero out of the team.
        Press(OfferedHeroes()[0].Object);
        var (saved, banner) = (UserTeam.Find(1)!.FindPosition(1)!, Banner(1));
        // Sidekick and skills have to go with the hero, or the next one in this place would
        // inherit them.
        Assert.Equal((0, 0, 0), (saved.HeroCardId, saved.SidekickCardId, saved.EquipSkillIds.Count(id => id != 0)));
        Assert.Equal(("---", ""), (banner.ParallelWeaponView.PwLv.ShownText, banner.ParameterView.HpValue.ShownText));
        Assert.Empty(banner.Object.FindAll<EquipIcon>());
        Assert.False(banner.EmptySidekickButton.Interactable || banner.ViewControlButton.Interactable);
    }

    [Fact]
    public void AHeroOfTheTeamIsExchangedWithItsSkillsButWithoutItsSidekick()
    {
        OpenTeams();
        // Copied now, since the exchange gives this position another hero and other skills.
        var skills = Board.NowDrawTeam.FindPosition(1)!.EquipSkillIds.ToList();
        TapOn(2, "HeroButton");
        // Heroes who are in the team already are marked in the list but can still be chosen.
        Assert.True(OfferedHeroes()[101].Selected!.ActiveSelf);
        Press(OfferedHeroes()[101].Object);
        AssertTeam(1, [111, 101, 105, 115, 0]);
        var saved = UserTeam.Find(1)!.FindPosition(2)!;
        Assert.Equal(skills, saved.EquipSkillIds);
        // Sidekick 208 belonged to the second place and stays there, while the skills came along
        // with hero 101.
        Assert.Equal(208, StockOf(saved.SidekickCardId));
    }

    [Fact]
    public void AHeroOfTheTeamMovesIntoAnEmptyPositionWithItsSkillsSettingsAndSidekick()
    {
        OpenTeams("""{ "teams": { "1": [{ "hero": 101, "sidekick": 201, "skills": 3 }, { "hero": 111 }] } }""");
        // This is the first of the two requests counted below; the move is the second.
        Run(() => Board.SetSkillViewControl(1, useSeal: false, fanValue: 40));
        var skills = UserTeam.Find(1)!.FindPosition(1)!.EquipSkillIds.ToList();
        TapOn(4, "EmptyHeroButton");
        Press(OfferedHeroes()[101].Object);
        AssertTeam(2, [0, 111, 0, 101, 0]);
        var saved = UserTeam.Find(1)!.FindPosition(4)!;
        // Makes sure that there were skills to carry over, as two empty lists would be equal too.
        Assert.Equal(3, skills.Count);
        Assert.Equal(skills, saved.EquipSkillIds);
        Assert.Equal((201, 40, false), (StockOf(saved.SidekickCardId), saved.UseFanValue, saved.UseSealSkillEffect));
    }

    /// <summary>The second hero comes with the sidekick 208; the other one is not in the team.</summary>
    [Theory]
    [InlineData(111, 208)]
    [InlineData(102, 0)]
    public void WhoTakesThePlaceOfAHeroWhoIsGoneBringsTheirOwnSidekick(int hero, int sidekick)
    {
        Start();
        // The team still names this card, but its master data is gone, so the place is shown as
        // empty. The game must have started before, because both are read here.
        CardMaster.GetAllDatas().Remove(UserTeam.Find(1)!.Positions[0].HeroCardId);
        OpenTeams();
        TapOn(1, "EmptyHeroButton");
        Press(OfferedHeroes()[hero].Object);
        var saved = UserTeam.Find(1)!.FindPosition(1)!;
        // Hero 111 moves over from the second place and brings 208 along. Hero 102 comes from
        // outside the team and has none.
        Assert.Equal((hero, sidekick), (StockOf(saved.HeroCardId), StockOf(saved.SidekickCardId)));
    }

    [Fact]
    public void TheSidekickPickerShowsRelationsAndPlacesTheChoice()
    {
        OpenTeams();
        TapOn(1, "SidekickIconButton");
        var offered = OfferedSidekicks();
        Assert.DoesNotContain(201, offered.Keys);
        Assert.StartsWith("64/", offered[203].Object.FindAbove<Game.Character.Detail.SidekickLoveIndexIcon>()!.LoveIndexValue.ShownText);
        Press(offered[203].Object);
        Assert.Equal(203, StockOf(UserTeam.Find(1)!.FindPosition(1)!.SidekickCardId));
        // The banner shows the same relation of 64 that the picker promised for this pair.
        Assert.EndsWith(" 64", Banner(1).ParameterView.RelationValue!.ShownText);
    }

    [Fact]
    public void ThePickersNeverPairACharacterWithItself()
    {
        // Sidekick 217 is hero 118 in another shape.
        OpenTeams("""
            { "sidekicks": { "217": { "rank": 1 } }, "teams": { "1": [{ "hero": 118 }, { "hero": 101, "sidekick": 217 }, { "hero": 102 }] } }
            """);
        TapOn(1, "HeroButton");
        // Hero 101 is missing: an exchange would bring 118 to the second place, whose sidekick 217
        // stays there and is the same character. Hero 102 has no such sidekick and is offered.
        Assert.Equal([0, 102, 103], OfferedHeroes().Keys.Order().Take(3));
        Press(Stage.WindowsOf(TeamScene).Top!.Find<WindowDestroyButton>()!.Object);

        TapOn(1, "EmptySidekickButton");
        Assert.Equal(15, Stage.WindowsOf(TeamScene).Top!.Find<CardSelector>()!.Controller.ShownCount);
        // Here it is the other way round: hero 118 stands in the place, so the sidekick of the
        // same character is left out.
        Assert.DoesNotContain(217, OfferedSidekicks().Keys);
    }

    [Fact]
    public void PagingWrapsAroundAndMakesTheShownTeamActive()
    {
        OpenTeams();
        Press("ForwardButton");
        // Going back from the first team leads to the sixth, which is the last.
        Assert.Equal((6, 6), (Board.NowDrawTeam.TeamId, UserProfile.Instance!.ActiveTeamId));
        // A swipe to the left goes on to the next page, from the sixth team to the first.
        Driver.Drag(new Vector2(500, 560), new Vector2(200, 560));
        Driver.Settle();
        Assert.Equal([101, 111, 105, 115, 0], ShownHeroes);
        Press("NextButton");
        Assert.Equal([105, 108, 106, 107, 0], ShownHeroes);
        // One request for each turn of the page, in the order of the teams that were reached.
        Assert.Equal([6, 1, 2], Server.BodiesOf(SaveTeam + "/active").Select(body => (int)body["activeTeamId"]!));
        Assert.Equal(1, Window.InfiniteScrollPresenter.ToggleArea.Children.ToList().FindIndex(dot => Driver.Sees("OnImage", dot)));
    }

    [Fact]
    public void QuickChangesBehindASlowSaveAllReachTheServer()
    {
        OpenTeams();
        var held = Server.HoldNext(SaveTeam);
        Drag(1, 2);
        // The first save has to be on its way before the next changes are made, as they are meant
        // to pile up behind it.
        WaitFor(held);
        TapOn(3, "HeroButton");
        Press(OfferedHeroes()[102].Object);
        Drag(4, 1);
        Press("NextButton");
        Press("NextButton");
        held.Release();
        Driver.Settle();
        Press("ForwardButton");
        Press("ForwardButton");
        // Swapping gives 111, 101, 105, 115, the choice puts 102 in the third place, and the last
        // drag exchanges 115 and 111. Each step has its own request, although the page was left in
        // between.
        AssertTeam(3, [115, 101, 102, 111, 0]);
    }

    [Fact]
    public void TheGrownPlayerWearsSkillsOnlyInOpenSlots()
    {
        Start();
        // The index of an entry is its slot, and an entry without a skill is checked as well. A
        // position without entries has nothing to check.
        Assert.All(UserTeam.GetAllValues().SelectMany(team => team.Positions), position => Assert.All(
            position.EquipSkillIds.Index(), slot => Assert.True(EquipSkillConditionChecker.IsOpen(position.GetHeroCard()!, slot.Index))));
    }

    [Fact]
    public void AChangeWhoseSaveIsGivenUpStaysOnTheBoardAndGoesWithTheNext()
    {
        OpenTeams();
        Server.RefuseNext(SaveTeam, "だめです。");
        TapOn(1, "HeroButton");
        Driver.Tap(OfferedHeroes()[102].Object);
        // Gives up the refused save instead of sending it again.
        Press(Driver.WaitFor("CancelButton"));
        Press("NextButton");
        Press("NextButton");
        Press("ForwardButton");
        Press("ForwardButton");
        Drag(1, 2);
        // The refused request counts too. The second one carries both the choice of 102 and the
        // swap.
        AssertTeam(2, [111, 102, 105, 115, 0]);
    }

    [Theory]
    [InlineData("HeroButton", "HeroDetailWindow", "heroId", 1016)]
    [InlineData("SidekickIconButton", "SidekickDetailWindow", "relation", 100)]
    [InlineData("EquipSkillButton", "HeroEquipSkillSlotWindow", "sidekickId", 2016)]
    [InlineData("ViewControlButton", "HeroSkillViewControlPopup", "useFan", -1)]
    public void HoldingACardOrAButtonOpensItsWindow(string part, string address, string key, int value)
    {
        OpenTeams();
        var opened = new List<WindowMessage>();
        // Listens only once the screen is open, so that exactly one message, that of the held
        // part, may arrive.
        using var listening = Messenger.Receive<WindowMessage>().Subscribe(opened.Add);
        Driver.LongPress(part, Banner(1).Object);
        Assert.Equal((address, value), (Assert.Single(opened).Address, opened[0].Read<int>(key)));
    }

    [Fact]
    public void ThePowerUpModeHoldsOnEveryPageButNotForTheSupportSlot()
    {
        OpenTeams();
        // Puts the support slot first, so that the button is missing there and not in its usual
        // fifth place.
        Drag(5, 1);
        Press("PowerUpModeButton");
        Assert.Equal([false, true, true, true, true], Board.BannerArray.Select(banner => Driver.CanReach(banner.PowerUpButton.Object)));

        // Three steps bring the same board back with another team.
        for (var step = 0; step < 3; step++)
        {
            Press("NextButton");
        }

        // This team has its support slot at the end, so the reused board must show the first
        // button again and hide the fifth.
        Assert.Equal([true, true, true, true, false], Board.BannerArray.Select(banner => Driver.CanReach(banner.PowerUpButton.Object)));
    }

    [Fact]
    public void SkillsAndFansFromTheirWindowsAreSavedWithThePosition()
    {
        OpenTeams();
        var skill = Board.NowDrawTeam.FindPosition(1)!.EquipSkillIds[0];
        // Sends what the windows would send on closing. The skill moves from the first slot to the
        // third, which shows that empty slots before it are kept.
        WindowMessage.CreateTeamCharacterEquipSetMessage(TeamScene, 1, [0, 0, skill]).Publish();
        WindowMessage.CreateCloseSkillViewControlWindow(TeamScene, useSeal: false, useFan: 40, pos: 1, isSupport: false).Publish();
        Driver.Settle();
        var saved = UserTeam.Find(1)!.FindPosition(1)!;
        Assert.Equal([0, 0, skill], saved.EquipSkillIds);
        Assert.Equal((40, false), (saved.UseFanValue, saved.UseSealSkillEffect));
        Assert.Equal(saved.GetView().ToString(), Banner(1).ParameterView.ViewValue.ShownText);
    }

    /// <summary>
    /// A height on a border belongs to the lower place: 223 is still the first, 222.5 already the
    /// second, and 75.5 the third. Heights far outside, such as 900 and -900, fall to the first and
    /// the last place.
    /// </summary>
    [Theory]
    [InlineData(900, 1)]
    [InlineData(223, 1)]
    [InlineData(222.5f, 2)]
    [InlineData(75.5f, 3)]
    [InlineData(-100, 4)]
    [InlineData(-246, 4)]
    [InlineData(-900, 5)]
    public void ADropTakesThePositionBelowIt(float y, int position) =>
        Assert.Equal(position, TeamCharacterBannerPositionConstant.GetEnd(y).Position);

    /// <summary>
    /// Reads the records and not the screen; an empty position gives 0, as in ShownHeroes.
    /// </summary>
    private static int[] Saved(int teamId) => [.. UserTeam.Find(teamId)!.Positions.Select(position => StockOf(position.HeroCardId))];

    private void OpenTeams(string? changes = null)
    {
        EnsureStarted(changes);
        Open(TeamScene, []);
        FindWindow();
    }

    private void Rename(string name)
    {
        Driver.Tap(Board.TeamName.Object);
        // The old name is deleted by a key of its own, so that the field is really empty when the
        // new name is empty too. Enter ends the input.
        TextInput.Current.Press(TextKey.SelectAll);
        TextInput.Current.Press(TextKey.Backspace);
        TextInput.Current.Insert(name);
        TextInput.Current.Press(TextKey.Enter);
        Driver.Settle();
    }

    /// <summary>The screen and the records, which the server's answers have replaced, agree.</summary>
    private void AssertTeam(int saves, int[] heroes)
    {
        // Counted from the beginning of the test and not from the last call, so a step that sends
        // nothing repeats the number before it.
        Assert.Equal(saves, Saves);
        Assert.Equal(heroes, ShownHeroes);
        Assert.Equal(heroes, Saved(1));
    }
}
