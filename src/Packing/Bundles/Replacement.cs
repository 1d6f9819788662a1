namespace Quillfen.Packing.Bundles;

/// <summary>
/// Files that take the place of a folder's earlier ones when all are written. A server or a game that starts meanwhile finds each of
/// them whole: the earlier ones until then, and the new ones afterwards.
/// </summary>
internal sealed class Replacement(string folder)
{
    private readonly string _unfinished = folder + ".new";

    // Paths in the folder, in the order in which they were written: a list or a version comes after what it names.
    private readonly List<string> _files = [];

    public void Write(string file, byte[] content)
    {
        if (_files.Count == 0 && Directory.Exists(_unfinished))
        {
            Directory.Delete(_unfinished, recursive: true);
        }

        string path = Path.Combine(_unfinished, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, content);
        _files.Add(file);
    }

    public void Publish()
    {
        foreach (string file in _files.Distinct())
        {
            string place = Path.Combine(folder, file);
            Directory.CreateDirectory(Path.GetDirectoryName(place)!);
            File.Move(Path.Combine(_unfinished, file), place, overwrite: true);
        }

        RemoveEarlier();
        Directory.Delete(_unfinished, recursive: true);
        _files.Clear();
    }

    /// <summary>In each subfolder that has new files. Beside the subfolders lie the packing's own records.</summary>
    private void RemoveEarlier()
    {
        var current = _files.Select(file => Path.Combine(folder, file)).ToHashSet();
        foreach (string subfolder in current.Select(file => Path.GetDirectoryName(file)!).Distinct().Where(path => path != folder).ToList())
        {
            foreach (string old in Directory.GetFiles(subfolder).Where(file => !current.Contains(file)))
            {
                File.Delete(old);
            }
        }
    }
}
