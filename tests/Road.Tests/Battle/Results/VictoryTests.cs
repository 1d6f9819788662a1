/*
 * Wins battles and follows what comes after: the rewards, one more run, the next battle of a
 * quest, and the special endings of effect quests, tower floors and solo quests. Most tests fight
 * on auto until the result window opens, press its buttons, and then compare the player's data and
 * the requests the server received. A finished run is booked only when the quest ends or is
 * restarted, so the order of reading and tapping matters. Some tests also close the game or change
 * master data in between.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Battle.QuestEffectBattle;
using Quillfen.Game.Powerup.SkillUpgrade;
using Quillfen.Game.Quest;
using Quillfen.Game.Questselect;
using Quillfen.Game.UI;
using Xunit;

namespace Quillfen.Tests;

public sealed class VictoryTests : BattleEndTest
{
    private const int Practice = 201001, Ticketed = 204001, WithEffects = 204004, TwoBattles = 204005, TowerFloor = 501001, Solo = 801102;
    private const int QuestTicket = 38;
    private const string Restart = "/api/quest/battle/restart";

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheItemsShownAreTheItemsReceived(bool closesTheGame)
    {
        StartBattle(Practice, auto: true);
        var window = PlayTo<BattleResultWindow>();
        if (closesTheGame)
        {
            // The resumed battle must come back already won, so the second window shows the same
            // run and not a new fight.
            CloseAndResume(Practice);
            Assert.DoesNotContain(Battle.EnemyList, enemy => enemy.IsAlive);
            window = PlayTo<BattleResultWindow>();
        }

        Assert.Equal((QuestMaster.Find(Practice)!.Name, 5f), (window.Title.Value, Camera.Main!.Size));
        Driver.Seconds(4);
        // What is held now plus what each icon shows. This has to be worked out before the home
        // button is tapped, because the items are only added when the quest ends.
        var expected = window.RewardDrawer.Icons.OfType<ItemIconObject>().ToDictionary(
            icon => icon.ItemId, icon => UserItem.Find(icon.ItemId).Value + icon.Reward!.GetBonusIncludeValue());
        Assert.Equal([11, 20, 30], expected.Keys.Order());

        Tap("HomeButton");
        WaitForQuestEnd();
        Assert.Equal(expected, expected.Keys.ToDictionary(id => id, id => UserItem.Find(id).Value));
    }

    [Fact]
    public void TheLastOpponentLiesOnTheGroundBeforeTheTeamCheers()
    {
        StartBattle(Practice);
        PlayUntilInput();
        var last = Battle.EnemyList[^1];
        Array.ForEach(Battle.EnemyList[..^1], Fell);
        // Takes all but one hit point, so that the single skill below is sure to end the battle.
        // The others are felled first, or the battle would go on.
        last.Data.ChangeHp(last.Data.NowHp - 1, null);
        last.Data.ApplyTemporaryHp();
        Actor.ExecCommandSkill(last, Actor.Skill.Skills[0]);

        PlayUntil(() => PlayingCutin == "battle_end", "the cheers");
        var model = last.GetSkeletonAnimationWrapper()!.Skeleton;
        // The death animation must have run to its very end, not merely have started, by the time
        // the cheers begin.
        Assert.Equal(("Death", model.LengthOf("Death")), (model.Current, model.Time));
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void TheFigureIsDamagedOnlyBelowHalfHp(int belowHalf, bool isDamaged)
    {
        StartBattle(Practice);
        PlayUntilInput();
        var hero = Battle.TeamList[0];
        // Leaves half of the maximum, rounded up, less belowHalf. With 101 of 101 the loss is 101
        // - 51 + 0 = 50, which leaves 51 and an unhurt figure; with 1 it is 51, which leaves 50,
        // just under half.
        hero.Data.ChangeHp(hero.Data.NowHp - ((hero.Data.MaxHp + 1) / 2) + belowHalf, null);
        hero.Data.ApplyTemporaryHp();

        Open(WindowMessage.CreateBattleResultWindow(BattleScene, [hero.BattleHero], [], [], Practice));
        Assert.Equal(isDamaged, Window.Get<BattleResultWindow>()!.DicingImage.Pattern.EndsWith("_skin1"));
    }

    [Fact]
    public void RestartsGoOnUntilTheTicketsRunOut()
    {
        // Three tickets pay for three runs. The first restart books run one and leaves 2, the
        // second leaves 1. That last ticket belongs to the third run, so a further restart is
        // turned down.
        Start(changes: """{ "items": { "38": 3 } }""");
        StartBattle(Ticketed, auto: true);
        PlayTo<BattleResultWindow>();
        Tap("RestartButton");
        Assert.Equal("スタミナ：5<br>出演券：1", PlayTo<BattleRestartWindow>().Presenter.ResourceText.Value);
        // From here on the restart button of the result window starts the battle without asking.
        Tap("IsSkipSetting");
        TapForNextBattle("RestartButton");
        Assert.Equal(2, UserItem.Find(QuestTicket).Value);

        PlayTo<BattleResultWindow>();
        TapForNextBattle("RestartButton");

        PlayTo<BattleResultWindow>();
        var asked = new List<string?>();
        // Listens only now, so that the list holds nothing but what the last tap opens.
        using var watch = Messenger.Subscribe<WindowMessage>(message => asked.Add(message.Address));
        Tap("RestartButton");
        Assert.Equal(["QuestTicketWindow"], asked);
        // The refused restart neither takes a ticket nor reaches the server.
        Assert.Equal((1, 2), (UserItem.Find(QuestTicket).Value, Server.BodiesOf(Restart).Count));
    }

    /// <summary>The first hero of the team goes, and the sidekick of the second.</summary>
    [Theory]
    [InlineData(TwoBattles, "HomeButton")]
    [InlineData(Practice, "RestartButton")]
    public void TheNextBattleOfAQuestDoesWithoutThoseWhomAnUpdateHasTakenAway(int questId, string next)
    {
        // Without the question, a single tap on either button leads to the next battle, so both
        // cases share the same steps.
        UserProfile.IsSkipBattleRestartConfirmWindow = true;
        StartBattle(questId, auto: true);
        // Taken away while the battle is open. Resuming then has to rebuild the battle from a save
        // that names a hero and a sidekick no longer known.
        CardMaster.GetAllDatas().Remove(Battle.TeamList[0].BattleHero.CardId);
        SidekickMaster.GetAllDatas().Remove(Battle.TeamList[1].BattleHero.Sidekick!.CardId);
        CloseAndResume(questId);

        PlayTo<BattleResultWindow>();
        TapForNextBattle(next);
        // The first hero is gone and the second stays without a sidekick, while the other two keep
        // theirs.
        Assert.Equal([(111, null), (105, 206), (115, 999)],
            Battle.BattleQuestEvent!.Team!.Member.Select(hero => (hero.StockId, hero.Sidekick?.StockId)));
    }

    /// <summary>A campaign begins while the question is open, or the result with the question switched off.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ANewPriceIsShownBeforeItIsPaid(bool isAsked)
    {
        UserProfile.IsSkipBattleRestartConfirmWindow = !isAsked;
        StartBattle(Practice, auto: true);
        // This holds the text on screen and not its value, so the check below reads the price
        // after it has changed.
        var price = PlayTo<BattleResultWindow>().RestartAreaPresenter.NeedStamina;
        if (isAsked)
        {
            Tap("RestartButton");
            price = PlayTo<BattleRestartWindow>().Presenter.ResourceText;
        }

        // Changed only after the old price has been shown, which is the case the restart has to
        // notice.
        QuestMaster.Find(Practice)!.OverwriteStamina = new() { Stamina = 3 };

        // The first tap only brings the new price onto the screen. No restart may be sent for a
        // price the player has not seen.
        TapAndSettle("RestartButton");
        Assert.EndsWith("3", price.Value);
        Assert.Empty(Server.BodiesOf(Restart));
        // A second tap within the throttle time would not count.
        Driver.Seconds(BattleRestartController.ThrottleSeconds);
        TapForNextBattle("RestartButton");
        Assert.Single(Server.BodiesOf(Restart));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoWinsAndGivesUpTheNextRunIsStillToldOfTheFirstRewards(bool closesTheGame)
    {
        Start(changes: """{ "chapters": { "201": 0 } }""");
        StartBattle(Practice, auto: true);
        PlayTo<BattleResultWindow>();
        Tap("RestartButton");
        PlayTo<BattleRestartWindow>();
        TapForNextBattle("RestartButton");
        if (closesTheGame)
        {
            CloseAndResume(Practice);
        }

        // Gives up the second run as lost. The rewards of the first clear come from the run before
        // it, so their window must still open, even if the game was closed in between.
        Run(() => QuestManager.Instance.CallEndQuest(gameOver: true));
        Assert.True(QuestManager.Instance.RewardWindow!.IsActive);
    }

    [Fact]
    public void ARestartThatLacksStaminaGoesOnOnceItIsRecovered()
    {
        Start(changes: """{ "stamina": 9 }""");
        StartBattle(Ticketed, auto: true);
        PlayTo<BattleResultWindow>();
        Tap("RestartButton");
        // The finished run costs 5 of the 9, which leaves 4. That is too little for another run,
        // so it is shown in red.
        Assert.StartsWith("<color=\"red\">4<", PlayTo<BattleRestartWindow>().Presenter.Stamina.StaminaValue.Value);
        // This tap offers ways to recover stamina and sends no restart. Using one of them then
        // starts the next battle without a further tap.
        Tap("RestartButton");
        Driver.Settle();
        Assert.Empty(Server.BodiesOf(Restart));

        var riceBall = Driver.FindAll<HealStaminaBanner>().Single(row => row.ItemTitle.Value == "おにぎり");
        ForNextBattle(() => Driver.Tap("Button", riceBall.Object));
        Assert.Single(Server.BodiesOf(Restart));
        // The rice ball gives 10 and only the finished run has been paid, so 14 are left. The new
        // run is paid when it ends.
        Assert.Equal(9 + 10 - 5, UserStamina.Instance!.NowStamina);
    }

    [Fact]
    public void AQuestWithEffectsEndsOnTheirSummary()
    {
        StartBattle(WithEffects, auto: true);
        var window = PlayTo<QuestEffectBattleResultWindow>();
        // The quest was started with no effect chosen, so none of the three debuffs counts.
        Assert.Equal("0/3", window.DebuffArea.Number.ShownText);
        Assert.Contains(window.ExpPresenter.BannerDrawers, banner => banner.GetExp.ShownText == "+500");
        Tap("とじる");
        Tap("HomeButton");
        WaitForQuestEnd();
        Assert.True(UserQuestLog.IsClearedQuest(WithEffects));
    }

    [Fact]
    public void AFloorOfTheTowerIsLeftAfterItsShow()
    {
        StartBattle(TowerFloor, auto: true);
        PlayTo<TowerBattleResultWindow>();
        // The hint shows that the first part of the show is over. A tap before it would only skip
        // ahead, not start the part with the confetti.
        Driver.WaitFor("TapHint");
        Tap("TapButton");
        // Long enough for particles to be in the air when they are counted.
        Driver.Seconds(0.8);
        Assert.True(Window.Find<ParticleEmitter>()!.Count > 0, "Confetti flies");
        Tap("HomeButton");
        WaitForQuestEnd();
    }

    [Fact]
    public void OnlyTheFirstClearOfASoloShowsTheNewSkill()
    {
        Start(changes: """{ "heroes": { "102": { "limitBreaks": 1 } }, "teams": { "1": [{ "hero": 102, "sidekick": 203 }] } }""");
        // A solo offers no further run from its result window.
        Assert.False(WinSolo().RestartAreaPresenter.IsActive);
        Tap("HomeButton");
        PlayTo<SkillUpgradeQuestResultWindow>();
        Assert.True(Driver.Sees("ねずみ花火・極"));
        var change = Window.Find<SkillChangeView>()!;
        Assert.Contains(change.BeforeSkillDetail.Object.FindAll<Text>(), text => text.ShownText.Contains("100%"));
        Assert.Contains(change.AfterSkillDetail.Object.FindAll<Text>(), text => text.ShownText.Contains("120%"));
        Tap("GoToSkillTreeButton");
        // Read right after the tap, this tells where the player goes once the quest is closed: to
        // the skill tree of card 1026.
        Assert.Equal(new("Add_Powerup", false, true, new SkillTreeBack(true, 1026)), QuestManager.Instance.ReturnInfo);
        WaitForQuestEnd();
        Assert.Equal(1, UserHeroCard.Find(1026)!.SkillUpgradeStatus.SkillUpgrade);

        // On the second win the home button must lead straight to the menu. If the skill window
        // opened again, nothing here would close it and the wait would fail.
        WinSolo();
        Tap("HomeButton");
        WaitForQuestEnd();
    }

    /// <summary>
    /// Shared by the first and the second clear, so that both go through the same steps up to the
    /// result window.
    /// </summary>
    private BattleResultWindow WinSolo()
    {
        StartBattle(Solo, auto: true);
        return PlayTo<BattleResultWindow>();
    }
}
