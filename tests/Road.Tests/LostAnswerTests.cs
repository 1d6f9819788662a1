/*
 * Covers requests that the server carried out while the game never got the answer. LoseAnswer
 * brings that about by dropping each answer until the player gives up; the tests then let other
 * requests, days or logins pass and ask again. Item counts and flags show whether the repeat
 * fetched the old result or was carried out as a new wish. Payments and Choices hold the requests
 * by path, and their delegates look up the user's records only when they run, so Start must come
 * first.
 */
using Quillfen.Game.Gacha;
using Quillfen.Game.Powerup;
using Quillfen.Game.Sales;
using Quillfen.Game.Tutorial;
using Xunit;

namespace Quillfen.Tests;

/// <summary>What the server has done although its answer was lost is neither paid for nor done again.</summary>
public sealed class LostAnswerTests : PlayerTest
{
    private const int Sparks = ItemIds.FreeEther, Coin = 20, Food = 250, Candy = 11;
    private const int Piece = 1101, Gear = ItemIds.WeaponExp, Hourglass = 261;

    private static readonly Dictionary<string, Row> Payments = new Row[]
    {
        new("/api/gacha/execute", Sparks, () => GachaAPIConnector.ExecuteGacha(1, 1)),
        new("/api/shop/product/buy", Coin, () => ShopAPIConnector.BuyProduct(1001, 1)),
        new("/api/user/stamina/repair", Food, () => UserAPIConnector.RepairStamina(Some(Food, 1))),
        new(UpgradeAPIConnector.LEVEL_UP, Candy, () => UpgradeAPIConnector.ExecuteLevelUp(UserHeroCard.FindByStock(112)!, Some(Candy, 50))),
    }.ToDictionary(row => row.Path);

    /// <summary>What there is room for. After the first part of it, all of it is too much.</summary>
    private static readonly Dictionary<string, Choice> Choices = new Choice[]
    {
        new(UpgradeAPIConnector.FAN, Piece, 3, 5, count => UpgradeAPIConnector.ExecuteFanIncrease(Honori, Some(Piece, count))),
        new(UpgradeAPIConnector.PARALLEL_WEAPON_LEVEL_UP, Gear, 1, 2, levels => UpgradeAPIConnector.ExecuteParallelWeaponLevelUp(
            Honori, Some(Gear, ParallelWeaponExpMaster.GetExpToLevel(Honori.ParallelWeapon, Honori.ParallelWeapon.Level + levels)))),
        new("/api/sales/ticket", Hourglass, 1, 2, count => SalesAPIConnector.ShortenSales(2, Some(Hourglass, count))),
    }.ToDictionary(row => row.Path);

    /// <summary>
    /// The theories get only the paths, as plain strings, and look up the row with its delegates
    /// themselves.
    /// </summary>
    public static TheoryData<string> Paths => [.. Payments.Keys];

    public static TheoryData<string> ChoicePaths => [.. Choices.Keys];

    /// <summary>
    /// Looked up at each use, so a delegate in Choices reckons with the weapon's level at the time
    /// it runs.
    /// </summary>
    private static UserHeroCard Honori => UserHeroCard.FindByStock(101)!;

    [Theory]
    [MemberData(nameof(Paths))]
    public void AskedForAgainItIsPaidOnceWhateverCameInBetween(string path)
    {
        var (_, item, pay) = Payments[path];
        Start();
        var before = UserItem.Find(item).Value;
        LoseAnswer(path, pay);

        // Two other requests succeed in between, and neither may use up the result that waits for
        // the player.
        Run(StatusAPIConnector.Sync);
        Run(() => UserAPIConnector.SetTutorialFlag(1));
        // The first repeat gets an error instead of the result, which must not count as having
        // delivered it.
        Server.AnswerNext(path, new() { ["result"] = false, ["message"] = "The server has a full disk" });
        GiveUp(pay);
        var paid = UserItem.Find(item).Value;
        // By now the records show the cost of the lost request, so at least one item is gone.
        Assert.InRange(paid, 0, before - 1);
        // Delivers the lost result, so the count must not move.
        Run(pay);
        Assert.Equal(paid, UserItem.Find(item).Value);

        Run(pay);
        // A further request is a new one and costs the same again: with 100 before and 90 paid, 80
        // must be left.
        Assert.Equal(before - (2 * (before - paid)), UserItem.Find(item).Value);
    }

