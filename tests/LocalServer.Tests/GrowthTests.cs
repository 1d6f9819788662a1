/*
 * Checks how heroes grow: promotion to the next rank, relations with sidekicks, skills learned
 * from them and cards drawn from a gacha. The tests take the pair in the first place of the
 * player's first team, give it what it needs through Prepare where the player's own stock is too
 * small, and send the request. They then read the outcome from the records that the answer has
 * updated, so the order of request and check matters.
 */
using Quillfen.Game.Data;

namespace Quillfen.Tests;

public class GrowthTests : ServerTest
{
    private const int Candy = 11, Tea = 30;

    [Fact]
    public async Task AHeroReachesTheNextRankAndKeepsItsPlaces()
    {
        var player = await CreatePlayer();
        var hero = (int)player.Records["teams"]!["1"]!["positions"]![0]!["heroCardId"]!;
        // Before Grow the hero lacks what the next rank asks for. Once the level and the items are
        // there, the same request is accepted below.
        await player.Refused("/api/user/card/promotion", new { heroCardId = hero });
        await Grow(player, hero);
        var level = (int)player.Records["cards"]![$"{hero}"]!["level"]!;

        var after = (await player.Post("/api/user/card/promotion", new { heroCardId = hero }))["afterCard"]!;

        // The next rank is a card of its own, numbered one higher, and it takes over the level
        // reached. The old card stays in the records but is no longer active.
        Assert.Equal((hero + 1, level), ((int)after["heroCardId"]!, (int)after["level"]!));
        Assert.False((bool)player.Records["cards"]![$"{hero}"]!["isActive"]!);
        Json.Same(after, player.Records["cards"]![$"{hero + 1}"]);
        // Team and support must point to the new card, since the old one is inactive. The quest at
        // the end shows that the team can still be played with.
        Json.Same(hero + 1, player.Records["teams"]!["1"]!["positions"]![0]!["heroCardId"]);
        Json.Same(hero + 1, player.Records["support"]!["1"]!["supportCards"]!["1"]!["heroCardId"]);
        await player.Play(101001);
    }

    [Fact]
    public async Task ARelationGrowsWithEveryCup()
    {
        var player = await CreatePlayer();
        var pair = player.Records["teams"]!["1"]!["positions"]![0]!;
        var (hero, sidekick) = ((int)pair["heroCardId"]!, (int)pair["sidekickCardId"]!);
        var tea = player.CountItem(Tea);
        await player.Post("/api/user/card/cooperation",
            new { heroCardId = hero, sidekickCardId = sidekick, items = new[] { new { itemId = Tea, value = tea } } });

        Assert.Equal(0, player.CountItem(Tea));
        // Relations belong to the characters, not to the rank of their cards, so the last digit is
        // cut off: 1013 / 10 gives 101. A promotion therefore keeps the relation.
        var relation = player.Records["favorabilities"]![$"{hero / 10}>{sidekick / 10}"]!;
        Assert.Equal(tea, (int)relation["totalExp"]!);
        Assert.True((int)relation["favorability"]! > 1);
    }

    [Fact]
    public async Task WhatASidekickTeachesCountsAsLearned()
    {
        const int mission = 2009, enough = 100_000;
        var player = await CreatePlayer();
        // Enough for the relation to reach the levels at which a skill is taught, which the
        // player's own tea is not relied on for.
        await Prepare(player, records => records.Items.Put(Tea, new() { ItemId = Tea, Value = enough }));
        var pair = player.Records["teams"]!["1"]!["positions"]![0]!;
        await player.Post("/api/user/card/cooperation",
            new { heroCardId = pair["heroCardId"], sidekickCardId = pair["sidekickCardId"], items = new[] { new { itemId = Tea, value = enough } } });

        Assert.NotEmpty(player.Records["equipableSkills"]!);
        Assert.True((bool)player.Records["missions"]![$"{mission}"]!["isCleared"]!);
    }

    /// <summary>Earlier versions didn't count it, and a hero learns a skill only once.</summary>
    [Fact]
    public async Task WhatWasLearnedBeforeItCountedIsCountedTheNextDay()
    {
        const int mission = 2009, hero = 101, skill = 20121;
        var player = await CreatePlayer();
        // Written straight into storage, past the request that would have counted it. The number
        // of the hero is the short one without the rank's digit, as in the relations.
        await Prepare(player, records => records.SkillRoutes.Put(hero, [new() { SkillId = skill }]));
        Clock.Move(TimeSpan.FromDays(1));
        await player.Login();

        Assert.True((bool)player.Records["missions"]![$"{mission}"]!["isCleared"]!);
    }

    [Fact]
    public async Task DrawingBringsCardsOrWhatTheyBecome()
    {
        var player = await CreatePlayer();
        var (cards, tickets) = (Count(), player.CountItem(10));
        var drawn = new List<JToken>();
        for (var i = 0; i < tickets; i++)
        {
            drawn.AddRange((await player.Post("/api/gacha/execute", new { gachaId = 1, priceId = 3 }))["gacha"]!);
        }

        // The tickets are used up, so one more draw must fail. Refused leaves Records alone, and
        // the counts below still describe the draws before.
        await player.Refused("/api/gacha/execute", new { gachaId = 1, priceId = 3 });

        Assert.Equal(tickets, drawn.Count);
        // A new card adds a row to one of the two tables, while a duplicate becomes something else
        // and adds none. With 10 draws and 3 duplicates the count would grow by 7.
        Assert.Equal(cards + drawn.Count(one => one["duplicate"]!.Type == JTokenType.Null), Count());
        var list = (await player.Get("/api/gacha/list"))["list"]!;
        Assert.Equal(tickets, (int)list.Single(one => (int)one["gachaId"]! == 1)["drawCount"]!);
        using var page = await Device().Ask(HttpMethod.Get, "/api/gacha/probs/2");
        Assert.Contains("★", await page.Content.ReadAsStringAsync());

        int Count() => player.Records["cards"]!.Count() + player.Records["sidekicks"]!.Count();
    }

    /// <summary>Brings a hero to its last level, and gives the player what the next rank costs.</summary>
    private async Task Grow(Caller player, int hero)
    {
        // The costs of the next rank are put in together with the candy, but the request below
        // offers the candy alone, so the rest is still there for the promotion.
        await Prepare(player, records =>
        {
            foreach (var cost in CardMaster.Find(hero)!.RankUpItems.Append(new() { ItemId = Candy, Value = 100_000 }))
            {
                records.Items.Put(cost.ItemId, new HeldItem { ItemId = cost.ItemId, Value = cost.Value });
            }
        });
        await player.Post("/api/user/card/strengthen", new { heroCardId = hero, items = new[] { new { itemId = Candy, value = 100_000 } } });
    }
}
