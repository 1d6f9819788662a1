/*
 * Checks the requests by which cards are upgraded: path, body and the reading of the answer.
 * `Requests` pairs each path with the call that should reach it and the body expected there. The
 * server stores the latest request in `_received` and replies with `_answer`, which a test can
 * replace before its call. Each reply also announces a newer client, which these calls have to
 * ignore.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Quillfen.Game.Powerup;
using Xunit;

namespace Quillfen.Tests;

public sealed class UpgradeRequestTests : GameTest
{
    /// <summary>
    /// Written without outer braces, in the loose JSON that Newtonsoft accepts. An item with a
    /// count of 0 is sent like the others.
    /// </summary>
    private const string Items = "items: [{itemId: 9, value: 2}, {itemId: 3, value: 0}]";

    private static readonly UserHeroCard Hero = new() { CardId = 5 };
    private static readonly UserSidekickCard Sidekick = new() { CardId = 7 };
    private static readonly Dictionary<UserItem, int> Spent = new() { [new UserItem(9)] = 2, [new UserItem(3)] = 0 };

    /// <summary>
    /// The types in the bodies matter: `fan` and `seal` send the hero's id as a string, the others
    /// as a number. Empty lists and a rank increase of 0 are sent too, not left out.
    /// </summary>
    private static readonly Dictionary<string, (Func<Task> Call, string Body)> Requests = new()
    {
        ["strengthen"] = (() => UpgradeAPIConnector.ExecuteLevelUp(Hero, Spent), $"heroCardId: 5, {Items}"),
        ["promotion"] = (() => UpgradeAPIConnector.ExecuteRankUp(Hero), "heroCardId: 5"),
        ["limit/break"] = (() => UpgradeAPIConnector.ExecuteHeroLimitBreak(Hero), "heroCardId: 5"),
        ["cooperation"] = (() => UpgradeAPIConnector.ExecuteCooperation(Hero, Sidekick, Spent),
            $"heroCardId: 5, sidekickCardId: 7, {Items}"),
        ["fan"] = (() => UpgradeAPIConnector.ExecuteFanIncrease(Hero, Spent), $"heroCardId: '5', {Items}"),
        ["sidekick/promotion/item"] =
            (() => UpgradeAPIConnector.ExecuteSidekickRankUp(Sidekick, Spent, 0), $"sidekickCardId: 7, {Items}, increaseRank: 0"),
        ["pw/promotion"] = (() => UpgradeAPIConnector.ExecuteParallelWeaponLevelUp(Hero, Spent), $"heroCardId: 5, {Items}"),
        ["pw/form/change"] = (() => UpgradeAPIConnector.ChangeParallelWeaponForm(Hero, Spent), $"heroCardId: 5, {Items}"),
        ["skill/learn"] = (() => UpgradeAPIConnector.LearnSkillFromItem(Hero, new Dictionary<UserItem, int>()), "heroCardId: 5, items: []"),
        ["seal"] = (() => UpgradeAPIConnector.ExecuteSealLevelUp(Hero, Spent), $"heroCardId: '5', {Items}"),
        ["skill/open"] = (() => UpgradeAPIConnector.OpenSkillUpgradeSlot(Hero), "heroCardId: 5"),
        ["skill/upgrade"] = (() => UpgradeAPIConnector.UpgradeSkill(Hero, [8, 2]), "heroCardId: 5, achievedSkillEntryIds: [8, 2]"),
    };

    private readonly TestServer _server;
    /// <summary>
    /// One answer serves all calls, as each reads just the members it knows. The card's id 6
    /// differs from the id 5 of `Hero`, so a card stored by mistake could be found.
    /// </summary>
    private string _answer = """{"result": true, "resultKind": 4, "exp": 30, "afterCard": {"heroCardId": 6, "level": 12}}""";
    private (string Path, string Body) _received;

    public UpgradeRequestTests()
    {
        _server = new TestServer(request =>
        {
            // The body is a stream of the running request, so it has to be read here, before the
            // reply.
            _received = (request.Url!.AbsolutePath, new StreamReader(request.InputStream).ReadToEnd());
            return new TestServer.Reply(_answer) { Headers = new() { ["client-version"] = "99.0.0" } };
        });
        DomainInformationHolder.Configure(gameServerUrl: _server.Url);
    }

    /// <summary>
    /// Only the paths are handed to xUnit, since strings can be serialized and delegates cannot;
    /// the test looks the call up again.
    /// </summary>
    public static TheoryData<string> Paths => [.. Requests.Keys];

    [Theory]
    [MemberData(nameof(Paths))]
    public void EachSendsItsKeysInOrderAndIgnoresANewerClient(string path)
    {
        var updates = 0;
        using var window = Messenger.Receive<OpenNewestClientReleaseWindow>().Subscribe(_ => updates++);
        Run(Requests[path].Call);
        Assert.Equal(("/api/user/card/" + path, 0), (_received.Path, updates));
        // Comparing the texts keeps the order of keys and tells '5' from 5, while spacing and
        // quotes are evened out by parsing. For `promotion` the expected text is parsed from
        // `{heroCardId: 5}`.
        Assert.Equal(JObject.Parse($"{{{Requests[path].Body}}}").ToString(), JObject.Parse(_received.Body).ToString());
    }

    [Fact]
    public void AnswersAreReadAsTheyAreAndTheCardStaysOutOfTheRecords()
    {
        var result = Run(() => UpgradeAPIConnector.ExecuteLevelUp(Hero, Spent));
        Assert.Equal((4, 30), ((int)result.ResultKind, result.Exp));
        var card = Run(() => UpgradeAPIConnector.ExecuteRankUp(Hero));
        Assert.Equal((6, 12), (card.CardId, card.Level));
        Assert.Null(UserHeroCard.Find(6));
    }

    [Theory]
    [InlineData("strengthen")]
    [InlineData("promotion")]
    public void AnAnswerWithoutItsResultIsAFailure(string path)
    {
        // The success flag alone is not enough: the missing members have to fail at reading
        // instead of arriving as empty values.
        _answer = """{"result": true}""";
        Assert.Throws<JsonSerializationException>(() => Run(Requests[path].Call));
    }

    public override void Dispose()
    {
        _server.Dispose();
        base.Dispose();
    }
}
