namespace Quillfen.Game.Battle;

/// <summary>
/// The controller of the battle's scene. It gives the battle the scene's clock and any stage, popups, effects,
/// sounds and cut-ins that it finds in the scene, and shows the battle's ending.
/// </summary>
public sealed class BattleStarter : QuestSceneBehaviour, IBattleClock
{
    private readonly BattleDataHolder _battle = new();
    private BattleQuestEvent _battleEvent = null!;

    Task IBattleClock.Delay(int milliseconds) => DelayScaled(milliseconds / 1000.0);

    Task IBattleClock.Frames(int count) => SkipFrames(count);

    Task IBattleClock.Until(Func<bool> condition) => Until(condition);

    protected override void OnCreated()
    {
        BattleDataHolder.Instance = _battle;
        Messenger.Subscribe<BattleEnd>(end => ShowEnd(end).Forget(), Object);
        Messenger.Subscribe<BattleFailureMessage>(_ => OfferTitle().Forget(), Object);
        base.OnCreated();
    }

    protected override void OnDestroyed() => _battle.Dispose();

    protected override void Initialization()
    {
        _battleEvent = (BattleQuestEvent)QuestEvent!;
        IsCompleteInitialization = true;
    }

    protected override Task InternalStartProcessing() => Guard(async () =>
    {
        LoadingOverlay.RaiseForScene(withTips: true);
        Equip();
        var setup = new BattleSetup(_battle, _battleEvent);
        await setup.Prepare(BattleSetup.CreateEntity(_battleEvent));
        SpareFrames();
        LoadingOverlay.Lower();
        await setup.Start();
    });

    private void Equip()
    {
        _battle.Clock = this;
        _battle.Stage = FindInScene<IBattleStage>();
        _battle.Popups = FindInScene<IBattlePopups>();
        _battle.Effects = FindInScene<IBattleEffects>();
        _battle.Sounds = FindInScene<IBattleSounds>();
        _battle.TimelineModel.Player = FindInScene<ICutinPlayer>();
    }

    /// <summary>Does behind the overlay what would hold up a frame of the battle.</summary>
    private void SpareFrames()
    {
        // The JSON library compiles what it needs for the first file.
        SuspendFile.Write(_battle);

        // The garbage collector looks twice through all that is new before it leaves it alone, and loading has made much.
        GC.Collect(1);
        GC.Collect(1);
    }

    private T? FindInScene<T>() where T : class =>
        Object.Scene.Roots.Select(root => root.Find<T>(includeHidden: true)).FirstOrDefault(found => found != null);

    private Task ShowEnd(BattleEnd end) => Guard(end.IsWin ? end.Ending.Win : end.Ending.Lose);

    private async Task Guard(Func<Task> enter)
    {
        try
        {
            await enter();
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            _battle.Fail(failure);
        }
    }

    /// <summary>A failed battle cannot go on, but it is saved as of the end of its last turn.</summary>
    private static async Task OfferTitle()
    {
        LoadingOverlay.Lower();
        await WebErrorMessage.Ask(WebErrorMessage.PROCESS_FAILED, "", WebOperation.GoTitle);
        NetworkCanceledException.GoTitle();
    }
}
