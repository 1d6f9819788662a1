/*
 * Calls mblen of the C library after SystemLocale.Use and expects the three bytes that あ has in
 * UTF-8, out of the six given.
 */
using System.Runtime.InteropServices;
using Quillfen.Engine;
using Xunit;

namespace Quillfen.Tests;

public sealed class SystemLocaleTests
{
    [Fact]
    public void TheCLibraryCountsAJapaneseLetterAsOne()
    {
        SystemLocale.Use();
        Assert.Equal("あ"u8.Length, LengthOfFirst("あい"u8.ToArray(), 6));
    }

    [DllImport("libc", EntryPoint = "mblen")]
    private static extern int LengthOfFirst(byte[] letters, nuint count);
}
