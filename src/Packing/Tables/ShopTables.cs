using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Quillfen.Packing.Tables;

/// <summary>The exchange stores and what is bought for real money.</summary>
public sealed class ShopTables(TableSet tables, References references, TableSources sources, Problems problems)
{
    private static readonly string[] Resets = ["", "Daily", "Weekly", "Monthly", "RegularScoreAttack"];

    private readonly string? _package = (string?)sources.Object("tables/profile.json")["package"];

    public void AddAll()
    {
        var written = sources.Object("tables/shop.json");
        var stores = new JObject();
        foreach (var store in (written["stores"] as JObject ?? []).Properties())
        {
            stores[store.Name] = Store(int.Parse(store.Name), store.Value);
        }

        tables.Set("ShopMaster", new JObject
        {
            ["characters"] = references.Resolve(written["characters"] ?? new JArray()),
            ["stores"] = stores,
        });
        foreach (var product in (written["purchases"] as JObject ?? []).Properties())
        {
            AddPurchase(product);
        }
    }

    private JObject Store(int id, JToken written)
    {
        var own = ((JObject)written).Properties().Where(part => part.Name != "products");
        var store = (JObject)references.Resolve(new JObject(own));
        store["storeId"] = id;
        store["characters"] ??= new JArray();
        store["products"] = new JArray(Products(id, (JArray)written["products"]!));
        if ((string?)store["storeBanner"] is { Length: > 0 } banner)
        {
            tables.Needs(banner, Place.Of(written));
        }

        return store;
    }

    private IEnumerable<JObject> Products(int store, JArray written)
    {
        var offers = written.OfType<JObject>().SelectMany(ForEach).ToList();
        var numbers = new RowNumbers(offers.Select(offer => offer.Number), problems);
        return offers.Select((offer, index) =>
            Product(store, numbers.Take(offer.Number, offer.At, offer.Name), offer.Written, index + 1, offer.At));
    }

    /// <summary>A product with "each" once for every character of that kind, "{who}" being its id.</summary>
    private IEnumerable<Offer> ForEach(JObject written)
    {
        var at = Place.Of(written);
        if ((string?)written["each"] is not { } kind)
        {
            return [new Offer((int?)written["number"] ?? 0, "this", written, at)];
        }

        var text = written.ToString(Formatting.None);
        return references.Names(kind).Select(who => new Offer(
            (int?)(written["number"] as JObject)?[who] ?? 0, $"what is sold for {who}", JObject.Parse(text.Replace("{who}", who)), at));
    }

    /// <summary>{"gives": {...}, "for": {...}, "limit": 3, "again": "Monthly"} as the game reads it.</summary>
    private JObject Product(int store, int number, JObject written, int place, Place at)
    {
        var price = (JObject)references.Rewards((JObject)written["for"]!)[0];
        var again = Array.IndexOf(Resets, (string?)written["again"] ?? "");
        if (again < 0)
        {
            problems.Add(at, $"\"again\" is one of {string.Join(", ", Resets[1..])}");
        }

        var product = new JObject
        {
            ["productId"] = store * 1000 + number,
            ["storeId"] = store,
            ["sortWeight"] = (int?)written["sortWeight"] ?? place,
            ["product"] = references.Rewards((JObject)written["gives"]!)[0],
            ["currency"] = new JObject
            {
                ["currencyType"] = 3,
                ["objectId"] = price["objectId"],
                ["objectValue"] = price["objectValue"]
            },
            ["exchangeLimit"] = (int?)written["limit"] ?? 0,
            ["resetType"] = Math.Max(again, 0),
            ["condition"] = written["when"] is { } when ? references.Resolve(when) : new JArray(),
        };
        product.AddAnnotation(at);
        return product;
    }

    private void AddPurchase(JProperty written)
    {
        var row = (JObject)references.Resolve(written.Value);
        row["productId"] = int.Parse(written.Name);
        row["productName"] = $"{_package}.{row["productName"]}";
        tables.Add("PurchaseMaster", int.Parse(written.Name), row, Place.Of(written));
    }

    /// <param name="Name">What a message about it calls it.</param>
    private sealed record Offer(int Number, string Name, JObject Written, Place At);
}
