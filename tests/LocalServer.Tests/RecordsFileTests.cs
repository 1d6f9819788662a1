using Microsoft.Data.Sqlite;
using Quillfen.Engine;
using Quillfen.LocalServer.Storage;

namespace Quillfen.Tests;

/// <summary>What becomes of all progress when its only file comes to harm.</summary>
public class RecordsFileTests : ServerTest
{
    private const string HalfARecord = "UPDATE records SET json = substr(json, 1, 20) WHERE kind = 'profile'";
    private const string WrongKind = "UPDATE records SET json = '[1]' WHERE kind = 'cards'";

    [Theory]
    [InlineData(HalfARecord)]
    [InlineData(WrongKind)]
    [InlineData(null)]
    public async Task TheCopyOfTheLastStartTakesThePlaceOfADamagedFile(string? damage)
    {
        var player = await CreatePlayer();
        await player.Play(101001);
        await Restart();
        var heroes = player.Records["cards"]!.Count();

        await Restart(() => Harm(damage));

        await player.Login();
        Assert.Equal(heroes, player.Records["cards"]!.Count());
        Assert.NotNull(player.Records["questLogs"]!["101001"]);
        Assert.Single(FindAside());
    }

    /// <summary>SQLite takes an empty file for a new one.</summary>
    [Fact]
    public async Task NoFileWithoutPlayersReplacesTheCopy()
    {
        var player = await CreatePlayer();
        await Restart();
        await Restart(() => File.Delete(DataFile));

        await Restart(() => File.WriteAllBytes(DataFile, []));

        await player.Login();
        Assert.NotEmpty(player.Records["cards"]!);
    }

    [Fact]
    public async Task ADamagedFileThatAGameStillUsesStaysWhereItIs()
    {
        var player = await CreatePlayer();
        await Restart();

        await Restart(() =>
        {
            Change(DataFile, HalfARecord);
            using var game = DataFolderLock.Take(Path.GetDirectoryName(DataFile)!);
            Assert.Throws<StartException>(() => RecordsFile.Open(DataFile));
            Assert.Empty(FindAside());
        });

        await player.Login();
        Assert.Single(FindAside());
    }

    [Fact]
    public async Task WithoutACopyTheFileIsNamedAndStaysWhereItIs()
    {
        await CreatePlayer();
        var file = DataFile + ".other.db";
        using (var store = PlayerStore.Open(DataFile))
        {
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
        var failure = new SqliteException("", code);
        Assert.Equal((isFullDisk, isDamage), (StoreFailure.IsFullDisk(failure, DataFile), StoreFailure.IsDamage(failure)));
    }

    private string[] FindAside() => Directory.GetFiles(Path.GetDirectoryName(DataFile)!, "server.damaged-*.db");

    private void Harm(string? damage)
    {
        if (damage is not null)
        {
            Change(DataFile, damage);
            return;
        }

        var content = File.ReadAllBytes(DataFile);
        content.AsSpan(content.Length / 2, 4096).Fill((byte)'x');
        File.WriteAllBytes(DataFile, content);
    }

    private static void Change(string file, string command)
    {
        using var connection = new SqliteConnection($"Data Source={file};Pooling=False");
        connection.Open();
        using var change = connection.CreateCommand();
        change.CommandText = command;
        change.ExecuteNonQuery();
    }
}
