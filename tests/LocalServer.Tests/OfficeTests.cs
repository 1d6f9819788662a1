/*
 * Tests the office through its requests: rewards that come with time, products, visitors, and the
 * look and guests of the room. Requests change the state, and the checks read it from
 * player.Records or from a fresh answer. Time passes only where a test moves Clock, and Prepare
 * gives the coins that purchases need.
 */
namespace Quillfen.Tests;

public class OfficeTests : ServerTest
{
    private const int Coin = 20, Porch = 1, MorningRecord = 21, MarchRecord = 22, CafeWallpaper = 31, Room = 1;
    private const int MorningRecordItem = 501, CafeWallpaperItem = 512;

    [Fact]
    public async Task ATimeRewardIsReadyAtOnceAndThenEveryFewHoursAndTheOfficeGrows()
    {
        var player = await CreatePlayer();
        // Each round takes a reward, is refused a second one at the same hour, and moves the clock
        // eight hours, after which the next is ready. Three rewards bring the office to level 2.
        for (var taken = 1; taken <= 3; taken++)
        {
            var coins = player.CountItem(Coin);
            var rewards = (await player.Post("/api/office/time/reward"))["rewards"]!;
            // Only the first entry with coins is added, so the check also fails if coins come in a
            // second entry.
            Assert.Equal(coins + (int)rewards.First(reward => (int)reward["objectId"]! == Coin)["objectValue"]!, player.CountItem(Coin));
            await player.Refused("/api/office/time/reward");
            Clock.Move(TimeSpan.FromHours(8));
        }

        Json.Same(2, player.Records["userOffice"]!["nowOfficeLevel"]);
        Json.Same(2, (await player.Get("/api/office/get"))["users"]!["userOffice"]!["nowOfficeLevel"]);
        Assert.True((bool)player.Records["missions"]!["5002"]!["isCleared"]!);
    }

    [Fact]
    public async Task AnExtensionIsBoughtOnceAndMakesRoomForSidekicks()
    {
        var player = await CreatePlayer();
        await Prepare(player, records => records.Items.Put(Coin, new HeldItem { ItemId = Coin, Value = 50_000 }));
        Json.Same(0, player.Records["salesSlots"]!["1"]!["nowSidekickSlotValue"]);
        await player.Refused("/api/office/product/buy", new { productId = MarchRecord, quantity = 1 });
        // One porch costs 2,000, as the balance below shows, so two would be affordable: it is the
        // quantity that is refused.
        await player.Refused("/api/office/product/buy", new { productId = Porch, quantity = 2 });

        await player.Post("/api/office/product/buy", new { productId = Porch, quantity = 1 });
        await player.Refused("/api/office/product/buy", new { productId = Porch, quantity = 1 });

        // 50,000 less one payment of 2,000; the refused requests before and after must not have
        // taken anything.
        Assert.Equal(48_000, player.CountItem(Coin));
        Json.Same(1, player.Records["userOffice"]!["nowSidekickCount"]);
        Json.Same(1, player.Records["salesSlots"]!["1"]!["nowSidekickSlotValue"]);
    }

    [Fact]
    public async Task AnEventsVisitorComesEveryOtherDay()
    {
        var player = await CreatePlayer();
        var visits = new List<bool>();
        for (var day = 0; day < 4; day++)
        {
            Clock.Move(TimeSpan.FromDays(1));
            await player.Login();
            // A missing, null or empty list counts as a day without a visitor.
            visits.Add(player.Records["userOfficeRoom"]!["1"]!["eventRoomCharacters"] is JArray { Count: > 0 });
        }

        // The first day sets the rhythm, so the test holds on whichever day it starts: true,
        // false, true, false passes, and so does its opposite. Two equal days in a row fail.
        Assert.Equal([visits[0], !visits[0], visits[0], !visits[0]], visits);
    }

    [Fact]
    public async Task TheRoomShowsWhatAndWhomThePlayerHas()
    {
        var player = await CreatePlayer();
        await Prepare(player, records => records.Items.Put(Coin, new HeldItem { ItemId = Coin, Value = 50_000 }));
        var wallpaper = new { roomId = Room, bg = "bg_office_cafe" };
        // The same request is refused before the wallpaper is bought and accepted afterwards, so
        // owning it makes the difference.
        await player.Refused("/api/office/bg/save", wallpaper);
        await player.Post("/api/office/product/buy", new { productId = CafeWallpaper, quantity = 1 });
        await player.Post("/api/office/bg/save", wallpaper);
        await player.Post("/api/office/product/buy", new { productId = MorningRecord, quantity = 1 });
        await player.Post("/api/office/bgm/save", new { roomId = Room, bgm = "bgm_home_day" });

        // After a restart and a new login, the purchases and the chosen music must come from what
        // the server stored.
        await Restart();
        await player.Login();
        Assert.Equal(1, player.CountItem(CafeWallpaperItem));
        Assert.Equal(1, player.CountItem(MorningRecordItem));
        Json.Same("bgm_home_day", player.Records["userOfficeRoom"]!["1"]!["bgmAddress"]);

        var heroes = player.Records["cards"]!.Children<JProperty>().Select(card => int.Parse(card.Name)).Take(4).ToArray();
        // One hero can't stand in the room twice; four different ones are accepted, and their
        // order is kept.
        await player.Refused("/api/office/character/save", new { roomId = Room, heroCardIds = new[] { heroes[0], heroes[0] } });
        await player.Post("/api/office/character/save", new { roomId = Room, heroCardIds = heroes });
        Assert.Equal(heroes, player.Records["userOfficeRoom"]!["1"]!["roomCharacters"]!.Values<int>());
        Json.Same("bg_office_cafe", player.Records["userOfficeRoom"]!["1"]!["bgAddress"]);
        // A list with only the id 0 clears the room instead of being refused as an unknown hero.
        await player.Post("/api/office/character/save", new { roomId = Room, heroCardIds = new[] { 0 } });
        Assert.Empty(player.Records["userOfficeRoom"]!["1"]!["roomCharacters"]!);
    }
}
