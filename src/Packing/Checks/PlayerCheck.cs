using Newtonsoft.Json.Linq;
using Quillfen.LocalServer.Players;
using Quillfen.Packing.Tables;

namespace Quillfen.Packing.Checks;

/// <summary>Finds what the players of players/ own and the game doesn't have.</summary>
internal sealed class PlayerCheck(Sources sources, GameData data)
{
    /// <summary>Under which keys a player names rows of a table, and by what.</summary>
    private static readonly (string Keys, string Table, string Id)[] Named =
    [
        ("heroes hero staff", "CardMaster", "stockId"),
        ("sidekicks sidekick relations", "SidekickMaster", "stockId"),
        ("items learned", "ItemMaster", "itemId"),
        ("chapters", "ChapterMaster", "chapterId"),
        ("salesCleared", "SalesMaster", "salesId"),
        ("missions missionsReceived", "MissionMaster", "missionId"),
    ];

    public void Run()
    {
        foreach (string file in sources.Files("players", "*.json"))
        {
            if (sources.Load(file, data.Found) is JObject player)
            {
                SourceJson.As<PlayerRecipe>(player, data.Found);
                // Presents have names of the file's own choosing.
                player.Remove("presents");
                Check(player.Descendants().OfType<JProperty>().ToList());
            }
        }
    }

    private void Check(List<JProperty> parts)
    {
        foreach (var (keys, table, id) in Named)
        {
            var known = data.Rows(table).Select(row => $"{row[id]}").Append("0").ToHashSet();
            foreach (var part in parts.Where(part => keys.Split(' ').Contains(part.Name))
                .SelectMany(part => part.Value is JValue one ? (IEnumerable<JToken>)[one] : part.Value.Children()))
            {
                string named = part is JProperty member ? member.Name : $"{part}";
                if (!known.Contains(named))
                {
                    data.Found.Add(part, $"{table} has no {id} {named}");
                }
            }
        }
    }
}
