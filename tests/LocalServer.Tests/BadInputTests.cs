/*
 * Sends the server requests it has to turn down and checks that they come back as refusals, not as
 * errors or successes. One test sends a fixed list of bodies to a single player and compares the
 * records before and after. Another plays up to the point where a request is due, spoils one value
 * of it, and then sends the same request unspoilt. The rest cover callers without a player and
 * bodies of great length. Caller.Refused does the first check in most of them, since it fails the
 * test when the server accepts.
 */
namespace Quillfen.Tests;

public class BadInputTests : ServerTest
{
    private const string Progress = "/api/quest/event/progress";

    /// <summary>Everything here is refused with a message for the player and leaves no trace.</summary>
    private static readonly (string Path, string Body)[] Bad =
    [
        ("/api/nothing", "{}"),
        ("/api/team/save", "{"),
        ("/api/team/save", "[]"),
        ("/api/team/save", "{}"),
        ("/api/team/save", """{ "teams": { "teamId": 7, "teamName": "x", "positions": [] } }"""),
        ("/api/team/save", """{ "teams": { "teamId": 1, "teamName": "x", "positions": [{ "positionId": 1 }] } }"""),
        ("/api/team/save", Team("""{ "positionId": 1, "heroCardId": 1236 }""")),
        ("/api/team/save", Team("""{ "positionId": 1, "heroCardId": "many" }""")),
        ("/api/team/save", Team("""{ "positionId": 1, "heroCardId": 1013, "equipmentSkillIds": [4003001] }""")),
        ("/api/team/save/active", """{ "activeTeamId": 9 }"""),
        ("/api/user/edit", """{ "playerName": "あいうえおかきくけこさ", "bodyTypeId": 1, "voiceTypeId": 1, "genderId": 1 }"""),
        ("/api/user/edit", """{ "playerName": "あ", "bodyTypeId": 5, "voiceTypeId": 1, "genderId": 1 }"""),
        ("/api/user/home/character", """{ "cardType": 1, "stockId": 123 }"""),
        ("/api/user/tutorial/flag/key/set", """{ "tutorialFlag": 4000 }"""),
        ("/api/user/stamina/repair", """{ "items": [{ "itemId": 250, "value": 6 }] }"""),
        ("/api/user/stamina/repair", """{ "items": [{ "itemId": 250, "value": 0 }] }"""),
        ("/api/user/stamina/repair", """{ "items": [{ "itemId": 250, "value": -1 }] }"""),
        ("/api/user/stamina/repair", """{ "items": [{ "itemId": 250, "value": 99999999999 }] }"""),
        ("/api/user/stamina/repair", """{ "items": [{ "itemId": 20, "value": 1 }] }"""),
        ("/api/user/stamina/repair", """{ "items": [{ "itemId": 250, "value": 4 }, { "itemId": 250, "value": 4 }] }"""),
        ("/api/card/hero/visual", """{ "heroCardId": 1236, "visualType": 1, "skinId": 0 }"""),
        ("/api/card/hero/visual", """{ "heroCardId": 1013, "visualType": 0, "skinId": 0 }"""),
        ("/api/card/hero/visual", """{ "heroCardId": 1013, "visualType": 1, "skinId": 77 }"""),
        ("/api/support/save", """{ "supportGroupId": 1, "positionId": 3, "heroCardId": 1013, "sidekickCardId": 0, "equipmentSkillIds": [null], "useFanValue": -1, "useSealSkillEffect": true }"""),
        ("/api/friend/request/accept", """{ "playerId": 900005 }"""),
        ("/api/message/receive/", """{ "messageId": 99 }"""),
        ("/api/message/receive/all", """{ "messageIds": 1 }"""),
        ("/api/mission/end", """{ "missionId": 3001 }"""),
        ("/api/shop/product/buy", """{ "productId": 1, "quantity": 1 }"""),
        ("/api/shop/product/buy", """{ "productId": 1001, "quantity": 0 }"""),
        ("/api/shop/product/buy", """{ "productId": 1001, "quantity": 9999 }"""),
        ("/api/shop/product/buy", """{ "productId": 1001, "quantity": 4294968 }"""), // in 32 bits the price would be 704
        ("/api/shop/exchange/gc", """{ "items": [{ "itemId": 2, "value": 1 }] }"""),
        ("/api/quest/start", """{ "questId": 105006 }"""),
        ("/api/quest/start", """{ "questId": 1 }"""),
        ("/api/quest/end", """{ "questId": 101001 }"""),
        ("/api/quest/replay", """{ "questId": 101001 }"""),
        ("/api/quest/battle/continue", ""),
    ];

    /// <summary>
    /// The rows go to the same player one after another, so a row that leaves a trace shows up in
    /// the last comparison, which can't tell which row it was. A row that is accepted is named at
    /// once by its path and body.
    /// </summary>
    [Fact]
    public async Task ItIsRefusedAndChangesNothing()
    {
        var player = await CreatePlayer();
        var before = player.Records.ToString();
        foreach (var (path, body) in Bad)
        {
            // At least one character from ぁ (U+3041) on must occur, so a message in plain English
            // fails. The body goes out as raw text through the overload with the method; the one
            // that takes an object would turn "{" into a quoted JSON string.
            Assert.True((await player.Refused(HttpMethod.Post, path, body)).Any(letter => letter >= 'ぁ'), $"{path} {body}");
        }

        // Refused doesn't touch Records, so without this login the comparison would set the old
        // copy against itself and could not fail. The login replaces them with what the server
        // holds now.
        await player.Login();
        Assert.Equal(before, player.Records.ToString());
    }

