/*
 * Checks how the story window reacts to taps, holding, auto mode and things lying over it, with
 * scenes written in the tests. Play opens a scene and returns its AdvEngine at the first line, and
 * the backlog's count then tells how far the story has come. Time passes through the Driver, so
 * the waits in seconds are part of what is tested. RunsFastWhenHeld is the shared probe for
 * fast-forward.
 */
using Quillfen.Game.Adv;
using Quillfen.Game.Quest;
using Xunit;

namespace Quillfen.Tests;

/// <summary>The message window and its controls.</summary>
public sealed class ReaderTests : ScriptTest
{
    private const string LongLine = ":夕方の喝采通り。街灯が、手前から一本ずつともっていく。どこかで、ばりぼり、と音がした。";

    /// <summary>
    /// Sixty lines are enough to keep the story from ending while a test holds the screen.
    /// </summary>
    private static readonly string[] ManyLines = [.. Enumerable.Repeat(LongLine, 60)];

    [Fact]
    public void ATapCompletesTheLineAndTheNextGoesOn()
    {
        var story = Play(LongLine, ":おわり");
        // The line has 43 characters, so with at most 25 typed it is still incomplete and the tap
        // has something to complete.
        Assert.InRange(story.Page.Words.Typed, 1, 25);
        Tap("AllRay");
        Assert.Equal((false, 1), (story.Page.IsTyping, story.Backlog.Lines.Count));
        // Without auto mode a completed line stays, however long it is left; the second tap is
        // what turns the page.
        Driver.Seconds(10);
        Tap("AllRay");
        Assert.Equal([": おわり"], ReadStory());

        Driver.Settle();
        Assert.Equal((false, false), (story.IsAlive, LoadingOverlay.IsRaised));
    }

    /// <summary>
    /// The two times lie on either side of the point at which a touch starts to count as holding.
    /// </summary>
    [Theory]
    [InlineData(0.7, false)]
    [InlineData(0.9, true)]
    public void HoldingRunsFastUntilTheFingerIsLifted(double seconds, bool isFast)
    {
        var story = Play(ManyLines);
        Assert.Equal(isFast, RunsFastWhenHeld(story, seconds));
        // The count is taken after the finger is lifted and must be the same two seconds later.
        var read = story.Backlog.Lines.Count;
        Driver.Seconds(2);
        Assert.Equal(read, story.Backlog.Lines.Count);
    }

    [Fact]
    public void TheTitleCardBarsFastForwardForEightSeconds()
    {
        var story = Play(["TitleImage 第1幕 灯ともしごろ logo bg_story_street", .. ManyLines]);
        Assert.True(Driver.Sees("第1幕") && Driver.Sees("灯ともしごろ"));
        // Six seconds and a hold of 1.2 make 7.2, still within the eight. One more second makes
        // 8.2: the card is gone and the same hold now works.
        Driver.Seconds(6);
        Assert.False(RunsFastWhenHeld(story, 1.2));
        Driver.Seconds(1);
        Assert.False(Driver.Sees("第1幕"));
        Assert.True(RunsFastWhenHeld(story, 1.2));
    }

    [Fact]
    public void ATimelineEndsFastForwardAndTakesTheTapsWhileItPlays()
    {
        var story = Play([LongLine, "Timeline story_fireworks", .. ManyLines]);
        Driver.Hold(Driver.WaitFor("AllRay"), 2);
        // The finger stays down for two seconds with sixty lines waiting, yet the count stops at
        // 2, because the timeline has ended fast-forward. While it plays, the area for taps cannot
        // be reached.
        Assert.Equal(2, story.Backlog.Lines.Count);
        Assert.False(Driver.CanReach(Driver.WaitFor("AllRay")));
        Assert.Same(SoundManager.Instance.SESource2, story.Object.Find<TimelinePlayer>()!.BoundTo("SE2"));

        Driver.Seconds(5);
        // Hidden objects are searched too, so the timeline must have been removed and not just
        // switched off.
        Assert.Null(story.Object.Find<AdvTimeline>(includeHidden: true));
        Assert.True(RunsFastWhenHeld(story, 1.2));
    }

