/*
 * Plays the command input of a battle by touch: a skill is held, carried onto a target or into the
 * aiming area and released, and the frames, outlines, HP and windows are read back. A battle has
 * to be started first, because the scene lookups and Battle refer to the running one.
 * StartWithView sets the view before the first hero chooses, and PassTo reaches a wanted hero by
 * letting those before it wait. Where a test needs another player or team, Start comes before the
 * battle, or the default player would be used.
 */
using System.Numerics;
using Quillfen.Engine.Workshop;
using Quillfen.Game.Battle;
using Xunit;

namespace Quillfen.Tests;

public sealed class CommandTests : BattleScreenTest
{
    private const int ThreeEnemies = 101002;
    private const int WithoutAuto = 103004;
    /// <summary>
    /// An index into HeroSkills, so 2 is the third skill. RevivalSkill has the same index but is
    /// used with another hero.
    /// </summary>
    private const int AllEnemiesSkill = 2;
    private const int RevivalSkill = 2;

    /// <summary>
    /// Screen points for Touch. The first aims at nobody, and the second is inside the area but
    /// need not be on a combatant.
    /// </summary>
    private static readonly Vector2 Outside = new(320, 700);
    private static readonly Vector2 AreaCorner = new(150, 180);

    /// <summary>
    /// The dragged skill's icon is a child of DragArea, so an empty DragArea means that nothing is
    /// being carried.
    /// </summary>
    private bool HasFloatingIcon => InScene<BattleCommandPresenter>().DragArea.Children.Count > 0;

    [Fact]
    public void ASkillHitsTheEnemyThatItIsDroppedOn()
    {
        StartBattle(ThreeEnemies);
        var target = Battle.EnemyList[1];
        Hold(0);
        Assert.Equal(Battle.EnemyList, OfferedTargets().Select(icon => icon.Character));
        Assert.True(Driver.Sees(Actor.Skill.HeroSkills[0].SkillName));
        var icon = InScene<BattleCommandPresenter>().DragArea.Children[0];
        // The icon has to start exactly on its button, before any move.
        Assert.Equal(GameDriver.ScreenPoint(CommandButton(0).Object), GameDriver.ScreenPoint(icon));

        // The finger crosses another enemy first. If its frame stayed on, two enemies would be
        // framed at the next check.
        MoveOnto(Battle.EnemyList[0]);
        MoveOnto(target);
        Assert.Equal([target], Framed());
        Release();

        Assert.False(HasFloatingIcon);
        Assert.True(InScene<BattleCommandPresenter>().CommandBlackOut.ActiveSelf);
        PlayUntil(() => Battle.EnemyList.Any(IsHurt), "the hit");
        // Checked in the frame in which the first enemy loses HP, so the skill must not have
        // touched the other two.
        Assert.Equal([target], Battle.EnemyList.Where(IsHurt));
    }

    [Fact]
    public void ASkillForAllEnemiesAimsAtAllFromAnywhereInTheAreaAndAtNobodyOutside()
    {
        StartWithView(1000);
        // The view of 1000 pays for the skill, but the hero whose turn it is may have a different
        // one at this index, so others wait until one fits.
        var actor = PassTo(hero => hero.Skill.HeroSkills[AllEnemiesSkill].Target == Target.EnemyAll);
        Hold(AllEnemiesSkill);
        Touch(TouchKind.Move, AreaCorner);
        Assert.Equal(Battle.EnemyList, Framed());
        Assert.Equal(Battle.EnemyList, Outlined());
        Assert.DoesNotContain(InScene<BattleOrderView>().Next.Icons, icon => icon.TargetingEffect.ActiveSelf);

        Touch(TouchKind.Move, Outside);
        Assert.Empty(Framed());
        Release();
        // A release outside uses nothing up. The hero can still choose, which is why the same
        // skill can be held again below.
        Assert.True(actor.AwaitsCommand);
        Assert.False(Driver.CanReach(InScene<TargetArea>().Object));

        Hold(AllEnemiesSkill);
        Touch(TouchKind.Move, AreaCorner);
        Release();
        PlayUntil(() => Battle.EnemyList.All(IsHurt), "a hit on every enemy");
    }

