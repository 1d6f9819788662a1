/*
 * Draws from several gachas and compares what the answers announce with what the player holds
 * afterwards. The two tests about drawing use DrawTens, which pays in the currency first, draws a
 * number of times and reports by how much one watched item has grown. The other two look at the
 * banners on the home screen and at the page with the rates.
 */
using Quillfen.Game.Data;

namespace Quillfen.Tests;

public class GachaTests : ServerTest
{
    private const int PaidSpark = 1, Coin = 20, FriendPoint = 42;

    [Fact]
    public async Task DuplicateHeroesRaiseTheirSealAndThenBringCoins()
    {
        // More draws than all the seals of the pool have levels.
        var (player, drawn, coins) = await DrawTens(gachaId: 4, PaidSpark, times: 30, Coin);
        // A draw that is no duplicate has nothing at this path or a JSON null, and OfType drops
        // both. A lookup gives an empty sequence for a missing kind, so the assertions fail
        // cleanly, without a missing key.
        var gains = drawn.Select(one => one.SelectToken("duplicate.duplicate")).OfType<JObject>()
            .ToLookup(gain => (CardType)(int)gain["type"]!);

        // Holds because each such gain is worth one level and the player's cards start without
        // any.
        Assert.Equal(player.Records["cards"]!.Values().Sum(card => (int)card["sealLevel"]!), gains[CardType.SealExp].Count());
        Assert.All(gains[CardType.SealExp], gain => Assert.Equal(1, (int)gain["value"]!));
        Assert.NotEmpty(gains[CardType.Item]);
        Assert.Equal(coins, gains[CardType.Item].Sum(gain => (int)gain["value"]!));
        Assert.All(drawn, one => Assert.Equal(CardMaster.Find((int)one["id"]!)!.Rarity == 5,
            (string)one["timelines"]![0]! == "gacha_entrance_top"));
    }

    [Fact]
    public async Task ItemsThatAreDrawnArrive()
    {
        const int candy = 11;
        var (_, drawn, gained) = await DrawTens(gachaId: 3, FriendPoint, times: 20, candy);

        Assert.True(gained > 0);
        Assert.Equal(gained, drawn.Where(one => (int)one["type"]! == (int)CardType.Item
            && (int)one["id"]! == candy).Sum(one => (int)one["value"]!));
    }

    [Fact]
    public async Task TheHomeAnnouncesAGachaUntilItEnds()
    {
        const int fireworks = 2;
        var player = await CreatePlayer();
        Assert.Contains(fireworks, await FindAnnounced());

        // Moves by the difference, so the date is reached wherever the clock stands.
        Clock.Move(DateTimeOffset.Parse("2035-09-01T00:00:00+09:00") - Clock.GetUtcNow());
        Assert.DoesNotContain(fireworks, await FindAnnounced());

        // Banners that lead elsewhere give null and stay in the list, where they don't disturb the
        // search for a number.
        async Task<IEnumerable<int?>> FindAnnounced() => (await player.Get("/api/information/banner/get"))["banners"]!
            .Select(banner => (int?)banner.SelectToken("info.transition.gachaId"));
    }

    [Fact]
    public async Task TheRatesPageBeginsWithTheRarestAndMarksWhoIsFeatured()
    {
        using var answer = await Device().Ask(HttpMethod.Get, "/api/gacha/probs/2");
        var page = System.Net.WebUtility.HtmlDecode(await answer.Content.ReadAsStringAsync());

        Assert.Contains("</title><h2>★5 ヒーロー 3%</h2><ul><li>菊玉 せんこ 1.5%（出演率アップ）</li>", page);
        Assert.Contains("<h2>★3 相棒 7%</h2><ul><li>オキビ 3%（出演率アップ）</li>", page);
    }

    private async Task<(Caller Player, List<JToken> Drawn, int Gained)> DrawTens(int gachaId, int currency, int times, int watchedItem)
    {
        var player = await CreatePlayer();
        await Prepare(player, data => data.Items.Put(currency, new() { ItemId = currency, Value = 1000 * times }));
        // Counted after the currency has been put in and before the first draw, so the difference
        // comes from drawing alone.
        var (before, drawn) = (player.CountItem(watchedItem), new List<JToken>());
        for (var i = 0; i < times; i++)
        {
            drawn.AddRange((await player.Post("/api/gacha/execute", new { gachaId, priceId = 2 }))["gacha"]!);
        }

        return (player, drawn, player.CountItem(watchedItem) - before);
    }
}
