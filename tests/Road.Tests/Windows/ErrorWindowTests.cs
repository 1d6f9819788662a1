/*
 * Provokes failures of one request, the confirmation of a transfer, and reads the error window
 * that follows. The server is told first how to fail, then AskForTransfer sends the request and
 * waits for the window. Each window is closed before the next request, because the wait goes by
 * the window's name and would find the old one.
 */
using Xunit;

namespace Quillfen.Tests;

/// <summary>What the player reads when a request can't go on, and which way is offered first.</summary>
public sealed class ErrorWindowTests : PlayerTest
{
    private const string Transfer = "/api/user/inheriting/confirm";

    private static WebErrorWindowPresenter Window => WebManager.Instance.ErrorWindow!;

    [Fact]
    public void ARefusalIsNoFaultOfTheNetworkAndTheWayBackIsTheMainOne()
    {
        const int attempts = 11;
        Start();
        AskForTransfer();
        Assert.True(Driver.Sees("できませんでした") && Driver.Sees("引き継ぎコードかパスワードがちがいます。"));
        Assert.True(Driver.Sees(GameText.Get("UI_REFUSED_ADVICE")));
        Assert.Equal(("primary", "plain"), (Window.CancelButton.Kind, Window.RetryButton.Kind));
        // The main button stands on the right. After a refusal that is the way back; after a fault
        // of the network, below, it is the retry.
        Assert.True(Window.CancelButton.Place.Position.X > Window.RetryButton.Place.Position.X);
        TapAndSettle(Window.CancelButton.Object);

        Server.DropNext(Transfer, attempts);
        AskForTransfer();
        ExpectError("WebRequest Error");
        Assert.True(Driver.Sees("通信エラー") && Driver.Sees("サーバーで問題が起きました。"));
        Assert.Equal(("plain", "primary"), (Window.CancelButton.Kind, Window.RetryButton.Kind));
        Assert.True(Window.CancelButton.Place.Position.X < Window.RetryButton.Place.Position.X);
        TapAndSettle(Window.CancelButton.Object);
    }

    [Fact]
    public void WhyThereIsNoAnswerIsToldInThePlayersLanguage()
    {
        Start();
        Server.HoldNext(Transfer);
        Driver.HeldJobs = () => 0; // Time stands still until the request gives up.
        NetRequest.LongestSilence = TimeSpan.FromSeconds(1);
        AskForTransfer();
        ExpectError("Request timeout");
        Assert.True(Driver.Sees("サーバーから返事がありません。"));
        TapAndSettle(Window.CancelButton.Object);

        // An empty answer does arrive, so it must be told apart from silence.
        Server.AnswerNext(Transfer, []);
        AskForTransfer();
        ExpectError("cannot be read");
        Assert.True(Driver.Sees("サーバーの返事を読みとれません。"));
        TapAndSettle(Window.CancelButton.Object);
    }

    private void AskForTransfer()
    {
        // Not awaited: the test goes on as soon as the error window is there.
        UserAPIConnector.ConfirmPassword("0123", "password").Forget();
        Driver.WaitFor("ErrorWindow");
        Driver.Settle();
    }
}
