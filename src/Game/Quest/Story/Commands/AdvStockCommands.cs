/*
 * Binds the command names in a story's rows to the code that runs them, all on the one engine
 * passed to Register. Commands that keep parsed columns or load files ahead get an object per row,
 * while the short ones are lambdas that act on the engine directly.
 */
namespace Quillfen.Game.Adv;

/// <summary>The commands that every story is made of. content/scenarios/README.md lists their arguments.</summary>
public static class AdvStockCommands
{
    /// <summary>Seconds, where a row names no time.</summary>
    public const float UsualFade = 0.2f;

    public static void Register(ScenarioCommands commands, AdvEngine engine)
    {
        commands.Register("Say", row => new AdvCommandSay(row, engine));
        commands.Register("Character", row => new AdvCommandCharacter(row, engine));
        commands.Register("Off", (row, _) => engine.Cast.Dismiss(row[1]));
        commands.Register("Bg", row => new AdvCommandBg(row, engine));
        commands.Register("Bgm", row => new AdvCommandBgm(row));
        commands.Register("Se", row => new AdvCommandSe(row, engine));
        commands.Register("Ambience", row => new AdvCommandAmbience(row, engine));
        // The fade is in column 1 here, but in column 5 of an Ambience row.
        commands.Register("StopAmbience", (row, _) => engine.Sound.StopAmbience(row.Or(1, UsualFade)));
        commands.Register("SendMessage", (row, _) => engine.Effects.OnDoCommand(row));
        commands.Register("Wait", row => new AdvCommandWait(row, engine));
        // Needs no engine, because the runner holds the variables and makes the jump.
        commands.Register("Jump", row => new AdvCommandJump(row));
    }
}
