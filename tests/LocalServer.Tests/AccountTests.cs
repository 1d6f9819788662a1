/*
 * Checks the life of an account on the local server: creation, login, names, deletion, moving to
 * another device, birthday and stored records. `CreatePlayer` gives a player with records,
 * `Player` one that merely holds a key, and `Device` a caller without any key. `Post` and `Get`
 * return the answer, `Refused` expects a refusal and returns its reason, and `Ask` gives the bare
 * response for tests that read headers. `Clock` belongs to the test, so days pass when it is
 * moved.
 */
using Quillfen.Game.Tutorial;

namespace Quillfen.Tests;

public class AccountTests : ServerTest
{
    /// <summary>
    /// The order counts, because the names are compared as a sequence. A table added to the login
    /// has to be added here at the same place.
    /// </summary>
    private static readonly string[] Tables =
    [
        "profile", "stamina", "cards", "sidekicks", "items", "teams", "salesSlots", "messages", "favorabilities", "missions", "questLogs",
        "salesLogs", "shopProducts", "support", "equipableSkills", "equipableSkillRoutes", "salesSlotConditions", "chapterExecuteLimit",
        "questExecuteLimit", "questScore", "homeCharacter", "userOffice", "userOfficeRoom", "userOfficeTimeReward", "userOfficeProduct",
    ];

    [Fact]
    public async Task ALoginBringsEveryTable()
    {
        var player = await CreatePlayer();

        Assert.Equal(Tables, player.Records.Properties().Select(table => table.Name));
        Json.Same("ほのか", player.Records["profile"]!["playerName"]);
        var teams = (JObject)player.Records["teams"]!;
        // Teams are objects keyed by number, 1 to 6, each with five positions.
        Assert.Equal(["1", "2", "3", "4", "5", "6"], teams.Properties().Select(team => team.Name));
        Assert.All(teams.Properties(), team => Assert.Equal(5, team.Value["positions"]!.Count()));
        Assert.NotNull(player.Records["support"]!["1"]);
        Assert.All(player.Records["cards"]!.Children<JProperty>(), card => Assert.InRange((int)card.Value["visualType"]!, 1, 2));
    }

    [Fact]
    public async Task TheNewsComeOnceForEachChangeOfTheirWords()
    {
        const string popup = "/api/user/login/popup/get";
        var answer = await Device().Post("/api/user/create", new { playerName = "ほのか", bodyTypeId = 2, voiceTypeId = 1, genderId = 2 });
        var player = Player((string)answer["key"]!);
        player.Take(answer);
        Assert.Equal("", (await player.Login())["popupInformation"]); // Nobody is greeted before the home's tutorial.
        await player.Post("/api/user/tutorial/flag/key/set", new { tutorialFlag = (int)TutorialType.Home });
        Assert.Equal("pages/news.html", (await player.Login())["popupInformation"]);

        // The news were seen at the last login. Neither a new day nor asking for the popup
        // directly brings them back.
        Clock.Move(TimeSpan.FromDays(1));
        Assert.Equal("", (await player.Login())["popupInformation"]);
        Assert.Equal("", (await player.Get(popup))["popupInformation"]);

        // Puts in a record that remembers other words than the present ones, which is how an
        // edited page looks to the server.
        var changed = await Prepare(player, records => records.Account.Value = new Account { SeenNews = "an earlier edition" });
        Assert.Equal("pages/news.html", changed["popupInformation"]);
    }

    /// <summary>The stories greet their player by name.</summary>
    [Fact]
    public async Task ANameHasALetterThatCanBeSeen()
    {
        var player = await CreatePlayer();
        // None of these shows a letter by itself: plain and wide spaces, zero-width signs, control
        // characters, the Hangul filler and a lone combining accent.
        foreach (var name in new[] { "   ", "\u3000", "\u200B\u2060", "\t\u0001", "\u3164", "\u0301" })
        {
            var reason = await player.Refused("/api/user/edit", Profile(name));
            Assert.Contains("見える文字", reason);
            // Editing and creating must refuse with the same words, so both ways have to apply one
            // rule.
            Assert.Equal(reason, await Device().Refused("/api/user/create", Profile(name)));
        }

        // One visible sign is enough. The names come back as they were sent, with their spaces and
        // with a combining mark that isn't merged into its letter.
        foreach (var name in new[] { "\u3000の ", "🌸", "か\u3099" })
        {
            await player.Post("/api/user/edit", Profile(name));
            Json.Same(name, player.Records["profile"]!["playerName"]);
        }

        static object Profile(string name) => new { playerName = name, bodyTypeId = 2, voiceTypeId = 1, genderId = 2 };
    }

    [Fact]
    public async Task AnUnknownKeyGetsNoRecords()
    {
        var answer = await Player("nobody").Login();
        // The field may be missing, which gives a C# null, or be a JSON null, which is a token of
        // its own; both count as no records.
        Assert.True(answer["loginUsers"] is null or { Type: JTokenType.Null });
        Assert.False((bool)answer["preDeleted"]!);
    }

    [Fact]
    public async Task ADeletedAccountIsOnlyRestored()
    {
        var player = await CreatePlayer();
        await player.Post("/api/user/delete");

        Assert.True((bool)(await player.Login())["preDeleted"]!);
        // A deleted account can still log in, which is how the game learns of `preDeleted`, but
        // playing is refused until it is restored.
        await player.Refused("/api/quest/start", new { questId = 101001 });
        await player.Post("/api/user/restore");
        Assert.False((bool)(await player.Login())["preDeleted"]!);
    }

