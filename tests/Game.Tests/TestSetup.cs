using System.Runtime.CompilerServices;

// The game's tables, bus and storage root belong to the process.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

namespace Quillfen.Tests;

internal static class TestSetup
{
    private static readonly string Storage = Directory.CreateTempSubdirectory("starvale-tests-").FullName;

    [ModuleInitializer]
    internal static void Start()
    {
        Quillfen.Engine.Device.DataFolder = Storage;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => FileOperator.RemoveDirectory(Storage);
    }
}
