using R3;

namespace Quillfen.Engine;

public static class OwnedAssets
{
    /// <summary>Loads an asset and holds the reference until the component is destroyed.</summary>
    public static Task<T> LoadAsset<T>(this Component owner, string address)
        where T : class
    {
        var handle = Assets.Current.Load<T>(address);
        owner.Own(Disposable.Create(handle.Release));
        return handle.Task.PreparedBy(owner);
    }
}