    [Fact]
    public void AnAimAtTheWholeTeamPassesOverAFallenLeaderAndBringsHerBack()
    {
        // Hero 112 stands first and hero 103 second, so position 0 is the leader who falls and
        // position 1 is the healer.
        Start(changes: """{ "heroes": { "103": { "rank": 6, "level": 60 } }, "teams": { "1": [{ "hero": 112 }, { "hero": 103 }] } }""");
        StartWithView(1000);
        var (fallen, healer) = (Battle.TeamList[0], PassTo(hero => hero.PositionId == 1));
        Fell(fallen);

        Hold(RevivalSkill);
        Touch(TouchKind.Move, AreaCorner);
        // With the leader down, the aim at the team settles on the first member still standing,
        // though the skill will revive the fallen one.
        Assert.Equal(healer, InScene<TargetArea>().TargetModel.NowSelectTarget);
        Assert.Equal([healer], Outlined());
        Release();
        PlayUntilInput();

        // Revival shows in three places: the data, the figure on the field and the presenter's
        // body. One of them alone would not prove it.
        Assert.True(fallen.IsAlive && fallen.GetSkeletonAnimationWrapper()!.Skeleton.IsActive && PresenterOf(fallen).Body.IsActive);
        Assert.Empty(Outlined());
    }

    [Fact]
    public void TheAreaLetsTouchesThroughFromTheMomentItCloses()
    {
        StartBattle(ThreeEnemies);
        var area = InScene<TargetArea>();
        Hold(0);
        // Gives the area time to open, so that the later check is about closing and not about an
        // area that never took touches.
        Driver.Seconds(0.3);
        Assert.True(Driver.CanReach(area.Object));

        Release();
        // The area is still fading out here, so its visibility cannot be what decides whether
        // touches pass through.
        Assert.True(area.CanvasGroup.Opacity > 0);
        Assert.False(Driver.CanReach(area.Object));
    }

    [Fact]
    public void ASkillThatIsTooDearIsExplainedButCannotBeCarried()
    {
        StartBattle(ThreeEnemies);
        // The view is left as the battle starts with it, which does not pay for this skill.
        Hold(AllEnemiesSkill);
        Assert.True(CommandButton(AllEnemiesSkill).GrayOut!.ActiveSelf);
        Assert.True(Driver.Sees(Actor.Skill.HeroSkills[AllEnemiesSkill].SkillName));
        Assert.False(HasFloatingIcon);

        // The whole gesture is made anyway. A command that slipped through would end the hero's
        // wait for one.
        MoveOnto(OfferedTargets()[0].Character);
        Release();
        Assert.True(Actor.AwaitsCommand);
    }

    /// <summary>With all that she can learn, かがり火 has one of the two longest texts.</summary>
    [Fact]
    public void TheLongestDescriptionHidesNeitherTheViewNorTheHeadOfWhoeverStandsFirst()
    {
        // The range yields 101901 to 101909, which are joined into the JSON list of learned tree
        // entries.
        Start(changes: $$"""{ "heroes": { "101": { "tree": [{{string.Join(", ", Enumerable.Range(101901, 9))}}] } } }""");
        StartWithView(1000);
        var figure = PassTo(hero => hero.PositionId == 0).GetSkeletonAnimationWrapper()!.Skeleton.Object;
        Hold(1);
        var description = InScene<SkillDescriptionView>().Object;
        var (upper, lower) = (GameDriver.ScreenPoint(description, Vector2.One).Y, GameDriver.ScreenPoint(description, Vector2.Zero).Y);
        // Guards the test itself: a short text would hide nothing and the checks below would pass
        // without meaning.
        Assert.True(upper - lower > 150, "The description is short");

        var view = InScene<ViewCounterView>().UsableViewText.Object;
        // Counted while the description is open. If it covered part of the number, hiding it would
        // bring more pixels to light and the second count would be higher.
        var seen = PixelsOf(view).Count;
        description.ActiveSelf = false;
        Assert.Equal(PixelsOf(view).Count, seen);
        // The first changed pixel is the figure's highest. Dividing its index by the width gives
        // its row from the top, and subtracting that from the height gives its distance from the
        // bottom. With a width of 100 and a height of 200, pixel 5250 is in row 52, so the head is
        // at 148 and the description's lower edge must not be below that.
        Assert.InRange(Screen.Height - (PixelsOf(figure)[0] / (int)Screen.Width), 0, lower);
    }

