/*
 * Tests battles fought inside a roguelike run: their results, the choice of a skill, resuming,
 * retiring and defeat. StartWithRun prepares a run with a number of wins and ResumeBattle enters
 * its battle; Decide then settles the fight, or the test plays turns itself. Much depends on the
 * order in which the server learns of a result and the local battle file disappears, so several
 * tests refuse or drop one request and check what is still there. WatchWindows records opened
 * windows in _opened where their number or order matters.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Character.Detail;
using Quillfen.Game.Event.Roguelike;
using Xunit;

namespace Quillfen.Tests;

public sealed class MapBattleTests : MapTest
{
    /// <summary>
    /// Holds the battle on the device until its result is reported; tests write and read it
    /// directly.
    /// </summary>
    private const string SavedBattle = "roguelikeDatas/battleSaveData";

    /// <summary>
    /// Filled by WatchWindows. The test framework creates the class anew for each test, so it
    /// starts empty.
    /// </summary>
    private readonly List<WindowMessage> _opened = [];

    [Fact]
    public void AWonSkillShowsOnTheMapOnceItsReportHasArrived()
    {
        StartWithRun(inBattle: true);
        ResumeBattle();
        // Read while the battle lasts, to ask at the end whether this node of the map counts as
        // cleared.
        var node = Battle.BattleQuestEvent!.RogueEntity!.NowNodeId;
        Decide(isWin: true);
        var offered = PlayTo<RoguelikeBattleResultWindow>().RogueSkillIconObjects.ConvertAll(icon => icon.SkillId);
        // Except drops the empty places, whose id is 0, and also repeated ids, so three different
        // skills must be on offer.
        Assert.Equal(3, offered.Except([0]).Count());
        // Makes sure that a file exists, whatever the battle left. It must outlive the refused
        // report and be gone after the accepted one.
        FileOperator.Save(SavedBattle, "{}");
        Tap("HomeButton");
        var choice = PlayTo<RogueSkillSelectWindow>().SkillSelectPresenter;
        // Holding an icon must not choose the skill, so the button that confirms stays off.
        Driver.Hold(Driver.FindAll<RoguelikeSkillBannerPresenter>().First().SkillIcon.Object, 1.1);
        Assert.False(choice.EndButton.Interactable);
        Tap(SkillMaster.Find(offered[0])!.Name);
        // The second tap replaces the first choice: offered[2] is the one expected on the map.
        Tap(SkillMaster.Find(offered[2])!.Name);

        Server.RefuseNext(EndFight);
        Tap("EndButton");
        TapAndSettle("CancelButton");
        // After a report that failed the choice stays open and the file is kept, so the same
        // button can send it again.
        Assert.True(choice.IsAlive && !LoadingOverlay.IsRaised && FileOperator.Exists(SavedBattle));

        Tap("EndButton");
        WaitForMap();
        // The map shows seven places, with the new skill in the first and 0 in the six that are
        // empty.
        Assert.Equal([offered[2], 0, 0, 0, 0, 0, 0], Driver.FindAll<RogueSkillIconObject>().Select(icon => icon.SkillId));
        Assert.Equal((2, true, false), (SaveData.NowGen, SaveData.IsClear(node), FileOperator.Exists(SavedBattle)));
    }

    [Fact]
    public void WhoClosesTheGameOnAResultIsOfferedTheSameSkillsAgain()
    {
        StartWithRun(inBattle: true);
        ResumeBattle();
        Decide(isWin: true);
        var offered = PlayTo<RoguelikeBattleResultWindow>().RogueSkillIconObjects.ConvertAll(icon => icon.SkillId);

        ResumeBattle();
        // The resumed battle is already won, so it goes to its result without another fight, and
        // the offer must not be drawn anew.
        Assert.DoesNotContain(Battle.EnemyList, enemy => enemy.IsAlive);
        Assert.Equal(offered, PlayTo<RoguelikeBattleResultWindow>().RogueSkillIconObjects.ConvertAll(icon => icon.SkillId));
    }

    /// <summary>Heroes and relations at their highest level turn the experience into candy and tea.</summary>
    [Fact]
    public void ExperienceBeyondTheHighestLevelIsToldAsWhatItBecame()
    {
        StartWithRun(inBattle: true);
        ResumeBattle();
        Decide(isWin: true);
        var told = PlayTo<RoguelikeBattleResultWindow>().OverflowText.ShownText;
        Assert.Matches("けいこ飴×[1-9][0-9]*、縁側のお茶×[1-9]", told);
    }

    [Fact]
    public void ATapInTheListOfOwnedSkillsLeavesTheChoiceAlone()
    {
        StartWithRun(inBattle: true, wins: 1);
        ResumeBattle();
        // The skill from the earlier win, which must stay distinct from the one about to be
        // chosen.
        var owned = Battle.BattleQuestEvent!.RogueEntity!.ObserverSkillIds[0];
        Decide(isWin: true);
        var chosen = PlayTo<RoguelikeBattleResultWindow>().RogueSkillIconObjects[0].SkillId;
        Tap("HomeButton");
        Tap(SkillMaster.Find(chosen)!.Name);
        Tap("SkillListButton");
        // This tap lands in the list of owned skills, and must not replace the choice made before
        // the list was opened.
        Tap(SkillMaster.Find(owned)!.Name);
        Driver.Tap(Window.Find<WindowDestroyButton>()!.Object);

        // A dropped report calls for no tap on an error window: the map must come by itself, and
        // with the skill added just once.
        Server.DropNext(EndFight);
        Tap("EndButton");
        WaitForMap();
        Assert.Equal([owned, chosen], SaveData.ObserverSkillIds);
    }

    /// <summary>Four skills raise values from the start, that of agility attack too, and a run of seven wins holds at least one of them.</summary>
    [Fact]
    public void WonSkillsActInTheNextBattle()
    {
        const int health = 4003001, attack = 4003002, agility = 4003003, view = 4003004;
        Start(changes: """{ "roguelike": { "wins": 7, "inBattle": true }, "teams": { "1": [{ "hero": 112 }, { "hero": 107 }] } }""");
        ResumeBattle();
        var won = Battle.BattleQuestEvent!.RogueEntity!.ObserverSkillIds;
        // Pairs what the won skills promise with what the hero shows. With agility alone won,
        // attack and agility must exceed their base while health and view stay; current health
        // must equal the maximum in any case.
        Assert.All(Battle.TeamList.Select(hero => hero.Data), hero => Assert.Equal(
            (won.Contains(health), won.Contains(attack) || won.Contains(agility), won.Contains(agility), won.Contains(view), hero.MaxHp),
            (hero.MaxHp > hero.BaseMaxHp, hero.GetModifiedAtk() > hero.BaseAtk,
                hero.GetModifiedAgi() > hero.BaseAgi, hero.GetModifiedView() > hero.BaseView, hero.NowHp)));
    }

    [Fact]
    public void AHerosDetailsTellEveryWonSkill()
    {
        StartWithRun(inBattle: true, wins: 7);
        ResumeBattle();
        PlayUntilInput();

        Open(WindowMessage.CreateHeroBattleDetailWindow(BattleScene, Battle.TeamList[0]));

        var told = Window.Find<DetailSkillView>(includeHidden: true)!.Object.FindAll<SkillBlockView>(includeHidden: true)
            .Select(block => block.SkillInfo?.SkillId ?? 0);
        // Intersect counts different ids, so 7 means that each won skill has its own block. Blocks
        // without a skill count as 0 and match none.
        Assert.Equal(7, Battle.BattleQuestEvent!.RogueEntity!.ObserverSkillIds.Intersect(told).Count());
    }

    [Fact]
    public void ABattleResumesAtItsLastFinishedTurnButNotFromAnotherBattlesFile()
    {
        StartWithRun(inBattle: true, wins: 3);
        ResumeBattle();
        BattleMode.Instance.SetAutoMode(true);
        PlayUntil(() => Battle.NowTurn.Value == 2, "the second turn");
        // Copied into a list, because the resume replaces the battle from which the values come.
        var health = Battle.EnemyList.Select(enemy => enemy.Data.NowHp).ToList();
        // Without some damage the comparison after the resume would also hold for a battle begun
        // anew.
        Assert.Contains(Battle.EnemyList, enemy => enemy.Data.NowHp < enemy.Data.MaxHp);

        ResumeBattle();
        Assert.Equal(health, Battle.EnemyList.Select(enemy => enemy.Data.NowHp));

        var saved = FileOperator.Load(SavedBattle)!;
        foreach (var key in new[] { "battleEventId", "version", "roguelikeVersion", "rogueFloor", "rogueNodeId" })
        {
            // Each pass starts from the saved text with one number raised by 1, so a single
            // mismatch has to be enough. The file is written again each time because a rejected
            // one is deleted.
            var other = JObject.Parse(saved);
            other[key] = (int)other[key]! + 1;
            FileOperator.Save(SavedBattle, other.ToString());
            Assert.True(SuspendFile.Roguelike.Load(Battle.BattleQuestEvent!) is null && !FileOperator.Exists(SavedBattle), key);
        }
    }

    /// <summary>A resume that was given up leaves the map, whose menu opens the team.</summary>
    [Fact]
    public void ASavedBattleBeginsAnewForATeamThatWasChangedSince()
    {
        StartWithRun(inBattle: true);
        ResumeBattle();
        BattleMode.Instance.SetAutoMode(true);
        PlayUntil(() => Battle.NowTurn.Value == 2, "the second turn");
        var team = Battle.BattleQuestEvent!.Team!.Member.ConvertAll(hero => hero.CardId);

        // The refused start is cancelled to reach the map while the file of the second turn
        // remains.
        Server.RefuseNext(StartFight);
        RogueSceneEndModel.MoveToMap();
        Tap("CancelButton");
        WaitForMap();
        // The saved battle belongs to the old order of the team, so it no longer fits.
        SaveData.Team!.SwapPosition(1, 2);
        Driver.Settle();
        TapNode(Nodes(Game.UI.NodeStatus.CanAchieve)[0]);
        TapForNextBattle("BattleButton");
        // The first two heroes have changed places and the rest follow as before, counted through
        // the fighters and then the reserves.
        Assert.Equal([team[1], team[0], .. team.Skip(2)],
            Battle.TeamList.Concat(Battle.SubTeamList).Select(hero => hero.BattleHero.CardId));
    }

    [Fact]
    public void TheBossLeadsToTheRunsResultOnlyOnceTheServerKnows()
    {
        StartWithRun(inBattle: true, wins: 7);
        ResumeBattle();
        using var watching = WatchWindows(_opened);
        Server.RefuseNext(EndFight);
        Decide(isWin: true);
        TapAndSettle("CancelButton");
        // With the report refused and cancelled, the run's own result must not have opened.
        Assert.Equal(["RoguelikeBattleResultWindow"], _opened.Select(message => message.Address));

        Tap("ReportButton");
        Driver.WaitUntil(() => _opened.Exists(message => message.Address == "RoguelikeResultWindow"), "the run's result");
        // A run without wins stands at 2 after its first battle; with seven wins it goes from 8 to
        // 9. The number is asked of the server, not of the local state.
        Assert.Equal(9, Run(() => RoguelikeAPIConnector.GetSaveData(1))!.NowGen);
    }

    [Fact]
    public void RetiringFromABattleWarnsThatTheRunEndsAndCannotBeTakenBack()
    {
        StartWithRun(inBattle: true, wins: 3);
        ResumeBattle();
        PlayUntilInput();
        Tap("MenuButton");
        var question = InScene<RetireWindow>();
        Assert.Contains("探索もおしまい", question.Note.ShownText);

        // The first try to retire fails while the run is read. Giving up the request leads back to
        // the question, whose cancel button must stay off, and retiring works the second time.
        Server.RefuseNext(ReadRun);
        Tap("RetireButton");
        TapAndSettle("やめる");
        Assert.False(question.CancelButton.Interactable);

        Tap("RetireButton");
        Assert.Equal("300", PlayTo<RoguelikeResultWindow>().RogueResultPresenter.TotalScoreView.Score.Value);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheBlowThatDecidesTheBattleTakesTheOfferToRetireAwayAndOpensOnlyItsResult(bool isWin)
    {
        StartWithRun(inBattle: true, wins: 3);
        ResumeBattle();
        PlayUntilInput();
        using var watching = WatchWindows(_opened);
        Tap("MenuButton");
        foreach (var loser in isWin ? Battle.EnemyList : Battle.TeamList)
        {
            // Takes exactly the health that is left, so each loser falls to 0 while the menu is
            // still open.
            loser.Data.ChangeHp(loser.Data.NowHp, null);
            loser.Data.ApplyTemporaryHp();
        }

        Driver.Frames(2);
        Assert.False(Driver.Sees("RetireButton"));
        // The acting hero's move lets the battle go on to its end.
        Battle.NowAttackCharacter!.ExecAutoSkill();
        // Waits well beyond the first window, so that a second one would be recorded too.
        Driver.Seconds(10);
        Assert.Equal([isWin ? "RoguelikeBattleResultWindow" : "RogueBattleLoseWindow"], _opened.Select(message => message.Address));
    }

    [Fact]
    public void ADefeatCannotBeContinuedAndRetiresTheRun()
    {
        StartWithRun(inBattle: true, wins: 7);
        ResumeBattle();
        Decide(isWin: false);
        // The offer to continue is shown but cannot be tapped; the button for home is what leads
        // on.
        Assert.False(PlayTo<RogueBattleLoseWindow>().ContinueButton.Interactable);

        using var watching = WatchWindows(_opened);
        Tap("HomeButton");
        // The watch begins after the defeat window has opened, so the first record is the window
        // that ends the run.
        Assert.Equal("RoguelikeRetireWindow", _opened[0].Address);
    }
}
