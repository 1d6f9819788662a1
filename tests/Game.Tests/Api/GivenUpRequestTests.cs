/*
 * Starts the operations of the API connectors one by one against a server that refuses, and checks
 * how they end when the player gives up. Operations holds a call per operation under its name,
 * which Row reads from the source text of the lambda. The theory runs GiveUp twice per name, first
 * with cancel and then with the way to the title, and compares the scenes asked for. A separate
 * test compares the table with ApiOperations.Names, which finds the operations by reflection, so a
 * new connector method without a row fails there.
 */
using System.Runtime.CompilerServices;
using Quillfen.Game.Event.Roguelike;
using Quillfen.Game.Gacha;
using Quillfen.Game.Office;
using Quillfen.Game.Powerup;
using Quillfen.Game.Sales;
using Quillfen.Purchase;
using Xunit;

namespace Quillfen.Tests;

/// <summary>Every operation tells in the same way that it was given up.</summary>
public sealed class GivenUpRequestTests : GameTest
{
    /// <summary>
    /// The lambdas run only within a test, so building the table sends nothing. The arguments need
    /// no sense for the game: they only have to bring the call as far as its request. Two rows with
    /// the same name would make ToDictionary throw, and then no test of this class could run.
    /// </summary>
    private static readonly Dictionary<string, Row> Operations = new Row[]
    {
        new(() => CardAPIConnector.ChangeHeroVisualType(1, VisualType.Stand, 0)),
        new(() => CardAPIConnector.ChangeSidekickVisualType(1, VisualType.Stand, 0)),
        new(() => CardAPIConnector.EquipSkill(1, 1, 1)),
        new(() => CardAPIConnector.SaveSpineCustom(1, [])),
        new(() => FriendAPIConnector.AcceptFriendRequest(1)),
        new(() => FriendAPIConnector.CancelFriendRequest(1)),
        new(() => FriendAPIConnector.GetFriendList()),
        new(() => FriendAPIConnector.SaveSupport(1, 1, 1, 1, [], 0, false)),
        new(() => FriendAPIConnector.SearchUser(1)),
        new(() => FriendAPIConnector.SendFriendRequest(1)),
        new(() => GachaAPIConnector.ExchangeLimitCharacter(new())),
        new(() => GachaAPIConnector.ExecuteGacha(1, 1)),
        new(() => GachaAPIConnector.GetGachaList()),
        new(() => MessageAPIConnector.GetAllMessageRewards()),
        new(() => MessageAPIConnector.GetMessageReward(1)),
        new(() => MissionAPIConnector.GetAllMissionReward()),
        new(() => MissionAPIConnector.GetMissionGroupRewards([1])),
        new(() => MissionAPIConnector.GetMissionReward(1)),
        new(() => OfficeAPIConnector.BuyProduct(1, 1)),
        new(() => OfficeAPIConnector.GetOfficeTimeReward()),
        new(() => OfficeAPIConnector.LoadOffice()),
        new(() => OfficeAPIConnector.SaveOfficeBgm("", 1)),
        new(() => OfficeAPIConnector.SaveOfficeCharacter(new List<int>(), 1)),
        new(() => OfficeAPIConnector.SaveOfficeWallpaper("", 1)),
        new(() => PurchaseAPIConnector.CommitPurchase(1)),
        new(() => PurchaseAPIConnector.SendReceipt(new("order", "product", "receipt"))),
        new(() => QuestAPIConnector.BattleContinue()),
        new(() => QuestAPIConnector.EndQuest(1)),
        new(() => QuestAPIConnector.GetRegularScoreAttackInformation()),
        new(() => QuestAPIConnector.ProgressEvent(1, null, forceLoad: true)),
        new(() => QuestAPIConnector.ReplayQuest(1)),
        new(() => QuestAPIConnector.RequestNextBattleEvent(1, new(), null!)),
        new(() => QuestAPIConnector.RestartBattleEvent(1, null)),
        new(() => QuestAPIConnector.ResumeQuest()),
        new(() => QuestAPIConnector.RetireQuest(1)),
        new(() => QuestAPIConnector.ReturnQuest(1)),
        new(() => QuestAPIConnector.StartQuest(1)),
        new(() => RoguelikeAPIConnector.EndBattleEvent(1, 1, 1)),
        new(() => RoguelikeAPIConnector.EndRogue(1)),
        new(() => RoguelikeAPIConnector.GetPlayHistory(1)),
        new(() => RoguelikeAPIConnector.GetSaveData(1)),
        new(() => RoguelikeAPIConnector.ResumeBattleEvent(1, 1, new RogueBattleEvent())),
        new(() => RoguelikeAPIConnector.RetireRogue(1)),
        new(() => RoguelikeAPIConnector.SaveTeam(new())),
        new(() => RoguelikeAPIConnector.StartBattleEvent(1, 1, new RogueBattleEvent())),
        new(() => RoguelikeAPIConnector.StartRogue(1)),
        new(() => SalesAPIConnector.BuySalesSlot(1)),
        new(() => SalesAPIConnector.CancelSales(1)),
        new(() => SalesAPIConnector.EndAllSales([1])),
        new(() => SalesAPIConnector.EndSales(1)),
        new(() => SalesAPIConnector.GetRestartSalesMembers()),
        new(() => SalesAPIConnector.ShortenSales(1, new Dictionary<UserItem, int>())),
        new(() => SalesAPIConnector.StartAllSales([1])),
        new(() => SalesAPIConnector.StartSales(1, 1, [1], [1])),
        new(() => ServerDataCacher.GetFriendList(reload: true)),
        new(() => ServerDataCacher.GetGachaList(reload: true)),
        new(() => ServerDataCacher.GetInformationBanner()),
        new(() => ServerDataCacher.GetQuestNotice(reload: true)),
        new(() => ServerDataCacher.LoadScoreAttackSchedule()),
        new(() => ServerDataCacher.Preload()),
        new(() => ShopAPIConnector.BuyProduct(1, 1)),
        new(() => ShopAPIConnector.ExchangeItemForGeneralCurrency(new Dictionary<UserItem, int>())),
        new(() => StatusAPIConnector.Sync()),
        new(() => StatusAPIConnector.SystemVersion(), OpensTitle: false),
        new(() => SystemAPIConnector.GetInformationBanner()),
        new(() => SystemAPIConnector.GetQuestNotice()),
        new(() => TeamAPIConnector.SaveActiveTeamId(-1)),
        new(() => TeamAPIConnector.SaveTeam(new())),
        new(() => TeamAPIConnector.SaveTemporaryTeam(new(), 1)),
        new(() => UpgradeAPIConnector.ChangeParallelWeaponForm(new(), NoItems)),
        new(() => UpgradeAPIConnector.ExecuteCooperation(new(), new(), NoItems)),
        new(() => UpgradeAPIConnector.ExecuteFanIncrease(new(), NoItems)),
        new(() => UpgradeAPIConnector.ExecuteHeroLimitBreak(new())),
        new(() => UpgradeAPIConnector.ExecuteLevelUp(new(), NoItems)),
        new(() => UpgradeAPIConnector.ExecuteParallelWeaponLevelUp(new(), NoItems)),
        new(() => UpgradeAPIConnector.ExecuteRankUp(new())),
        new(() => UpgradeAPIConnector.ExecuteSealLevelUp(new(), NoItems)),
        new(() => UpgradeAPIConnector.ExecuteSidekickRankUp(new(), NoItems, 1)),
        new(() => UpgradeAPIConnector.LearnSkillFromItem(new(), NoItems)),
        new(() => UpgradeAPIConnector.OpenSkillUpgradeSlot(new())),
        new(() => UpgradeAPIConnector.UpgradeSkill(new(), [])),
        new(() => UserAPIConnector.CheckPopupInformation()),
        new(() => UserAPIConnector.ConfirmPassword("code", "password")),
        new(() => UserAPIConnector.DeleteAccount()),
        new(() => UserAPIConnector.EditUser(Someone)),
        new(() => UserAPIConnector.GetPurchaseStatus()),
        new(() => UserAPIConnector.LoginUser(checkNewData: true)),
        new(() => UserAPIConnector.RegistPassword("password")),
        new(() => UserAPIConnector.RegistUser(Someone)),
        new(() => UserAPIConnector.ReloginUser()),
        new(() => UserAPIConnector.RepairStamina(new Dictionary<UserItem, int>())),
        new(() => UserAPIConnector.RestoreAccount()),
        new(() => UserAPIConnector.SetBirthday(new DateTime(1990, 3, 5))),
        new(() => UserAPIConnector.SetHomeCharacter(1, 1)),
        new(() => UserAPIConnector.SetTutorialFlag(1)),
        new(() => UserAPIConnector.SyncItems()),
    }.ToDictionary(row => row.Name);

