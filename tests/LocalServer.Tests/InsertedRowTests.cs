/*
 * Changes the game's tables between two starts of the server and checks that a stored player still
 * points at the same things. Each test builds up state through requests, assigns Content a newly
 * packed game with one more row in a JSON table, restarts and goes on with the same player. Insert
 * edits the table before PackedGame.Pack builds from it. FindFood and the master lookups are
 * called again after the restart, because a product or quest may have another id by then.
 */
using Quillfen.Game.Data;
using Quillfen.Game.Data.Shop.Product;
using Quillfen.Game.Event.Roguelike;

namespace Quillfen.Tests;

/// <summary>Somebody puts new rows before those that a player's records know.</summary>
[Collection(nameof(InsertedRowTests))]
[CollectionDefinition(nameof(InsertedRowTests), DisableParallelization = true)] // All servers of a process share the tables.
public class InsertedRowTests : ServerTest
{
    private const int Coin = 20, Food = 250;

    [Fact]
    public async Task WhatAPlayerHasBoughtAndClearedStaysTheSame()
    {
        var player = await CreatePlayer();
        await Prepare(player, records => records.Items.Put(Coin, new HeldItem { ItemId = Coin, Value = 100_000 }));
        await player.Play(101001);
        // The quest is remembered by name, since its id is what the new row may shift.
        var (food, quest) = (FindFood(), QuestMaster.Find(101001)!.Name);
        // Buys up the whole limit in one go, so that a single further piece must be refused later.
        await player.Post("/api/shop/product/buy", new { productId = food.ProductId, quantity = food.RawExchangeLimit });

        Content = PackedGame.Pack(tables =>
        {
            // Places count from zero: the new product becomes the third, and those behind it move
            // down by one.
            Insert(Path.Combine(tables, "shop.json"), "stores.1.products", 2,
                """{ "number": 900, "gives": { "tea": 1 }, "for": { "coin": 1 } }""");
            Insert(Path.Combine(tables, "quests", "101-first-light.json"), "quests", 0,
                """{ "number": 900, "name": "前夜", "sub": "", "level": 1, "fight": ["baribori"] }""");
        });
        await Restart();
        await player.Login();

        // Proves that the changed table was loaded; otherwise the checks below could pass on the
        // old one.
        Assert.Equal("前夜", QuestMaster.GetAllValues().First(one => one.ChapterId == 101).Name);
        Assert.Equal([quest], player.Records["questLogs"]!.Select(log => QuestMaster.Find((int)log.First!["questId"]!)!.Name));
        await player.Refused("/api/shop/product/buy", new { productId = FindFood().ProductId, quantity = 1 });
        // A bought-up count that had slipped to a neighbouring product would show as a refusal
        // here.
        foreach (var other in ShopMaster.FindStore(1)!.Products
            .Where(other => other.Product.ObjectId != Food && other.Currency.ObjectId == Coin).Take(5))
        {
            await player.Post("/api/shop/product/buy", new { productId = other.ProductId, quantity = 1 });
        }
    }

    /// <summary>A run that is under way when the number of stops changes could not reach the last boss.</summary>
    [Fact]
    public async Task ARoguelikeRunStillLeadsToItsLastBoss()
    {
        var player = await CreatePlayer();
        await Enter();

        // The index ^1 is resolved before the insertion: among n stops it is n - 1, so the new
        // stop goes in just before the last, which stays last.
        Content = PackedGame.Pack(tables => Insert(Path.Combine(tables, "roguelike.json"), "stops", ^1,
            """{ "town": "楽屋口", "text": "", "fights": [{ "name": "留守番", "fight": ["hiyaase"] }] }"""));
        await Restart();

        Json.Same((int)BattleType.Boss, (await Enter())["events"]!.Last!["battleType"]);

        async Task<JToken> Enter() => (await player.Post("/api/unexplored/start", new { unexploredId = 1 }))["data"]!["mapDatas"]![0]!;
    }

    private static StoreProduct FindFood() => ShopMaster.FindStore(1)!.Products.Single(product => product.Product.ObjectId == Food);

    private static void Insert(string file, string list, Index place, string row)
    {
        var table = JObject.Parse(File.ReadAllText(file));
        var rows = (JArray)table.SelectToken(list)!;
        rows.Insert(place.GetOffset(rows.Count), JObject.Parse(row));
        File.WriteAllText(file, table.ToString());
    }
}