    [Fact]
    public async Task AnAccountGoesToAnotherDeviceOnce()
    {
        var player = await CreatePlayer();
        var code = (string)(await player.Post("/api/user/inheriting/regist", new { password = "ひみつ" }))["inheritingCode"]!;

        // A wrong password is refused without using up the code, which is still accepted below.
        await Device().Refused("/api/user/inheriting/confirm", new { inheritingCode = code, password = "ちがう" });

        // The first answer gets lost, and the game with it. The code was typed on a Japanese keyboard.
        var wide = string.Concat(code.ToLowerInvariant().Select(letter => (char)(letter + 'Ａ' - 'A')));
        // The shift from 'A' to 'Ａ' moves each ASCII letter or digit to its full-width form, so
        // "a1" becomes "ａ１". The server has to undo width, small letters and the spaces around the
        // code.
        await Device().Post("/api/user/inheriting/confirm", new { inheritingCode = $"\u3000{wide} ", password = "ひみつ" });
        // Confirming again works as long as nobody has logged in with the new key.
        var answer = await Device().Post("/api/user/inheriting/confirm", new { inheritingCode = code, password = "ひみつ" });
        var other = Player((string)answer["key"]!);
        // This login completes the move. After it the same code and password are refused.
        await other.Login();
        Assert.Equal(player.Id, other.Id);
        await Device().Refused("/api/user/inheriting/confirm", new { inheritingCode = code, password = "ひみつ" });
    }

    /// <summary>
    /// A new device has neither master data nor accepted terms: told of newer ones it would return to the title for ever.
    /// </summary>
    [Fact]
    public async Task OnlyWhoHasAKeyIsToldOfNewTerms()
    {
        using var version = await Device().Ask(HttpMethod.Get, "/api/status/version");
        using var create = await Device().Ask(HttpMethod.Post, "/api/user/create", "{}");
        using var login = await Player("nobody").Ask(HttpMethod.Get, "/api/user/login");

        // The values stand for version, create and login in that order. Of the three, the version
        // request alone goes without `master-version`, and only the login, which sends a key, gets
        // `term-version`. Even an unknown key like "nobody" is enough for that.
        Assert.Equal([false, true, true], Have("master-version"));
        Assert.Equal([false, false, true], Have("term-version"));
        Assert.Equal([true, true, true], Have("server-time"));
        Assert.Equal([true, true, true], Have("client-version"));

        bool[] Have(string header) => [.. new[] { version, create, login }.Select(answer => answer.Headers.Contains(header))];
    }

    /// <summary>A page in the player's browser sends its own address, or has a name that leads to this machine.</summary>
    [Theory]
    [InlineData("Origin", "https://page.example", false)]
    [InlineData("Origin", "null", false)]
    [InlineData("Origin", "http://localhost:3000", false)]
    [InlineData("Host", "page.example", false)]
    [InlineData("Host", "localhost", true)]
    public async Task OnlyTheGameMakesAccounts(string header, string value, bool isAccepted)
    {
        // A bare client is used so that the request carries just the header under test.
        using var http = new HttpClient();
        using var request = new HttpRequestMessage(HttpMethod.Post, Address + "/api/user/create")
        {
            Content = new StringContent("""{ "playerName": "ほのか", "bodyTypeId": 1, "voiceTypeId": 1, "genderId": 1 }"""),
        };
        // Any `Origin` is refused, even "null" or one on this machine, since it marks a request
        // from a page. A `Host` is judged by its name: "localhost" passes, a foreign name does
        // not.
        request.Headers.Add(header, value);
        using var answer = await http.SendAsync(request);
        Assert.Equal(isAccepted, answer.IsSuccessStatusCode);
        // The status alone would not show whether a key was given out, so the body is searched as
        // well.
        Assert.Equal(isAccepted, (await answer.Content.ReadAsStringAsync()).Contains("\"key\""));
    }

    [Fact]
    public async Task RecordsOutliveTheServer()
    {
        var player = await CreatePlayer();
        // Taken as text, so the comparison after the restart covers all tables, their values and
        // their order.
        var before = player.Records.ToString();
        await Restart();
        await player.Login();
        Assert.Equal(before, player.Records.ToString());
    }

    [Fact]
    public async Task ABirthdayDecidesWhatMayBeSpent()
    {
        var player = await CreatePlayer();
        // Before a birthday is given, the status says that none is set.
        Assert.False((bool)(await player.Get("/api/user/purchase/status"))["isSet"]!);
        Json.Same(5000, (await player.Post("/api/user/birthday", new { birthday = "2010-05-09" }))["restValue"]);
        // One day makes the difference: the rest rises from 5000 to 20000 without a new entry, so
        // it has to be worked out from birthday and clock on each request and not stored.
        Clock.Move(TimeSpan.FromDays(1));
        Json.Same(20000, (await player.Get("/api/user/purchase/status"))["restValue"]);
        // A birthday that is set can't be replaced, or a player could choose a higher limit.
        await player.Refused("/api/user/birthday", new { birthday = "1990-01-01" });
    }

    [Fact]
    public async Task ContentIsDelivered()
    {
        // HEAD brings no body, so the size of the bundle, 6 bytes, is read from the header.
        using var head = await Device().Ask(HttpMethod.Head, "/content/" + PackedGame.Bundle);
        Assert.Equal(6, head.Content.Headers.ContentLength);
        using var table = await Device().Ask(HttpMethod.Get, "/content/datas/master/1/CardMaster");
        // The master table is delivered as a JSON object, so its first character is enough to tell
        // it from an error text.
        Assert.StartsWith("{", await table.Content.ReadAsStringAsync());
    }
}