    [Fact]
    public void AHeroWaitsOnceAndThenActsLast()
    {
        StartBattle(ThreeEnemies);
        PlayUntilInput();
        var waiting = Actor;
        UseSkill(WaitCommand, waiting);
        Assert.Equal("skill_wait", PlayingCutin);
        PlayUntilInput();
        Assert.Equal(waiting, InScene<BattleOrderView>().Now.Icons[^1].BattleCharacter);

        // Brings the turn back to the same hero, whose second attempt to wait must not even open
        // the area.
        PassTo(hero => hero == waiting);
        Hold(WaitCommand);
        Assert.False(InScene<TargetArea>().IsOpen);
    }

    [Fact]
    public void AutoActsAtOnceAndEndsTheDragWithoutItsCommand()
    {
        StartBattle(ThreeEnemies);
        Hold(WaitCommand);
        // Kept in a variable because Actor follows the turn and may be someone else after the
        // automatic action.
        var actor = Actor;
        MoveOnto(actor);
        InScene<BattleAutoButtonPresenter>().AutoButton.Click();
        Assert.True(actor.UseActiveSkill);

        // The finger lifts after auto has already acted. The carried wait must be dropped, or the
        // hero would count as having waited.
        Release();
        Assert.False(actor.IsWaited || HasFloatingIcon || InScene<TargetArea>().IsOpen);
        Assert.Empty(Framed());
    }

    [Fact]
    public void AFightWithoutAutoIgnoresTheButton()
    {
        // The empty list leaves this new player no tutorials, and so the button is tested without
        // them.
        Start("new", """{ "tutorialsLeft": [] }""");
        StartBattle(WithoutAuto);
        PlayUntilInput();
        Driver.TapAt(GameDriver.ScreenPoint(Driver.WaitFor("AutoButton")));
        Assert.True(Actor.AwaitsCommand);
    }

    [Fact]
    public void TheCounterPreviewsACostAndReturnsToTheGaugeAsItIsThen()
    {
        StartWithView(500);
        var counter = InScene<ViewCounterView>();
        Hold(1);
        Driver.Seconds(0.6);
        // The cost comes from GetModifiedNeedView, not from the plain price. If 120 of 500 were
        // needed, the counter would show 00000380.
        var left = Battle.GetNowView() - Actor.Skill.HeroSkills[1].GetModifiedNeedView(Actor);
        Assert.Equal((left.ToString("D8"), "boardMoving"), (counter.UsableViewText.ShownText, counter.Board.Look));

        // Changed during the hold, so a counter that went back to the value remembered from before
        // the preview would show 500 and fail.
        Battle.ViewHolder.SetView(5);
        Release();
        Driver.Seconds(0.6);
        Assert.Equal("<color=#808080>0000000</color><color=white>5</color>", counter.UsableViewText.Value);
        Assert.Equal("boardRest", counter.Board.Look);
    }

    [Fact]
    public void TheOrderBarMirrorsTheOrderFromTurnToTurn()
    {
        StartBattle(105001);
        var bar = InScene<BattleOrderView>();
        while (Battle.NowTurn.Value < 4)
        {
            // Ends on either outcome, since the battle may be decided before the fourth turn and
            // no hero would ask for a command again.
            PlayUntil(() => Battle.End != null || Battle.NowAttackCharacter is { AwaitsCommand: true }, "a hero's turn");
            if (Battle.End != null)
            {
                break;
            }

            // Lets the icons finish moving, because their exact places are compared next.
            Driver.Seconds(1);
            Assert.Equal(Battle.BattleOrderModel.BattleOrder, bar.Now.Icons.Select(icon => icon.BattleCharacter));
            Assert.Equal(new Vector2(1.1f), bar.Now.Icons[0].Place.Scale);
            AssertAt(-2.35f, -3.65f, bar.Now.Icons[0]);
            // The expected height works out at 1.13 units.
            AssertAt(-2.52f, 4.05f + 0.46f - 3.38f, bar.Next.Icons[1]);
            // Finds icons anywhere under the bar, so one that neither strip lists any more but is
            // still visible would be noticed.
            Assert.Equal(bar.Now.Icons.Count + bar.Next.Icons.Count, bar.Object.FindAll<BattleOrderIcon>().Count);
            UseSkill(0);
        }

        // A battle decided too early would leave the change from turn to turn untested.
        Assert.True(Battle.NowTurn.Value > 1);
    }

