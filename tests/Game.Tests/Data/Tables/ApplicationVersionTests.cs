/*
 * Checks that ApplicationVersion reads up to three numbers from a text, taking 0 for a part that
 * is missing or no number, and that its operators order versions by those numbers.
 */
using Xunit;

namespace Quillfen.Tests.Data.Tables;

public class ApplicationVersionTests
{
    [Theory]
    [InlineData("1.2", "1.2.0")]
    [InlineData("1.x.3", "1.0.3")]
    [InlineData("1.2.3.4", "1.2.3")]
    [InlineData("", "0.0.0")]
    [InlineData(null, "0.0.0")]
    public void AVersionIsReadAsFarAsItIsOne(string? text, string version) =>
        Assert.Equal(version, new ApplicationVersion(text).ToString());

    /// <summary>
    /// As plain text 1.10.0 would sort before 1.9.9, because the character 1 comes before 9.
    /// </summary>
    [Theory]
    [InlineData("1.9.9", "1.10.0")]
    [InlineData("1.99.99", "2.0.0")]
    [InlineData("1.2.3", "1.2.4")]
    public void VersionsCompareNumberByNumber(string older, string newer)
    {
        Assert.True(new ApplicationVersion(older) < new ApplicationVersion(newer));
        Assert.False(new ApplicationVersion(older) >= new ApplicationVersion(newer));
    }
}
