using Xunit;

namespace Quillfen.Engine.Tests;

public sealed class DataFolderTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("starvale-data-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void ASecondCopyIsRefusedUntilTheFirstHasEnded()
    {
        using (DataFolderLock.Take(_folder))
        {
            Assert.Contains("already running", Assert.Throws<StartException>(() => DataFolderLock.Take(_folder)).Message);
        }

        DataFolderLock.Take(_folder).Dispose();
    }

    [Fact]
    public void AFolderThatCannotBeMadeIsNotBlamedOnASecondCopy()
    {
        var file = Path.Combine(_folder, "file");
        File.WriteAllText(file, "");
        Assert.Contains("cannot be written", Assert.Throws<StartException>(() => DataFolderLock.Take(file)).Message);
    }

    [Fact]
    public void TheLogOfTheStartBeforeIsKept()
    {
        foreach (var start in new[] { "first", "second", "third" })
        {
            using var log = LogFile.Open(_folder);
            Log.Info("the {0} start", start);
        }

        Assert.EndsWith("the third start", Assert.Single(File.ReadAllLines(Path.Combine(_folder, "game.log"))));
        Assert.EndsWith("the second start", Assert.Single(File.ReadAllLines(Path.Combine(_folder, "game.previous.log"))));
    }
}
