/*
 * Runs battle series of the sample game through ScoreRun and checks the tables it writes and the
 * requests it sends. A local server answers as the chat and queues each request body, so that
 * posts can be compared with the files on disk. Score turns a command line into options, a series
 * and a run, while two tests address the uploader or the option parser directly.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Text;
using Xunit;

namespace Quillfen.Tests.DevTools;

/// <summary>Whole series of the sample game, with a listener in the place of the chat.</summary>
public class ScoreRunTests : GameTest
{
    private const string LastNight = "105006";

    /// <summary>
    /// The server's handler fills it while the test runs, hence a concurrent queue. Bodies lie in
    /// the order of arrival.
    /// </summary>
    private readonly ConcurrentQueue<byte[]> _bodies = [];
    private readonly TestServer _listener;
    private readonly ChatUploader _chat;

    public ScoreRunTests()
    {
        _listener = new TestServer(request =>
        {
            using var body = new MemoryStream();
            request.InputStream.CopyTo(body);
            _bodies.Enqueue(body.ToArray());
            return new TestServer.Reply("{}");
        });
        _chat = new ChatUploader(new Uri(_listener.Url + "/api"), "secret");
    }

    public override void Dispose()
    {
        // One test disposes the listener itself, so the call after this one may be its second.
        _chat.Dispose();
        _listener.Dispose();
        base.Dispose();
    }

    [Fact]
    public void ASeriesIsAnnouncedAndItsTablesArePostedUnchanged()
    {
        var paths = Score(_chat, "--battles 3 --machine 4 --random-team --sidekicks --equipment");

        // The order counts too: other tests pick a table by its index in this list.
        Assert.Equal(
            ["BattleScore_", "BattleTotalScore", "DamageScore", "HealScore", "ViewScore", "ConsumeScore", "EnemyInfo"],
            paths.Select(path => Path.GetFileName(path).Replace("0401.csv", "")));
        Assert.Equal(
            ["POST /api/chat.postMessage", .. paths.Select(_ => "POST /api/files.upload"), "POST /api/chat.postMessage"],
            _listener.Requests);
        var bodies = _bodies.ToArray();
        Assert.Equal("token=secret&channel=バトルテスト結果&text=4番機、テストを開始します。", ReadForm(bodies[0]));
        Assert.EndsWith("text=4番機、テストを終了します。", ReadForm(bodies[^1]));
        // Body 0 is the opening message, so table 0 lies in body 1. Searching for the raw bytes
        // shows that the Shift-JIS text is not converted on its way.
        Assert.All(paths, (path, index) => Assert.True(bodies[index + 1].AsSpan().IndexOf(File.ReadAllBytes(path)) > 0));
        // Body 3 carries the third table, DamageScore, with its caption.
        Assert.Contains(
            $"4番機：{QuestMaster.Find(int.Parse(LastNight))!.Name}のダメージ量TOP20を投稿します。", Encoding.UTF8.GetString(bodies[3]));
    }

    [Fact]
    public void AChatThatIsDownStopsNothingAndAnEmptySeriesWritesItsTables()
    {
        _listener.Dispose();

        var paths = Score(_chat, "--battles 0");

        // Without battles the first table has its header only, the second a header and the
        // averages, and the four top tables have no line at all.
        Assert.Equal([1, 2, 0, 0, 0, 0], paths.Take(6).Select(path => Read(path).Length));
        Assert.Equal("AverageTurn,NaN,AverageWinRate,NaN", Read(paths[1])[^1]);
    }

    [Fact]
    public void NoBattleOutlastsTurnTenAndASeedRepeatsTheSeries()
    {
        const string Options = "--battles 30 --seed 7 --random-team --random-enemies --sidekicks";
        var lines = Read(Score(null, Options)[0]);

        // A title line such as "試行回数:1,ターン数:2,..." splits into four or more parts, of which number
        // 3 is the turn count.
        var turns = lines.Where(line => line.StartsWith("試行回数")).Select(line => int.Parse(line.Split(':', ',')[3]));
        Assert.Equal(10, turns.Max());
        // One header, then a title and eight combatants for each battle: 271 lines.
        Assert.Equal(1 + (30 * (1 + 4 + 4)), lines.Length);
        Assert.Equal(lines, Read(Score(null, Options)[0]));
    }

    [Fact]
    public void AMissingFileOrAnUnknownTypePostsNothing()
    {
        // The file exists, so the second call can fail only for its type; the added "x" makes the
        // first path point nowhere.
        FileOperator.Save("table.csv", "1");
        var path = new FilePath("table.csv").GetFullPath();

        Assert.Throws<FileNotFoundException>(() => Run(() => _chat.PostFile(1, path + "x", default, "Q")));
        Assert.Throws<ArgumentOutOfRangeException>(
            "postType", () => Run(() => _chat.PostFile(1, path, (ChatUploader.PostType)9, "Q")));
        Assert.Empty(_listener.Requests);
    }

    /// <summary>
    /// In turn: no quest id, an option without its value, a negative count and an unknown option.
    /// </summary>
    [Theory]
    [InlineData("--battles 3")]
    [InlineData("1 --battles")]
    [InlineData("1 --battles -3")]
    [InlineData("1 --sidekick")]
    public void AFaultyCommandLineIsRefused(string line) =>
        Assert.Throws<FormatException>(() => ScoreOptions.Parse(line.Split(' ')));

    private static string[] Read(string path) => File.ReadAllLines(path, Csv.ShiftJis);

    private static string ReadForm(byte[] body) => WebUtility.UrlDecode(Encoding.ASCII.GetString(body));

    private List<string> Score(ChatUploader? chat, string line)
    {
        var options = ScoreOptions.Parse([LastNight, .. line.Split(' ')]);
        var series = new BattleSeries(new SampleBattles(SampleGame.Data), options.QuestId, options.Condition, options.Seed);
        return Run(new ScoreRun(series, "0401", chat) { Root = Device.DataFolder }.Run);
    }
}
