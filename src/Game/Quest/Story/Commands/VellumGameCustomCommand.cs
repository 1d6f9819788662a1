/*
 * Lets a story show titles, effects and timelines, ask about quests and keep values on the device.
 * The commands for showing things publish a message built from their row, and the others read or
 * write the story's variables, the quest log or the preferences. All but ShadowMaskCharacter
 * derive from AdvInstantCommand, whose Do calls DoCommand and is then finished. A value saved by
 * SetGameParameter is found again only by a GetGameParameter row with the same name.
 */
using System.Globalization;
using Quillfen.Game.Quest;

namespace Quillfen.Game.Adv;

/// <summary>The commands through which a story reaches into the game. None of them makes the next row wait.</summary>
public static class VellumGameCustomCommand
{
    public static void Register(ScenarioCommands commands, AdvEngine engine)
    {
        commands.Register("TitleImage", row => new AdvCommandTitleImage(row));
        commands.Register("VideoEffect", row => new AdvVideoEffectCommand(row));
        commands.Register("Timeline", row => new AdvTimelineCommand(row));
        commands.Register("GetQuestClearCondition", row => new AdvGetQuestClearCondition(row));
        commands.Register("SetGameParameter", row => new SetGameParameter(row));
        commands.Register("GetGameParameter", row => new GetGameParameter(row));
        commands.Register("ShadowMaskCharacter", row => new AdvCommandShadowMaskCharacter(row, engine));
    }
}

/// <summary>A command that is over at once.</summary>
public abstract class AdvInstantCommand : ScenarioCommand
{
    /// <summary>
    /// Sealed, so that no subclass can add a wait. DoCommand runs before the task is returned, so
    /// its exceptions reach the caller directly.
    /// </summary>
    public sealed override Task Do(ScenarioRunner runner)
    {
        DoCommand(runner.Variables);
        return Task.CompletedTask;
    }

    protected abstract void DoCommand(ScenarioVariables variables);
}

public sealed class AdvCommandTitleImage(ScenarioRow row) : AdvInstantCommand
{
    /// <summary>
    /// The message takes column 2 before column 1, then 3 and 4. None of them has a default.
    /// </summary>
    private readonly VellumOpenTitleMessage _card = new(row.Need<string>(2), row.Need<string>(1), row.Need<string>(3), row.Need<string>(4));

    /// <summary>
    /// DoCommand only publishes the card and loads nothing, so both pictures are fetched here, side
    /// by side.
    /// </summary>
    public override Task Load() => Task.WhenAll(AdvFiles.Load<Sprite>(_card.LogoAddress), AdvFiles.Load<Sprite>(_card.BackGroundAddress));

    protected override void DoCommand(ScenarioVariables variables) => Messenger.Publish(_card);
}

public sealed class AdvVideoEffectCommand(ScenarioRow row) : AdvInstantCommand
{
    private readonly VellumVideoEffectMessage _effect = new(row.Need<string>(1), row.Need<bool>(2));

    protected override void DoCommand(ScenarioVariables variables) => Messenger.Publish(_effect);
}

public sealed class AdvTimelineCommand(ScenarioRow row) : AdvInstantCommand
{
    private readonly VellumTimelineMessage _timeline = new(row.Need<string>(1));

    protected override void DoCommand(ScenarioVariables variables) => Messenger.Publish(_timeline);
}

/// <summary>Sets a variable to whether a quest is cleared. Unless it is strict, a quest identified with it counts too.</summary>
public sealed class AdvGetQuestClearCondition(ScenarioRow row) : AdvInstantCommand
{
    private readonly int _questId = row.Need<int>(1);
    private readonly string _variableName = row.Need<string>(2);
    private readonly bool _isStrict = row.Or(3, false);

    /// <summary>
    /// The variable is set either way: a strict check of a quest without a log entry gives false. A
    /// later Jump row that names the variable and no value is taken when the result is true.
    /// </summary>
    protected override void DoCommand(ScenarioVariables variables) =>
        variables.Set(
            _variableName,
            _isStrict ? UserQuestLog.Find(_questId) is { IsCleared: true } : UserQuestLog.IsClearedQuest(_questId));
}

/// <summary>Remembers a value on the device, for a later story.</summary>
public sealed class SetGameParameter(ScenarioRow row) : AdvInstantCommand
{
    private readonly string _paramName = row.Need<string>(1);
    private readonly string _value = row.Need<string>(2);

    protected override void DoCommand(ScenarioVariables variables) => Preferences.Set(_paramName, _value);
}

/// <summary>Reads a remembered value into the variable of the same name. What does not parse is 0 or false.</summary>
public sealed class GetGameParameter(ScenarioRow row) : AdvInstantCommand
{
    private readonly string _paramName = row.Need<string>(1);
    /// <summary>
    /// Upper case lets "int" and "Int" match the names in the switch below.
    /// </summary>
    private readonly string _type = row.Need<string>(2).ToUpperInvariant();

    protected override void DoCommand(ScenarioVariables variables)
    {
        var text = Preferences.GetString(_paramName);
        // The saved text has no type, so the row decides: "1.5" is 1.5 as FLOAT, 0 as INT and
        // false as BOOL. The invariant culture makes numbers read the same whatever the device's
        // language.
        object? value = _type switch
        {
            "INT" => int.TryParse(text, CultureInfo.InvariantCulture, out var whole) ? whole : 0,
            "FLOAT" => float.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0f,
            "BOOL" => bool.TryParse(text, out var truth) && truth,
            "STRING" => text,
            _ => null,
        };
        // An unknown type gives null and leaves the variable as it was, whereas a number that
        // fails to parse overwrites it with 0.
        if (value is not null)
        {
            variables.Set(_paramName, value);
        }
    }
}
