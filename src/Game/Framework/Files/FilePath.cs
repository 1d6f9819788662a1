namespace Quillfen.Game.File;

/// <summary>Names a file below the storage root, by a path relative to the root or by its full path.</summary>
public readonly record struct FilePath(string? Name)
{
    public string Filename => Name ?? "";

    public static implicit operator FilePath(string? name) => new(name);

    public string GetFullPath()
    {
        var root = ConstantsHolder.STORAGE_PATH;
        if (Filename.Contains(root, StringComparison.Ordinal))
        {
            return Filename;
        }

        return Filename.StartsWith('/') ? root + Filename : root + "/" + Filename;
    }

    public override string ToString() => Filename;
}
