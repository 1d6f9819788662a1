namespace Quillfen.Game.Battle;

/// <summary>
/// Runs the battle's states one after another, each after what is scripted for it. States queue up and run from one
/// loop, so that the longest battle does not grow the stack.
/// </summary>
public sealed class BattleStateManager(BattleDataHolder battle) : IDisposable
{
    readonly Queue<IBattleState> next = [];
    IDisposable? subscription;
    bool isRunning;

    /// <summary>The state started last.</summary>
    public IBattleState? NowState { get; private set; }

    public void Subscribe() => subscription = Messenger.Subscribe<StateEndMessage>(Receive);

    public void Dispose()
    {
        subscription?.Dispose();
        next.Clear();
    }

    void Receive(StateEndMessage message)
    {
        next.Enqueue(message.NextState);
        if (!isRunning) Run().Forget();
    }

    async Task Run()
    {
        isRunning = true;
        try
        {
            while (battle.Failure is null && next.TryDequeue(out var state)) await StartState(state);
        }
        catch (OperationCanceledException)
        {
            // The scene has gone, and the battle with it.
        }
        catch (Exception failure)
        {
            battle.Fail(failure);
        }
        finally
        {
            isRunning = false;
        }
    }

    async Task StartState(IBattleState state)
    {
        NowState = state;
        battle.StateCall(state);
        await battle.ShowDirections(state);
        foreach (var scripted in battle.BattleEventConditions)
            if (scripted.CanActivate(state))
                scripted.EmitSkill();
        await state.StartState();
    }
}
