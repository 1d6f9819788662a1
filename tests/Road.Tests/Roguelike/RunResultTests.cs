/*
 * Covers the end of a roguelike run, from retiring or winning to the score and the report to the
 * server. Most tests set up a run with a number of wins, go through RetireOnTheMap and read the
 * result window with ReadScore. Others refuse or hold single requests, to pin the order in which
 * the result is loaded, the retirement is sent and the end is reported. What the server received
 * is counted at the end, so a request that is lost or doubled shows up.
 */
using Quillfen.Game.Event.Roguelike;
using Xunit;

namespace Quillfen.Tests;

public sealed class RunResultTests : MapTest
{
    private const string Retire = "/api/unexplored/retire", End = "/api/unexplored/end", Load = "/api/unexplored/savedata/get";
    private const string SavedBattle = "roguelikeDatas/battleSaveData";

    private RogueResultPresenter Result => Shown<RogueResultPresenter>();

    /// <summary>
    /// A win is worth 100 points, the middle boss 500 more from the fourth win on. Seven wins thus
    /// give 700 + 500 = 1,200, and the last row stays empty because the boss would be the eighth.
    /// </summary>
    [Theory]
    [InlineData(0, "0 0, - 0, - 0", "0")]
    [InlineData(3, "3 300, - 0, - 0", "300")]
    [InlineData(4, "4 400, 〇 500, - 0", "900")]
    [InlineData(7, "7 700, 〇 500, - 0", "1,200")]
    public void ARetiredRunIsScoredWithoutAStory(int wins, string rows, string total)
    {
        StartWithRun(wins);
        var opened = new List<WindowMessage>();
        // Watching starts before the retirement, or a story window opened on the way would be
        // missed.
        using var watching = WatchWindows(opened);
        RetireOnTheMap();
        Driver.WaitFor("OKButton");
        Assert.Equal((rows, total), ReadScore());
        Assert.Contains(Result.CharacterName.Value, UserTeam.GetActiveTeam().GetTeamHero().Select(hero => hero.Name));
        Assert.DoesNotContain(opened, message => message.Address == "AddAdvWindow");

        var history = Run(() => RoguelikeAPIConnector.GetPlayHistory(1))!;
        Assert.Equal((false, total), (history.IsPlaying, $"{history.HighScore:N0}"));
    }

    /// <summary>A wolf with a long muzzle, who holds a staff out to the other side.</summary>
    [Fact]
    public void TheScoreLeavesTheFaceFree()
    {
        const int Wolf = 120;
        StartWithRun(wins: 1);
        RetireOnTheMap();
        // A high count for the wolf makes him the character of the result, which is then drawn a
        // second time.
        SaveData.CharacterStatus.AddSelectCount(Wolf, 100);
        Run(() => Result.DrawResult(SaveData));

        // The face is looked for with the score in view and again with it hidden. Equal counts
        // mean that the score covered nothing of it.
        var seen = FindFace(Result.CharacterDicingImage);
        Result.RogueScoreView.Object.Parent!.ActiveSelf = false;
        Assert.Equal(FindFace(Result.CharacterDicingImage).Count, seen.Count);
    }

    [Fact]
    public void AFinishedRunPlaysItsStoryAndThenItsResultOnce()
    {
        StartWithRun(wins: 8);
        RogueSceneEndModel.MoveToMap();
        Assert.Equal("roguelike_end", SkipStory());
        Driver.WaitUntil(() => Driver.Sees("OKButton") && !LoadingOverlay.IsRaised, "the result");
        // Eight wins give 800, and both bosses add 500 and 1,000.
        Assert.Equal(("8 800, 〇 500, 〇 1,000", "2,300"), ReadScore());
        Assert.Equal(4, Driver.FindAll<RogueResultCharacterIcons>().Count());

        TapAndSettle("DetailButton");
        // Eight wins bring seven skills, as none is chosen after the boss.
        Assert.Equal(7, Driver.FindAll<RoguelikeSkillBannerPresenter>().Count());
        WindowMessage.CreateDestroyWindowMessage(MapScene).Publish();
        Driver.Frames(5);
        Assert.True(Driver.Sees("OKButton"));
        // A run that was won to the end is not retired as well.
        Assert.Empty(Server.BodiesOf(Retire));
    }

