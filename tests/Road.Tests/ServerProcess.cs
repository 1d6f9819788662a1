using System.Diagnostics;

namespace Quillfen.Tests;

/// <summary>The game's server as the player's machine runs it: a process of its own.</summary>
internal sealed class ServerProcess : IDisposable
{
    private readonly string _dataFile;
    private readonly string _content;
    private Process _process;

    /// <param name="dataFile">Where the players' records are kept.</param>
    /// <param name="content">The packed content; without one, that without pictures and sounds.</param>
    public ServerProcess(string dataFile, string? content = null)
    {
        (_dataFile, _content) = (dataFile, content ?? PackedGame.Folder);
        (_process, Address) = Start(port: 0);
    }

    public string Address { get; }

    public void Stop()
    {
        _process.Kill();
        _process.WaitForExit();
        _process.Dispose();
    }

    /// <summary>After a stop, at the same address and with the same records.</summary>
    public void StartAgain() => (_process, _) = Start(new Uri(Address).Port);

    public void Dispose() => Stop();

    private (Process Process, string Address) Start(int port)
    {
        var process = Process.Start(new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Quillfen.LocalServer"))
        {
            ArgumentList = { "--port", $"{port}", "--data", _dataFile, "--content", _content },
            // The doors for debuggers are files, which a killed process leaves behind.
            Environment = { ["DOTNET_EnableDiagnostics"] = "0" },
            RedirectStandardOutput = true,
        })!;
        return (process, process.StandardOutput.ReadLine() ?? throw new InvalidOperationException("The server has ended."));
    }
}
