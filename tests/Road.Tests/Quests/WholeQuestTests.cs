/*
 * Plays whole quests through the screens and compares what the server received with what the
 * player ends up with. Requests holds the paths in the order one run of the quest sends them; it
 * serves as the expected record and as the list of places at which a request is refused. OpenList
 * leads to the chapter's list, PlayUntil carries the quest on until a condition holds, and IsDone
 * tells when the menu is usable again. The remaining tests cover quests with special rules for the
 * team or the rewards.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Quest;
using Quillfen.Game.Questselect;
using Xunit;

namespace Quillfen.Tests;

/// <summary>From the home screen through a quest's story, team and battle and back, by taps alone.</summary>
public sealed class WholeQuestTests : QuestSelectTest
{
    private const int Quest = 104004;
    private const string Progress = "/api/quest/event/progress", SaveTeam = "/api/quest/prevteam/save";

    /// <summary>
    /// Progress occurs three times: before the team is saved, and twice after it.
    /// </summary>
    private static readonly string[] Requests = [StartPath, Progress, SaveTeam, Progress, Progress, "/api/quest/end"];

    /// <summary>
    /// Hands out positions and not paths, since the path of Progress alone would not tell which of
    /// its three requests is meant.
    /// </summary>
    public static TheoryData<int> EachRequest => [.. Enumerable.Range(0, Requests.Length)];

    /// <summary>
    /// The log can be complete before the menu is back, so the scene and the overlay are asked too.
    /// </summary>
    private bool IsDone => UserQuestLog.IsClearedQuest(Quest) && Host.Scenes.Find("Main_Menu") is not null && !LoadingOverlay.IsRaised;

    [Fact]
    public void AQuestReportsEachStepOnceAndEndsOnItsChapter()
    {
        OpenList();
        // Requests sent on the way to the list are left out of the comparison by this count.
        var before = Server.Requests.Count;
        Driver.Tap("Button", BannerOf(Quest).Object);
        SkipStory();
        TapAndSettle("Light");
        PlayUntil(() => IsDone);
        Driver.Settle();
        // Other paths are filtered out, but a known one that is repeated, missing or out of order
        // makes the sequences differ.
        Assert.Equal(Requests, Server.Requests.Skip(before).Select(request => request.Path).Where(Requests.Contains));

        // Only a stranger lends a hero of light.
        var offer = QuestManager.Instance.FriendRequestWindow!;
        Assert.NotEmpty(offer.SupportBannerView!.UserName.ShownText);
        TapAndSettle("CancelButton", offer.Object);
        TapAndSettle("CloseButton", QuestManager.Instance.RewardWindow!.Object);
        Assert.False(QuestManager.Instance.IsOpenWindow);
        Assert.True(BannerOf(Quest).BeforeQuest!.ActiveSelf);
    }

    [Theory]
    [MemberData(nameof(EachRequest))]
    public void WhicheverRequestIsGivenUpTheQuestCanBeFinishedAndIsPaidForOnce(int index)
    {
        var path = Requests[index];
        OpenList();
        // Counts how often the path comes before the chosen position: 0 for index 1, 1 for index 3
        // and 2 for index 4.
        var (stamina, earlier) = (UserStamina.Instance!.NowStamina, Requests[..index].Count(one => one == path));
        if (earlier == 0)
        {
            Server.RefuseNext(path);
        }

        Driver.Tap("Button", BannerOf(Quest).Object);
        if (earlier > 0)
        {
            // RefuseNext hits the next request to the path, so it must wait until the earlier ones
            // have arrived. For index 4 that is after two bodies of Progress.
            PlayUntil(() => Server.BodiesOf(path).Count == earlier);
            Server.RefuseNext(path);
        }

        PlayUntil(() => Driver.Sees("ErrorWindow"));
        var error = Host.Scenes.FindFirst<WebErrorWindowPresenter>()!;
        // Where the window offers no cancelling, the way to the title is the only one left.
        Driver.Tap((error.CancelButton.IsActive ? error.CancelButton : error.TitleButton).Object);
        if (path == StartPath)
        {
            // Nothing has begun, so the list is still there.
            Driver.Settle();
            Driver.Tap("Button", BannerOf(Quest).Object);
        }
        else if (path != SaveTeam)
        {
            // The buttons of the screen that goes would be taken for a way on.
            Driver.WaitUntil(() => Host.Scenes.Find("Main_Title") is not null, "the title");
            Driver.Settle();
        }

        PlayUntil(() => IsDone);
        Driver.Settle();
        Assert.Equal(0, Run(QuestAPIConnector.ResumeQuest));
        // The stamina must have been taken exactly once, even if the quest was started or resumed
        // a second time.
        Assert.Equal(QuestMaster.Find(Quest)!.NeedStamina, stamina - UserStamina.Instance!.NowStamina);
    }

    [Fact]
    public void AQuestWithoutATeamScreenIsPlayedByItsGuestsAndCountsForItsTwin()
    {
        const int WithoutScreen = 220009, Twin = 220004;
        Driver.Patience = 150;
        Start(changes: """{ "chapters": { "220": 3 } }""");
        OpenChapter(220);
        Assert.Equal(UserQuestLog.ClearStatus.New, UserQuestLog.GetClearStatus(Twin));
        Driver.Tap("Button", BannerOf(WithoutScreen).Object);
        PlayUntil(() => Host.Scenes.Find("Main_QuestBattle") is not null);
        // Exactly one progress report must precede the battle, and it carries the team although no
        // screen asked for one. Two of its places hold a hero.
        var team = Assert.Single(Server.BodiesOf(Progress))["team"]!;
        Assert.Equal(2, team["positions"]!.Values().Count(place => place["hero"] is JObject));
        PlayUntil(() => UserQuestLog.IsClearedQuest(WithoutScreen) && Host.Scenes.Find("Main_Menu") is not null
            && !LoadingOverlay.IsRaised);
        // The twin gets no entry of its own; its status follows from the quest that was played.
        Assert.Null(UserQuestLog.Find(Twin));
        Assert.Equal(UserQuestLog.ClearStatus.Cleared, UserQuestLog.GetClearStatus(Twin));
    }

    [Fact]
    public void AFirstRewardWhomThePlayerHasIsToldAsWhatCameInstead()
    {
        const int bringsMinagi = 301003;
        Driver.Patience = 150;
        Start(changes: """{ "chapters": { "301": 2 } }""");
        OpenChapter(301);
        Driver.Tap("Button", BannerOf(bringsMinagi).Object);
        PlayUntil(() => QuestManager.ShowsPanels && !LoadingOverlay.IsRaised);
        // Only the beginning is compared, so further rewards may follow these two lines.
        Assert.StartsWith("きらめき×50\nミナギの足あと×1\n", QuestManager.Instance.RewardWindow!.Text.ShownText);
    }

    /// <summary>The first quest lets nobody choose a team, and can't be left before its first clear.</summary>
    [Theory]
    [InlineData(false, new[] { 101, 111, 121, 115 })]
    [InlineData(true, new[] { 101, 111, 115, 121 })]
    public void TheFirstQuestIsPlayedAlthoughTheActiveTeamIsEmpty(bool isEveryTeamEmpty, int[] fighters)
    {
        const int First = 101001;
        Driver.Patience = 150;
        Start("new", """{ "tutorialsLeft": [] }""");
        StartHome();
        TapAndSettle("Team");
        // Breaking up the remaining team changes who fills the last two places: 121 and 115 become
        // 115 and 121.
        if (isEveryTeamEmpty)
        {
            TapInTurn("BreakupButton", "OKButton");
        }

        TapInTurn("NextButton", "Home", "クエスト", "MainQuestButton");
        Driver.Tap("Button", BannerOf(First).Object);
        // The scene can exist before its data is prepared, and the next line reads the team from
        // that data.
        PlayUntil(() => Host.Scenes.Find("Main_QuestBattle") is not null && BattleDataHolder.Instance.IsPrepared);
        Assert.Equal(fighters, BattleDataHolder.Instance.BattleQuestEvent!.Team!.Member.Select(hero => hero.StockId));
        PlayUntil(() => UserQuestLog.IsClearedQuest(First));
    }

    /// <summary>
    /// Leaves the quest list open with the banner that the tests tap, after three quests of chapter
    /// 104 have been cleared.
    /// </summary>
    private void OpenList()
    {
        Driver.Patience = 150;
        Start(changes: """{ "chapters": { "104": 3 } }""");
        StartHome();
        TapAndSettle("クエスト");
        TapAndSettle("MainQuestButton");
    }
}
