/*
 * Shows explanation pages on a screen object and checks when they appear and when their flag is
 * set in the user's profile. Begin adds a presenter with a flag, a code and a queue of pages, and
 * the Page property then finds whichever window is open. The flag is what keeps an explanation
 * from coming twice, so the tests read it from UserProfile along with the windows.
 */
using Quillfen.Game.Tutorial;
using Xunit;

namespace Quillfen.Tests;

/// <summary>Explanations of a screen, with a server that takes every flag.</summary>
public sealed class TutorialTests : GameTest
{
    private readonly TestServer _server = new(_ => new TestServer.Reply("""{"result": true}"""));
    private readonly SceneObject _screen;

    public TutorialTests()
    {
        DomainInformationHolder.Configure(gameServerUrl: _server.Url);
        // The flags live in the profile, so one must exist before a presenter is added.
        UserProfile.CreateUserProfile(new JObject { ["playerId"] = 1 }, reload: true);
        MountAs("screen",
            ("One", "<group class='TutorialWindow'><touch id='CloseButton' class='Button'/></group>"),
            ("Two", "<group class='TutorialTapWindow'/>"));
        _screen = new SceneObject("screen");
    }

    public override void Dispose()
    {
        _server.Dispose();
        base.Dispose();
    }

    [Fact]
    public void PagesFollowEachOtherAndNeverComeAgain()
    {
        Begin(TutorialType.Home, "One", "Two");
        RunUntil(() => Page is not null);
        // This code belongs to another explanation, so it must not end the one shown here.
        Messenger.Publish(new EndTutorialMessage("another"));
        Page!.Object.Find<Button>()!.Click();
        RunUntil(() => Page is TutorialTapWindow);
        Frame();
        // The last page is open but not yet finished, so the flag is still unset.
        Assert.False(UserProfile.Instance!.TutorialFlags.HasFlag(TutorialType.Home));
        // Opening any window ends the tap page. The flag is set in the profile at once, while the
        // report to the server takes some frames.
        Messenger.Publish(WindowMessage.CreateOpenWindow("Nowhere", "Any"));
        Assert.True(UserProfile.Instance.TutorialFlags.HasFlag(TutorialType.Home));
        RunUntil(() => _server.Requests.Any(request => request.EndsWith("/api/user/tutorial/flag/key/set")));

        // The flag is set by now, so even after ten frames no page appears.
        Begin(TutorialType.Home, "One");
        Frame(10);
        Assert.Null(Page);
    }

    [Fact]
    public void AnExplanationWithoutPagesDoesNothing()
    {
        Begin(TutorialType.Shop);
        // The code matches the presenter's, yet without a page shown the flag stays unset.
        Messenger.Publish(new EndTutorialMessage("code"));
        Frame(3);
        Assert.False(UserProfile.Instance!.TutorialFlags.HasFlag(TutorialType.Shop));
    }

    [Fact]
    public void TheResultOfJobsIsExplainedOnceAfterTheSending()
    {
        var presenter = new SalesResultTutorialPresenter
        {
            TutorialFlagKeys = TutorialType.SalesResult,
            TutorialCode = "code",
            TutorialReferenceQueue = [new("One"), new("One")]
        };
        _screen.Add(presenter);
        // The flag SalesConfirm is still missing, so enabling the presenter shows nothing.
        presenter.OnEnableAction();
        Frame(10);
        Assert.Null(Page);

        UserProfile.Instance!.TutorialFlags.SetFlags(TutorialType.SalesConfirm, true);
        presenter.OnEnableAction();
        // Enabling twice with two pages queued must still open a single window.
        presenter.OnEnableAction();
        RunUntil(() => Page is not null);
        Frame(10);
        Assert.Single(_screen.FindAll<TutorialWindow>());
    }

    /// <summary>
    /// Searches the screen on every read, so it follows the change of pages and is null when none
    /// is open.
    /// </summary>
    private TutorialWindow? Page => _screen.Find<TutorialWindow>();

    private void Begin(TutorialType flag, params string[] pages) => _screen.Add(new TutorialPresenter
    {
        TutorialFlagKeys = flag,
        TutorialCode = "code",
        TutorialReferenceQueue = [.. pages.Select(page => new AssetReference(page))],
    });
}
