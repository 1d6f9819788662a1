/*
 * Drives the home screen after a full start through title, tutorial and login board, which the
 * constructor repeats for each test. One test taps and drags to change lines and characters; the
 * other replaces the home scene with OpenHomeAnew and lists the windows it opens by itself for a
 * given scene argument.
 */
using Quillfen.Game.Home;
using Xunit;

namespace Quillfen.Tests;

/// <summary>The home screen as a player finds it behind the title.</summary>
public sealed class HomeTests : TitleTest
{
    public HomeTests()
    {
        Run(EarlierStart.Play);
        Run(GameStart.Open);
        Tap("TapArea");
        EndHomeTutorial();
        Tap("Home");
        CloseLoginBoardAndNews();
    }

    [Fact]
    public void CharactersTakeTurnsAndSayNothingTwiceInARow()
    {
        var characters = Host.Scenes.FindFirst<HomeCharacterPresenter>()!;
        var said = characters.SerifText.TextKey;
        for (var i = 0; i < 6; i++)
        {
            Tap("SerifChangeButton");
            // Arguments are evaluated from left to right, so the old line is compared with the new
            // one, which then becomes the old one for the next round.
            Assert.NotEqual(said, said = characters.SerifText.TextKey);
        }

        // The one who receives the player also stands in the team and comes first and second.
        var speaker = characters.Speaker.Value;
        // One drag would bring the same character again, so it takes two to reach another.
        for (var i = 0; i < 2; i++)
        {
            Driver.Drag(new Vector2(500, 600), new Vector2(100, 600));
            Assert.False(Driver.Sees("MissionButton") || Driver.Sees("SerifArea"));
            Driver.WaitFor("MissionButton");
        }

        Assert.NotEqual(speaker, characters.Speaker.Value);
    }

    [Fact]
    public void WhoComesBackFindsTheWindowsOpenThatLedToTheQuest()
    {
        foreach (var (argument, windows) in new[]
        {
            ("""{ "questId": 101001 }""", ""),
            ("""{ "back": true, "questId": 101001 }""", "QuestSelectWindow"),
            ("""{ "back": true, "fromPortal": true, "questId": 301001 }""", "EventPortalWindow QuestSelectWindow"),
            ("""{ "back": true, "fromPortal": true, "eventId": 2, "questId": 101001 }""", ""),
            ("""{ "back": true, "fromRoguePortal": true, "eventId": 60 }""", "RoguePortalWindow"),
        })
        {
            // The argument stands on both sides only so that a failure names its case. The windows
            // must match in the order they opened.
            Assert.Equal((argument, windows), (argument, string.Join(' ', OpenHomeAnew(JObject.Parse(argument)))));
        }
    }

    /// <summary>The windows that the home scene opens by itself.</summary>
    private List<string> OpenHomeAnew(JObject argument)
    {
        var opened = new List<string>();
        // Must be subscribed before the scene is added, or the first windows would be missed.
        using var watch = Messenger.Receive<WindowMessage>().Subscribe(message => opened.Add(message.Address ?? ""));
        // Kept to tell the new scene from the old one, which has the same name and may still be
        // found for a while.
        var before = Host.Scenes.Find("Add_Home");
        Messenger.Publish(new SceneMessage("Add_Home", SceneOperation.Unload));
        Messenger.Publish(new SceneMessage("Add_Home", SceneOperation.Add, argument));
        // A window that is there at once has hidden the home screen already.
        Driver.WaitUntil(
            () => Host.Scenes.Find("Add_Home") is { } home && home != before
                && home.Roots[0].Find<HomeSceneInitializer>(includeHidden: true) is { IsCompleteInitialization: true },
            "the new home scene");
        return opened;
    }
}
