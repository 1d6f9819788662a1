using System.Collections.Concurrent;

namespace Quillfen.Engine;

/// <summary>
/// Assets by address and type. Bundles add addresses; a later one replaces the earlier one's. Files are read and decoded on
/// worker threads. Every load holds a reference; an asset whose references are all released is forgotten here, and stays
/// usable for whoever still shows it.
/// </summary>
public sealed class Assets
{
    private readonly ConcurrentDictionary<string, Source> _sources = [];
    private readonly Dictionary<(string Address, Type Type), LoadedAsset> _loaded = [];
    private readonly List<AssetBundle> _bundles = [];
    private readonly AssetReaders _readers = new();

    public static Assets Current => GameHost.Current.Assets;

    public IEnumerable<string> Addresses => _sources.Keys;

    public IReadOnlyList<AssetBundle> Bundles => _bundles;

    public void Mount(AssetBundle bundle)
    {
        _bundles.Add(bundle);
        foreach (var entry in bundle.Index.Assets)
        {
            _sources[entry.Address] = new Source(bundle, entry);
        }
    }

    /// <summary>Takes a bundle's addresses away and closes it. Assets that are loaded stay usable.</summary>
    public void Unmount(AssetBundle bundle)
    {
        var others = _bundles.Where(other => other != bundle).ToList();
        _bundles.Clear();
        foreach (var source in _sources.Where(source => source.Value.Bundle == bundle))
        {
            _sources.TryRemove(source);
        }

        others.ForEach(Mount);
        bundle.Dispose();
    }

    /// <summary>Reloads a bundle whose files have changed.</summary>
    public void Remount(AssetBundle bundle)
    {
        _bundles.Remove(bundle);
        _loaded.Clear();
        TemplateFiles.Forget();
        Mount(bundle);
    }

    /// <summary>Whether any load is still under way.</summary>
    public bool IsLoading => _loaded.Values.Any(loaded => !loaded.Task.IsCompleted);

    public bool Exists(string address) => _sources.ContainsKey(address);

    public string? KindOf(string address) => _sources.TryGetValue(address, out var source) ? source.Entry.Kind : null;

    /// <summary>Starts a load, or shares one. The handle's task fails when there is no such asset or it is broken.</summary>
    public AssetHandle<T> Load<T>(string address)
        where T : class
    {
        var key = (address, typeof(T));
        if (!_loaded.TryGetValue(key, out var loaded) || loaded.Task.IsFaulted)
        {
            _loaded[key] = loaded = new LoadedAsset(Read<T>(address));
        }

        loaded.References++;
        return new AssetHandle<T>(address, (Task<T>)loaded.Task, () => Release(key, loaded));
    }

    /// <summary>Registers an object under an address, for tests and for assets generated at run time.</summary>
    public void Provide<T>(string address, T asset)
        where T : class
    {
        _sources.TryAdd(address, new Source(null, new AssetEntry { Address = address, Kind = typeof(T).Name }));
        _loaded[(address, typeof(T))] = new LoadedAsset(Task.FromResult(asset)) { References = 1 };
    }

    /// <summary>The address may belong to a newer load by now, if this one failed or its bundle changed.</summary>
    private void Release((string Address, Type Type) key, LoadedAsset released)
    {
        if (--released.References <= 0 && _loaded.GetValueOrDefault(key) == released)
        {
            _loaded.Remove(key);
        }
    }

    internal AssetFile? FileOf(string address, string kind) =>
        _sources.TryGetValue(address, out var source) && source.Bundle is not null && source.Entry.Kind == kind
            ? FileOf(source.Bundle, source.Entry)
            : null;

    private AssetFile FileOf(AssetBundle bundle, AssetEntry entry) => new(this, bundle, entry, _readers);

    /// <summary>
    /// Completes on the frame thread, so that a load counts as pending until its awaiters have continued.
    /// </summary>
    private async Task<T> Read<T>(string address)
        where T : class
    {
        if (!_sources.TryGetValue(address, out var source) || source.Bundle is null)
        {
            throw new AssetMissingException(address, "does not exist");
        }

        return await Workers.Run(() =>
        {
            try
            {
                return AssetReaders.Read<T>(FileOf(source.Bundle, source.Entry));
            }
            catch (Exception failure) when (failure is not AssetMissingException)
            {
                throw new AssetMissingException(address, "cannot be read: " + failure.Message, failure);
            }
        });
    }

    private sealed record Source(AssetBundle? Bundle, AssetEntry Entry);

    private sealed class LoadedAsset(Task task)
    {
        public Task Task { get; } = task;

        public int References { get; set; }
    }
}

public interface IAssetHandle
{
    string Address { get; }

    string DebugName { get; }

    object? Asset { get; }

    void Release();
}
