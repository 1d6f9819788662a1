using System.Runtime.CompilerServices;

// The game's tables, bus and storage root belong to the process.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

namespace Quillfen.Tests;

internal static class TestSetup
{
    private static readonly string Storage = Directory.CreateTempSubdirectory("starvale-tests-").FullName;

    /// <summary>The game as it is before any test has touched it.</summary>
    internal static StaticState Untouched { get; private set; } = null!;

    [ModuleInitializer]
    internal static void Start()
    {
        Quillfen.Engine.Device.DataFolder = Storage;
        Untouched = new StaticState();
        AppDomain.CurrentDomain.ProcessExit += (_, _) => FileOperator.RemoveDirectory(Storage);
    }
}
