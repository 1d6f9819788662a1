namespace Quillfen.Engine;

/// <summary>A scenario row ready to run: its factory has parsed and checked the arguments.</summary>
public abstract class ScenarioCommand
{
    /// <summary>The label to which this row may jump, so that its scene is loaded ahead too.</summary>
    public virtual string? Target => null;

    /// <summary>Loads the row's files before the scenario begins.</summary>
    public virtual Task Load() => Task.CompletedTask;

    /// <summary>
    /// The next row waits for this task. Cancel waits inside it with <see cref="ScenarioRunner.Ending"/>.
    /// </summary>
    public abstract Task Do(ScenarioRunner runner);
}

/// <summary>The registry of command factories by name. Names are compared exactly.</summary>
public sealed class ScenarioCommands
{
    private readonly Dictionary<string, Func<ScenarioRow, ScenarioCommand>> _makers = [];

    public void Register(string name, Func<ScenarioRow, ScenarioCommand> make) => _makers[name] = make;

    /// <summary>Registers a command that completes immediately.</summary>
    public void Register(string name, Action<ScenarioRow, ScenarioRunner> act) =>
        Register(name, row => new Deed(runner => act(row, runner)));

    /// <summary>A faulty row is logged and left out.</summary>
    internal ScenarioCommand? Make(ScenarioRow row)
    {
        try
        {
            return Create(row);
        }
        catch (ScenarioException fault)
        {
            Log.Error("{0}", fault.Message);
            return null;
        }
    }

    /// <summary>Why a row can't be played; null when it can.</summary>
    public string? FindFault(ScenarioRow row)
    {
        try
        {
            Create(row);
            return null;
        }
        catch (ScenarioException fault)
        {
            return fault.Reason;
        }
    }

    private ScenarioCommand Create(ScenarioRow row) => _makers.TryGetValue(row.Command, out var make)
        ? make(row)
        : throw new ScenarioException(row, "there is no such command");

    private sealed class Deed(Action<ScenarioRunner> act) : ScenarioCommand
    {
        public override Task Do(ScenarioRunner runner)
        {
            act(runner);
            return Task.CompletedTask;
        }
    }
}
