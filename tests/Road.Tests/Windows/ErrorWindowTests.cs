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
        Assert.True(Window.CancelButton.Place.Position.X > Window.RetryButton.Place.Position.X);
        TapAndSettle(Window.CancelButton.Object);

        Server.DropNext(Transfer, attempts);
        AskForTransfer();
        ExpectError("WebRequest Error");
        Assert.True(Driver.Sees("通信エラー"));
        Assert.Equal(("plain", "primary"), (Window.CancelButton.Kind, Window.RetryButton.Kind));
        Assert.True(Window.CancelButton.Place.Position.X < Window.RetryButton.Place.Position.X);
        TapAndSettle(Window.CancelButton.Object);
    }

    private void AskForTransfer()
    {
        UserAPIConnector.ConfirmPassword("0123", "password").Forget();
        Driver.WaitFor("ErrorWindow");
        Driver.Settle();
    }
}