    [Theory]
    [MemberData(nameof(ChoicePaths))]
    public void WhatIsChosenByOldRecordsIsNotWastedAndTheTrueOnesCome(string path)
    {
        var (_, item, part, all, spend) = Choices[path];
        Start(changes: """{ "heroes": { "101": { "fans": 900, "weapon": 48 } }, "items": { "1101": 20, "59": 5000, "261": 9 } }""");
        var before = UserItem.Find(item).Value;
        LoseAnswer(path, () => spend(part));
        // The game has heard nothing yet, so its records still show the old count.
        Assert.Equal(before, UserItem.Find(item).Value);

        // With a part of 3 and room for 5, the game still believes that 5 will fit although only 2
        // do. The request fails, but the records must now show what the first part cost.
        GiveUp(() => spend(all));
        var left = UserItem.Find(item).Value;
        Assert.InRange(left, 0, before - 1);
        // A login brings the server's own count, which must agree with what the game already
        // showed.
        Run(() => UserAPIConnector.LoginUser(checkNewData: false));
        Assert.Equal(left, UserItem.Find(item).Value);
        // The rest, such as 5 - 3 = 2, still fits, so nothing of the refused request was carried
        // out.
        Run(() => spend(all - part));
    }

    [Fact]
    public void DrawsWaitForTheirAnswersWhateverThePlayerDoesNext()
    {
        Start();
        var before = UserItem.CountEther();
        var draws = new Func<Task>[] { () => GachaAPIConnector.ExecuteGacha(1, 1), () => GachaAPIConnector.ExecuteGacha(2, 1) };
        Array.ForEach(draws, draw => LoseAnswer("/api/gacha/execute", draw));
        // Alternates between 101 and 102, so each request is a real change and sixty of them come
        // after the lost draws.
        for (var change = 0; change < 60; change++)
        {
            Run(() => UserAPIConnector.SetHomeCharacter(1, 101 + (change % 2)));
        }

        var paid = UserItem.CountEther();
        // Two draws were paid, each with at least one ether.
        Assert.InRange(paid, 0, before - 2);

        Array.ForEach(draws, draw => Run(draw));
        Assert.Equal(paid, UserItem.CountEther());
    }

    [Fact]
    public void LookingForALostDrawLosesNothing()
    {
        Start();
        LoseAnswer("/api/gacha/execute", () => GachaAPIConnector.ExecuteGacha(1, 1));
        Run(StatusAPIConnector.Sync);
        // The sync has to notice the lost draw without using it up, so it can still be fetched.
        Assert.True(GachaAPIConnector.IsResultLost(1, 1));
        Assert.False(MissedRecords.AreMissing);
    }

    /// <summary>The stamp card is told once, and the present box is as it is now, not as it was when the answer got lost.</summary>
    [Theory]
    [InlineData(0, true, false)]
    [InlineData(0, false, true)]
    [InlineData(1, false, false)]
    public void ALostLoginOfANewDayIsAskedForAnew(int daysLater, bool takesPresents, bool isByTheTitle)
    {
        Start();
        PassTime(TimeSpan.FromDays(1));
        // Cleared before the login, so that the flag can be true below only through the answer
        // that finally arrives.
        LoginBonusMaster.DisableLoginBonusBoardFlag();
        LoseAnswer("/api/user/relogin", UserAPIConnector.ReloginUser);
        PassTime(TimeSpan.FromDays(daysLater));
        if (takesPresents)
        {
            // Empties the box after the lost answer was made, so an old copy of that answer would
            // bring the presents back.
            Run(MessageAPIConnector.GetAllMessageRewards);
        }

        Run(() => isByTheTitle ? UserAPIConnector.LoginUser(checkNewData: false) : UserAPIConnector.ReloginUser());
        Assert.True(LoginBonusMaster.IsShowLoginBonusBoard());
        var presents = Presents();
        LoginBonusMaster.DisableLoginBonusBoardFlag();
        Run(() => UserAPIConnector.LoginUser(checkNewData: false));
        Assert.False(LoginBonusMaster.IsShowLoginBonusBoard());
        // The second login brings the present state. An equal list means that the first answer was
        // up to date as well.
        Assert.Equal(Presents(), presents);

        static List<int> Presents() => [.. UserMessage.GetNotReceivedMessages().Select(message => message.MessageId).Order()];
    }

