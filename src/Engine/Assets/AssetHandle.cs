namespace Quillfen.Engine;

/// <summary>One reference to an asset.</summary>
public sealed class AssetHandle<T>(string address, Task<T> task, Action release) : IAssetHandle
    where T : class
{
    private Action? _release = release;

    public string Address => address;

    public string DebugName => $"{typeof(T).Name}({address})";

    public Task<T> Task => task;

    /// <summary>The asset, if it has finished loading.</summary>
    public T? Asset => task.IsCompletedSuccessfully ? task.Result : null;

    object? IAssetHandle.Asset => Asset;

    public void Release()
    {
        _release?.Invoke();
        _release = null;
    }
}
