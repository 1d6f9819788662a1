using Quillfen.Game.Event.Roguelike;
using Quillfen.Game.Quest;

namespace Quillfen.Game.Battle;

/// <summary>The result of a finished battle, with the ending that the screen then runs.</summary>
public sealed record BattleEnd(bool IsWin, BattleEnding Ending);

/// <summary>The on-screen sequence after a battle. Each kind of battle overrides parts of it.</summary>
public class BattleEnding
{
    /// <summary>The scene whose windows show results.</summary>
    protected const string Scene = "Main_QuestBattle";

    // Delays that let the player see the last hit before the music changes, and take in a defeat.
    private const int WinDelay = 50;
    private const int LoseDelay = 1000;

    // The last to fall lies there for a moment before everybody looks at the team.
    private const int FallenDelay = 330;

    private const string UsualWinBGM = "bgm_victory";
    private const float ResultCameraSize = 5;

    protected static BattleDataHolder Battle => BattleDataHolder.Instance;

    protected static BattleQuestEvent QuestEvent => Battle.BattleQuestEvent!;

    protected static List<UserBattleHero> Heroes => QuestEvent.Team?.Member ?? [];

    protected static int QuestId => QuestManager.Instance.QuestId;

    /// <summary>
    /// The quest pays only once the player leaves the result. So the victory is saved first: who ends the game before that comes back
    /// to it.
    /// </summary>
    public async Task Win()
    {
        Battle.Save();
        Battle.PlayTimelines(new BattleWinState());
        await Battle.Clock.Delay(WinDelay);
        var music = string.IsNullOrEmpty(QuestEvent.WinBGM) ? UsualWinBGM : QuestEvent.WinBGM;
        Audio.PlayBGM(music);
        Battle.StopListening();
        if (Battle.Stage?.WaitForFalls() is { IsCompleted: false } falls)
        {
            await falls;
            await Battle.Clock.Delay(FallenDelay);
        }

        await Battle.PlayCutin();
        await PlayEndView();
        Camera.Main?.Size = ResultCameraSize;
        await OpenResultView(isWin: true);
    }

    public async Task Lose()
    {
        await Battle.Clock.Delay(LoseDelay);
        await LoseEvent();
    }

    protected virtual Task OpenResultView(bool isWin)
    {
        Messenger.Publish(QuestEvent.QuestEffects is { Count: > 0 } effects
            ? WindowMessage.CreateQuestEffectBattleResultWindow(Scene, Heroes, QuestEvent.Rewards, effects, QuestId)
            : WindowMessage.CreateBattleResultWindow(Scene, Heroes, QuestEvent.Rewards, QuestEvent.Drops, QuestId));
        return Task.CompletedTask;
    }

    /// <summary>The battle stays as it is, for it can be continued from the window.</summary>
    protected virtual Task LoseEvent()
    {
        WindowMessage.CreateBattleLoseWindow(Scene, QuestEvent.CanNotContinue).Publish();
        return Task.CompletedTask;
    }

    protected static Task PlayEndView() => Battle.Stage?.PlayEndView() ?? Task.CompletedTask;
}

/// <summary>A lost battle does not end its quest.</summary>
public sealed class StockEnding : BattleEnding
{
    protected override Task LoseEvent()
    {
        Battle.StopListening();
        if (Battle.TeamList.Where(hero => hero.HasVoice).Random() is { } speaker)
        {
            Battle.Sounds?.PlayVoice(speaker.GetVoiceFilename(VoiceKind.lose));
        }

        Messenger.Publish(new QuestSceneEndMessage(true, new BattleEventResult(false, Battle)));
        return Task.CompletedTask;
    }
}

/// <summary>One of a series: the server counts the score and sends what comes next, won or lost.</summary>
public sealed class ScoreAttackEnding : BattleEnding
{
    /// <summary>Reports the stage that has ended.</summary>
    public static async Task<ContinuousBattleQuestEvent?> Report(bool isWin) =>
        await QuestAPIConnector.RequestNextBattleEvent(QuestId, QuestEvent,
            new BattleEventResult(isWin, Battle)) as ContinuousBattleQuestEvent;

    /// <summary>When the report is given up, the window opens without scores and offers to report again.</summary>
    protected override async Task OpenResultView(bool isWin)
    {
        var report = Report(isWin);
        await report.IgnoreCancel();
        var next = report.IsCompletedSuccessfully ? await report : null;

        // The series pays once, with its end.
        var rewards = QuestEvent.ContinuousBattleInfo is { IsLastBattle: true } ? QuestEvent.Rewards : [];
        WindowMessage.CreateScoreAttackBattleResultWindow(Scene, next, Heroes, rewards, QuestId, isWin).Publish();
    }

    /// <summary>A lost stage counts, and so is saved like a victory.</summary>
    protected override async Task LoseEvent()
    {
        Battle.Save();
        Battle.StopListening();
        await PlayEndView();
        Audio.StopBGM();
        await OpenResultView(isWin: false);
    }
}

/// <summary>The ending of a skill upgrade battle.</summary>
public sealed class SkillUpgradeEnding : BattleEnding
{
    protected override Task OpenResultView(bool isWin)
    {
        WindowMessage.CreateSkillUpgradeBattleResultWindow(Scene, Heroes, QuestId, isWin).Publish();
        return Task.CompletedTask;
    }
}

public sealed class BattleTowerEnding : BattleEnding
{
    protected override Task OpenResultView(bool isWin)
    {
        WindowMessage.CreateBattleTowerBattleResultWindow(Scene, Heroes, QuestId).Publish();
        return Task.CompletedTask;
    }
}

/// <summary>The ending of a roguelike battle.</summary>
public sealed class RogueEnding : BattleEnding
{
    protected override Task OpenResultView(bool isWin)
    {
        RogueBattleResultWindowMessage.CreateRoguelikeBattleResultWindow(
            Scene, Heroes, QuestEvent.Rewards, QuestEvent.RogueEntity!).Publish();
        return Task.CompletedTask;
    }

    protected override Task LoseEvent()
    {
        Battle.StopListening();
        RogueWindowMessage.CreateBattleRogueLoseWindow(
            Scene, QuestEvent.CanNotContinue, QuestEvent.RogueEntity!.RogueSaveData).Publish();
        return Task.CompletedTask;
    }
}
