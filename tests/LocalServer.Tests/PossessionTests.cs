/*
 * Tests what requests add to and take from a player's belongings: purchases, messages, exchanges,
 * stamina, missions, seals and paid receipts. Most tests create a player, bring the stored records
 * into the needed state with Prepare, send requests and compare answers with player.Records.
 * Time-bound rules are tested by moving Clock. Many tests send a request again or go one step too
 * far, to show that nothing is granted twice. Bring and TellRewards serve several tests, the
 * latter turning rewards into short texts that are easy to compare.
 */
using Quillfen.LocalServer.Rules;
using Quillfen.Game.Data;

namespace Quillfen.Tests;

/// <summary>What players take, buy and use up.</summary>
public class PossessionTests : ServerTest
{
    private const int Coin = 20, Food = 250;

    [Fact]
    public async Task ARequestThatIsSentAgainIsDoneOnce()
    {
        var player = await CreatePlayer();
        var purchase = new { productId = 1001, quantity = 1 };
        var coins = player.CountItem(Coin);

        var first = await player.Post("/api/shop/product/buy", purchase, "one");
        var again = await player.Post("/api/shop/product/buy", purchase, "one");
        // Measured after both requests marked "one". Had both been carried out at a price p, this
        // would be 2p, and the check after "two" would expect 4p to be gone where only 3p is.
        var once = coins - player.CountItem(Coin);
        await player.Post("/api/shop/product/buy", purchase, "two");

        Json.Same(first, again);
        Assert.True(once > 0);
        Assert.Equal(coins - 2 * once, player.CountItem(Coin));
    }

    /// <summary>The answer with the key of a new player can get lost as well.</summary>
    [Fact]
    public async Task APlayerIsCreatedOnce()
    {
        var profile = new { playerName = "ほのか", bodyTypeId = 1, voiceTypeId = 1, genderId = 1 };
        var first = await Device().Post("/api/user/create", profile, "one");
        // The profile is the same all three times, so the mark of the request decides: "one" again
        // gives the same key, "two" makes another player.
        Json.Same(first["key"], (await Device().Post("/api/user/create", profile, "one"))["key"]);
        Assert.NotEqual((string)first["key"]!, (string)(await Device().Post("/api/user/create", profile, "two"))["key"]!);
    }

    [Fact]
    public async Task APurchaseTellsWhatItChanged()
    {
        var player = await CreatePlayer();
        var coins = player.CountItem(Coin);
        var result = (await player.Post("/api/shop/product/buy", new { productId = 1001, quantity = 2 }))["buyResult"]!;

        var (reward, currency) = (result["rewardInfo"]!, result["currencyInfo"]!);
        // The answer must add up in itself, before plus reward being after, and the next check
        // holds it against what the player really has.
        Assert.Equal((int)reward["before"]! + (int)reward["reward"]!["objectValue"]!, (int)reward["after"]!);
        Assert.Equal(player.CountItem((int)reward["reward"]!["objectId"]!), (int)reward["after"]!);
        Assert.Equal(coins - (int)currency["currency"]!["objectValue"]!, player.CountItem(Coin));
        Json.Same(2, player.Records["shopProducts"]!["1001"]!["exchangedCount"]);
    }

    [Fact]
    public async Task AMessageIsReceivedOnce()
    {
        var player = await CreatePlayer();
        var messages = ((JObject)player.Records["messages"]!).Properties().ToList();
        var reward = messages[0].Value["reward"]!;
        Assert.StartsWith("きらめき ×150\n", (string)messages[0].Value["body"]!);
        var before = player.CountItem((int)reward["objectId"]!);

        var taken = await player.Post("/api/message/receive/", new { messageId = int.Parse(messages[0].Name) });

        Json.Same(reward["objectId"], Assert.Single(taken["rewards"]!)["objectId"]);
        Assert.Equal(before + (int)reward["objectValue"]!, player.CountItem((int)reward["objectId"]!));
        // A received message stays in the list, so the number of messages doesn't change.
        Assert.Equal(messages.Count, player.Records["messages"]!.Count());
        await player.Refused("/api/message/receive/", new { messageId = int.Parse(messages[0].Name) });

        // The first message is left out because it has been received already; each of the others
        // must bring one reward.
        var rest = messages.Skip(1).Select(message => int.Parse(message.Name)).ToArray();
        Assert.Equal(rest.Length, (await player.Post("/api/message/receive/all", new { messageIds = rest }))["rewards"]!.Count());
    }