    /// <summary>The last change is the one that counts, also when the player returns to an earlier choice.</summary>
    [Fact]
    public void AfterAnotherChangeTheSameWishIsANewOne()
    {
        const string path = "/api/user/home/character";
        Start();
        LoseAnswer(path, () => UserAPIConnector.SetHomeCharacter(1, 101));
        Run(() => UserAPIConnector.SetHomeCharacter(1, 102));
        // If this were taken for a repeat of the lost request, the server would stay at 102, and
        // the login below would show it.
        Run(() => UserAPIConnector.SetHomeCharacter(1, 101));
        Run(() => UserAPIConnector.LoginUser(checkNewData: false));
        Assert.Equal(101, UserHomeCharacter.Instance!.StockId);
    }

    /// <summary>Each day's missions have the same numbers.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void OnTheNextDayTheSameWishIsANewOne(bool isByTheTitle)
    {
        const int login = 1001;
        Start(changes: """{ "missionsReceived": [] }""");
        LoseAnswer("/api/mission/end", () => MissionAPIConnector.GetMissionReward(login));
        PassTime(TimeSpan.FromDays(1));
        Run(() => isByTheTitle ? UserAPIConnector.LoginUser(checkNewData: true) : UserAPIConnector.ReloginUser());
        // The same call as the lost one, but for the new day's mission. Were it answered with
        // yesterday's result, the mission would still be open after the login.
        Run(() => MissionAPIConnector.GetMissionReward(login));
        Run(() => UserAPIConnector.LoginUser(checkNewData: false));
        Assert.True(UserMission.Find(login)!.IsReceived);
    }

    [Fact]
    public void AFinishedTutorialStaysFinishedWhoseSavingWasGivenUp()
    {
        const string path = "/api/user/tutorial/flag/key/set";
        Start(changes: """{ "tutorialsLeft": ["Shop"] }""");
        Server.RefuseNext(path);
        UserProfile.Instance!.SetTutorialFlag(TutorialType.Shop);
        GiveUpRequest();

        // Any change of the profile brings the server's flags as well.
        Run(() => UserAPIConnector.EditUser(UserProfile.Instance));
        Assert.True(UserProfile.Instance.TutorialFlags.HasFlag(TutorialType.Shop));
        for (var login = 0; login < 2; login++)
        {
            Run(() => UserAPIConnector.LoginUser(checkNewData: false));
            Driver.Settle();
        }

        // Two bodies are the refused one and a single repeat, so the second login sends nothing
        // more.
        Assert.Equal((true, 2), (UserProfile.Instance!.TutorialFlags.HasFlag(TutorialType.Shop), Server.BodiesOf(path).Count));
    }

    private static Dictionary<UserItem, int> Some(int item, int count) => new() { [UserItem.Find(item)] = count };

    /// <summary>The server carries the request out, every answer is lost, and the player gives up.</summary>
    private void LoseAnswer(string path, Func<Task> request)
    {
        // Has to cover all the tries the game makes for one request, or an answer would get
        // through and GiveUp would fail.
        const int attempts = 11;
        Server.DropNext(path, attempts);
        GiveUp(request);
        ExpectError("WebRequest Error");
    }

    /// <summary>
    /// Answers the error window with a cancel one frame after its message, on the game's own
    /// thread. It fails if the request succeeds after all. The subscription ends with the call, so
    /// later errors are not cancelled.
    /// </summary>
    private void GiveUp(Func<Task> request)
    {
        using var window = Messenger.Receive<OpenWebErrorWindowMessage>().Subscribe(_ => Frames.Next().ContinueWith(
            _ => Messenger.Publish(WebErrorMessage.CancelMessage), TaskScheduler.FromCurrentSynchronizationContext()));
        Assert.Throws<NetworkCanceledException>(() => Run(request));
    }

    private sealed record Row(string Path, int Item, Func<Task> Pay);

    /// <summary>
    /// Part and All are what Spend is called with: a number of items for fans and sales, but a
    /// number of levels for the weapon.
    /// </summary>
    private sealed record Choice(string Path, int Item, int Part, int All, Func<int, Task> Spend);
}