    /// <summary>
    /// The theory gets names and not rows, so a failed case is listed by its operation, such as
    /// "UserAPIConnector.EditUser".
    /// </summary>
    public static TheoryData<string> Names => [.. Operations.Keys];

    /// <summary>
    /// A new dictionary at each use, so an operation that changes it cannot affect another.
    /// </summary>
    private static Dictionary<UserItem, int> NoItems => [];

    private static UserProfile Someone => new("name", BodyType.HumanMale, VoiceType.A, Gender.Male);

    /// <summary>
    /// One case per row of the table. A new operation needs nothing but its row to be tested here.
    /// </summary>
    [Theory]
    [MemberData(nameof(Names))]
    public void ItThrowsAndOpensTheTitleOnlyWhenThePlayerChoseIt(string name)
    {
        // The server refuses whatever is asked, so an operation with several requests already
        // fails at its first.
        using var server = new TestServer(_ => new TestServer.Reply("""{"result": false}"""));
        DomainInformationHolder.Configure(gameServerUrl: server.Url);
        // With lists left from an earlier case, an operation could return those without a request,
        // and nothing would be given up.
        ServerDataCacher.Clear();

        // No test logs in on this day, so the daily login is due.
        WallClock.Instance.UpdateServerTime("2031-01-01T12:00:00+09:00");

        // Cancelling must not ask for any scene, not even for the title.
        Assert.Empty(GiveUp(Operations[name], WebErrorMessage.CancelMessage));
        // The operation is started anew with the other answer. The title has to be asked for
        // exactly once, as a second message would make the list longer. SystemVersion is the row
        // with OpensTitle false and must leave the scene alone.
        Assert.Equal(Operations[name].OpensTitle ? ["Main_Title"] : [], GiveUp(Operations[name], WebErrorMessage.GoTitleMessage));
    }

