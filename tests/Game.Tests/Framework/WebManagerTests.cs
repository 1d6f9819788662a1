using System.Net;
using Xunit;

namespace Quillfen.Tests.Framework;

public class WebManagerTests : GameTest
{
    const string Windows =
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

    readonly WebErrorWindowPresenter window;
    readonly SceneObject connecting;

    public WebManagerTests()
    {
        Mount(("windows", Windows));
        var root = Run(() => ResourceLoader.Load<Template>("windows", "Main_Title")).Create();
        window = root.Find<WebErrorWindowPresenter>(includeHidden: true)!;
        connecting = root.FindChild("ConnectingWindow")!;
        Frame();
    }

    [Fact]
    public void Cutting_the_network_opens_one_window_and_retry_resumes_every_request()
    {
        var client = NetRequest.Client;
        Device.IsConnected = () => false;
        NetRequest.Client = new HttpClient(new AnsweringHandler());
        try
        {
            var files = Enumerable.Range(0, 5)
                .Select(number => new DownloadFile("http://server.invalid/", $"resumed/{number}").DownloadAndSave()).ToList();
            RunUntil(() => window.Object.IsActive);
            ExpectError("Network is not reach.");

            window.RetryButton.Click();
            Assert.False(window.Object.IsActive);
            Frame(2);
            Assert.True(window.Object.IsActive);
            ExpectError("Network is not reach.");

            Device.IsConnected = () => true;
            window.RetryButton.Click();
            Run(() => Task.WhenAll(files));
            Assert.False(window.Object.IsActive);
        }
        finally
        {
            NetRequest.Client = client;
            Device.IsConnected = () => true;
        }
    }

    [Fact]
    public void The_type_chooses_the_second_button_and_an_open_window_keeps_its_texts()
    {
        window.Open("cause", "reason", WebOperation.Cancel);
        window.Open("other", "", WebOperation.GoTitle);

        Assert.Equal(("cause", "reason"), (window.CauseText.Value, window.ReasonText.Value));
        Assert.True(window.CancelButton.Object.IsActive);
        Assert.False(window.TitleButton.Object.IsActive);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Retry_leaves_the_loading_overlay_as_it_was(bool isLoading)
    {
        Messenger.Publish(new LoadMessage(isComplete: !isLoading, displayTips: true));
        window.Open("", "", WebOperation.Cancel);

        window.RetryButton.Click();
        Assert.Equal(isLoading, LoadManager.Instance.Loading);

        window.Open("", "", WebOperation.Cancel);
        window.CancelButton.Click();
        Assert.False(LoadManager.Instance.Loading);
    }

    [Fact]
    public void The_connecting_indicator_covers_the_screen_within_the_call()
    {
        ConnectingWindowMessage.SetActive(true);
        Assert.True(connecting.IsActive);

        ConnectingWindowMessage.SetActive(false);
        Assert.False(connecting.IsActive);
    }

    sealed class AnsweringHandler : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken end) =>
            Task.FromResult(new HttpResponseMessage(HttpStatusCode.OK) { Content = new StringContent("file") });
    }
}
