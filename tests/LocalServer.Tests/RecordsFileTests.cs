/*
 * Harms, removes or exchanges the file with the players' records and checks with which records the
 * server goes on. Three kinds of files take part: the data file, the copy beside it, and files set
 * aside under a name with "damaged" or "earlier". An action given to Restart runs between the stop
 * and the next start, which is when files can be exchanged. Most tests restart once beforehand,
 * because that brings the copy up to date. Some open the file directly through RecordsFile, to see
 * which exception a failed start throws.
 */
using Microsoft.Data.Sqlite;
using Quillfen.Engine;
using Quillfen.LocalServer.Rules;
using Quillfen.LocalServer.Storage;

namespace Quillfen.Tests;

/// <summary>What becomes of all progress when its only file comes to harm.</summary>
public class RecordsFileTests : ServerTest
{
    /// <summary>
    /// Cuts the profile off after 20 characters. The database stays sound for SQLite, and only
    /// reading the JSON shows the harm.
    /// </summary>
    private const string HalfARecord = "UPDATE records SET json = substr(json, 1, 20) WHERE kind = 'profile'";

    public enum Harm
    {
        HalfARecord,
        WrongKind,
        Pages,
        Emptied,
        Deleted,
        WithoutPlayers,
    }

    [Theory]
    [InlineData(Harm.HalfARecord, 1)]
    [InlineData(Harm.WrongKind, 1)]
    [InlineData(Harm.Pages, 1)]
    [InlineData(Harm.Emptied, 1)]
    [InlineData(Harm.Deleted, 0)]
    [InlineData(Harm.WithoutPlayers, 1)]
    public async Task TheCopyTakesThePlaceOfAFileThatHasComeToHarm(Harm harm, int filesAside)
    {
        var player = await CreatePlayer();
        await player.Play(101001);
        // Both are taken before the clock moves: the page shown later must name the time of the
        // copy, not that of the repair.
        var (heroes, played) = (player.Records["cards"]!.Count(), JapanTime.ToDisplay(Clock.GetUtcNow()));
        // This start makes the copy that the test lives on. Two hours then pass, so the time of
        // the copy and the time of the harm can't be mistaken for each other.
        await Restart();
        Clock.Move(TimeSpan.FromHours(2));

        await Restart(() => Inflict(harm));

        var page = (string)(await player.Login())["popupInformation"]!;
        Assert.Equal(heroes, player.Records["cards"]!.Count());
        Assert.NotNull(player.Records["questLogs"]!["101001"]);
        // A harmed file is kept under another name. Where it was deleted there is nothing to keep,
        // hence the 0.
        Assert.Equal(filesAside, FindAside("damaged").Length);
        using var told = await player.Ask(HttpMethod.Get, "/content/" + page);
        Assert.Contains($"{played} までの記録", await told.Content.ReadAsStringAsync());
        // The news of the repair is told once; the next login shows another page.
        Assert.NotEqual(page, (string)(await player.Login())["popupInformation"]!);
    }

    /// <summary>A game can stay open for weeks.</summary>
    [Fact]
    public async Task EachDayLeavesACopy()
    {
        var player = await CreatePlayer();
        await player.Play(101001);
        // No start lies between the quest and the harm, so a copy that knows the quest must come
        // from this login on a new day.
        Clock.Move(TimeSpan.FromDays(1));
        await player.Login();

        await Restart(() => Inflict(Harm.Pages));

        await player.Login();
        Assert.NotNull(player.Records["questLogs"]!["101001"]);
    }

    /// <summary>The first player of every file has the same number.</summary>
    [Fact]
    public async Task ACopyWithPlayersWhoAreMissingInTheFileIsKept()
    {
        var player = await CreatePlayer();
        await Restart();
        await Restart(() =>
        {
            // With file and copy both out of the way the next start begins from nothing, and the
            // player created then gets the number of the first one.
            File.Move(DataFile, DataFile + ".moved");
            File.Move(Copy, Copy + ".moved");
        });
        await CreatePlayer();

        // The earlier copy now lies beside a file with a different player of the same number.
        // Comparing numbers alone would take them for one and overwrite the copy.
        await Restart(() => File.Move(Copy + ".moved", Copy));

        // Single demands exactly one file set aside. Put in the place of the data file, it must
        // bring the first player back.
        await Restart(() => File.Move(FindAside("earlier").Single(), DataFile, overwrite: true));
        await player.Login();
        Assert.NotEmpty(player.Records["cards"]!);
    }

