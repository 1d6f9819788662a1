/*
 * Lets DownloadFile fetch from a local server and checks what reaches the storage, how often it
 * asks and how it ends. The server's handlers run beside the game, and some note the stored file
 * at each request, which shows whether the old content is still in place. Run and RunUntil keep
 * the game going while a download waits. The player's part is played through Messenger: a question
 * arrives as OpenWebErrorWindowMessage and is answered with a WebErrorMessage.
 */
using System.Security.Cryptography;
using System.Text;
using Xunit;

namespace Quillfen.Tests.Framework;

public class DownloadFileTests : GameTest
{
    private const string Content = "the whole file";

    private static string Digest(string text) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text)));

    [Fact]
    public void TwentyFilesAreFetchedEightAtATime()
    {
        int running = 0, most = 0;
        using var server = new TestServer(_ =>
        {
            var now = Interlocked.Increment(ref running);
            // Several handlers compare and write the peak at once; without the lock a higher value
            // could be lost.
            lock (Content)
            {
                most = Math.Max(most, now);
            }

            // Long enough for all that may come at a time, and for one too many.
            SpinWait.SpinUntil(() => Volatile.Read(ref most) >= 8, TimeSpan.FromSeconds(10));
            Thread.Sleep(20);
            Interlocked.Decrement(ref running);
            return new(Content);
        });
        // The digest is given in upper case here and in lower case elsewhere; both must match.
        var files = Enumerable.Range(0, 20)
            .Select(number => new DownloadFile(server.Url, $"many/{number}", hash: Digest(Content).ToUpperInvariant())).ToList();

        Run(() => Task.WhenAll(files.Select(file => file.DownloadAndSave())));

        Assert.Equal(8, most);
        Assert.All(files, file => Assert.Equal(Content, FileOperator.Load(file.SaveTo)));
        Assert.All(files, file => Assert.Equal(Content.Length, file.DownloadedSize));
    }

    /// <summary>
    /// An error status with the full content, and a success whose body ends too early. Neither may
    /// count as the file.
    /// </summary>
    public static TheoryData<TestServer.Reply> BrokenReplies => new()
    {
        new TestServer.Reply(Content, 404),
        new TestServer.Reply(200, Encoding.UTF8.GetBytes(Content), BreaksOff: true),
    };

    [Theory]
    [MemberData(nameof(BrokenReplies))]
    public void WhatIsBrokenNeverTakesThePlaceOfTheFile(TestServer.Reply broken)
    {
        FileOperator.Save("broken/file", "old");
        var seen = new List<string?>();
        using var server = new TestServer(_ =>
        {
            seen.Add(FileOperator.Load("broken/file"));
            // The first two requests get the broken reply, the third the whole file.
            return seen.Count < 3 ? broken : new(Content);
        });
        using var file = new DownloadFile(server.Url, "broken/file", hash: Digest(Content));

        Run(file.DownloadAndSave);

        Assert.Equal(["old", "old", "old"], seen);
        Assert.Equal(Content, FileOperator.Load("broken/file"));
        // No partial file is left beside the finished one.
        Assert.Single(FileOperator.GetDirFiles("broken"));
        // Failed attempts are not repeated at once: two of them cost at least a second of game
        // time.
        Assert.True(Host.Time.Now >= 1);
    }

    [Fact]
    public void AFileWithAWrongDigestIsFetchedAgain()
    {
        FileOperator.Save("wrong", "old");
        // The first reply arrives whole but has another digest than the one asked for.
        var replies = new Queue<string>(["wrong", Content]);
        var seen = new List<string?>();
        using var server = new TestServer(_ =>
        {
            seen.Add(FileOperator.Load("wrong"));
            return new(replies.Dequeue());
        });
        using var file = new DownloadFile(server.Url, "wrong", hash: Digest(Content));

        Run(file.DownloadAndSave);

        Assert.Equal(["old", "old"], seen);
        Assert.Equal(Content, FileOperator.Load("wrong"));
        Assert.True(Host.Time.Now >= 0.5);
        // The wanted digest is logged as it was given, the computed one in upper case.
        ExpectError(
            $"FileHash is unmatch. file = wrong, target = {Digest(Content)}, fact = {Digest("wrong").ToUpperInvariant()}");
    }

    [Theory]
    [InlineData(WebOperation.Retry)]
    [InlineData(WebOperation.Cancel)]
    public void AFileThatCannotBeWrittenIsToldAsThatAndWaitsForTheAnswer(WebOperation answer)
    {
        using var server = new TestServer(_ => new(Content));
        var questions = new List<OpenWebErrorWindowMessage>();
        using var window = Messenger.Subscribe<OpenWebErrorWindowMessage>(questions.Add);
        // A file of this name prevents a folder of the same name, so the transfer succeeds but
        // saving fails.
        FileOperator.Save("blocked", "a file in the folder's place");
        using var file = new DownloadFile(server.Url + "/file", "blocked/file");

        var download = file.DownloadAndSave();
        RunUntil(() => questions.Count > 0);
        // Without an answer the download stays as it is: no second question and no second request
        // follow.
        Pass(2);
        Assert.Equal("UI_STORAGE_ERROR", Assert.Single(questions).TitleKey);
        Assert.Single(server.Requests);

        // The obstacle must go before the answer, so that a retry can succeed. After a cancel the
        // file stays missing and Load gives null.
        FileOperator.Remove("blocked");
        Messenger.Publish(new WebErrorMessage(answer));
        RunUntil(() => download.IsCompleted);
        Assert.Equal(answer == WebOperation.Cancel, download.IsCanceled);
        Assert.Equal(answer == WebOperation.Retry ? Content : null, FileOperator.Load("blocked/file"));
        ExpectError("blocked");
    }

    [Fact]
    public void AnUnknownSizeIsAskedForOnce()
    {
        using var server = new TestServer(_ => new(Content));
        using var file = new DownloadFile(server.Url + "/file", "sized");

        Assert.Equal(Content.Length, Run(file.GetSizeAsync));
        // The size is kept after the first answer, and the single HEAD request shows that no
        // content was fetched for it.
        Assert.Equal(Content.Length, file.Size);
        Assert.Equal(["HEAD /file"], server.Requests);
    }

    [Fact]
    public void WithoutANetworkOneAnswerServesEveryFileAndGivingUpIsNoSuccess()
    {
        var questions = 0;
        using var window = Messenger.Subscribe<OpenWebErrorWindowMessage>(_ => questions++);
        // A static switch, which the finally block must turn back or later tests would run
        // offline.
        Device.IsConnected = () => false;
        try
        {
            var files = Enumerable.Range(0, 3).Select(n => new DownloadFile("http://server.invalid/", $"far/{n}")).ToList();

            // An answer from before the download decides nothing.
            Messenger.Publish(WebErrorMessage.CancelMessage);
            var downloads = files.Select(file => file.DownloadAndSave()).ToList();
            RunUntil(() => questions == 3);

            Messenger.Publish(WebErrorMessage.RetryMessage);
            // One retry wakes all three downloads. The network is still missing, so each asks
            // again: 3 + 3 = 6.
            RunUntil(() => questions == 6);
            Assert.All(downloads, download => Assert.False(download.IsCompleted));

            Messenger.Publish(WebErrorMessage.GoTitleMessage);
            RunUntil(() => downloads.All(download => download.IsCompleted));
            // Giving up ends in cancellation, so an awaiting caller cannot take it for a finished
            // download.
            Assert.All(downloads, download => Assert.True(download.IsCanceled));
            ExpectError("Network is not reach.");
        }
        finally
        {
            Device.IsConnected = () => true;
        }
    }
}
