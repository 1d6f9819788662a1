namespace Quillfen.Engine;

/// <summary>
/// Runs scenes row by row. It knows no command of its own: the game registers them and shows what they ask for.
///     runner.Commands.Register("Wait", row => new WaitCommand(row.Need&lt;float&gt;(1)));
///     await runner.Play("act1-1");
/// </summary>
public sealed class ScenarioRunner(ScenarioBooks books)
{
    private readonly Dictionary<string, Step[]> _scenes = [];
    private CancellationTokenSource _ending = new();
    private Step[] _rows = [];
    private int _next;
    private bool _hasJumped;

    public ScenarioCommands Commands { get; } = new();

    public ScenarioVariables Variables { get; } = new();

    /// <summary>True before the first scene and after each.</summary>
    public bool IsEnded { get; private set; } = true;

    /// <summary>Cancelled when the scenario ends, also in the middle of a command.</summary>
    public CancellationToken Ending => _ending.Token;

    /// <summary>
    /// Loads the files of these scenes and of all that they may jump to. A label or file that is missing holds up nothing
    /// here: it is reported when its turn comes.
    /// </summary>
    public async Task Load(IEnumerable<string> labels)
    {
        var (open, seen, loads) = (new Queue<string>(labels), new HashSet<string>(), new List<Task>());
        while (open.TryDequeue(out var label))
        {
            foreach (var (_, command) in seen.Add(label) ? Parse(label) : [])
            {
                loads.Add(command.Load());
                if (command.Target is { } target)
                {
                    open.Enqueue(target);
                }
            }
        }

        await Task.WhenAll(loads).ConfigureAwait(ConfigureAwaitOptions.ContinueOnCapturedContext | ConfigureAwaitOptions.SuppressThrowing);
    }

    /// <summary>Plays from a label to the end of its scene, or of the one that it jumps to. A second scene ends the first.</summary>
    public async Task Play(string label)
    {
        End();
        var ending = _ending = new CancellationTokenSource();
        IsEnded = false;
        Go(label);
        while (!ending.IsCancellationRequested && _next < _rows.Length)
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
        _rows = Parse(label);
        if (books.Find(label) is null)
        {
            Log.Error("There is no scenario '{0}'", label);
        }
    }

    private Step[] Parse(string label) => _scenes.TryGetValue(label, out var known) ? known : _scenes[label] =
        [.. from row in books.Find(label) ?? [] let command = Commands.Make(row) where command is not null select new Step(row, command)];

    /// <summary>A command that fails is logged, and the story goes on.</summary>
    private async Task Run(Step step, CancellationToken ending)
    {
        try
        {
            await step.Command.Do(this).WaitAsync(ending);
        }
        catch (OperationCanceledException) when (ending.IsCancellationRequested)
        {
        }
        catch (Exception failure)
        {
            Log.Error(failure, "{0} ({1}) failed", step.Row.Place, step.Row.Command);
        }
    }

    private readonly record struct Step(ScenarioRow Row, ScenarioCommand Command);
}
