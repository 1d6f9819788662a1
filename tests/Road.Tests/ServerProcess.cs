using System.Diagnostics;

namespace Quillfen.Tests;

/// <summary>The game's server as the player's machine runs it: a process of its own.</summary>
sealed class ServerProcess : IDisposable
{
    readonly Process process;

    /// <param name="content">The packed content; without one, that without pictures and sounds.</param>
    public ServerProcess(string dataFile, string? content = null)
    {
        process = Process.Start(new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Quillfen.LocalServer"))
        {
            ArgumentList = { "--data", dataFile, "--content", content ?? PackedGame.Folder },
            RedirectStandardOutput = true,
        })!;
        Address = process.StandardOutput.ReadLine() ?? throw new InvalidOperationException("The server has ended.");
    }

    public string Address { get; }

    public void Dispose()
    {
        process.Kill();
        process.WaitForExit();
        process.Dispose();
    }
}
