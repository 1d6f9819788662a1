/*
 * Ties one battle to the lifetime of its scene. OnCreated makes the holder reachable through
 * BattleDataHolder.Instance and subscribes to the end and failure messages, and OnDestroyed
 * disposes the holder. In between, Initialization takes the quest event and
 * InternalStartProcessing equips, prepares and starts the battle.
 */
namespace Quillfen.Game.Battle;

/// <summary>
/// The controller of the battle's scene. It lends the battle the scene's clock and whatever of stage, popups, effects,
/// sounds and cut-ins it finds in the scene, and shows how the battle ends.
/// </summary>
public sealed class BattleStarter : QuestSceneBehaviour, IBattleClock
{
    readonly BattleDataHolder battle = new();
    BattleQuestEvent battleEvent = null!;

    /// <summary>
    /// Dividing by 1000.0 keeps the fraction: 500 becomes 0.5 seconds, where an integer division
    /// would give 0.
    /// </summary>
    Task IBattleClock.Delay(int milliseconds) => DelayScaled(milliseconds / 1000.0);

    Task IBattleClock.Frames(int count) => SkipFrames(count);

    Task IBattleClock.Until(Func<bool> condition) => Until(condition);

    protected override void OnCreated()
    {
        // The states fetch the holder from this static property, so it has to be set before any of
        // them runs.
        BattleDataHolder.Instance = battle;
        Messenger.Subscribe<BattleEnd>(end => ShowEnd(end).Forget(), Object);
        Messenger.Subscribe<BattleFailureMessage>(_ => OfferTitle().Forget(), Object);
        base.OnCreated();
    }

    protected override void OnDestroyed() => battle.Dispose();

    protected override void Initialization()
    {
        battleEvent = (BattleQuestEvent)QuestEvent!;
        IsCompleteInitialization = true;
    }

    protected override async Task InternalStartProcessing()
    {
        Messenger.Publish(new LoadMessage(isComplete: false, displayTips: true));
        try
        {
            Equip();
            var setup = new BattleSetup(battle, battleEvent);
            await setup.Prepare(BattleSetup.CreateEntity(battleEvent));
            var music = battleEvent.BGM;
            Messenger.Publish(SoundManagementRequest.CreateBGMRequest(SoundEvent.PlayNow, music, isLoop: true, 0));
            Messenger.Publish(new LoadMessage(isComplete: true, displayTips: false));
            await setup.Start();
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            // A cancellation passes through; any other failure, even one in Equip, goes to the
            // battle, as BattleStateManager does with failures in states.
            battle.Fail(failure);
        }
    }

    void Equip()
    {
        battle.Clock = this;
        // This and the services below stay null when the scene has none, so callers must allow for
        // that.
        battle.Stage = FindInScene<IBattleStage>();
        battle.Popups = FindInScene<IBattlePopups>();
        battle.Effects = FindInScene<IBattleEffects>();
        battle.Sounds = FindInScene<IBattleSounds>();
        battle.TimelineModel.Player = FindInScene<ICutinPlayer>();
    }

    T? FindInScene<T>() where T : class =>
        Object.Scene.Roots.Select(root => root.Find<T>(includeHidden: true)).FirstOrDefault(found => found != null);

    static Task ShowEnd(BattleEnd end) => end.IsWin ? end.Ending.Win() : end.Ending.Lose();

    /// <summary>A broken battle cannot go on, but the end of its last turn is saved.</summary>
    static async Task OfferTitle()
    {
        // The failure may have come before loading was reported complete, so that is done here
        // before asking.
        Messenger.Publish(new LoadMessage(isComplete: true, displayTips: false));
        await WebErrorMessage.Ask(WebErrorMessage.PROCESS_FAILED, "", WebOperation.GoTitle);
        NetworkCanceledException.GoTitle();
    }
}