    /// <summary>A request that would be accepted, with one value replaced.</summary>
    [Theory]
    [InlineData("/api/team/save", "teams.positions[0]", "null")]
    [InlineData("/api/quest/prevteam/save", "teams.positions[0]", "null")]
    [InlineData("/api/quest/prevteam/save", "teams.teamType", "9")]
    [InlineData(Progress, "team.teamType", "9")]
    [InlineData(Progress, "team.teamType", "-1")]
    [InlineData(Progress, "team.boostItems", "[null]")]
    [InlineData(Progress, "team.positions", """{ "1": { "hero": { "cardOwnerType": 3, "cardId": 1013 } }, "2": null }""")]
    [InlineData(Progress, "battleResult.statistics.totalAttackDamage", "99999999999")]
    [InlineData(Progress, "battleResult.statistics.clearTurn", "[]")]
    public async Task AWrongValueInsideARecordIsBadInput(string path, string place, string value)
    {
        var player = await CreatePlayer();
        // The first part of the place names the record that is needed:
        // "battleResult.statistics.clearTurn" gives "battleResult", which makes the player go on
        // as far as the battle.
        var body = await ReachRequest(player, place.Split('.')[0]);
        var wrong = body.DeepClone();
        // Replace works in place, hence the clone above, which leaves the valid body for the end.
        // A place that doesn't exist yields null and ends the test with an exception, so a
        // misspelt path can't pass unnoticed.
        wrong.SelectToken(place)!.Replace(JToken.Parse(value));

        Assert.Equal("送られた内容が正しくありません。", await player.Refused(path, wrong));
        // The untouched body must be accepted. This shows that the one value was the reason for
        // the refusal, and that the refused attempt has not disturbed the running quest.
        await player.Post(path, body);
    }

    [Fact]
    public async Task AStrangerCanDoNothing()
    {
        foreach (var caller in new[] { Device(), Player("nobody") })
        {
            await caller.Refused("/api/quest/start", new { questId = 101001 });
            await caller.Refused("/api/user/restore");
        }
    }

    /// <summary>
    /// 1 &lt;&lt; 19 is 524,288 and passes, 1 &lt;&lt; 21 is 2,097,152 and doesn't, so the limit
    /// lies somewhere between. The last row sends the same length in chunks, without a
    /// Content-Length header, so a server that looked at that header alone would let it through.
    /// </summary>
    [Theory]
    [InlineData(1 << 19, false, true)]
    [InlineData(1 << 21, false, false)]
    [InlineData(1 << 21, true, false)]
    public async Task WhatIsFarTooLongIsRefused(int length, bool isInPieces, bool isAccepted)
    {
        // The fields before "more" are the same in each case, so the length alone decides. An x
        // takes one byte in UTF-8, which makes length the size of the padding in bytes.
        var body = $$"""{ "playerName": "ほのか", "bodyTypeId": 2, "voiceTypeId": 1, "genderId": 2, "more": "{{new string('x', length)}}" }""";
        using var http = new HttpClient();
        using var request = new HttpRequestMessage(HttpMethod.Post, Address + "/api/user/create") { Content = new StringContent(body) };
        request.Headers.TransferEncodingChunked = isInPieces;
        using var answer = await http.SendAsync(request);
        Assert.Equal(isAccepted, (bool)JObject.Parse(await answer.Content.ReadAsStringAsync())["result"]!);
    }

    /// <summary>Plays until a request with that record is due, and returns its body.</summary>
    private static async Task<JObject> ReachRequest(Caller player, string record)
    {
        const int Quest = 101002, TeamEdit = 1, Battle = 3;
        await player.Play(Quest - 1);
        var step = (JObject)(await player.Post("/api/quest/start", new { questId = Quest }))["event"]!;
        // Each report brings the next event, until the one with the wanted type is there. An
        // answer without an event ends in an exception, not in an endless loop.
        while ((int)step["eventType"]! != (record == "battleResult" ? Battle : TeamEdit))
        {
            step = (JObject)(await player.Report(Quest, step))["event"]!;
        }

        // For "teams" the record is the player's own first team. Json.NET copies a token that
        // already has a parent, so what is done to this body later doesn't reach Records.
        return new JObject
        {
            ["questId"] = Quest,
            [record] = record switch
            {
                "team" => player.ChooseTeam(step),
                "battleResult" => player.ReportBattle(step),
                _ => player.Records["teams"]!["1"],
            },
        };
    }

    /// <summary>
    /// The other four positions stay the same, so a refusal is down to the first one. It is static
    /// because the list of bad bodies calls it while the class is being initialised.
    /// </summary>
    private static string Team(string first) => $$"""
        { "teams": { "teamId": 1, "teamName": "x", "supportPosition": 5,
          "positions": [{{first}}, { "positionId": 2 }, { "positionId": 3 }, { "positionId": 4 }, { "positionId": 5, "positionType": 1 }] } }
        """;
}