    [Fact]
    public void TheListShowsWhileItsButtonIsHeldAndTheMenuOffersToRetireAndBothEndAuto()
    {
        StartBattle(ThreeEnemies, auto: true);
        PlayUntil(() => Battle.NowAttackCharacter != null, "the first action");
        var list = InScene<BattleListWindow>();
        Touch(TouchKind.Down, GameDriver.ScreenPoint(Driver.WaitFor("ListButton")));
        Assert.False(BattleMode.Instance.AutoMode);
        Assert.All(Battle.TeamList, member => Assert.True(Driver.Sees(member.Skill.HeroSkills[1].SkillName, list.Object)));
        Release();
        Assert.False(list.Object.ActiveSelf);
        Assert.True(Driver.Sees("ListNote"));
        // A long hold shows the list itself, so the note that follows a brief touch must not
        // appear.
        Driver.Hold(Driver.WaitFor("ListButton"), 0.5);
        Assert.False(Driver.Sees("ListNote"));
        PlayUntilInput();
        Driver.Tap("ListButton");
        Hold(1);
        Assert.False(Driver.Sees("ListNote"));
        Release();

        // Switched on again because the list button has already ended auto, and the menu has to do
        // so by itself.
        BattleMode.Instance.SetAutoMode(true);
        Driver.Tap("MenuButton");
        Assert.False(BattleMode.Instance.AutoMode);
        Assert.True(Driver.Sees("RetireButton"));
    }

    [Fact]
    public void ADecidedBattleCannotBeGivenUpUntilItIsContinued()
    {
        StartBattle(ThreeEnemies);
        PlayUntilInput();
        Driver.TapAt(GameDriver.ScreenPoint(PresenterOf(Actor).DetailButton!.Object));
        Driver.WaitUntil(() => Stage.WindowsOf(BattleScene).WindowStack.Count > 1, "the details");
        var menu = InScene<BattleMenuPresenter>();
        // Clicks the button directly instead of a screen point, so the details window on top does
        // not matter.
        menu.MenuButton.Click();
        Assert.True(menu.RetireWindow.ActiveSelf);

        // Takes the HP without waiting for the falls. The automatic skill afterwards carries the
        // battle on to the point where its end is noticed.
        foreach (var hero in Battle.TeamList)
        {
            hero.Data.ChangeHp(hero.Data.MaxHp, null);
            hero.Data.ApplyTemporaryHp();
        }

        Actor.ExecAutoSkill();
        PlayToEnd();
        Driver.Frames();
        Assert.False(menu.MenuButton.Interactable || menu.RetireWindow.ActiveSelf || Stage.WindowsOf(BattleScene).WindowStack.Count > 1);

        // Continuing must make the menu button usable again, as the battle is no longer decided.
        Run(new ContinueState().StartState);
        PlayUntilInput();
        Assert.True(menu.MenuButton.Interactable);
    }

    [Fact]
    public void TheOfferToRetireClosesWithTheBlowThatDecidesTheBattle()
    {
        StartBattle(ThreeEnemies);
        PlayUntilInput();
        var last = Battle.EnemyList[0];
        Array.ForEach(Battle.EnemyList[1..], Fell);
        // Leaves the last enemy 1 HP, so the next blow decides the battle.
        last.Data.ChangeHp(last.Data.NowHp - 1, null);
        last.Data.ApplyTemporaryHp();
        Actor.ExecCommandSkill(last, Actor.Skill.Skills[0]);
        var menu = InScene<BattleMenuPresenter>();
        menu.MenuButton.Click();
        PlayUntil(() => !menu.RetireWindow.ActiveSelf, "the offer to close");
        // The enemy is down but End is still null, so the offer closed at the blow and did not
        // wait for the battle to end.
        Assert.Equal((false, null), (last.IsAlive, Battle.End));

        menu.MenuButton.Click();
        Assert.False(menu.RetireWindow.ActiveSelf);
    }

