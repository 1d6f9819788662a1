namespace Quillfen.Game.Battle;

/// <summary>
/// Runs the battle's states in sequence, each after its scripted events. States are queued and run from one
/// loop, so that a long battle does not grow the call stack.
/// </summary>
public sealed class BattleStateManager(BattleDataHolder battle) : IDisposable
{
    private readonly Queue<IBattleState> _next = [];
    private IDisposable? _subscription;
    private bool _isRunning;

    /// <summary>The state started last.</summary>
    public IBattleState? NowState { get; private set; }

    public void Subscribe() => _subscription = Messenger.Subscribe<StateEndMessage>(Receive);

    public void Dispose()
    {
        _subscription?.Dispose();
        _next.Clear();
    }

    private void Receive(StateEndMessage message)
    {
        _next.Enqueue(message.NextState);
        if (!_isRunning)
        {
            Run().Forget();
        }
    }

    private async Task Run()
    {
        _isRunning = true;
        try
        {
            while (battle.Failure is null && _next.TryDequeue(out var state))
            {
                await StartState(state);
            }
        }
        catch (OperationCanceledException)
        {
            // The scene was destroyed, which cancels the battle.
        }
        catch (Exception failure)
        {
            battle.Fail(failure);
        }
        finally
        {
            _isRunning = false;
        }
    }

    private async Task StartState(IBattleState state)
    {
        NowState = state;
        battle.StateCall(state);
        await battle.ShowDirections(state);
        battle.EmitSkills(state);
        await state.StartState();
    }
}
