using Xunit;

namespace Quillfen.Tests;

/// <summary>What ./run and the other commands say and install on a machine that lacks something.</summary>
public sealed class MachineScriptTests
{
    /// <summary>Stands in for a machine with one SDK, whose system offers another one as a package.</summary>
    private const string Machine = """
        installed=$1 package=$2
        id() { echo 0; }
        dotnet() { [ -z "$installed" ] || echo "$installed [/home/my games/.dotnet/sdk]"; }
        apt-get() { [ "$1" = update ] || [ "${*: -1}" = dotnet-sdk-10.0 ] && [ -n "$package" ] && installed=$package; }
        . "$0"
        need_sdk
        echo "$DOTNET_ROOT"
        """;

    [Theory]
    [InlineData("10.0.401", "", 0, "")]
    [InlineData("8.0.100", "10.0.100", 0, "The .NET 10 SDK is missing")]
    [InlineData("", "", 1, "https://dotnet.microsoft.com/download")]
    public async Task AMissingSdkIsInstalledOrNamed(string sdk, string package, int status, string message)
    {
        var folder = Directory.CreateTempSubdirectory("starvale-machine-");
        var machine = await Shell.Run("machine.sh", folder.FullName, Machine, sdk, package);
        folder.Delete(recursive: true);

        Assert.Equal(status, machine.Status);
        Assert.Contains(message, machine.Errors);
        Assert.Equal(message.Length == 0, machine.Errors.Length == 0);
        Assert.Equal(status == 0 ? "/home/my games/.dotnet" : "", machine.Output.TrimEnd());
    }
}