    [Fact]
    public void AHeroWhomAnUpdateHasTakenAwayIsNotListed()
    {
        StartWithRun(wins: 1);
        // The card is removed after the team was set up and before the result is drawn, which
        // leaves three of the four heroes.
        CardMaster.GetAllDatas().Remove(UserTeam.GetActiveTeam().Positions[0].HeroCardId);
        RetireOnTheMap();
        Assert.Equal(3, Driver.FindAll<RogueResultCharacterIcons>().Count());
    }

    [Fact]
    public void TheTimelineWaitsForTheRetirementWhichIsSentAgainIfItWasGivenUp()
    {
        StartWithRun(wins: 2);
        Server.RefuseNext(Retire);
        RetireOnTheMap();
        Driver.WaitFor("CancelButton");
        // Time passes on purpose: the OK button must stay hidden for as long as the refusal is
        // unanswered.
        Driver.Seconds(3);
        Assert.False(Result.OKButton.Object.ActiveSelf);

        Tap("CancelButton");
        Driver.Tap("OKButton", within: Result.Object);
        WaitForQuestEnd();
        // The refused retirement counts too, hence two of them, but the end is reported once.
        Assert.Equal((2, 1), (Server.BodiesOf(Retire).Count, Server.BodiesOf(End).Count));
    }

    [Fact]
    public void RetiringFromABattleKeepsItsFileUntilTheEndIsReported()
    {
        StartWithRun(wins: 1, inBattle: true);
        ResumeBattle();
        PlayUntilInput();
        // Puts a known file in place, so that the checks below do not depend on when the battle
        // last saved itself.
        FileOperator.Save(SavedBattle, "{}");
        Tap("MenuButton");
        Tap("RetireButton");
        PlayTo<RoguelikeResultWindow>();

        Server.RefuseNext(End);
        Tap("OKButton");
        TapAndSettle("CancelButton");
        // With the end unreported the window stays usable and the file remains, so the same button
        // can be tapped again.
        Assert.True(Result.IsAlive && !LoadingOverlay.IsRaised && FileOperator.Exists(SavedBattle));

        Tap("OKButton");
        WaitForQuestEnd();
        Assert.False(FileOperator.Exists(SavedBattle));
    }

    [Fact]
    public void AResultThatCannotBeLoadedLeavesTheQuestionOverTheMap()
    {
        OpenMap();
        TapAndSettle("RetireButton");
        // Held before the tap, because the question is no longer the top window while the result
        // is opening.
        var question = Stage.WindowsOf(MapScene).Top!;
        Server.RefuseNext(Load);
        Driver.Tap("RetireButton", within: question);
        Driver.WaitUntil(() => !question.IsActive, "the result's window");
        TapAndSettle("CancelButton");
        Assert.True(question.IsActive && Map.IsActive && !LoadingOverlay.IsRaised);
        // The data is loaded before the retirement is sent, so a failed load leaves the run
        // unretired.
        Assert.Empty(Server.BodiesOf(Retire));
    }

    [Fact]
    public void NothingOfTheResultIsSeenBeforeItIsDrawn()
    {
        StartWithRun(wins: 3);
        OpenMap();
        TapAndSettle("RetireButton");
        // Holding the answer stops the game between the tap and the drawing. During that time the
        // last picture must cover the screen.
        var held = Server.HoldNext(Load);
        Driver.Tap("RetireButton", within: Stage.WindowsOf(MapScene).Top);
        WaitFor(held);
        Assert.True(LastPicture.IsKept);
        held.Release();
        Driver.WaitFor("OKButton");
    }

    private void RetireOnTheMap()
    {
        OpenMap();
        TapAndSettle("RetireButton");
        // The button on the map and the one in the question share a name, so the second tap is
        // confined to the top window.
        Driver.Tap("RetireButton", within: Stage.WindowsOf(MapScene).Top);
        Driver.WaitUntil(() => IsShown<RogueResultPresenter>() && !LoadingOverlay.IsRaised, "the result");
    }

    private (string Rows, string Total) ReadScore()
    {
        var view = Result.RogueScoreView;
        var rows = new[] { view.GenBonus, view.MiddleBossBonus, view.BossBonus }.Select(row => $"{row.Value.Value} {row.Score.Value}");
        return (string.Join(", ", rows), Result.TotalScoreView.Score.Value);
    }
}