    [Fact]
    public async Task WhatWasReceivedLastLeadsTheLogAndWhatWaitsKeepsItsOrder()
    {
        var player = await CreatePlayer();
        var given = Ids();
        // Of messages a, b, c, d, first b and then a is received. Expected is c, d, a, b: those
        // still waiting in their old order, then the received ones with the latest first.
        foreach (var id in new[] { given[1], given[0] })
        {
            // Without a step between them both messages would be received at the same time, and
            // their order would not be settled.
            Clock.Move(TimeSpan.FromMinutes(1));
            await player.Post("/api/message/receive/", new { messageId = id });
        }

        int[] expected = [.. given[2..], given[0], given[1]];
        Assert.Equal(expected, Ids());
        // The order must hold in the full records that a login brings, not only after the single
        // changes.
        await player.Login();
        Assert.Equal(expected, Ids());

        int[] Ids() => [.. ((JObject)player.Records["messages"]!).Properties().Select(message => int.Parse(message.Name))];
    }

    /// <summary>Pieces and a level of its seal for a hero, a heart for a sidekick.</summary>
    [Theory]
    [InlineData(ResourceObjectType.HeroCard, "Item 10, SealExp 5")]
    [InlineData(ResourceObjectType.SidekickCard, "Item 1")]
    public async Task ACharacterWhoIsHereAlreadyBringsTheSameHoweverItComes(ResourceObjectType type, string expected)
    {
        const int gacha = 2;
        var player = await CreatePlayer();
        var offer = (await player.Get("/api/gacha/list"))["list"]!.SelectMany(one => one["limitCharacters"]!)
            .First(one => (int)one["rewardType"]! == (int)type);
        var (card, price) = ((int)offer["objectId"]!, (int)offer["price"]!);
        // Points for exactly two exchanges are stored, and message 1 gets the same card as its
        // reward. The card thus comes three times: first as itself, then twice as what replaces
        // it, once by exchange and once by message.
        await Prepare(player, records =>
        {
            records.Draws.Value[gacha] = 2 * price;
            var message = records.Messages.Find(1)!;
            message.Reward = new Reward(type, card, 1);
        });
        var exchange = new { gachaId = gacha, product = new { rewardType = (int)type, objectId = card } };
        Assert.Equal($"{type} 1", TellRewards(await player.Post("/api/gacha/exchange/card", exchange)));

        Assert.Equal(expected, TellRewards(await player.Post("/api/gacha/exchange/card", exchange)));
        // The next seal level needs more, so "SealExp 5" becomes "SealExp 15". The sidekick's text
        // has no 5 and stays as it is.
        Assert.Equal(expected.Replace("5", "15"), TellRewards(await player.Post("/api/message/receive/", new { messageId = 1 })));
        // A sidekick isn't listed among the cards, so the lookup gives null instead of a seal
        // level.
        Assert.Equal(type == ResourceObjectType.HeroCard ? 2 : null, (int?)player.Records["cards"]![$"{card}"]?["sealLevel"]);
    }

    [Fact]
    public async Task ReceivingAllSkipsAnExpiredMessage()
    {
        var player = await CreatePlayer();
        var ids = ((JObject)player.Records["messages"]!).Properties().Select(message => int.Parse(message.Name)).ToArray();
        // The message runs out five minutes from now, and the clock then moves ten, so it has
        // expired when all are received. Its id is still sent: it must be skipped without failing
        // the rest.
        await Prepare(player, records =>
        {
            var expired = records.Messages.Find(ids[0])!;
            expired.ReceiveLimitAt = JapanTime.ToDisplay(Clock.GetUtcNow().AddMinutes(5));
        });
        Clock.Move(TimeSpan.FromMinutes(10));

        Assert.Equal(ids.Length - 1, (await player.Post("/api/message/receive/all", new { messageIds = ids }))["rewards"]!.Count());
    }

    [Fact]
    public async Task StaminaIsSpentAndComesBack()
    {
        var player = await CreatePlayer();
        await player.Play(101001);
        // With the highest rank there is no further one that fills it up.
        await Prepare(player, records =>
        {
            records.Profile.Value.UserRank = 100;
            // A fresh record drops what the first quest cost, so only the second quest counts
            // below.
            records.Stamina.Value = new StaminaRecord();
        });
        await player.Play(101002);
        var missing = Missing();
        // At least 1 must be missing for the step back by one to be seen, and at most 9 so that
        // the meal's 10 leaves something over.
        Assert.InRange(missing, 1, 9);

        // One point returns every 480 seconds. If 5 were missing, 4 are now, and the meal of 10
        // leaves 6 over.
        Clock.Move(TimeSpan.FromSeconds(480));
        await player.Login();
        Assert.Equal(missing - 1, Missing());
        await player.Post("/api/user/stamina/repair", new { items = new[] { new { itemId = Food, value = 1 } } });
        Json.Same("", player.Records["stamina"]!["repairAt"]);
        Assert.Equal(10 - (missing - 1), (int)player.Records["stamina"]!["overValue"]!);

        // Counts the missing points from the time at which all are back, rounded up: 960 seconds
        // are 2 points, 961 are 3. It can only be called while repairAt holds a time, since Parse
        // throws otherwise.
        int Missing() => (int)Math.Ceiling((DateTimeOffset.Parse((string)player.Records["stamina"]!["repairAt"]!) - Clock.GetUtcNow()) / TimeSpan.FromSeconds(480));
    }

