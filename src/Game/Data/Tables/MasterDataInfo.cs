using System.Globalization;

namespace Quillfen.Game.Data;

/// <summary>A file of a master catalog.</summary>
/// <param name="Hash">The MD5 in hexadecimal, as the catalog writes it.</param>
/// <param name="Size">Bytes.</param>
public readonly record struct MasterHash(string MasterName, string Hash, int Size);

/// <summary>The files that a master catalog names, in the order of the tables.</summary>
public readonly record struct MasterDataInfo(IReadOnlyList<MasterHash> Info)
{
    /// <summary>Reads a JSON object of table name to MD5 and size, joined by "@"; unknown tables are skipped.</summary>
    /// <exception cref="JsonException">The text is no such object.</exception>
    public static MasterDataInfo Parse(string json)
    {
        var catalog = DataJson.ReadObject(json);
        return new([.. MasterDataLoader.MASTER_DATA_LIST
            .Where(catalog.ContainsKey)
            .Select(name => ReadEntry(name, catalog[name]))]);
    }

    /// <summary>The entries whose local file is missing, outdated or doesn't match the local catalog.</summary>
    public static MasterDataDiff CheckUpdateMaster(MasterDataInfo remote, MasterDataInfo local)
    {
        var diff = new MasterDataDiff();
        foreach (var entry in remote.Info)
        {
            if (!local.Info.Contains(entry) || !IsOnDevice(entry))
            {
                diff.Add(entry);
            }
        }

        return diff;
    }

    private static bool IsOnDevice(MasterHash entry)
    {
        var file = MasterDataLoader.MASTER_DATA_PATH_PREFIX + entry.MasterName;
        if (FileOperator.Exists(file))
        {
            return FileOperator.GetMD5Hash(file).Equals(entry.Hash, StringComparison.OrdinalIgnoreCase);
        }

        Log.Info("Diffcheck, file not found. master {0}", entry.MasterName);
        return false;
    }

    private static MasterHash ReadEntry(string name, JToken? value)
    {
        var parts = value is JValue text
            ? ((string?)text ?? "").Split('@')
            : throw new JsonSerializationException($"The catalog's entry {name} is no text");
        var isSized = int.TryParse(
            parts.ElementAtOrDefault(1), NumberStyles.None, CultureInfo.InvariantCulture, out var size);
        return new MasterHash(name, parts[0], isSized ? size : 0);
    }
}