    [Fact]
    public void TheTableHasEveryOperation() => Assert.Empty(ApiOperations.Names.Except(Operations.Keys));

    /// <summary>Returns the scenes that were asked for.</summary>
    private List<string> GiveUp(Row operation, WebErrorMessage answer)
    {
        var scenes = new List<string>();
        using var opened = Messenger.Receive<SceneMessage>().Subscribe(message => scenes.Add(message.SceneName));
        // The answer is published a frame after the window was asked for, when the operation is no
        // longer in the midst of publishing.
        using var window = Messenger.Receive<OpenWebErrorWindowMessage>().Subscribe(_ => Frames.Next().ContinueWith(
            _ => Messenger.Publish(answer), TaskScheduler.FromCurrentSynchronizationContext()));
        // The exception has to carry the operation the player chose, so that callers can tell a
        // cancel from the way to the title. An operation that swallows the refusal and returns
        // normally fails here too.
        Assert.Equal(answer.Operation, Assert.Throws<NetworkCanceledException>(() => Run(operation.Call)).Operation);
        return scenes;
    }

    /// <summary>
    /// The compiler fills in Source with the text of the first argument, so rows leave it out. For
    /// the row of EquipSkill it is "() =&gt; CardAPIConnector.EquipSkill(1, 1, 1)".
    /// </summary>
    private sealed record Row(
        Func<Task> Call, bool OpensTitle = true, [CallerArgumentExpression(nameof(Call))] string Source = "")
    {
        /// <summary>
        /// Skips the six characters of "() =&gt; " and cuts at the next bracket, which leaves
        /// "CardAPIConnector.EquipSkill". A row must therefore be a plain lambda that calls the
        /// operation directly. With "async () =&gt; " or a block the name would be wrong and the
        /// table test would miss the operation.
        /// </summary>
        public string Name => Source["() => ".Length..].Split('(')[0];
    }
}
