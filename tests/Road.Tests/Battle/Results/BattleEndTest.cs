using Quillfen.Game.Battle;
using Quillfen.Game.Quest;

namespace Quillfen.Tests;

/// <summary>Battles that are fought to their end on screen.</summary>
public abstract class BattleEndTest : BattleScreenTest
{
    /// <summary>A team that loses any battle.</summary>
    protected const string Beginner = """{ "teams": { "1": [{ "hero": 112 }] } }""";

    private protected BattleEndTest() { }

    protected SceneObject Window => Stage.WindowsOf(BattleScene).Top!;

    /// <summary>Plays on until the window is open and ready.</summary>
    protected T PlayTo<T>() where T : WindowBase
    {
        T? window = null;
        PlayUntil(() => (window = Window.Get<T>()) is not null, typeof(T).Name);
        Driver.Settle();
        return window!;
    }

    /// <summary>Taps, and waits until another battle stands on the field.</summary>
    protected void TapForNextBattle(string button) => ForNextBattle(() => Tap(button));

    protected void ForNextBattle(Action begin)
    {
        var before = Battle;
        begin();
        PlayUntil(() => Battle != before && Battle.IsPrepared, "the next battle");
    }

    /// <summary>As when the game is closed during the quest, opened again, and the quest resumed.</summary>
    protected void CloseAndResume(int questId)
    {
        Run(() => Stage.OpenScene(Scene));
        ForNextBattle(() => QuestManager.Instance.ResumeQuest(questId, HomeScene));
    }

    protected void WaitForQuestEnd() =>
        Driver.WaitUntil(
            () => Host.Scenes.Find(BattleScene) is null && Host.Scenes.Find("Main_Menu") is not null && !LoadingOverlay.IsRaised,
            "the menu");
}
