namespace Quillfen.Game.Framework;

/// <summary>The assets that one owner has loaded, with a reference to the asset for every load.</summary>
public sealed class ResourceCache
{
    private readonly Dictionary<(string Address, Type Type), List<IAssetHandle>> _loads = [];
    private bool _isReleased;

    public int GetRefCount<T>(string address) => _loads.TryGetValue((address, typeof(T)), out var held) ? held.Count : 0;

    public bool ContainsKey<T>(string address) => GetRefCount<T>(address) > 0;

    /// <summary>The finished load of an asset that is held already; null otherwise.</summary>
    public Task<T>? Find<T>(string address) where T : class =>
        _loads.TryGetValue((address, typeof(T)), out var held) ? ((AssetHandle<T>)held[^1]).Task : null;

    /// <summary>Keeps a finished load; one that comes after the release is given back at once.</summary>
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

    /// <summary>Gives every load back. The cache takes no more.</summary>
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
