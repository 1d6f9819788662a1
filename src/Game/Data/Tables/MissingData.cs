using System.Collections.Concurrent;

namespace Quillfen.Game.Data;

/// <summary>
/// Logs each missing table row once. The caller continues with defaults:
/// zeros, empty texts and lists.
/// </summary>
public static class MissingData
{
    private static readonly ConcurrentDictionary<(Type, object), bool> Reported = new();

    /// <returns>Always null, so that a lookup can end with it.</returns>
    public static TRecord? Report<TRecord>(object key) where TRecord : class
    {
        if (Reported.TryAdd((typeof(TRecord), key), true))
        {
            Log.Warning("Missing game data. record = {0}, key = {1}", typeof(TRecord).Name, key);
        }

        return null;
    }
}
