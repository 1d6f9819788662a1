using System.Runtime.InteropServices;

namespace Quillfen.Engine;

/// <summary>
/// On X11 the C library counts the letters that an input method writes. It knows only English ones until a program asks for the
/// system's own, which .NET doesn't: "90" before "００" was counted for ever, and without a locale any Japanese ended the game.
/// </summary>
public static partial class SystemLocale
{
    private const int Category = 0; // LC_CTYPE: what counts as a letter

    /// <summary>Call it before SDL starts, which opens the input method.</summary>
    public static void Use()
    {
        if (Marshal.PtrToStringUTF8(SetLocale(Category, ""))?.Contains("utf", StringComparison.OrdinalIgnoreCase) != true)
        {
            SetVariable("LC_ALL", "C.UTF-8", 1); // The system's own are English ones, or not installed.
            SetLocale(Category, "");
        }
    }

    /// <summary>An empty name asks for what the environment says.</summary>
    [LibraryImport("libc", EntryPoint = "setlocale", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint SetLocale(int category, string name);

    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetVariable(string name, string value, int replaces);
}
