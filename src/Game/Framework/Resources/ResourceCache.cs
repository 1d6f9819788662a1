namespace Quillfen.Game.Framework;

/// <summary>The assets that one owner has loaded; every load holds one reference to its asset.</summary>
public sealed class ResourceCache
{
    private readonly Dictionary<(string Address, Type Type), List<IAssetHandle>> _loads = [];
    private bool _isReleased;

    public int GetRefCount<T>(string address) => _loads.TryGetValue((address, typeof(T)), out var held) ? held.Count : 0;

    public bool ContainsKey<T>(string address) => GetRefCount<T>(address) > 0;

    /// <summary>A completed task for an asset that is already cached; null otherwise.</summary>
    public Task<T>? Find<T>(string address) where T : class =>
        _loads.TryGetValue((address, typeof(T)), out var held) ? ((AssetHandle<T>)held[^1]).Task : null;

    /// <summary>Caches a finished load; one that finishes after the cache was released is released at once.</summary>
    public void Add<T>(AssetHandle<T> load) where T : class
    {
        if (_isReleased)
        {
            load.Release();
            return;
        }

        if (!_loads.TryGetValue((load.Address, typeof(T)), out var held))
        {
            _loads[(load.Address, typeof(T))] = held = [];
        }

        held.Add(load);
    }

    /// <summary>Releases every load. The cache accepts no more afterwards.</summary>
    public void Release()
    {
        _isReleased = true;
        foreach (var held in _loads.Values)
        {
            Log.Info("{0} is Release!", held[^1].DebugName);
            held.ForEach(load => load.Release());
        }

        _loads.Clear();
    }
}
