using System.Text;
using Xunit;

namespace Quillfen.Tests.Framework;

public class FileOperatorTests : GameTest
{
    private static readonly string Root = ConstantsHolder.STORAGE_PATH;

    [Theory]
    [InlineData("datas/userKey")]
    [InlineData("/datas/userKey")]
    public void A_name_lies_below_the_storage_root(string name) =>
        Assert.Equal(Root + "/datas/userKey", new FilePath(name).GetFullPath());

    [Fact]
    public void A_full_path_is_used_as_it_is() =>
        Assert.Equal(Root + "/datas/a", new FilePath(Root + "/datas/a").GetFullPath());

    [Fact]
    public void A_failed_save_leaves_the_old_file_and_nothing_else()
    {
        FileOperator.Save("failing/userKey", "old");

        Assert.Throws<IOException>(() => FileOperator.Save("failing/userKey", new BreakingStream()));

        Assert.Equal("old", FileOperator.Load("failing/userKey"));
        Assert.Single(FileOperator.GetDirFiles("failing"));
    }

    [Fact]
    public void Saved_files_belong_to_their_owner_only()
    {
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
    public void Moving_replaces_the_destination_and_does_nothing_without_a_source()
    {
        FileOperator.Save("moving/new", "new");
        FileOperator.Save("moving/old", "old");

        FileOperator.Move("moving/missing", "moving/old");
        Assert.Equal("old", FileOperator.Load("moving/old"));

        FileOperator.Move("moving/new", "moving/old");
        Assert.Equal("new", FileOperator.Load("moving/old"));
        Assert.False(FileOperator.Exists("moving/new"));
    }

    [Fact]
    public void A_missing_file_is_no_failure()
    {
        Assert.Null(FileOperator.Load("missing"));
        Assert.Equal("", FileOperator.GetMD5Hash("missing"));
        Assert.True(FileOperator.Remove("missing"));
        Assert.Empty(FileOperator.GetDirFiles("missing"));
    }

    [Fact]
    public void The_digest_is_upper_case()
    {
        FileOperator.Save("hashed", Encoding.UTF8.GetBytes("abc"));

        Assert.Equal("900150983CD24FB0D6963F7D28E17F72", FileOperator.GetMD5Hash("hashed"));
    }

    private sealed class BreakingStream : MemoryStream
    {
        public override void CopyTo(Stream destination, int bufferSize)
        {
            destination.Write("half"u8);
            throw new IOException("The source broke.");
        }
    }
}