    [Fact]
    public async Task EachOfSeveralRanksReachedAtOnceBringsItsStamina()
    {
        var player = await CreatePlayer();
        // Only the experience is raised, not the rank, so the next quest has to carry the player
        // over several ranks at once.
        await Prepare(player, records => records.Profile.Value.UserTotalExp = UserRankMaster.Find(4)!.TotalExp);

        await player.Play(101001);

        Json.Same(4, player.Records["profile"]!["userRank"]);
        // On the way from rank 1 to 4 the surplus is the sum of the maxima of ranks 1, 2 and 3;
        // that of rank 4 isn't part of it.
        Json.Same(Max(1) + Max(2) + Max(3), player.Records["stamina"]!["overValue"]);

        static int Max(int rank) => UserRankMaster.Find(rank)!.MaxStamina;
    }

    [Fact]
    public async Task AMealThatBringsAllStaminaBackLeavesNothingMissing()
    {
        const int boxLunch = 252, rankWith57 = 8;
        var player = await CreatePlayer();
        await Prepare(player, records =>
        {
            records.Profile.Value.UserRank = rankWith57;
            // 57 points at 480 seconds each make 27,360 seconds, so the whole stamina of this rank
            // is missing. One box lunch must bring back all of it, with no rest from rounding or
            // passing time.
            records.Stamina.Value = new StaminaRecord { RepairAt = $"{Clock.GetUtcNow().AddSeconds(57 * 480):O}" };
            records.Items.Put(boxLunch, new() { ItemId = boxLunch, Value = 1 });
        });

        await player.Post("/api/user/stamina/repair", new { items = new[] { new { itemId = boxLunch, value = 1 } } });

        Json.Same("", player.Records["stamina"]!["repairAt"]);
    }

    [Fact]
    public async Task AMissionGivesItsRewardOnce()
    {
        var player = await CreatePlayer();
        // This mission is cleared for a new player without any quest, so its reward can be taken
        // at once, but only once.
        Assert.True((bool)player.Records["missions"]!["1001"]!["isCleared"]!);
        Assert.Single((await player.Post("/api/mission/end", new { missionId = 1001 }))["rewards"]!);
        await player.Refused("/api/mission/end", new { missionId = 1001 });

        await player.Play(101001);
        Json.Same(1, player.Records["missions"]!["1002"]!["progress"]);
        // Rewards can also be taken for whole groups; group 2 includes mission 2001, which must be
        // marked as received.
        var rewards = (await player.Post("/api/mission/end/groups", new { missionGroupIds = new[] { 2 } }))["rewards"]!;
        Assert.NotEmpty(rewards);
        Assert.True((bool)player.Records["missions"]!["2001"]!["isReceived"]!);
    }

    /// <summary>Told is what the seal had room for, then, for the hero once more, and coins in place of either once it is complete.</summary>
    [Theory]
    [InlineData(0, "SealExp 40", "Item 10, SealExp 29", 69)]
    [InlineData(700, "SealExp 40", "Item 10, SealExp 127", 867)]
    [InlineData(866, "SealExp 1", "Item 10, Item 1000", 867)]
    [InlineData(867, "Item 1000", "Item 10, Item 1000", 867)]
    public async Task ASealTakesWhatItHasRoomFor(int exp, string forTheMission, string forTheHero, int after)
    {
        const int mission = 3011, hero = 1013;
        var player = await CreatePlayer();
        await Prepare(player, data =>
        {
            // The level is worked out from the experience, so that the stored pair agrees from the
            // start.
            var (stored, message) = (data.Heroes.Find(hero)!, data.Messages.Find(1)!);
            (stored.SealLevel, stored.SealExp) = (SealExpMaster.CalculateLevelCondition(exp).ReachLevel, exp);
            message.Reward = new Reward(ResourceObjectType.HeroCard, hero, 1);
            // The mission is stored as cleared, so its reward can be taken without playing for it.
            data.Missions.Put(mission, new UserMission { MissionId = mission, Progress = 5, IsClearedOnServer = true });
        });

        // The seal is full at 867. From 700 the mission adds 40 and the hero 127, which is all
        // that is left. From 866 only 1 of the 40 fits, and the hero then brings coins. At 867
        // both bring coins. The hero's 10 pieces come in each case, and the mission is taken
        // first, so the order of these requests matters.
        Assert.Equal(forTheMission, TellRewards(await player.Post("/api/mission/end", new { missionId = mission })));
        Assert.Equal(forTheHero, TellRewards(await player.Post("/api/message/receive/", new { messageId = 1 })));
        Json.Same(after, player.Records["cards"]![$"{hero}"]!["sealExp"]);
    }