    [Fact]
    public void ATimelineFromTheBattleMovesItsCutinInFrontOfTheStory()
    {
        var timeline = Play("Timeline story_fireworks", ":花火").Object.Find<AdvTimeline>()!;
        // The cut-in is made by the test, as a canvas below the timeline's first child. The two
        // start on different layers to show both outcomes: Stands becomes Default, and
        // SkillCharacter becomes Front.
        var (shell, cutin) = (timeline.Object.Find<Sign>(includeHidden: true)!,
            new SceneObject("Cutin", timeline.Object.Children[0]).Add<Canvas>());
        (shell.Layer, cutin.Layer) = ("Stands", DrawLayers.SkillCharacter);

        timeline.ChangeLayer();
        Assert.Equal((DrawLayers.Default, DrawLayers.Front), (shell.Layer, cutin.Layer));
    }

    /// <summary>
    /// Each row names something that cannot be found, except story_confetti, which fails for having
    /// no AdvTimeline. The row stands first, so that getting past two lines proves the story went
    /// on after the failure.
    /// </summary>
    [Theory]
    [InlineData("Timeline nothing", "nothing")]
    [InlineData("Timeline story_confetti", "no AdvTimeline")]
    [InlineData("TitleImage a b nothing bg_story_street", "nothing")]
    [InlineData("Bg nothing", "nothing")]
    [InlineData("Say x - x nothing", "nothing")]
    public void ARowThatFailsLeavesTheStoryReadable(string row, string error)
    {
        var story = Play([row, .. ManyLines]);
        Assert.True(RunsFastWhenHeld(story, 1.2));
        Assert.True(story.Backlog.Lines.Count > 2);
        ExpectError(error);
    }

    [Fact]
    public void AutoTurnsThePagesButNotBehindTheBacklog()
    {
        var story = Play(":ひとつ", ":ふたつ", ":みっつ");
        Tap("オート");
        Driver.WaitUntil(() => story.Backlog.Lines.Count == 2, "the second line");
        Tap("ログ");
        // Ten seconds would be enough for auto mode to turn the page; the open backlog must hold
        // it at the second line.
        Driver.Seconds(10);
        Assert.Equal(["ひとつ", "ふたつ"], Driver.FindAll<AdvBacklogRow>().Select(row => row.Words.ShownText));
        Assert.Equal(2, story.Backlog.Lines.Count);

        Tap("CloseButton");
        Driver.WaitUntil(() => !story.IsAlive, "the end of the story");
        // Auto mode is not switched on again here: the setting belongs to AdvEngine and not to one
        // story, so it carries over and this one ends without a tap.
        var next = Play(":よっつ");
        Driver.WaitUntil(() => !next.IsAlive, "the end of the next story, which is on auto too");
    }

    [Fact]
    public void OnAutoNothingGoesByUnreadBelowWhatLiesOverTheStory()
    {
        StartHome();
        var rewards = QuestManager.Instance.RewardWindow!.Object;
        (rewards.ActiveSelf, AdvEngine.IsAuto) = (true, true);
        Play(":ひとつ", ":ふたつ");
        // Under the reward window the story does not even begin, although auto mode is on. It
        // starts once the window is hidden.
        Driver.Seconds(10);
        Assert.Null(Story);

        rewards.ActiveSelf = false;
        Driver.WaitUntil(() => Story is { Backlog.Lines.Count: 1 }, "the first line");
        var story = Story!;
        // The second obstacle comes in the middle of a story, which must then stay at its first
        // line until the connecting window is gone.
        ConnectingWindowMessage.SetActive(true);
        Driver.Seconds(10);
        Assert.Single(story.Backlog.Lines);

        ConnectingWindowMessage.SetActive(false);
        Driver.WaitUntil(() => !story.IsAlive, "the end of the story");
    }

    [Fact]
    public void AMissingSceneClosesItsWindow()
    {
        StartHome();
        // The label exists in no book, so the window opened for it has to close by itself, leave
        // one window in the stack and lower the loading overlay.
        Open(WindowMessage.CreateAddAdvWindow(HomeScene, "nowhere"));
        Assert.Single(Stage.WindowsOf(HomeScene).WindowStack);
        Assert.False(LoadingOverlay.IsRaised);
        ExpectError("nowhere");
    }

    /// <summary>
    /// The watch is set up before the touch, because Hold returns when the finger is already lifted
    /// and fast-forward may be over. A watch that is still waiting, or was cancelled by the end of
    /// the story, counts as false.
    /// </summary>
    private bool RunsFastWhenHeld(AdvEngine story, double seconds)
    {
        var fast = Frames.Until(() => story.IsSkipping, story.Ended);
        Driver.Hold(Driver.WaitFor("AllRay"), seconds);
        return fast.IsCompletedSuccessfully;
    }
}
