namespace Quillfen.Engine;

/// <summary>
/// Runs scenes row by row. It knows no command of its own: the game registers them and shows what they ask for.
///     runner.Commands.Register("Wait", row => new WaitCommand(row.Need&lt;float&gt;(1)));
///     await runner.Play("act1-1");
/// </summary>
public sealed class ScenarioRunner(ScenarioBooks books)
{
    private CancellationTokenSource _ending = new();
    private IReadOnlyList<ScenarioRow> _rows = [];
    private int _next;
    private bool _hasJumped;

    public ScenarioCommands Commands { get; } = new();

    public ScenarioVariables Variables { get; } = new();

    /// <summary>True before the first scene and after each.</summary>
    public bool IsEnded { get; private set; } = true;

    /// <summary>Cancelled when the scenario ends, also in the middle of a command.</summary>
    public CancellationToken Ending => _ending.Token;

    /// <summary>Plays from a label to the end of its scene, or of the one that it jumps to. A second scene ends the first.</summary>
    public async Task Play(string label)
    {
        End();
        var ending = _ending = new CancellationTokenSource();
        IsEnded = false;
        Go(label);
        while (!ending.IsCancellationRequested && _next < _rows.Count)
        {
            _hasJumped = false;
            await Run(_rows[_next++], ending.Token);
            if (_hasJumped && !ending.IsCancellationRequested)
            {
                // Keeps an endless loop of jumps from blocking the frame.
                await Frames.Next();
            }
        }

        if (ending == _ending)
        {
            End();
        }
    }

    /// <summary>Goes on with the first row of another scene.</summary>
    public void Jump(string label) => Go(label);

    public void End()
    {
        IsEnded = true;
        _ending.Cancel();
    }

    private void Go(string label)
    {
        _next = 0;
        _hasJumped = true;
        _rows = books.Find(label) ?? [];
        if (_rows.Count == 0)
        {
            Log.Error("There is no scenario '{0}'", label);
        }
    }

    /// <summary>A command that fails is logged, and the story goes on.</summary>
    private async Task Run(ScenarioRow row, CancellationToken ending)
    {
        try
        {
            if (Commands.Make(row) is { } command)
            {
                await command.Do(this).WaitAsync(ending);
            }
        }
        catch (OperationCanceledException) when (ending.IsCancellationRequested)
        {
        }
        catch (Exception failure)
        {
            Log.Error(failure, "{0} ({1}) failed", row.Place, row.Command);
        }
    }
}