    /// <summary>Somebody puts an earlier file in the place of the right one.</summary>
    [Fact]
    public async Task ACopyWhosePlayersHaveComeFurtherIsKept()
    {
        var (player, before) = (await CreatePlayer(), DataFile + ".before");
        // Copied while no server is running, so the file is complete and holds the state before
        // the quest.
        await Restart(() => File.Copy(DataFile, before));
        Clock.Move(TimeSpan.FromMinutes(1));
        await player.Play(101001);
        await Restart();
        // A copy that agrees with its file is not set aside; otherwise each start would leave
        // another file behind.
        Assert.Empty(FindAside("earlier"));

        await Restart(() => File.Move(before, DataFile, overwrite: true));
        await player.Login();
        // The file that was put there counts, even though it is older. The quest is missing here
        // and is found again in the copy set aside.
        Assert.Null(player.Records["questLogs"]!["101001"]);

        await Restart(() => File.Move(FindAside("earlier").Single(), DataFile, overwrite: true));
        await player.Login();
        Assert.NotNull(player.Records["questLogs"]!["101001"]);
    }

    /// <summary>The damaged copy may be all that is left of the players, so nobody begins anew beside it unasked.</summary>
    [Fact]
    public async Task WithoutTheFileADamagedCopyIsNamedAndStays()
    {
        await CreatePlayer();
        var file = DataFile + ".other.db";
        // The extension is exchanged, not added to: "x.other.db" has its copy in
        // "x.other.copy.db". The data file itself is never written here.
        var copy = Path.ChangeExtension(file, ".copy.db");
        File.WriteAllText(copy, "no records");

        Assert.Contains(Path.GetFileName(copy), Assert.Throws<DamagedRecordException>(() => RecordsFile.Open(file)).Message);
        Assert.Equal("no records", File.ReadAllText(copy));
    }

    [Fact]
    public async Task AFileThatIsDeletedWhileTheGameIsOpenHoldsNobodyUp()
    {
        var player = await CreatePlayer();
        await Restart();
        File.Delete(DataFile);
        // A new day is when a copy is due, so this login has to manage without the file it would
        // copy.
        Clock.Move(TimeSpan.FromDays(1));
        await player.Login();
        await player.Play(101001);
        // The running server must not put a new file in the old one's place. The next start then
        // finds none and takes the copy.
        Assert.False(File.Exists(DataFile));

        await Restart();
        Assert.NotNull((await player.Login())["loginUsers"]);
    }

    [Fact]
    public async Task ADamagedFileThatAGameStillUsesStaysWhereItIs()
    {
        var player = await CreatePlayer();
        await Restart();

        await Restart(() =>
        {
            Change(DataFile, HalfARecord);
            // Holds the folder as a second running game would. The lock is released at the end of
            // this action, before the server starts again and is free to set the file aside.
            using var game = DataFolderLock.Take(Path.GetDirectoryName(DataFile)!);
            Assert.Throws<StartException>(() => RecordsFile.Open(DataFile));
            Assert.Empty(FindAside("damaged"));
        });

        await player.Login();
        Assert.Single(FindAside("damaged"));
    }