    [Fact]
    public void DetailsThatAreAskedForJustBeforeTheEndStayClosed()
    {
        StartBattle(ThreeEnemies);
        PlayUntilInput();
        // Subscribed before the heroes fall, so that the request for details arrives just as the
        // state before the turn-end check finishes.
        using var tap = Messenger.Receive<StateEndMessage>().Where(end => end.NextState is TurnEndCheckState)
            .Subscribe(_ => WindowMessage.CreateHeroBattleDetailWindow(BattleScene, Battle.EnemyList[0]).PublishWithOverlay());
        Array.ForEach(Battle.TeamList, Fell);
        Actor.ExecAutoSkill();
        PlayToEnd();
        Driver.Settle();
        Assert.Single(Stage.WindowsOf(BattleScene).WindowStack);
    }

    [Fact]
    public void ANewPlayerIsTaughtTheDragAndCannotRetire()
    {
        Start("new");
        StartBattle(101001);
        Assert.False(InScene<BattleMenuPresenter>().MenuButton.Interactable);
        Driver.Tap("SkipButton");
        Driver.WaitUntil(() => Driver.Sees("Goal"), "the hint");
        // Skipping the opening is not enough to finish the lesson. Using a skill is what ends it.
        Assert.False(InScene<BattleTutorialPresenter>().IsTutorialEnd());

        UseSkill(0);
        Assert.True(InScene<BattleTutorialPresenter>().IsTutorialEnd());
    }

    private static bool IsHurt(BattleCharacter character) => character.Data.NowHp < character.Data.MaxHp;

    private static void AssertAt(float x, float y, BattleOrderIcon icon) =>
        Assert.True(Vector2.Distance(new Vector2(x, y), icon.Place.WorldPosition / Screen.PixelsPerUnit) < 0.01f);

    /// <summary>The pixels that change when the object is hidden, from the top.</summary>
    private List<int> PixelsOf(SceneObject shown)
    {
        // Compares a picture with the object and one without it, and returns the differing indices
        // in rising order. If pixels 3 and 7 differ, the result is [3, 7]. Parts coloured like
        // their background do not count, and the object is left active.
        using var with = Driver.Picture();
        shown.ActiveSelf = false;
        using var without = Driver.Picture();
        shown.ActiveSelf = true;
        var (before, after) = (with.Pixels, without.Pixels);
        return [.. Enumerable.Range(0, before.Length).Where(at => before[at] != after[at])];
    }

    private void StartWithView(int view)
    {
        StartBattle(ThreeEnemies);
        Battle.ViewHolder.SetView(view);
        PlayUntilInput();
    }

    /// <summary>Lets the heroes before the wanted one wait.</summary>
    private BattleCharacter PassTo(Func<BattleCharacter, bool> isWanted)
    {
        // If the third hero to act is wanted, the first two wait and the loop stops with the third
        // still choosing. The wanted hero must still have a turn to come.
        for (PlayUntilInput(); !isWanted(Actor); PlayUntilInput())
        {
            UseSkill(WaitCommand);
        }

        return Actor;
    }

    private static IEnumerable<BattleCharacter> Outlined() =>
        Battle.GetAllCharacter().Where(character => character.GetSkeletonAnimationWrapper()!.Skeleton.Outline.Alpha > 0);

    /// <summary>
    /// A frame counts as lit when its first colour differs at all from the theme's colour for no
    /// aim, so one that is still fading counts too.
    /// </summary>
    private IEnumerable<BattleCharacter> Framed() =>
        OfferedTargets().Where(icon => icon.Frame.Colors![0] != Theme.Current.Color("battle.aim.off")).Select(icon => icon.Character);
}
