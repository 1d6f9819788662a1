/*
 * Loads the player files, drops their presents and runs a NumberCheck over the remaining members,
 * which adds numbers without a row to data.Problems; the groups must be made known before the
 * first file is run.
 */
using Newtonsoft.Json.Linq;
using Quillfen.Packing.Tables;

namespace Quillfen.Packing.Checks;

/// <summary>Finds what the players of players/ own and the game doesn't have.</summary>
internal sealed class PlayerCheck(Sources sources, GameData data)
{
    public void Run()
    {
        var numbers = new NumberCheck(data.Problems);
        numbers.Know("hero", "heroes hero staff", Stocks("CardMaster"));
        numbers.Know("sidekick", "sidekicks sidekick relations", Stocks("SidekickMaster"));
        numbers.Know("item", "items learned", data.Tables["ItemMaster"]);
        numbers.Know("chapter", "chapters", data.Tables["ChapterMaster"]);
        numbers.Know("job", "salesCleared", data.Tables["SalesMaster"]);
        numbers.Know("mission", "missions missionsReceived", data.Tables["MissionMaster"]);
        foreach (var player in sources.Files("players", "*.json").Select(file => SourceJson.Load(file, data.Problems)).OfType<JObject>())
        {
            // Presents have names of the file's own choosing.
            player.Remove("presents");
            numbers.Run(player.Descendants().OfType<JProperty>());
        }
    }

    /// <summary>
    /// Heroes and sidekicks are known by the stockId of their cards, while the other groups go by
    /// the property names of their table.
    /// </summary>
    private IEnumerable<string> Stocks(string table) => data.Rows(table).Select(card => $"{card["stockId"]}");
}
