namespace Quillfen.LocalServer.Storage;

/// <summary>Copies the records with each new day on which somebody plays, beside the requests: a game can stay open for weeks.</summary>
public sealed class DailyCopy(string records, TimeProvider clock)
{
    private readonly Lock _gate = new();
    private DateOnly _day = JapanTime.Day(clock.GetUtcNow());
    private Task _copying = Task.CompletedTask;

    /// <summary>Called after every request.</summary>
    public void Notice()
    {
        var today = JapanTime.Day(clock.GetUtcNow());
        lock (_gate)
        {
            if (today != _day && _copying.IsCompleted)
            {
                (_day, _copying) = (today, Task.Run(CopyInTurn));
            }
        }
    }

    public Task Finish() => _copying;

    private void CopyInTurn()
    {
        if (!File.Exists(records))
        {
            // A new file in its place would break the connection of the requests, which still have the old one.
            Log.Warning("The players' records are no longer in {0} and not copied.", records);
            return;
        }

        try
        {
            using var turn = RecordsFile.WaitForTurn(records);
            Copy();
        }
        catch (StartException failure)
        {
            Log.Warning("The players' records are not copied: {0}", failure.Message);
        }
    }

    /// <summary>Over a connection of its own, which waits for no request and lets none wait.</summary>
    private void Copy()
    {
        using var store = RecordsFile.OpenSound(records, out var damage);
        if (store is null)
        {
            Log.Warning("The players' records are damaged and not copied: {0}", damage!.Message);
            return;
        }

        new RecordsCopy(records).Renew(store);
    }
}
