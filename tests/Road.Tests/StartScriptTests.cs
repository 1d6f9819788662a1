/*
 * Runs play.sh in a fresh temporary folder, with short shell programs as its game, and judges it
 * by exit status, output and error text. Most tests go through Play, which writes the two
 * programs, sources the script and calls its play function; the options test sources the script by
 * itself. The server program leaves its process id in server.pid, where a game's line can read it
 * to signal or inspect the server. Dispose deletes the folder with everything in it.
 */
using Xunit;
using IOFile = System.IO.File;

namespace Quillfen.Tests;

/// <summary>The part of ./run that keeps game and server together, with the real server and a line of shell as the game.</summary>
public sealed class StartScriptTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("starvale-script-").FullName;

    /// <summary>
    /// The space in the folder's name would split the --data argument if the script left it
    /// unquoted anywhere on the way to the server.
    /// </summary>
    private string Records => Path.Combine(_folder, "my data", "server.db");

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    /// <summary>
    /// A status above 128 is 128 plus the signal's number: 143 is TERM (15) and 137 is KILL (9). In
    /// the game's lines $PPID is the process that started it. The third game survives the first
    /// TERM through its own trap and then restores the default.
    /// </summary>
    [Theory]
    [InlineData("exit 7", 7, "")]
    [InlineData("kill $PPID; exec sleep 600", 143, "")]
    [InlineData("trap : TERM; kill $PPID; sleep 0.5; trap - TERM; exec sleep 600", 143, "")]
    [InlineData("kill -KILL $PPID; exit 0", 137, "")]
    [InlineData("kill $(cat server.pid); exec sleep 600", 1, "The local server has ended")]
    public async Task WhicheverEndsFirstTakesTheOthersAlong(string game, int status, string message)
    {
        var ended = await Play(game);

        Assert.Equal(status, ended.Status);
        Assert.Contains(message, ended.Errors);
        Assert.True(IOFile.Exists(Records));
    }

    [Fact]
    public async Task TheServerOutlastsTheGame()
    {
        // The backslash delays $(cat server.pid) until the trap runs. The trap first ignores
        // further TERMs, waits, and then probes with kill -0, which sends no signal, so "saved"
        // appears only if the server is still alive half a second later.
        const string closing = "trap '' TERM; sleep 0.5; kill -0 \\$(cat server.pid) && echo saved; exit";

        Assert.Equal("saved\n", (await Play($"trap \"{closing}\" TERM; kill $PPID; while :; do sleep 0.1; done")).Output);
    }

    [Fact]
    public async Task OnlyTheGameWritesWhereItsCodeRuns()
    {
        // The first 0 is the variable's value in the game, the second is grep's count of matches
        // in the server's environment, where the variable must be missing.
        const string game = "echo $DOTNET_EnableWriteXorExecute; grep -c WriteXorExecute /proc/$(cat server.pid)/environ";

        Assert.Equal("0\n0\n", (await Play(game)).Output);
    }

    /// <summary>
    /// Each case overwrites 4096 bytes, from 0 or from 12288, so the new file must have at least
    /// 16384 bytes for the second.
    /// </summary>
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

    /// <summary>
    /// The second argument runs after the script is sourced and before play is called. One uses a
    /// DEBUG trap, which set -T passes on to functions, to signal the shell just before a wait; the
    /// other shadows kill, so that the shell is signalled before the kill it asked for.
    /// </summary>
    [Theory]
    [InlineData("exec sleep 600", "set -T; trap '[[ $BASH_COMMAND != wait* ]] || kill $$' DEBUG; ")] // The game has only just been started.
    [InlineData("kill $PPID; exec sleep 600", "kill() { builtin kill $$; builtin kill \"$@\"; }; ")] // It is about to be ended.
    public async Task ASignalInABadMomentLeavesNoGameBehind(string game, string signal) =>
        Assert.Equal(143, (await Play(game, signal)).Status);

    [Fact]
    public async Task WhatTheOptionsNameLiesWhereThePlayerStands()
    {
        const string lines = """
            mkdir project
            cd project
            . "${0%/*}/machine.sh"
            . "$0"
            place_options --data saves --player saves --shot /tmp/a.png --shots "my pictures"
            echo "${options[*]}"
            """;

        // The shell has moved into project, yet relative values of --data and --shots are expected
        // below _folder. An absolute path and the value of --player stay as they were.
        var placed = await Shell.Run("play.sh", _folder, lines);

        Assert.Equal($"--data {_folder}/saves --player saves --shot /tmp/a.png --shots {_folder}/my pictures\n", placed.Output);
    }

    private Task<(int Status, string Output, string Errors)> Play(string game, string before = "")
    {
        // Creating the link fails if it exists, so Play can be called once per folder; xUnit makes
        // a new instance, and so a new folder, for each test case.
        WriteProgram("game", game);
        IOFile.CreateSymbolicLink(Path.Combine(_folder, "real-server"), Path.Combine(AppContext.BaseDirectory, "Quillfen.LocalServer"));
        // exec keeps the process id, so the number written by the shell is the real server's.
        WriteProgram("server", "echo $$ >server.pid; exec ./real-server \"$@\"");
        return Shell.Run("play.sh", _folder, "chmod +x server game; . \"$0\"; " + before + "play ./server ./game \"$@\"",
            "--data", Path.GetDirectoryName(Records)!, "--content", PackedGame.Folder);
    }

    private void WriteProgram(string name, string line) => IOFile.WriteAllText(Path.Combine(_folder, name), $"#!/bin/sh\n{line}\n");
}
