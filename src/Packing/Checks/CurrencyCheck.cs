using Newtonsoft.Json.Linq;
using Quillfen.Game.Data;
using Quillfen.Packing.Tables;

namespace Quillfen.Packing.Checks;

/// <summary>
/// Names the currencies that are paid or sold in vain, because nothing takes them, and those that nobody can have, or no longer after
/// some time.
/// </summary>
internal sealed class CurrencyCheck(GameData data)
{
    private const int Item = (int)ResourceObjectType.Item;

    // What has no use but to be handed over.
    private const int Currencies = (int)(ItemType.Normal | ItemType.EventItem);

    // Those that begin anew each day or week.
    private static readonly int[] LastingMissions = [(int)MissionCategory.Daily, (int)MissionCategory.RegularScoreAttack];

    public void Run()
    {
        var all = data.Tables.Values.Concat(data.Server.Values).SelectMany(Parts).ToList();
        var paid = all.Where(IsReward).ToLookup(part => (int)part["objectId"]!);
        var taken = all.Where(IsPrice).ToLookup(part => (int)(part["objectId"] ?? part["itemId"])!);
        var lasting = FindLasting();
        foreach (var item in data.Rows("ItemMaster").Where(item => ((int)item["itemType"]! & Currencies) != 0))
        {
            var id = (int)item["itemId"]!;
            if (Fault(paid[id].ToList(), taken[id].ToList(), lasting.Contains(id)) is { } fault)
            {
                data.Problems.Add(item, $"{item["itemName"]} {fault}");
            }
        }
    }

    /// <summary>What always comes again: from shelves that fill up, quests, jobs, the office, and missions and presents of the day.</summary>
    private HashSet<int> FindLasting()
    {
        var products = new[] { "ShopMaster", "OfficeProductMaster" }.SelectMany(name => Parts(data.Tables[name]))
            .Where(part => part["exchangeLimit"] is not null);
        var missions = data.Rows("MissionMaster");
        IEnumerable<JToken> sources =
        [
            .. data.Tables["QuestMaster"].SelectTokens("*.drops"), data.Tables["SalesMaster"], data.Tables["LoginBonusMaster"],
            data.Server["quests"], data.Server["roguelike"], data.Server["office"],
            .. products.Where(product => !IsLimited(product)),
            .. missions.Where(mission => LastingMissions.Contains((int)mission["missionCategory"]!)),
        ];
        return [.. sources.SelectMany(Parts).Where(IsReward).Select(part => (int)part["objectId"]!), ItemIds.FriendPoint];
    }

    private static string? Fault(List<JObject> paid, List<JObject> taken, bool isLasting) => (paid.Count, taken.Count) switch
    {
        ( > 0, 0) => "is paid, and nothing takes it",
        (0, > 0) => "is asked for, and nothing pays it",
        ( > 0, _) when paid.Exists(part => IsSoldOnce(part) == false) && taken.TrueForAll(part => IsSoldOnce(part) == true) =>
            "is sold again and again, and taken only once",
        _ when !isLasting && taken.Exists(part => IsSoldOnce(part) == false || IsQuestCost(part)) =>
            "is taken again and again, and comes only so many times",
        _ => null,
    };

    private static bool IsReward(JObject part) => (int?)part["rewardType"] == Item;

    /// <summary>The price of a product or a draw, or what a quest consumes.</summary>
    private static bool IsPrice(JObject part) =>
        (int?)(part["currencyType"] ?? part["currencyObjectType"]) == Item || (string?)part["class"] == "ItemConsume";

    private static bool IsQuestCost(JObject part) => part.Ancestors().OfType<JObject>().Any(one => one["questName"] is not null);

    /// <summary>Whether the product to which the part belongs is sold so many times and never again; null outside a store.</summary>
    private static bool? IsSoldOnce(JObject part) =>
        part.Ancestors().OfType<JObject>().FirstOrDefault(one => one["exchangeLimit"] is not null) is { } product ? IsLimited(product) : null;

    private static bool IsLimited(JObject product) => (int)product["exchangeLimit"]! > 0 && ((int?)product["resetType"] ?? 0) == 0;

    private static IEnumerable<JObject> Parts(JToken table) => table.SelfAndDescendants().OfType<JObject>();
}
