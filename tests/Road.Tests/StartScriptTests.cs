using System.Diagnostics;
using Xunit;
using IOFile = System.IO.File;

namespace Quillfen.Tests;

/// <summary>The part of ./run that keeps game and server together, with the real server and a line of shell as the game.</summary>
public sealed class StartScriptTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("starvale-script-").FullName;

    private string Records => Path.Combine(_folder, "my data", "server.db");

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Theory]
    [InlineData("exit 7", 7, "")]
    [InlineData("kill $PPID; exec sleep 600", 143, "")]
    [InlineData("kill -KILL $PPID; exit 0", 137, "")]
    [InlineData("kill $(cat server.pid); exec sleep 600", 1, "The local server has ended")]
    public async Task WhicheverEndsFirstTakesTheOthersAlong(string game, int status, string message)
    {
        var ended = await Play(game);

        Assert.Equal(status, ended.Status);
        Assert.Contains(message, ended.Errors);
        Assert.True(IOFile.Exists(Records));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(3 * 4096)]
    public async Task DamagedRecordsAreNamedAndNoGameStarts(int offset)
    {
        LocalServer.Storage.PlayerStore.Open(Records).Dispose();
        var content = IOFile.ReadAllBytes(Records);
        content.AsSpan(offset, 4096).Fill((byte)'x');
        IOFile.WriteAllBytes(Records, content);

        var ended = await Play("exit 0");

        Assert.Equal(1, ended.Status);
        Assert.Contains(Records, ended.Errors);
    }

    /// <summary>Returns when all three processes have ended, since each of them holds the error output open.</summary>
    private async Task<(int Status, string Errors)> Play(string game)
    {
        Directory.CreateDirectory(Path.Combine(_folder, ".build"));
        WriteProgram("game", game);
        WriteProgram("server", $"echo $$ >server.pid; exec '{AppContext.BaseDirectory}/Quillfen.LocalServer' \"$@\"");
        var script = Path.Combine(Packing.Sources.Find(AppContext.BaseDirectory).Root, "tools", "play.sh");
        string[] arguments =
        [
            "-euc", "chmod +x server game; . \"$0\"; play ./server ./game \"$@\"", script,
            "--data", Path.GetDirectoryName(Records)!, "--content", PackedGame.Folder,
        ];
        using var shell = Process.Start(
            new ProcessStartInfo("bash", arguments) { WorkingDirectory = _folder, RedirectStandardError = true })!;
        var errors = await shell.StandardError.ReadToEndAsync().WaitAsync(TimeSpan.FromSeconds(60));
        await shell.WaitForExitAsync();
        return (shell.ExitCode, errors);
    }

    private void WriteProgram(string name, string line) => IOFile.WriteAllText(Path.Combine(_folder, name), $"#!/bin/sh\n{line}\n");
}
