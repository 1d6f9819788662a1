using Quillfen.Game.Gacha;
using Xunit;

namespace Quillfen.Tests;

/// <summary>The gacha scene, used by taps.</summary>
public abstract class GachaTest : PlayerTest
{
    protected const string GachaScene = nameof(SceneCategory.Add_Gacha), Execute = GachaAPIConnector.GachaExecutePath;
    protected const int Usual = 1, Fireworks = 2, Friends = 3, PaidOnly = 4;

    protected GachaPresenter Lobby => Shown<GachaPresenter>();

    protected void OpenLobby(int gachaId, string items = "\"20\": 0")
    {
        EnsureStarted($$"""{ "items": { {{items}} } }""");
        Open(GachaScene, new JObject { ["gachaId"] = gachaId });
    }

    protected WindowMessage WindowOpenedBy(string name, SceneObject? within = null)
    {
        var opened = new List<WindowMessage>();
        using var windows = Messenger.Receive<WindowMessage>().Subscribe(opened.Add);
        TapAndSettle(name, within);
        return Assert.Single(opened);
    }

    /// <summary>Confirms a draw, which the server carries out, and gives up waiting for its answer.</summary>
    protected void DrawAndLoseAnswer()
    {
        const int attempts = 11;
        Server.DropNext(Execute, attempts);
        Tap("ExecuteButton");
        GiveUpRequest();
        ExpectError("WebRequest Error");
    }

    /// <summary>Confirms a draw and skips all that comes before its results. Returns how many greetings there were.</summary>
    protected int DrawAndSkip()
    {
        TapAndSettle("ExecuteButton");
        return SkipToResults();
    }

    protected int SkipToResults()
    {
        var greetings = 0;
        while (!IsShown<GachaResultListWindow>())
        {
            greetings += Story is null ? 0 : 1;
            TapAndSettle("SkipButton");
        }

        return greetings;
    }

    protected string[] Texts(string name) => [.. Driver.FindAll(name).Select(found => found.Get<Text>()!.ShownText)];
}
