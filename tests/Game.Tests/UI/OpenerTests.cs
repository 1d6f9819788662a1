/*
 * Checks which windows, loads and scene changes follow when a player picks a quest group, a scene
 * button, a hero or a music preview. The constructor subscribes before a test acts, so
 * `_published` keeps windows, unfinished loads and sound requests in the order they were sent.
 * `Opened` turns that list into one string to compare, and `Music` picks the background music out
 * of it. Master data has to be loaded before the component under test is used.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.UI;
using Xunit;

namespace Quillfen.Tests.UI;

public class OpenerTests : WidgetTest
{
    private readonly List<object> _published = [];

    public OpenerTests()
    {
        var owner = new SceneObject("listener");
        Messenger.Subscribe<WindowMessage>(_published.Add, owner);
        // A load that reports itself complete adds an empty list, so one load leaves a single
        // "LoadMessage" in `Opened` however it ends.
        Messenger.Subscribe<LoadMessage>(load => _published.AddRange(load.LoadIsComplete ? [] : [load]), owner);
        Messenger.Subscribe<SoundManagementRequest>(_published.Add, owner);
    }

    [Theory]
    [InlineData(0, "")]
    [InlineData(1, "LoadMessage QuestSelectWindow")]
    [InlineData(2, "BreedChapterSelectWindow")]
    public void AGroupOpensItsChaptersOrTheQuestsOfItsOnlyOne(int chapters, string opened)
    {
        // Zero chapters make an empty table, and then nothing may open. One chapter is skipped
        // over: its quests are loaded and their window follows, hence two entries in that order.
        // Two chapters leave a choice, so the chapter window opens.
        ChapterMaster.Load(DataJson.Write(Enumerable.Range(1, chapters).ToDictionary(
            id => id, id => new { chapterId = id, groupType = QuestGroupType.Breed })));
        var opener = new SceneObject("opener").Add<QuestGroupSelectOpener>();
        opener.SetGroupType(QuestGroupType.Breed);
        opener.OpenChapterSelectWindow();
        Assert.Equal(opened, Opened);
    }

    [Fact]
    public void AButtonChangesToTheSceneThatItsTemplateNames()
    {
        var changes = new List<SceneMessage>();
        Messenger.Subscribe<SceneMessage>(changes.Add, new SceneObject("scenes"));
        Make<SceneChangeButton>("""<panel class="Button SceneChangeButton" sceneName="Add_Shop" sceneOperation="Add" size="100"/>""")
            .Object.Get<Button>()!.Click();
        // The scene change is read a frame after the click, and `Assert.Single` fails if the click
        // was told twice.
        Frame();
        var change = Assert.Single(changes);
        Assert.Equal(("LoadMessage", "Add_Shop", SceneOperation.Add), (Opened, change.SceneName, change.Operation));
    }

    [Theory]
    [InlineData(0, 1, false, "SkillUpGradeQuestWindow")]
    [InlineData(0, 0, false, "SkillUpGradeConfirmBloomingWindow")]
    [InlineData(1, 0, false, "SkillUpGradeSkillTreeWindow")]
    [InlineData(1, 0, true, "LoadMessage HeroDetailWindow")]
    public void AHeroLeadsToWhatCanBeDoneAboutItsSkills(int upgrade, int limitBreaks, bool longTap, string opened)
    {
        LoadHeroes([1]);
        // The hero has an upgrade to gain, so the rows differ by what was done so far: no upgrade
        // with one limit break leads to the quest, none of either to blooming, and an upgrade of 1
        // to the skill tree. A long tap goes to the details instead.
        CardMaster.Find(1)!.HasSkillUpgrade = true;
        var card = UserHeroCard.Find(1)!;
        (card.SkillUpgradeStatus.SkillUpgrade, card.LimitBreakCount) = (upgrade, limitBreaks);
        new SceneObject("window").Add<SkillUpgradeCharacterSelectPresenter>().Initialization();
        // The sidekick has the same id as the hero and must open nothing. If the presenter ignored
        // the type, `Opened` would hold a second entry.
        Messenger.Publish(new IconSelectMessage(1, IconType.Sidekick, longTap));
        Messenger.Publish(new IconSelectMessage(1, IconType.Hero, longTap));
        Assert.Equal(opened, Opened);
    }

    [Fact]
    public void APreviewThatBeganInSilenceEndsInSilence()
    {
        Provide("ui_sign_play", "ui_sign_stop");
        foreach (var sound in new[] { "bgm_song_loop", "se_swipe" })
        {
            // The clips hold zeros only, as the test looks at requests and not at what is heard.
            // The window is given "bgm_song" and asks for "bgm_song_loop", so that is the name to
            // provide.
            Assets.Current.Provide(sound, new SoundClip(sound, new float[SoundMixer.Rate]));
        }

        var window = Make<BGMPreviewWindow>(System.IO.File.ReadAllText(
            Path.Combine(SampleGame.Folder, "screens", "widgets", "BgmPreviewWindow.xml")));
        window.Initialization(WindowMessage.CreateBGMPreviewPopup("Start", "Song", "bgm_song"));
        Assert.Equal("bgm_song_loop", Music()[^1].Filename);
        Pass(15.2);
        Assert.False(window.Playing);
        Assert.Equal(SoundEvent.StopNow, Music()[^1].SoundEvent);
        // Counting before the window closes shows that closing sends no further music request,
        // neither a second stop nor a tune to return to.
        var count = Music().Count;
        window.CloseWindow();
        Assert.Equal(count, Music().Count);
    }

    /// <summary>
    /// A window is told by its address and other messages by their type name, so a sound request
    /// would show up here too.
    /// </summary>
    private string Opened => string.Join(" ", _published.Select(message =>
        message is WindowMessage window ? window.Address : message.GetType().Name));

    private List<SoundManagementRequest> Music() => [.. _published.OfType<SoundManagementRequest>()
        .Where(request => request.Channel == SoundChannel.BGM)];
}
