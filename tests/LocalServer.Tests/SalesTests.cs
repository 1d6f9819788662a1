/*
 * Sends heroes and sidekicks to jobs through the sales requests of a local server, and checks the
 * pay, the experience, the closeness of a pair, repeated jobs, tickets and bought slots. A test
 * gets a player from CreatePlayer, starts a job, moves Clock instead of waiting, ends the job and
 * compares the answer with the player's records. Order builds the body alone, so that a start
 * which has to be refused can be sent with it, while Start posts it. Cards and Slot read
 * player.Records, so they have to be called after the request whose outcome is wanted.
 */
using Quillfen.Game.Data;
using Quillfen.LocalServer.Rules;

namespace Quillfen.Tests;

/// <summary>Heroes at work in town.</summary>
public class SalesTests : ServerTest
{
    /// <summary>
    /// Moving the clock by Seconds is enough to end the job SalesId. Pay is its reward in coins
    /// before the share and the bonus of the result come in.
    /// </summary>
    private const int Coin = 20, Ticket = 260, SalesId = 11, Seconds = 1800, Pay = 300, FirstExtension = 1;

    [Fact]
    public async Task ThoseAtWorkComeHomeWithTheirPay()
    {
        var player = await CreatePlayer();
        var (heroes, sidekick) = (Cards(player, "heroCardId"), Cards(player, "sidekickCardId")[0]);
        // A sidekick can't go along until FirstExtension is bought. After the purchase the same
        // hero and sidekick go, even with a second hero beside them.
        await player.Refused("/api/sales/start", Order(1, [heroes[0]], [sidekick]));
        await player.Post("/api/office/product/buy", new { productId = FirstExtension, quantity = 1 });
        await Start(player, 1, [heroes[0], heroes[1]], [sidekick]);
        // heroes[1] is at work in slot 1 already, so slot 2 can't have that hero. Slot 1 can't be
        // ended either, because the clock hasn't moved since the start.
        await player.Refused("/api/sales/start", Order(2, [heroes[1]], []));
        await player.Refused("/api/sales/end", new { slotId = 1 });

        Clock.Move(TimeSpan.FromSeconds(Seconds));
        // Counted right before the end, so that the difference is what this one job paid.
        var coins = player.CountItem(Coin);
        var result = (await player.Post("/api/sales/end", new { slotId = 1 }))["salesResult"]!;

        // The type of the result varies, so the expected range follows it: type 3 doubles 300 to
        // 600 and allows 630 to 900 coins, type 2 allows 472.5 to 675, and the others 315 to 450.
        var share = (int)result["type"]! switch { 3 => 2, 2 => 1.5, _ => 1 };
        Assert.InRange(player.CountItem(Coin) - coins, Pay * share * 1.05, Pay * share * 1.5);
        Assert.Equal([heroes[0], heroes[1]], result["members"]!.Values<int>());
        Assert.All(heroes[..2], hero => Assert.True((int)player.Records["cards"]![$"{hero}"]!["totalExp"]! >= 10));
        var pair = result["relationGetPair"]!;
        // Closeness is kept under the card ids divided by 10, hero first: the cards 1183 and 2171
        // would share the key 118>217. The hero is taken from the answer, as either of the two may
        // have been paired.
        var relation = player.Records["favorabilities"]![$"{(int)pair["heroCardId"]! / 10}>{sidekick / 10}"]!;
        Json.Same(pair["getRelationValue"], relation["totalExp"]);
        // Ending empties the slot but remembers the job as the previous one. An empty slot can't
        // be ended again.
        Assert.Equal((0, SalesId), Slot(player, 1));
        await player.Refused("/api/sales/end", new { slotId = 1 });
    }

    /// <summary>No team can pair them, so nothing would come of it.</summary>
    [Fact]
    public async Task AHeroAndTheSidekickWhoIsThatHeroGrowNoCloser()
    {
        const int kuro = 1183, kuroAsCat = 2171;
        var player = await CreatePlayer();
        await Prepare(player, records =>
        {
            records.Heroes.Put(kuro, new UserHeroCard { CardId = kuro, Level = 1 });
            records.Sidekicks.Put(kuroAsCat, new UserSidekickCard { CardId = kuroAsCat });
        });
        await player.Post("/api/office/product/buy", new { productId = FirstExtension, quantity = 1 });
        await Start(player, 1, [kuro], [kuroAsCat]);
        Clock.Move(TimeSpan.FromSeconds(Seconds));
        var result = (await player.Post("/api/sales/end", new { slotId = 1 }))["salesResult"]!;
        Assert.Equal(JTokenType.Null, result["relationGetPair"]!.Type);
        // Not even a record with nothing in it may have been made for the two.
        Assert.Null(player.Records["favorabilities"]!["118>217"]);
    }

