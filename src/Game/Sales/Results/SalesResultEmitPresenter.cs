namespace Quillfen.Game.Sales;

/// <summary>A slot's job has come to its end.</summary>
public sealed record SalesEndMessage(int AllocationId);

/// <summary>Collects the jobs whose end is announced, and shows their results one at a time when asked.</summary>
public sealed class SalesResultEmitPresenter : Component
{
    public Queue<SalesResult> SalesResultQueue { get; } = [];

    public void Initialization() =>
        Messenger.Receive<SalesEndMessage>().Subscribe(message => CheckSalesEnd(message.AllocationId).Forget()).AddTo(this);

    public Task CheckSalesEnd(int allocationId) =>
        UserSales.FindByAllocationId(allocationId) is { } sales ? SetResult(sales) : Task.CompletedTask;

    /// <summary>A job that still runs is ignored.</summary>
    public async Task SetResult(UserSales sales)
    {
        if (await sales.GetResult().EndWith(this) is { } result)
        {
            SalesResultQueue.Enqueue(result);
        }
    }

    public void OpenResultWindow()
    {
        if (SalesResultQueue.TryDequeue(out var result))
        {
            WindowMessage.CreateSalesResultWindow(SceneName, result).Publish();
        }
    }
}
