/*
 * Checks what guards the data folder when the game starts: the lock against a second copy, the
 * wait for a lock that is held, and the log that is moved aside. Each test works in a temporary
 * folder of its own, which Dispose deletes. Attempts that may block go through Soon, so that they
 * end in a timeout.
 */
using Xunit;

namespace Quillfen.Engine.Tests;

public sealed class DataFolderTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("starvale-data-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public async Task ASecondCopyIsRefusedUntilTheFirstHasEnded()
    {
        using (DataFolderLock.Take(_folder))
        {
            var refusal = await Assert.ThrowsAsync<StartException>(() => Soon(() => DataFolderLock.Take(_folder)));
            Assert.Contains("already running", refusal.Message);
        }

        // Taking it once more without an exception shows that disposing the first lock has freed
        // the folder.
        DataFolderLock.Take(_folder).Dispose();
    }

    [Fact]
    public void AFolderThatCannotBeMadeIsNotBlamedOnASecondCopy()
    {
        // A file stands where the folder should be, so the failure has nothing to do with another
        // copy.
        var file = Path.Combine(_folder, "file");
        File.WriteAllText(file, "");
        Assert.Contains("cannot be written", Assert.Throws<StartException>(() => DataFolderLock.Take(file)).Message);
    }

    /// <summary>The process that holds it may be suspended, and would keep the next start waiting without a word.</summary>
    [Fact]
    public async Task ALongWaitIsToldOnceAndCanBeGivenUp()
    {
        var (path, patience, told) = (Path.Combine(_folder, "lock"), TimeSpan.FromMilliseconds(50), new TaskCompletionSource());
        var held = LockFile.Take(path);
        // An exception from the callback ends the wait and reaches the caller; this is how a wait
        // is given up.
        await Assert.ThrowsAsync<StartException>(() => Soon(() => LockFile.Wait(path, patience, () => throw new StartException(""))));

        var waiting = Soon(() => LockFile.Wait(path, patience, told.SetResult));
        await told.Task.WaitAsync(TimeSpan.FromSeconds(30));
        // SetResult throws when it is called a second time, so this pause gives a repeated call
        // the time to happen, and awaiting the task below would then fail.
        await Task.Delay(2 * patience);
        held.Dispose();
        (await waiting).Dispose();
    }

    [Fact]
    public void TheLogOfTheStartBeforeIsKept()
    {
        foreach (var start in new[] { "first", "second", "third" })
        {
            using var log = LogFile.Open(_folder);
            Log.Info("the {0} start", start);
        }

        // Of three starts the last is in the current log and the second in the previous one, each
        // alone; the first is gone.
        Assert.EndsWith("the third start", Assert.Single(File.ReadAllLines(Path.Combine(_folder, "game.log"))));
        Assert.EndsWith("the second start", Assert.Single(File.ReadAllLines(Path.Combine(_folder, "game.previous.log"))));
    }

    /// <summary>A lock that is waited for without end fails the test instead of holding it up.</summary>
    private static Task<IDisposable> Soon(Func<IDisposable> take) => Task.Run(take).WaitAsync(TimeSpan.FromSeconds(30));
}
