/*
 * Runs the shell functions of build.sh in a throwaway project and judges them by exit status,
 * output and the files they leave. A script set before each test's lines makes the project and
 * puts a false dotnet first on the PATH. That dotnet notes each project in the file steps, runs
 * the test's building snippet for all but the packing project, and for that one writes a packer
 * that notes "packed" and runs the packing snippet. Tests thus steer both halves with two pieces
 * of shell and can count what ran.
 */
using Xunit;
using IOFile = System.IO.File;

namespace Quillfen.Tests;

/// <summary>The part of ./run that builds and packs, in a small project with a stand-in for dotnet and for the packer.</summary>
public sealed class BuildScriptTests : IDisposable
{
    /// <summary>Builds as dotnet does: what a project refers to gets its folders, too.</summary>
    private const string Project = """
        export building=$1 packing=$2
        mkdir -p .build src/{Game,Packing,Desktop,Engine/{Assets,Skeletons}} tests/Game.Tests content
        touch Directory.{Build,Packages}.props tests/Directory.Build.props global.json .editorconfig src/Game/Game.csproj tests/Game.Tests/Game.Tests.csproj
        echo '<ProjectReference Include="../Game/Game.csproj" />' | tee src/Packing/Packing.csproj >src/Desktop/Desktop.csproj
        mkdir -p programs
        cat >programs/dotnet <<'END'
        #!/bin/bash
        echo "$2" >>steps
        mkdir -p {src/Game,"$2"}/{obj,bin/Debug/net10.0}
        [ "$2" = src/Packing ] || { eval "$building"; exit; } # The packer may be starting.
        printf '#!/bin/bash\necho packed >>steps\n%s\n' "$packing" >src/Packing/bin/Debug/net10.0/Quillfen.Packing
        chmod +x src/Packing/bin/Debug/net10.0/Quillfen.Packing
        END
        chmod +x programs/dotnet
        PATH=$PWD/programs:$PATH
        . "$0"

        """;

