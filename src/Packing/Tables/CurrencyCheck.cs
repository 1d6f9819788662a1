using Newtonsoft.Json.Linq;

namespace Quillfen.Packing.Tables;

/// <summary>Names the currencies that are paid or sold in vain, because nothing takes them, and those that nobody can have.</summary>
internal sealed class CurrencyCheck(TableSet tables, TableSet server, Problems problems)
{
    private const int Item = 3;

    // What has no use but to be handed over: "Normal" and "EventItem" in words.json.
    private const int Currencies = 4 | 512;

    public void Run()
    {
        var all = tables.Tables.Values.Concat(server.Tables.Values)
            .SelectMany(table => table.SelfAndDescendants()).OfType<JObject>().ToList();
        var paid = all.Where(part => (int?)part["rewardType"] == Item).ToLookup(part => (int)part["objectId"]!);
        var taken = all.Where(IsPrice).ToLookup(part => (int)(part["objectId"] ?? part["itemId"])!);
        foreach (var item in tables.Tables["ItemMaster"].Children<JProperty>().Select(row => row.Value))
        {
            var id = (int)item["itemId"]!;
            if (((int)item["itemType"]! & Currencies) != 0 && Fault(paid[id].ToList(), taken[id].ToList()) is { } fault)
            {
                problems.Add(TableSet.PlaceOf(item), $"{item["itemName"]} {fault}");
            }
        }
    }

    private static string? Fault(List<JObject> paid, List<JObject> taken) => (paid.Count, taken.Count) switch
    {
        ( > 0, 0) => "is paid, and nothing takes it",
        (0, > 0) => "is asked for, and nothing pays it",
        ( > 0, _) when paid.Exists(part => IsLimited(part) == false) && taken.TrueForAll(part => IsLimited(part) == true) =>
            "is sold again and again, and taken only once",
        _ => null,
    };

    /// <summary>The price of a product or a draw, or what a quest consumes.</summary>
    private static bool IsPrice(JObject part) =>
        (int?)(part["currencyType"] ?? part["currencyObjectType"]) == Item || (string?)part["class"] == "ItemConsume";

    /// <summary>Whether the product to which the part belongs is sold so many times and never again; null outside a store.</summary>
    private static bool? IsLimited(JObject part) =>
        part.Ancestors().OfType<JObject>().FirstOrDefault(one => one["exchangeLimit"] is not null) is { } product
        ? (int)product["exchangeLimit"]! > 0 && ((int?)product["resetType"] ?? 0) == 0
        : null;
}
