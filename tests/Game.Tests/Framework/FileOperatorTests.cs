/*
 * Checks against real files how names become paths below the storage root, how saving and moving
 * replace a file, and what a missing file gives. The tests that write use names of their own, so
 * they do not meet in storage. BreakingStream plays a source that fails in the middle of a save.
 */
using System.Text;
using Xunit;

namespace Quillfen.Tests.Framework;

public class FileOperatorTests : GameTest
{
    private static readonly string Root = ConstantsHolder.STORAGE_PATH;

    /// <summary>
    /// A leading slash does not make the name absolute.
    /// </summary>
    [Theory]
    [InlineData("datas/userKey")]
    [InlineData("/datas/userKey")]
    public void ANameLiesBelowTheStorageRoot(string name) =>
        Assert.Equal(Root + "/datas/userKey", new FilePath(name).GetFullPath());

    /// <summary>
    /// A path that already begins with the root does not get it a second time.
    /// </summary>
    [Fact]
    public void AFullPathIsUsedAsItIs() =>
        Assert.Equal(Root + "/datas/a", new FilePath(Root + "/datas/a").GetFullPath());

    [Fact]
    public void AFailedSaveLeavesTheOldFileAndNothingElse()
    {
        FileOperator.Save("failing/userKey", "old");

        Assert.ThrowsAny<IOException>(() => FileOperator.Save("failing/userKey", new BreakingStream()));

        Assert.Equal("old", FileOperator.Load("failing/userKey"));
        // What was written before the failure must not remain as a second file.
        Assert.Single(FileOperator.GetDirFiles("failing"));
    }

    [Fact]
    public void SavedFilesBelongToTheirOwnerOnly()
    {
        // Windows has no Unix file modes, and reading one there throws.
        if (OperatingSystem.IsWindows())
        {
            return;
        }

        FileOperator.Save("private/userKey", "secret");

        Assert.Equal(
            UnixFileMode.UserRead | UnixFileMode.UserWrite,
            System.IO.File.GetUnixFileMode(new FilePath("private/userKey").GetFullPath()));
    }

    [Fact]
    public void MovingReplacesTheDestinationAndDoesNothingWithoutASource()
    {
        FileOperator.Save("moving/new", "new");
        FileOperator.Save("moving/old", "old");

        // A missing source must not cost the destination its content.
        FileOperator.Move("moving/missing", "moving/old");
        Assert.Equal("old", FileOperator.Load("moving/old"));

        FileOperator.Move("moving/new", "moving/old");
        Assert.Equal("new", FileOperator.Load("moving/old"));
        Assert.False(FileOperator.Exists("moving/new"));
    }

    [Fact]
    public void AMissingFileIsNoFailure()
    {
        Assert.Null(FileOperator.Load("missing"));
        Assert.Equal("", FileOperator.GetMD5Hash("missing"));
        // Removing counts as done when there is nothing to remove.
        Assert.True(FileOperator.Remove("missing"));
        Assert.Empty(FileOperator.GetDirFiles("missing"));
    }

    [Fact]
    public void TheDigestIsUpperCase()
    {
        FileOperator.Save("hashed", Encoding.UTF8.GetBytes("abc"));

        Assert.Equal("900150983CD24FB0D6963F7D28E17F72", FileOperator.GetMD5Hash("hashed"));
    }

    private sealed class BreakingStream : MemoryStream
    {
        public override void CopyTo(Stream destination, int bufferSize)
        {
            // Four bytes get through before the exception, so the save has already written
            // something when it fails.
            destination.Write("half"u8);
            throw new IOException("The source broke.");
        }
    }
}
