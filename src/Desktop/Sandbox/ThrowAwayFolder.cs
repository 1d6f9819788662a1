namespace Quillfen.Desktop;

/// <summary>A data folder that ends with the program, so that a named player never touches the user's own files.</summary>
internal static class ThrowAwayFolder
{
    public static string Create()
    {
        var folder = Directory.CreateTempSubdirectory("starvale-sandbox-").FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(folder, recursive: true);
        return folder;
    }
}
