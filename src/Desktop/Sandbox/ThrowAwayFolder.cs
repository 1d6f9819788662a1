using System.Runtime.InteropServices;

namespace Quillfen.Desktop;

/// <summary>A data folder that ends with the program, so that a named player never touches the user's own files.</summary>
internal static class ThrowAwayFolder
{
    /// <summary>What Ctrl+C and kill send. They end the program without its exit event.</summary>
    private static readonly PosixSignal[] Ends = [PosixSignal.SIGINT, PosixSignal.SIGTERM];

    /// <summary>Kept here, because a registration ends when nobody holds it.</summary>
    private static PosixSignalRegistration[] _registrations = [];

    public static string Create()
    {
        var folder = Directory.CreateTempSubdirectory("starvale-sandbox-").FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Delete();
        _registrations = Array.ConvertAll(Ends, signal => PosixSignalRegistration.Create(signal, _ => Delete()));
        return folder;

        void Delete() => Directory.Delete(folder, recursive: true);
    }
}
