/*
 * Checks that a size moves to the next unit only above 1024, so 1024 stays in bytes, and that
 * gigabytes are the last unit.
 */
using Quillfen.Game.Startup;
using Xunit;

namespace Quillfen.Tests;

public sealed class DownloadSizeTests
{
    [Theory]
    [InlineData(0, "0.00 B")]
    [InlineData(1024, "1024.00 B")]
    [InlineData(1025, "1.00 KB")]
    [InlineData(5L * 1024 * 1024 * 1024, "5.00 GB")]
    [InlineData(5000L * 1024 * 1024 * 1024, "5000.00 GB")]
    public void ASizeIsWrittenInTheLargestUnitThatItExceeds(long bytes, string text) =>
        Assert.Equal(text, MasterDataDownloadPresenter.ToReadableSize(bytes, 0, 1024));
}
