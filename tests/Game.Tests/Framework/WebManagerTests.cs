/*
 * Checks the windows shown around web requests: the error window with its retry, cancel and title
 * buttons, and the connecting indicator. The constructor builds both from one template together
 * with the managers that drive them. Tests open the error window directly or through failing
 * downloads, click its buttons, and look at what is visible and whether loading goes on. The test
 * that cuts the network also replaces the shared HTTP client, and restores both at the end.
 */
using System.Net;
using Xunit;

namespace Quillfen.Tests.Framework;

public class WebManagerTests : GameTest
{
    private const string Windows =
        """
        <group>
          <group class="WebManager"/>
          <group class="LoadManager"/>
          <group id="ConnectingWindow" hidden="true"/>
          <group id="ErrorWindow" hidden="true" class="WebErrorWindowPresenter">
            <text id="CauseText"/>
            <text id="ReasonText"/>
            <group id="RetryButton" class="Button"/>
            <group id="CancelButton" class="Button"/>
            <group id="TitleButton" class="Button"/>
          </group>
        </group>
        """;

    private readonly WebErrorWindowPresenter _window;
    private readonly SceneObject _connecting;

    public WebManagerTests()
    {
        Mount(("windows", Windows));
        var root = Run(() => ResourceLoader.Load<Template>("windows", "Main_Title")).Create();
        // The window starts hidden, so a plain search would not find it.
        _window = root.Find<WebErrorWindowPresenter>(includeHidden: true)!;
        _connecting = root.FindChild("ConnectingWindow")!;
        Frame();
    }

    [Fact]
    public void CuttingTheNetworkOpensOneWindowAndRetryResumesEveryRequest()
    {
        var client = NetRequest.Client;
        Device.IsConnected = () => false;
        NetRequest.Client = new HttpClient(new AnsweringHandler());
        try
        {
            // ToList starts all five downloads at once. They fail together, yet share one window.
            var files = Enumerable.Range(0, 5)
                .Select(number => new DownloadFile("http://server.invalid/", $"resumed/{number}").DownloadAndSave()).ToList();
            RunUntil(() => _window.Object.IsActive);
            ExpectError("Network is not reach.");

            _window.RetryButton.Click();
            Assert.False(_window.Object.IsActive);
            Frame(2);
            // Retry closed the window, but the network is still down, so within two frames the
            // requests fail again and reopen it.
            Assert.True(_window.Object.IsActive);
            ExpectError("Network is not reach.");

            Device.IsConnected = () => true;
            _window.RetryButton.Click();
            // One click must resume all five requests. If one were left waiting, this would not
            // complete.
            Run(() => Task.WhenAll(files));
            Assert.False(_window.Object.IsActive);
        }
        finally
        {
            NetRequest.Client = client;
            Device.IsConnected = () => true;
        }
    }

    [Fact]
    public void TheTypeChoosesTheSecondButtonAndAnOpenWindowKeepsItsTexts()
    {
        _window.Open(new("cause", "reason", WebOperation.Cancel));
        // The window is already open, so this call changes neither the texts nor the choice of
        // buttons.
        _window.Open(new("other", "", WebOperation.GoTitle));

        Assert.Equal(("cause", "reason"), (_window.CauseText.Value, _window.ReasonText.Value));
        Assert.True(_window.CancelButton.Object.IsActive);
        Assert.False(_window.TitleButton.Object.IsActive);
    }

    /// <summary>
    /// Retry keeps the overlay in both cases, since the work goes on. Cancel ends the work and
    /// takes the overlay down even when it was up before.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void RetryLeavesTheLoadingOverlayAsItWas(bool isLoading)
    {
        Messenger.Publish(new LoadMessage(isComplete: !isLoading, displayTips: true));
        _window.Open(new("", "", WebOperation.Cancel));

        _window.RetryButton.Click();
        Assert.Equal(isLoading, LoadManager.Instance.Loading);

        _window.Open(new("", "", WebOperation.Cancel));
        _window.CancelButton.Click();
        Assert.False(LoadManager.Instance.Loading);
    }

    [Fact]
    public void TheConnectingIndicatorCoversTheScreenWithinTheCall()
    {
        ConnectingWindowMessage.SetActive(true);
        // No frame runs between the call and the check, so the indicator has to change at once.
        Assert.True(_connecting.IsActive);

        ConnectingWindowMessage.SetActive(false);
        Assert.False(_connecting.IsActive);
    }

    /// <summary>
    /// Answers each request itself with the same small body, so the downloads need no real server
    /// once the connection check lets them through.
    /// </summary>
    private sealed class AnsweringHandler : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken end) =>
            Task.FromResult(new HttpResponseMessage(HttpStatusCode.OK) { Content = new StringContent("file") });
    }
}
