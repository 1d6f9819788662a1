/*
 * Covers the ways out of a quest that is not won: continuing after a defeat, retiring from the
 * menu, and retiring while the battle is still running. Each test starts a real battle, drives it
 * by buttons, and compares stamina, stones, saves or requests from before and after. The inherited
 * helpers play on until a window opens or the menu is back.
 */
using Quillfen.Game.Battle;
using Xunit;

namespace Quillfen.Tests;

public sealed class DefeatTests : BattleEndTest
{
    private const int Storm = 303001;
    private const int FreeStone = 2, Price = 50;
    private const int HealingOfThreeTurns = 10820;
    private const string SavedBattle = "datas/battleSaveData";
    private const string Continue = "/api/quest/battle/continue", Retire = "/api/quest/retire";

    [Fact]
    public void APaidContinueResumesTheSameBattleAndItsMusic()
    {
        Start(changes: Beginner);
        StartBattle(Storm, auto: true);
        var window = PlayTo<BattleLoseWindow>();
        // Read before the continue, since the later checks need the same battle object, a higher
        // turn and exactly 50 stones fewer.
        var (battle, turn, stones) = (Battle, Battle.NowTurn.Value, UserItem.Find(FreeStone).Value);
        Assert.StartsWith("bgm_battleResult", SoundManager.Instance.NowPlayBGMRequest!.Filename);

        Assert.Contains($"きらめき{Price}個", GameText.Get("UI_I_LOST_A_BATTLE"));

        // The first request is refused and its error dismissed, which must leave the defeat as it
        // was, so that the second tap can still pay.
        Server.RefuseNext(Continue);
        Tap("ContinueButton");
        Tap("CancelButton");
        Assert.True(window.IsAlive && Battle.End is not null);

        Tap("ContinueButton");
        PlayUntil(() => Battle.NowTurn.Value > turn, "the next turn");
        Assert.Same(battle, Battle);
        Assert.Equal((false, stones - Price), (window.IsAlive, UserItem.Find(FreeStone).Value));
        Assert.StartsWith("bgm_boss", SoundManager.Instance.NowPlayBGMRequest!.Filename);

        PlayTo<BattleLoseWindow>();
        Tap("HomeButton");
        WaitForQuestEnd();
        Assert.Single(Server.BodiesOf(Retire));
        Assert.False(UserQuestLog.IsClearedQuest(Storm));
    }

    [Fact]
    public void RetiringAsksFirstAndCostsNothing()
    {
        StartBattle(Storm);
        var stamina = UserStamina.Instance!.NowStamina;
        PlayUntilInput();
        Tap("MenuButton");
        Tap("CancelButton");
        Assert.False(Driver.Sees("RetireButton"));

        Tap("MenuButton");
        Tap("RetireButton");
        WaitForQuestEnd();
        // ResumeQuest gives the id of an open quest, so 0 means that nothing is left to resume.
        Assert.Equal((stamina, 0), (UserStamina.Instance.NowStamina, Run(QuestAPIConnector.ResumeQuest)));
    }

    [Fact]
    public void ABattleThatIsGivenUpAtTheEndOfATurnIsNotSavedAfterwards()
    {
        StartBattle(Storm);
        Force(HealingOfThreeTurns, () => Battle.EnemyList[0]);
        BattleMode.Instance.SetAutoMode(true);
        PlayUntil(() => Battle.StateManager.NowState is TurnEndState, "the pause after healing");
        // Holding the reply keeps the retirement unanswered while the battle has time to run on.
        var held = Server.HoldNext(Retire);
        InScene<BattleMenuPresenter>().MenuButton.Click();
        Driver.Frames();
        InScene<RetireWindow>().RetireButton.Click();
        WaitFor(held);
        // With the save deleted by hand, a file found a second later could only come from a new
        // save.
        BattleSaveData.Remove();
        Driver.Seconds(1);
        Assert.False(FileOperator.Exists(SavedBattle));

        held.Release();
        WaitForQuestEnd();
    }
}
