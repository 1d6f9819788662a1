using System.Diagnostics;

namespace Quillfen.Tests;

/// <summary>Runs the functions of a script in tools/ as ./run does.</summary>
internal static class Shell
{
    /// <summary>Returns when everything that was started has ended, since it holds the outputs open.</summary>
    /// <param name="tool">The script in tools/, which the lines include as "$0".</param>
    /// <param name="folder">Where they run.</param>
    public static async Task<(int Status, string Output, string Errors)> Run(
        string tool, string folder, string lines, params string[] arguments)
    {
        var script = Path.Combine(Packing.Sources.Find(AppContext.BaseDirectory).Root, "tools", tool);
        // In a session of its own, a signal to the whole group doesn't reach the tests. What a script starts in its background
        // ignores Ctrl+C, and so would all that the tests start there.
        using var shell = Process.Start(new ProcessStartInfo(
            "setsid", ["--wait", "env", "--default-signal=INT", "bash", "-euc", lines, script, .. arguments])
        {
            WorkingDirectory = folder,
            Environment = { ["OLDPWD"] = folder }, // ./run has changed to the project's folder.
            RedirectStandardError = true,
            RedirectStandardOutput = true,
        })!;
        var output = shell.StandardOutput.ReadToEndAsync();
        var errors = await shell.StandardError.ReadToEndAsync().WaitAsync(TimeSpan.FromSeconds(60));
        await shell.WaitForExitAsync();
        return (shell.ExitCode, await output, errors);
    }
}