    /// <summary>
    /// Holds one test's project. xUnit makes a new instance for each test, so steps and build
    /// folders of one test are not seen by another.
    /// </summary>
    private readonly string _folder = Directory.CreateTempSubdirectory("starvale-build-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public async Task TheSecondStartBuildsAndPacksNothing()
    {
        // The copy of steps after the first start must equal the file after the second: cmp prints
        // a difference and fails otherwise. The names are sorted below, so the order in which
        // building and packing ran doesn't matter.
        var start = await Run("build_and_pack src/Desktop; cp steps first; build_and_pack src/Desktop; cmp steps first", "", "");

        Assert.Equal((0, ""), (start.Status, start.Output));
        Assert.Equal(["packed", "src/Desktop", "src/Packing"], IOFile.ReadLines(Path.Combine(_folder, "steps")).Order());
    }

    [Theory]
    [InlineData("rm a.sha512", "error CS0246: The name 'R3' could not be found", 0)]
    [InlineData("", "error NETSDK1112: The runtime pack was not downloaded", 0)]
    [InlineData("", "error CS0246: The name 'Strin' could not be found", 1)]
    public async Task PackagesThatHaveGoneSinceTheLastBuildAreFetchedAgain(string loss, string error, int status)
    {
        // Fails just when --no-restore is given, as dotnet does when packages are missing, so a
        // build that fetches them succeeds.
        var building = $$"""[[ $* != *--no-restore* ]] || { echo "{{error}}"; exit 1; }""";
        // The cache file names a.sha512 as a fetched package, and the new source file makes the
        // second build necessary. The cases differ in whether the package is gone and in which
        // error dotnet reports.
        var lines = $"""
            build src/Desktop
            touch a.sha512 src/Desktop/obj/project.assets.json
            echo "\"$PWD/a.sha512\"" >src/Desktop/obj/project.nuget.cache
            {loss}
            touch src/Game/new
            build src/Desktop
            """;

        var start = await Run(lines, building, "");

        Assert.Equal(status, start.Status);
        // Splitting gives one piece more than there are matches, so more than 2 pieces means at
        // least two fetches: one for the first build and one for the second. A plain compile error
        // with the package in place must not cause that second fetch.
        Assert.Equal(status == 0, start.Errors.Split("fetching packages").Length > 2);
    }

    [Theory]
    [InlineData("exit 1", "", "a part\n")]
    [InlineData("exit 1", "echo an earlier one >.build/packing.boot", "")]
    [InlineData("exit 0", "echo an earlier one >.build/packing.boot; touch content/new", "a part\n")]
    public async Task OnlyAPackingThatEndedWithTheMachineBeginsAnew(string end, string reboot, string kept)
    {
        // The first packing leaves "a part" and ends as the case says; the second finds begun and
        // adds nothing. What ls shows is therefore what the script kept: the part stays after a
        // failure in the same boot and after a finished packing, and goes when an unfinished one
        // belongs to another boot.
        var packing = $"mkdir -p .build/packing; [ -e begun ] || {{ touch begun '.build/packing/a part'; {end}; }}";

        var start = await Run($"pack || true; {reboot}\npack; ls .build/packing", "", packing);

        Assert.Equal((0, kept), (start.Status, start.Output));
    }

    [Fact]
    public async Task TwoStartsAtOnceLeaveEachOtherAlone()
    {
        // The slowed rm widens the moment in which one start could delete the other's folder. The
        // building snippet's mkdir fails if the other build is still inside, so overlapping builds
        // show as a failure.
        const string lines = """
            rm() { sleep 0.3; command rm "$@"; }
            start() { forget_lost_packing; mkdir -p .build/packing/$1; quiet_build src/Desktop; }
            start first & sleep 0.1; start second; wait $!
            ls .build/packing
            """;

        var starts = await Run(lines, "mkdir building && sleep 0.3 && rmdir building", "");

        Assert.Equal((0, "first\nsecond\n"), (starts.Status, starts.Output));
    }

    [Fact]
    public async Task WhatDotnetLeavesRunningHoldsNoLaterBuildUp()
    {
        // The sleep outlives its build by up to 15 seconds, while flock waits 5. If the sleep had
        // inherited the lock on .build, "free" would not be printed.
        var start = await Run("quiet_build src/Desktop; flock -w 5 .build echo free", "sleep 15 &>/dev/null &", "");

        Assert.Equal("free\n", start.Output);
    }

    /// <summary>"kill -INT 0" is what Ctrl+C in a terminal does. Dotnet doesn't always obey it.</summary>
    [Theory]
    [InlineData("", "echo no such picture >&2; exit 3", 1, "no such picture")]
    [InlineData("echo missing semicolon; exit 1", "sleep 600", 1, "missing semicolon")]
    [InlineData("echo 'error NU1301: Unable to load the service index'; exit 1", "sleep 600", 1, "Check the connection")]
    [InlineData("until grep -q packed steps; do sleep 0.1; done; trap '' INT; kill -INT 0; exec sleep 600", "sleep 600", 130, "")]
    public async Task AStartThatFailsOrIsInterruptedLeavesNothingRunning(string building, string packing, int status, string reason)
    {
        // "started" must not be printed, whichever half fails, and the sleeps of 600 seconds stand
        // for the half that has to be stopped. In the last case dotnet waits until the packer
        // runs, ignores the interrupt itself and keeps ignoring it through exec; 130 is 128 plus
        // 2, the number of SIGINT.
        var start = await Run("build_and_pack src/Desktop; echo started", building, packing);

        Assert.Equal((status, ""), (start.Status, start.Output));
        Assert.Contains(reason, start.Errors);
    }

    /// <summary>
    /// The snippets go in as arguments, which the project script reads as $1 and $2, so their
    /// quotes need no escaping.
    /// </summary>
    private Task<(int Status, string Output, string Errors)> Run(string lines, string building, string packing) =>
        Shell.Run("build.sh", _folder, Project + lines, building, packing);
}
