namespace Quillfen.Game.Adv;

/// <summary>A pause without the message window; fast-forward ends it.</summary>
public sealed class AdvCommandWait(ScenarioRow row, AdvEngine engine) : ScenarioCommand
{
    private readonly float _seconds = row.Need<float>(1);

    public override Task Do(ScenarioRunner runner)
    {
        engine.Page.Hide();
        var time = GameHost.Current.Time;
        var due = time.Now + _seconds;
        return Frames.Until(() => time.Now >= due || engine.IsSkipping, runner.Ending);
    }
}

/// <summary>Goes on with another scene: always, or when a variable has a value, by default true.</summary>
public sealed class AdvCommandJump(ScenarioRow row) : ScenarioCommand
{
    private readonly string _variable = row[2];
    private readonly string _value = row.Or(3, "true");

    public override string Target { get; } = row.Need<string>(1);

    public override Task Do(ScenarioRunner runner)
    {
        if (_variable.Length == 0 || runner.Variables.Is(_variable, _value))
        {
            runner.Jump(Target);
        }

        return Task.CompletedTask;
    }
}