    [Fact]
    public async Task EveryDayBeginsAnewInJapan()
    {
        var player = await CreatePlayer();
        await player.Post("/api/mission/end", new { missionId = 1001 });
        var messages = player.Records["messages"]!.Count();
        // Still on the same day, so this is the counterpart to the answer after twelve hours.
        Assert.False((bool)(await player.Get("/api/user/relogin"))["isOverDay"]!);

        Clock.Move(TimeSpan.FromHours(12));
        var answer = await player.Get("/api/user/relogin");

        Assert.True((bool)answer["isOverDay"]!);
        Assert.True(answer["messages"]!.Count() > messages);
        Json.Same(2, player.Records["profile"]!["loginBonusCount"]);
        // The reward was taken yesterday, and the new day makes the mission open again.
        Assert.False((bool)player.Records["missions"]!["1001"]!["isReceived"]!);
    }

    /// <summary>
    /// What may be bought is asked before the payment. Afterwards everything arrives, with or without a birthday or an allowance.
    /// </summary>
    [Fact]
    public async Task AReceiptIsGrantedOnceWhoeverBringsIt()
    {
        const int sparks = 1;
        var (player, other) = (await CreatePlayer(), await CreatePlayer());
        var id = (int)(await Bring(player, "a"))["purchaseId"]!;
        // Bringing the same transaction again gives the same purchase number, so a lost answer
        // doesn't open a second purchase.
        Json.Same(id, (await Bring(player, "a"))["purchaseId"]);
        await BringInVain("a");
        await player.Post("/api/purchase/commit", new { purchaseId = id });
        // A repeated commit still tells the rewards, but the balance of 1,500 shows that they were
        // granted once.
        Assert.NotEmpty((await player.Post("/api/purchase/commit", new { purchaseId = id }))["rewards"]!);
        Assert.Equal(1500, player.CountItem(sparks));
        await BringInVain("a");

        await player.Post("/api/user/birthday", new { birthday = "2012-04-01" });
        var late = await player.Post("/api/purchase/commit", new { purchaseId = (int)(await Bring(player, "b"))["purchaseId"]! });
        // With the birthday set, nothing is left of the allowance, yet the second purchase arrives
        // in full: 1,500 and 1,500 make 3,000.
        Assert.Equal((3000, 0), (player.CountItem(sparks), (int)late["restValue"]!));
        await player.Refused("/api/purchase/commit", new { purchaseId = id + 2 });

        async Task BringInVain(string transactionId)
        {
            // Another player gets neither a confirmation nor a refusal: the answer says pending,
            // both before and after the owner's commit.
            var verdict = await Bring(other, transactionId);
            Assert.Equal((false, true), ((bool)verdict["confirmResult"]!, (bool)verdict["pending"]!));
        }
    }

    [Fact]
    public async Task WhatIsBoughtWithAWrongClockLeavesTheRestOfThisMonth()
    {
        var player = await CreatePlayer();
        await player.Post("/api/user/birthday", new { birthday = "2009-04-01" });
        var rest = await Buy("a");
        // Forty days are longer than any month, so the second purchase falls into a later one and
        // finds an allowance untouched by the first.
        Clock.Move(TimeSpan.FromDays(40));
        Assert.Equal(rest, await Buy("b"));
        Clock.Move(TimeSpan.FromDays(-40));

        // Back in the first month, only the first purchase may count. If the one from the later
        // month were taken off too, the rest would be smaller.
        Json.Same(rest, (await player.Get("/api/user/purchase/status"))["restValue"]);

        // Confirms first, because only that answer holds the purchase number that the commit
        // needs.
        async Task<int> Buy(string transactionId) => (int)(await player.Post(
            "/api/purchase/commit", new { purchaseId = (int)(await Bring(player, transactionId))["purchaseId"]! }))["restValue"]!;
    }

    /// <summary>
    /// Writes type and amount in the order of the answer, as in "Item 10, SealExp 5", so the
    /// expected texts depend on that order. Ids are left out: "Item 1000" doesn't tell which item
    /// it is.
    /// </summary>
    private static string TellRewards(JObject answer) => string.Join(", ", answer["rewards"]!.Select(one =>
        $"{(ResourceObjectType)(int)one["rewardType"]!} {one["objectValue"]}"));

    /// <summary>
    /// Product and receipt are the same in each call, so only the transaction id tells purchases
    /// apart.
    /// </summary>
    private static Task<JObject> Bring(Caller caller, string transactionId) => caller.Post(
        "/api/purchase/confirm/android", new { receipt = "{}", transactionId, productName = "com.quillfen.starvale.price004" });
}
