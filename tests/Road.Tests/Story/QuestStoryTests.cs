/*
 * Plays stories from the packed game in the places that start them: the home screen, a battle's
 * timeline, a quest event and a plain window. The tests start the game, wait for the story window,
 * and then read or skip it with helpers from the base class. ReadStory returns the lines it went
 * through and SkipStory the label of the scene, and these show which story ran and whether it ran
 * once.
 */
using Quillfen.Game.Adv;
using Quillfen.Game.Quest;
using Xunit;

namespace Quillfen.Tests;

/// <summary>The sample game's own stories, where the game plays them.</summary>
public sealed class QuestStoryTests : BattleScreenTest
{
    private const int Epilogue = 105007;

    [Fact]
    public void TheHomeStartsTheEpilogueOnceAndSkippingEndsItsQuest()
    {
        // Chapter 105 stands at 6, so the epilogue, 105007, comes next and the home has to start
        // it unasked.
        Start(changes: """{ "chapters": { "104": 6, "105": 6 } }""");
        Open(HomeScene, []);
        Assert.Equal("act5-7", SkipStory());
        Driver.WaitUntil(() => IsHome, "the home scene");
        Driver.Settle();

        Assert.True(UserQuestLog.IsClearedQuest(Epilogue));
        // After the return and some time to settle, a second start would show as an open story or
        // a raised overlay.
        Assert.Equal((null, false), (Story, LoadingOverlay.IsRaised));
    }

    [Fact]
    public void ATimelineOfTheBattlePausesForItsSceneOnce()
    {
        StartBattle(104006, auto: true);
        var story = WaitForStory();
        var presenter = story.Object.FindAbove<QuestAddAdvPresenter>()!;
        // The story waits unread for a minute and is then asked for again. The timeline must stay
        // paused, and the count of 2 below shows that the second call added no lines.
        Driver.Seconds(60);
        presenter.StartAdv();
        Driver.Settle();
        Assert.True(presenter.Director.IsPaused);

        Assert.Equal(2, ReadStory().Count);
        Driver.Frames(2);
        Assert.True(presenter.Director.IsPlaying);

        // Without this reset the presenter would treat its scene as played and ignore the next
        // call.
        presenter.ResetPlayedFlag();
        presenter.StartAdv("office_Lv_2");
        Assert.Equal("office_Lv_2", SkipStory());
        PlayToEnd();
    }

    [Fact]
    public void TheReadersButtonsStayOnScreenWhileALineIsTyped()
    {
        Open("AddAdvWindow");
        var page = WaitForStory().Page;
        // Both conditions are needed: the page has to be showing a line, and the line must still
        // be incomplete when the first picture is taken.
        Driver.WaitUntil(() => page.IsActive && page.IsTyping, "a line");
        using var typing = Driver.Picture();
        Driver.WaitUntil(() => !page.IsTyping, "the end of the line");
        using var typed = Driver.Picture();

        // Inside the skip button, beside its word.
        Assert.Equal(typed.GetPixel(516, 40), typing.GetPixel(516, 40));
    }

    [Fact]
    public void AGeneralEventOpensItsWindowWithItsArgument()
    {
        var step = new GeneralQuestEvent { OpenPrefabAddress = "AddAdvWindow", PrefabArgument = new JObject { ["label"] = "office_Lv_2" } };
        Start();
        // The event is not awaited, because it goes on while its story is open; WaitForStory picks
        // up the window instead.
        step.StartEvent(new QuestSceneController());
        Assert.Equal(("office_Lv_2", "Main_QuestGeneral"), (WaitForStory().Label, Story!.SceneName));
    }

    [Fact]
    public void EveryWrittenSceneCanBeReadInOneQueueAndItsLinesFit()
    {
        Start();
        // Of the scenes whose label begins with "greeting_", those with "neko" in the label stay
        // in as samples; scenes with other labels are kept.
        var labels = Run(() => ResourceLoader.Load<ScenarioBooks>(AdvEngine.BooksAddress, Scene)).Labels
            .Where(label => !label.StartsWith("greeting_", StringComparison.Ordinal) || label.Contains("neko")).ToList();
        var starter = Run(() => ResourceLoader.Load<Template>("AddAdvWindow", Scene)).Create().Find<AddAdvStarter>()!;
        // The task is kept and awaited after the loop, since it ends only when the stories have
        // been read. The loop also proves that they come in the order of the queue.
        var playing = starter.StartAdv(new Queue<string>(labels), isShowLoadScreen: false);
        foreach (var label in labels)
        {
            Assert.Equal(label, WaitForStory().Label);
            Assert.NotEmpty(ReadStory(() =>
            {
                var words = starter.Engine.Page.Words;
                // A brace left in the shown text means that a placeholder such as {playerName} was
                // not filled in.
                Assert.True(words.Fits() && !words.ShownText.Contains('{'), $"{label}: {words.ShownText}");
            }));
        }

        Driver.Await(playing, "the end of the queue");
    }
}
