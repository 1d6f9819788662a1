/*
 * Checks the component that downloads a list of files and shows its progress on a label and a bar.
 * Events hold back the server's handlers, so that a test can look at the component while transfers
 * are still under way and then let them finish.
 */
using Xunit;

namespace Quillfen.Tests.Framework;

public class FileDownloaderTests : GameTest
{
    private readonly FileDownloader _downloader;

    public FileDownloaderTests()
    {
        // The ids match the members Percent and ProgressBar, which the tests read.
        Mount(("download", "<group class=\"FileDownloader\"><text id=\"Percent\"/><gauge id=\"ProgressBar\"/></group>"));
        _downloader = Run(() => ResourceLoader.Load<Template>("download", "Main_Title")).Create<FileDownloader>();
    }

    [Fact]
    public void ProgressIsShownWithTwoDecimals()
    {
        using var rest = new ManualResetEventSlim();
        // Tells the driver of one job that is held back until the event is set.
        Driver.HeldJobs = () => rest.IsSet ? 0 : 1;
        using var server = new TestServer(request =>
        {
            if (request.RawUrl == "/rest")
            {
                rest.Wait();
            }

            // The two files have 333 and 667 characters, 1000 together, so the first alone gives
            // 33.30%.
            return new(new string('x', request.RawUrl == "/rest" ? 667 : 333));
        });
        DownloadFile[] files = [new(server.Url + "/first", "progress/first", 333), new(server.Url + "/rest", "progress/rest", 667)];

        var download = _downloader.DownloadAndSave(files);
        // The label is already reset when the call returns, before any file has arrived.
        Assert.Equal("0.00%", _downloader.Percent.Value);
        RunUntil(() => _downloader.NowDownloadSize > 0);

        Assert.Equal("33.30%", _downloader.Percent.Value);
        Assert.Equal(0.333f, _downloader.ProgressBar.Value);

        rest.Set();
        Run(() => download);
        // The label gets one more frame to show the final value.
        Frame();
        Assert.Equal("100.00%", _downloader.Percent.Value);
        Assert.Contains("download complete.", Logged);
    }

    [Fact]
    public void GivingUpOneFileCancelsTheList()
    {
        Device.IsConnected = () => false;
        using var release = new ManualResetEventSlim();
        using var server = new TestServer(_ =>
        {
            release.Wait();
            return new("whole");
        });
        try
        {
            // Seven transfers are under way, one file waits for the player and the last one for a free place.
            var running = Enumerable.Range(0, 7).Select(n => new DownloadFile(server.Url, $"given-up/{n}", 5));
            var list = running.Append(new("http://server.invalid/", "given-up/far", 5)).Append(new(server.Url, "given-up/late", 5));
            var download = _downloader.DownloadAndSave(list.ToList());
            // Giving up earlier could catch transfers that have not reached the server yet.
            RunUntil(() => server.Requests.Count == 7);

            Messenger.Publish(WebErrorMessage.GoTitleMessage);
            // The answer comes first, while the seven transfers still hang. They may finish and
            // are saved, but the file that waited for a place is not started.
            release.Set();
            RunUntil(() => download.IsCompleted);

            Assert.True(download.IsCanceled);
            Assert.Equal("whole", FileOperator.Load("given-up/0"));
            Assert.False(FileOperator.Exists("given-up/late"));
            Assert.DoesNotContain("download complete.", Logged);
            ExpectError("Network is not reach.");
        }
        finally
        {
            // The switch is static and would leave later tests without a network.
            Device.IsConnected = () => true;
        }
    }
}