    [Fact]
    public async Task TheSameGoAgainUnlessTheyAreElsewhere()
    {
        var player = await CreatePlayer();
        var heroes = Cards(player, "heroCardId");
        await Start(player, 1, [heroes[0]], []);
        await Start(player, 2, [heroes[1]], []);
        Clock.Move(TimeSpan.FromSeconds(Seconds));
        Assert.Equal(2, (await player.Post("/api/sales/end/all", new { slotIds = new[] { 1, 2 } }))["salesResults"]!.Count());
        // heroes[1] did the last job of slot 2 and now works in slot 1. That leaves slot 2 nobody
        // to repeat its job with, and slot 1, being busy, isn't listed at all.
        await Start(player, 1, [heroes[1]], []);

        var repeats = (await player.Get("/api/sales/start/all/team"))["restartMembers"]!;
        Json.Same(new JObject { ["2"] = new JArray() }, repeats);
        await player.Refused("/api/sales/start/all", new { slotIds = new[] { 2 } });
        // Cancelling sets heroes[1] free, so the repeat that was just refused now succeeds.
        await player.Post("/api/sales/cancel", new { slotId = 1 });
        await player.Post("/api/sales/start/all", new { slotIds = new[] { 2 } });

        // The cancelled slot 1 still knows its previous job. Slot 2 is at work again and has the
        // same job as its previous one.
        Assert.Equal(((0, SalesId), (SalesId, SalesId)), (Slot(player, 1), Slot(player, 2)));
        // No time has passed since the repeat. Unlike a single end, ending several isn't refused
        // then, but gives an empty list.
        Assert.Empty((await player.Post("/api/sales/end/all", new { slotIds = new[] { 2 } }))["salesResults"]!);
    }

    [Fact]
    public async Task ATeamThatWasInTwoSlotsGoesAgainOnTheLaterOfItsJobs()
    {
        var player = await CreatePlayer();
        var hero = Cards(player, "heroCardId")[0];
        foreach (var slot in new[] { 1, 2 })
        {
            await Start(player, slot, [hero], []);
            Clock.Move(TimeSpan.FromSeconds(Seconds));
            await player.Post("/api/sales/end", new { slotId = slot });
        }

        var repeats = (await player.Get("/api/sales/start/all/team"))["restartMembers"]!;
        // Both slots had the same hero, who can go just once: slot 1 is listed with nobody, slot 2
        // with one member.
        Assert.Equal((0, 1), (repeats["1"]!.Count(), repeats["2"]!.Count()));
    }

    /// <summary>
    /// A whole reward has to come out exactly. If 1.25 becomes 2 in one case of four and 1
    /// otherwise, the mean of 4000 draws strays by about 0.007, so a margin of 0.1 doesn't fail by
    /// bad luck.
    /// </summary>
    [Theory]
    [InlineData(315, 315, 315)]
    [InlineData(1.25, 1.15, 1.35)]
    public void AFractionOfARewardIsPaidByChance(double reward, double least, double most) =>
        Assert.InRange(Enumerable.Range(0, 4000).Average(_ => Luck.Round((decimal)reward)), least, most);

    [Fact]
    public async Task TicketsBringThemHomeEarlier()
    {
        var player = await CreatePlayer();
        await Start(player, 1, [Cards(player, "heroCardId")[0]], []);
        var use = new { slotId = 1, items = new[] { new { itemId = Ticket, value = 1 } } };
        await player.Post("/api/sales/ticket", use);
        // One ticket has used up the waiting time, so a second is refused, and the end succeeds
        // although the clock never moved.
        await player.Refused("/api/sales/ticket", use);
        await player.Post("/api/sales/end", new { slotId = 1 });
    }

    [Fact]
    public async Task AFurtherSlotOpensOnce()
    {
        var player = await CreatePlayer();
        await player.Refused("/api/sales/slot/buy", new { salesSlotBuyId = 3 });
        // The same purchase goes through below, once the player holds 25 tickets.
        await player.Refused("/api/sales/slot/buy", new { salesSlotBuyId = 5 });
        await Prepare(player, records => records.Items.Put(Ticket, new HeldItem { ItemId = Ticket, Value = 25 }));

        await player.Post("/api/sales/slot/buy", new { salesSlotBuyId = 5 });
        await player.Refused("/api/sales/slot/buy", new { salesSlotBuyId = 5 });

        // The purchase costs 10 of the 25 tickets, and the refused second one takes nothing.
        Assert.Equal(15, player.CountItem(Ticket));
        Json.Same(new JArray(5), player.Records["salesSlotConditions"]);
        // The purchase with the id 5 is what opens slot 3.
        await Start(player, 3, [Cards(player, "heroCardId")[0]], []);
    }

    private static Task Start(Caller player, int slot, int[] heroes, int[] sidekicks) =>
        player.Post("/api/sales/start", Order(slot, heroes, sidekicks));

    private static object Order(int slot, int[] heroes, int[] sidekicks) =>
        new { salesId = SalesId, slotId = slot, member = heroes, sidekickMember = sidekicks };

    /// <summary>
    /// A card id of 0 marks an empty place and is left out, so an index here counts the cards in
    /// team 1 and not its places.
    /// </summary>
    private static int[] Cards(Caller player, string kind) =>
        [.. player.Records["teams"]!["1"]!["positions"]!.Select(place => (int)place[kind]!).Where(card => card != 0)];

    private static (int Now, int Before) Slot(Caller player, int slot) =>
        ((int)player.Records["salesSlots"]![$"{slot}"]!["salesId"]!, (int)player.Records["salesSlots"]![$"{slot}"]!["prevSalesId"]!);
}
