/*
 * Checks how a web page is opened on Linux by putting a script named xdg-open where the browser
 * starter is looked for. The script writes down its argument and its own process status, which the
 * test compares with the status of the test process. PATH belongs to the whole process, so each
 * test sets it through the C library and Dispose puts it back.
 */
using System.Runtime.InteropServices;
using System.Runtime.Versioning;
using Xunit;

namespace Quillfen.Engine.Tests;

[SupportedOSPlatform("linux")]
public sealed class BrowserTests : IDisposable
{
    private readonly string _path = Environment.GetEnvironmentVariable("PATH")!;
    private readonly string _folder = Directory.CreateTempSubdirectory("starvale-browser-").FullName;

    public void Dispose()
    {
        SetVariable("PATH", _path, 1);
        Directory.Delete(_folder, recursive: true);
    }

    /// <summary>Ctrl+C in a terminal reaches all of its foreground group.</summary>
    [Fact]
    public void TheBrowserIsInAnotherProcessGroupThanTheGame()
    {
        var opened = Path.Combine(_folder, "opened");
        var browser = Path.Combine(_folder, "xdg-open");
        // The shell itself opens /proc/self/stat and uses only built-in commands, so the status is
        // that of the script, and a PATH without the system's folders is enough.
        File.WriteAllText(browser, $"#!/bin/sh\nread -r process </proc/self/stat\necho \"$1 $process\" >'{opened}'\n");
        File.SetUnixFileMode(browser, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        SetVariable("PATH", _folder, 1);

        Assert.True(Device.OpenPage("https://example.org/a%20page?b=c&d"));

        // The file exists before its text does; the line break that echo writes last shows that it
        // is complete.
        Assert.True(SpinWait.SpinUntil(() => File.Exists(opened) && File.ReadAllText(opened).EndsWith('\n'), TimeSpan.FromSeconds(30)));
        var words = File.ReadAllText(opened).Split(' ');
        Assert.Equal("https://example.org/a%20page?b=c&d", words[0]);
        // The name in the status may hold spaces, so the words behind the address are joined again
        // before the group is looked up.
        Assert.NotEqual(GroupIn(File.ReadAllText("/proc/self/stat")), GroupIn(string.Join(' ', words[1..])));
    }

    [Fact]
    public void WithoutABrowserThereIsNothingToSee()
    {
        SetVariable("PATH", _folder, 1);

        Assert.False(Device.OpenPage("https://example.org"));
    }

    /// <summary>The fifth word: id, name in brackets, state, parent, group.</summary>
    private static string GroupIn(string stat) => stat[stat.LastIndexOf(')')..].Split(' ')[3];

    /// <summary>What .NET sets, the C library doesn't see.</summary>
    [DllImport("libc", EntryPoint = "setenv")]
    private static extern int SetVariable(string name, string value, int replaces);
}
