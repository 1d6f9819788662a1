/*
 * Builds the single ShopMaster entry and the PurchaseMaster rows from tables/shop.json. AddAll
 * makes each store through Store, whose products pass through ForEach, which checks them and
 * multiplies those offered per character, and then through Product, which writes the row. Numbers
 * are settled only after this multiplication, because every resulting offer needs its own.
 * Purchases skip these steps: their references are resolved and their number and full name are put
 * in.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Quillfen.Game.Data;
using Quillfen.Game.Data.Shop.Product;

namespace Quillfen.Packing.Tables;

/// <summary>The exchange stores and what is bought for real money.</summary>
internal sealed class ShopTables(TableSet tables, References references, TableSources sources, Problems problems)
{
    /// <summary>
    /// Read while the object is being constructed, so the profile has to be available by then. It
    /// becomes the first part of every purchase's product name.
    /// </summary>
    private readonly string _package = sources.Whole<ProfileRecipe>("tables/profile.json").Package;

    private sealed class ShopRecipe : Recipe
    {
        public JArray Characters { get; set; } = [];
        public JObject Stores { get; set; } = [];
        public JObject Purchases { get; set; } = [];
    }

    /// <summary>
    /// One product as written in a store. Number is a plain integer, or, together with Each, an
    /// object that maps character ids to integers, such as {"anna": 3}. Gives and For must have
    /// exactly one member each, which ForEach checks.
    /// </summary>
    private sealed class ProductRecipe : Recipe
    {
        /// <summary>With "each" one for every character.</summary>
        public JToken Number { get; set; } = 0;

        /// <summary>The kind of the characters for whom it is offered once each, "{who}" being their ids.</summary>
        public string Each { get; set; } = "";
        public JObject Gives { get; set; } = [];
        public JObject For { get; set; } = [];

        /// <summary>How often it is sold, and after which time again.</summary>
        public int Limit { get; set; }
        public ProductResetType Again { get; set; }

        /// <summary>Its place in the store, where that is not the order in which they are written.</summary>
        public int? SortWeight { get; set; }
        public JArray When { get; set; } = [];
    }

    public void AddAll()
    {
        var shop = sources.Whole<ShopRecipe>("tables/shop.json");
        tables.Set("ShopMaster", new JObject
        {
            ["characters"] = references.Resolve(shop.Characters),
            ["stores"] = new JObject(sources.Numbers(shop.Stores.Properties())
                .Select(store => new JProperty($"{store.Number}", Store(store.Number, store.Written)))),
        });
        foreach (var (number, written) in sources.Numbers(shop.Purchases.Properties()))
        {
            AddPurchase(number, written);
        }
    }

    private JObject Store(int id, JObject written)
    {
        // Works on a copy, so the products can be taken out before references are resolved and
        // still be read from the written store below. They have a shape of their own that Products
        // handles.
        var store = (JObject)written.DeepClone();
        store.Remove("products");
        store = (JObject)references.Resolve(store);
        store["storeId"] = id;
        store["characters"] ??= new JArray();
        store["products"] = new JArray(Products(id, written["products"] as JArray ?? []));
        return store;
    }

    private IEnumerable<JObject> Products(int store, JArray written)
    {
        // Made into a list because RowNumbers gets all the numbers before the first one is taken.
        // The place, index + 1, counts offers and not written products: one product for three
        // characters fills three places.
        var offers = written.SelectMany(ForEach).ToList();
        var numbers = new RowNumbers(offers.Select(offer => offer.Number), problems);
        return offers.Select((offer, index) =>
            Product(store, numbers.Take(offer.Number, offer.Product.At, offer.Name), offer.Product, index + 1));
    }

    private IEnumerable<Offer> ForEach(JToken written)
    {
        // A product that cannot be read as a recipe, or fails the check below, adds no offers, and
        // the rest of the store is still built.
        if (sources.Recipe<ProductRecipe>(written) is not { } product)
        {
            return [];
        }

        if (product.Gives.Count != 1 || product.For.Count != 1)
        {
            problems.AddSlip(product.At, "a product needs one thing that it \"gives\", and one \"for\" which it does");
            return [];
        }

        // Without Each there is one offer, from the recipe already read. With it, the written JSON
        // is filled in and read again for every character. A character that is missing from the
        // numbers gets 0.
        return product.Each == "" ? [new Offer((int)product.Number, "this", product)]
            : references.Names(product.Each).Select(who => new Offer(
                (int?)(product.Number as JObject)?[who] ?? 0, $"what is sold for {who}",
                sources.Recipe<ProductRecipe>(Fill(written, who), who)!));
    }

    /// <summary>What is offered for one character. Its parts keep their places.</summary>
    private static JToken Fill(JToken written, string who)
    {
        // Replaces in the serialized text, which reaches nested values and property names alike.
        // Line information is ignored because positions in this one-line text mean nothing to
        // somebody reading the source.
        var copy = JToken.Parse(written.ToString(Formatting.None).Replace("{who}", who),
            new JsonLoadSettings { LineInfoHandling = LineInfoHandling.Ignore });
        // Both trees are walked in the same order. Filling in an id changes strings but not the
        // structure, so each part meets the one it came from and messages can point to the written
        // place.
        foreach (var (part, source) in copy.SelfAndDescendants().Zip(written.SelfAndDescendants()))
        {
            part.From(source);
        }

        return copy;
    }

    /// <summary>{"gives": {...}, "for": {...}, "limit": 3, "again": "Monthly"} as the game reads it.</summary>
    private JObject Product(int store, int number, ProductRecipe product, int place)
    {
        // ForEach has let through only products with one member in "for", so the first reward is
        // the whole price. Its own type is not read: the currency below is set to Item.
        var price = (JObject)references.Rewards(product.For)[0];
        // The id joins store and number: store 2 and number 15 give 2015. Numbers must stay below
        // 1000 or they run into the ids of the next store. A written sort weight goes before the
        // place in the list.
        return new JObject
        {
            ["productId"] = store * 1000 + number,
            ["storeId"] = store,
            ["sortWeight"] = product.SortWeight ?? place,
            ["product"] = references.Rewards(product.Gives)[0],
            ["currency"] = new JObject
            {
                ["currencyType"] = (int)ResourceObjectType.Item,
                ["objectId"] = price["objectId"],
                ["objectValue"] = price["objectValue"]
            },
            ["exchangeLimit"] = product.Limit,
            ["resetType"] = (int)product.Again,
            ["condition"] = references.Resolve(product.When),
        }.From(product.At);
    }

    private void AddPurchase(int number, JObject written)
    {
        var row = (JObject)references.Resolve(written);
        row["productId"] = number;
        // Joins package and written name with a dot, after references are resolved, so the name
        // itself may come from one.
        row["productName"] = $"{_package}.{row["productName"]}";
        tables.Add("PurchaseMaster", number, row, written);
    }

    /// <param name="Name">What a message about it calls it.</param>
    private sealed record Offer(int Number, string Name, ProductRecipe Product);
}
