using System.Diagnostics;

namespace Quillfen.Tests;

/// <summary>The game's server as the player's machine runs it: a process of its own.</summary>
internal sealed class ServerProcess : IDisposable
{
    private readonly Process _process;

    /// <param name="content">The packed content; without one, that without pictures and sounds.</param>
    public ServerProcess(string dataFile, string? content = null)
    {
        _process = Process.Start(new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Quillfen.LocalServer"))
        {
            ArgumentList = { "--data", dataFile, "--content", content ?? PackedGame.Folder },
            RedirectStandardOutput = true,
        })!;
        Address = _process.StandardOutput.ReadLine() ?? throw new InvalidOperationException("The server has ended.");
    }

    public string Address { get; }

    public void Dispose()
    {
        _process.Kill();
        _process.WaitForExit();
        _process.Dispose();
    }
}
