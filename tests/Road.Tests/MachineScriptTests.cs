using Xunit;

namespace Quillfen.Tests;

/// <summary>What ./run and the other commands find, say and install on a machine that lacks something.</summary>
public sealed class MachineScriptTests : IDisposable
{
    /// <summary>
    /// Stands in for a machine with these SDKs in two folders of PATH and in the player's own, and for a package of its system. One of
    /// the system's package sources is out of order.
    /// </summary>
    private const string Machine = """
        put_sdk() { mkdir -p "$1" && printf '#!/bin/sh\necho "%s [%s/sdk]"\n' "$2" "$PWD/$1" >"$1/dotnet" && chmod +x "$1/dotnet"; }
        id() { echo 0; }
        apt-get() {
            [ "$1" != update ] || return 100
            [ -z "$package" ] || [ "${*: -1}" != dotnet-sdk-10.0 ] || put_sdk second "$package"
        }
        mkdir tools
        ln -s $(type -P sh bash mkdir chmod grep tail) tools
        export HOME="$PWD/my home" PATH=$PWD/first:$PWD/second:$PWD/tools package=$4
        [ -z "$1" ] || put_sdk first "$1"
        [ -z "$2" ] || put_sdk second "$2"
        [ -z "$3" ] || put_sdk "my home/.dotnet" "$3"
        . "$0"
        need_sdk
        echo "${DOTNET_ROOT#"$PWD/"}: $(dotnet --list-sdks)"
        """;

    private readonly string _folder = Directory.CreateTempSubdirectory("starvale-machine-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Theory]
    [InlineData("10.0.401", "", "", "", "first", "")]
    [InlineData("8.0.100", "10.0.401", "", "", "second", "")]
    [InlineData("8.0.100", "", "10.0.401", "", "my home/.dotnet", "")]
    [InlineData("8.0.100", "", "", "10.0.100", "second", "The .NET 10 SDK is missing")]
    [InlineData("", "", "", "", null, "https://dotnet.microsoft.com/download")]
    public async Task TheSdkIsFoundOrInstalledOrNamed(
        string first, string second, string home, string package, string? found, string message)
    {
        var machine = await Shell.Run("machine.sh", _folder, Machine, first, second, home, package);

        Assert.Equal(found is null ? 1 : 0, machine.Status);
        Assert.Contains(message, machine.Errors);
        Assert.Equal(message.Length == 0, machine.Errors.Length == 0);
        Assert.StartsWith(found is null ? "" : $"{found}: 10.0.", machine.Output);
    }

    [Fact]
    public async Task CtrlCEndsTheScriptAlsoWhenTheProgramThatRunsMissesIt()
    {
        var script = await Shell.Run("machine.sh", _folder, ". \"$0\"; sh -c 'kill -INT $PPID'; echo went on");

        Assert.Equal((130, ""), (script.Status, script.Output));
    }
}