    /// <summary>The player has started the game twice, and plays on as soon as the first one is there.</summary>
    [Theory]
    [InlineData(Harm.Deleted)]
    [InlineData(Harm.Pages)]
    public async Task StartsAtOneTimePlayOnTheSameRecords(Harm harm)
    {
        const int starts = 8;
        await CreatePlayer();
        await Restart();
        await Restart(() =>
        {
            Inflict(harm);
            // Lets all eight starts run at once, so that several may find the harm before one of
            // them has repaired it.
            Parallel.For(0, starts, new ParallelOptions { MaxDegreeOfParallelism = starts }, number =>
            {
                using var store = RecordsFile.Open(DataFile);
                using var transaction = store.Begin();
                // Each start leaves a player of its own. If one exchanged the file after another
                // had opened it, that other's player would be missing in the end.
                store.AddPlayer($"{number}");
                transaction.Commit();
            });
        });

        // Opened without the repair of RecordsFile, so the players are looked for in the file just
        // as the starts left it.
        using var records = PlayerStore.Open(DataFile);
        Assert.All(Enumerable.Range(0, starts), number => Assert.NotNull(records.FindPlayer($"{number}")));
    }

    [Fact]
    public async Task WithoutACopyTheFileIsNamedAndStaysWhereItIs()
    {
        await CreatePlayer();
        var file = DataFile + ".other.db";
        using (var store = PlayerStore.Open(DataFile))
        {
            // Makes a sound file under a name that has no copy beside it. The store is closed
            // before the harm is done.
            store.CopyTo(file);
        }

        Change(file, HalfARecord);

        Assert.Contains(file, Assert.Throws<DamagedRecordException>(() => RecordsFile.Open(file)).Message);
        Assert.True(File.Exists(file));
    }

    [Theory]
    [InlineData(13, true, false)]
    [InlineData(11, false, true)]
    [InlineData(26, false, true)]
    [InlineData(10, false, false)]
    public void AFullDiskAndADamagedFileAreToldApart(int code, bool isFullDisk, bool isDamage)
    {
        // SQLite's codes: 13 is a full disk, 11 a corrupt database, 26 a file that is no database.
        // 10 is a general read or write error and must count as neither, so that a passing fault
        // doesn't get a file set aside.
        var failure = new SqliteException("", code);
        Assert.Equal((isFullDisk, isDamage), (StoreFailure.IsFullDisk(failure, DataFile), StoreFailure.IsDamage(failure)));
    }

    private string Copy => Path.ChangeExtension(DataFile, ".copy.db");

    /// <summary>
    /// Takes in the files set aside for one reason; the part after the hyphen differs from file to
    /// file.
    /// </summary>
    private string[] FindAside(string why) => Directory.GetFiles(Path.GetDirectoryName(DataFile)!, $"server.{why}-*.db");

    private void Inflict(Harm harm)
    {
        switch (harm)
        {
            case Harm.HalfARecord:
                Change(DataFile, HalfARecord);
                break;
            case Harm.WrongKind:
                // This is valid JSON, but a list where the records expect cards by their id, so it
                // fails only when it is turned into the classes.
                Change(DataFile, "UPDATE records SET json = '[1]' WHERE kind = 'cards'");
                break;
            case Harm.Pages:
                var content = File.ReadAllBytes(DataFile);
                // Overwrites 4096 bytes from the middle on. The header stays whole, so the file
                // still passes for a database until the spoiled part is read. The file must have
                // at least 8192 bytes, or the slice throws.
                content.AsSpan(content.Length / 2, 4096).Fill((byte)'x');
                File.WriteAllBytes(DataFile, content);
                break;
            case Harm.Emptied:
                // SQLite takes a file of no bytes for a new, empty database, so opening it raises
                // no error by itself.
                File.WriteAllBytes(DataFile, []);
                break;
            case Harm.Deleted:
                File.Delete(DataFile);
                break;
            case Harm.WithoutPlayers:
                File.Delete(DataFile);
                // Opening creates a sound file with nobody in it, which no check for damage would
                // notice.
                PlayerStore.Open(DataFile).Dispose();
                break;
        }
    }

    private static void Change(string file, string command)
    {
        // Without pooling the file is let go as soon as the connection is disposed. A pooled one
        // could keep it open and get in the way of moving or deleting it.
        using var connection = new SqliteConnection($"Data Source={file};Pooling=False");
        connection.Open();
        using var change = connection.CreateCommand();
        change.CommandText = command;
        change.ExecuteNonQuery();
    }
}
