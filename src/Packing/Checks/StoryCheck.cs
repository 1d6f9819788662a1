/*
 * Checks the story commands in data.Scenarios against the game's own command and variable
 * registries. Run registers the commands and the player's variables, then goes over the rows
 * twice: once to set the variables that rows themselves provide, once to check each row. Because
 * of the two passes, a text may mention a variable that only a later row sets.
 */
using System.Text.RegularExpressions;
using Newtonsoft.Json.Linq;
using Quillfen.Engine;
using Quillfen.Game.Adv;
using Quillfen.Packing.Tables;

namespace Quillfen.Packing.Checks;

/// <summary>Finds commands of stories that the game can't carry out, and variables that nothing sets.</summary>
internal sealed partial class StoryCheck(GameData data)
{
    private readonly ScenarioCommands _commands = new();
    private readonly ScenarioVariables _variables = new();

    [GeneratedRegex(@"\{(\w+)\}")]
    private static partial Regex Mention { get; }

    public void Run()
    {
        AdvStockCommands.Register(_commands, null!);
        VellumGameCustomCommand.Register(_commands, null!);
        // These two ask a running game for the stage's layers and for the piece.
        _commands.Register("Bg", (_, _) => { });
        _commands.Register("Bgm", (_, _) => { });
        AdvPlayerVariables.SetParam(_variables, null);
        AdvPlayerVariables.SetPronouns(_variables, null);
        // The list is built once because both loops below use it; a deferred query would convert
        // the rows again and report their problems twice.
        var rows = data.Scenarios.Descendants().OfType<JObject>().Where(part => part["command"] is not null)
            .Select(written => (Written: written, Row: SourceJson.As<ScenarioRow>(written, data.Problems)!)).ToList();
        foreach (var (_, row) in rows)
        {
            // The variable's name stands third-place in one command and second-place in the other,
            // since row[1] of GetQuestClearCondition is the quest's number.
            _variables.Set(row.Command switch { "GetQuestClearCondition" => row[2], "GetGameParameter" => row[1], _ => "" }, "");
        }

        foreach (var (written, row) in rows)
        {
            Check(written, row);
        }
    }

    private void Check(JObject written, ScenarioRow row)
    {
        if (_commands.FindFault(row) is { } fault)
        {
            data.Problems.AddSlip(written, fault);
        }

        // Fill has replaced the variables that are set, so a name still in braces is one that
        // nothing sets.
        foreach (Match mention in Mention.Matches(_variables.Fill(row.Text)))
        {
            data.Problems.AddSlip(written, $"nothing sets {mention.Value}");
        }

        if (row.Command == "GetQuestClearCondition" && data.Tables["QuestMaster"][row[1]] is null)
        {
            data.Problems.Add(written, $"there is no quest {row[1]}");
        }
    }
}
