/*
 * Holds settings in a JSON object that is loaded on first use and shared by all callers under one
 * lock. Put and Delete change it in memory and call Save, which queues a Write on the thread pool.
 * Several changes before that Write starts go out together, and each Write is chained to the one
 * before, so two never run at once. Flush waits for the end of that chain, and Reload flushes
 * before it drops the cache.
 */
using Newtonsoft.Json.Linq;

namespace Quillfen.Engine;

/// <summary>Small persistent settings. Kept in memory and written as one file by a worker thread.</summary>
public static class Preferences
{
    private static readonly Lock Gate = new();
    private static JObject? _values;
    private static Task _writing = Task.CompletedTask;
    private static bool _isChanged;

    private static string File => Path.Combine(Device.DataFolder, "preferences.json");

    public static int GetInt(string key, int otherwise = 0) => Get(key, otherwise);

    public static float GetFloat(string key, float otherwise = 0) => Get(key, otherwise);

    public static string GetString(string key, string otherwise = "") => Get(key, otherwise);

    public static bool Has(string key)
    {
        lock (Gate)
        {
            return Values().ContainsKey(key);
        }
    }

    public static void Set(string key, int value) => Put(key, value);

    public static void Set(string key, float value) => Put(key, value);

    public static void Set(string key, string value) => Put(key, value);

    public static void Delete(string key)
    {
        lock (Gate)
        {
            Values().Remove(key);
        }

        Save();
    }

    /// <summary>Blocks until everything is written: for shutdown.</summary>
    public static void Flush()
    {
        Task writing;
        lock (Gate)
        {
            writing = _writing;
        }

        // Waits outside the lock, because Write needs the lock to finish and the two would block
        // each other.
        writing.Wait();
    }

    /// <summary>Drops the cache, so that the next access reads the file in the current data folder.</summary>
    public static void Reload()
    {
        // Must come before the cache is dropped: a pending Write would otherwise load the old file
        // again and lose the changes.
        Flush();
        lock (Gate)
        {
            _values = null;
        }
    }

    private static T Get<T>(string key, T otherwise)
    {
        lock (Gate)
        {
            try
            {
                return Values().TryGetValue(key, out var value) ? value.Value<T>() ?? otherwise : otherwise;
            }
            catch (Exception failure) when (failure is FormatException or InvalidCastException or OverflowException)
            {
                // A value that doesn't convert counts as missing: GetInt on the text "abc", or on
                // a number too large for an int, gives the fallback.
                return otherwise;
            }
        }
    }

    private static void Put(string key, JToken value)
    {
        lock (Gate)
        {
            Values()[key] = value;
        }

        // Follows the change, so that the Write it queues, or one already queued, includes it.
        Save();
    }

    /// <summary>
    /// The caller must hold Gate, since this fills the shared cache.
    /// </summary>
    private static JObject Values()
    {
        if (_values is not null)
        {
            return _values;
        }

        try
        {
            _values = System.IO.File.Exists(File) ? JObject.Parse(System.IO.File.ReadAllText(File)) : [];
        }
        catch (Exception failure)
        {
            Log.Warning("The preferences cannot be read and start anew: {0}", failure.Message);
            // The empty object is cached too, so a failed read is not tried again before Reload.
            _values = [];
        }

        return _values;
    }

    private static void Save()
    {
        lock (Gate)
        {
            // While the flag is set, a queued Write has yet to take its copy and will include this
            // change.
            if (!_isChanged)
            {
                _isChanged = true;
                _writing = _writing.ContinueWith(_ => Write(), TaskScheduler.Default);
            }
        }
    }

    private static void Write()
    {
        string text, file;
        lock (Gate)
        {
            // Cleared under the same lock as the copy is taken, so a later change queues another
            // Write. The slow file access then happens without the lock.
            _isChanged = false;
            (text, file) = (Values().ToString(), File);
        }

        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            // Written beside the old file and then moved over it, so that a write broken off
            // halfway leaves the old settings readable.
            System.IO.File.WriteAllText(file + ".new", text);
            System.IO.File.Move(file + ".new", file, overwrite: true);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error(failure, "The preferences cannot be written");
        }
    }
}
