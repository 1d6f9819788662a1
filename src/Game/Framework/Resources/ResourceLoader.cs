using System.Diagnostics;

namespace Quillfen.Resource;

/// <summary>
/// Loads assets by address and caches them per owner, normally the requesting component's scene. An owner's assets are
/// released when its scene closes. A cached asset is returned without a new load.
/// </summary>
public static partial class ResourceLoader
{
    private static readonly Dictionary<string, ResourceCache> Owners = [];

    /// <summary>Small sprites that many screens share; only <see cref="UnloadAll"/> releases them.</summary>
    private static ResourceCache _permanent = new();

    /// <summary>The await is cancelled when the requesting component is destroyed.</summary>
    public static Task<T> Load<T>(string address, Component requester, bool neverUnload = false) where T : class =>
        Load<T>(address, UniUtility.GetSceneName(requester), neverUnload).For(requester);

    public static Task<T> Load<T>(AssetReference reference, Component requester, bool neverUnload = false)
        where T : class => Load<T>(reference.Address, requester, neverUnload);

    public static Task<T> Load<T>(AssetReference reference, string owner, bool neverUnload = false) where T : class =>
        Load<T>(reference.Address, owner, neverUnload);

    public static Task<T> Load<T>(string address, string owner, bool neverUnload = false) where T : class =>
        FindLoaded<T>(address, owner) ?? LoadResource<T>(address, neverUnload ? _permanent : CacheOf(owner));

    /// <summary>The asset if it is already cached; never starts a load.</summary>
    public static T? FindLoaded<T>(string address, Component requester) where T : class =>
        FindLoaded<T>(address, UniUtility.GetSceneName(requester))?.Result;

    /// <summary>A load that bypasses the cache: the caller must release the handle.</summary>
    public static AssetHandle<T> GetAsyncOperation<T>(string address) where T : class => Assets.Current.Load<T>(address);

    /// <summary>
    /// Loads a sprite into the image and caches it for the component's scene. The image's latest request wins.
    /// Returns the sprite if it is already loaded.
    /// </summary>
    public static Sprite? AsyncSpriteLoad(Image image, string address, Component requester, bool neverUnload = false)
    {
        image.Picture = address;
        Keep(address, UniUtility.GetSceneName(requester), neverUnload).Forget();
        return FindLoaded<Sprite>(address, requester);
    }

    /// <summary>Loads templates into the cache of the component's scene ahead of time.</summary>
    public static Task PreLoad(IEnumerable<AssetReference> references, Component requester) =>
        Task.WhenAll(references.Select(reference => Load<Template>(reference, requester)));

    public static Task LoadFromLabel(string label) => PreloadDependencie(label);

    /// <summary>All bundles are downloaded at start-up, and no asset has a label, so this only logs that there is none.</summary>
    public static Task PreloadDependencie(string label)
    {
        Log.Error("Resource load failed. resource label = {0}, stack trace = {1}", label, new StackTrace());
        return Task.CompletedTask;
    }

    /// <summary>Releases the owner's assets, including loads still in progress.</summary>
    public static void Unload(string owner)
    {
        if (Owners.Remove(owner, out var cache))
        {
            cache.Release();
        }
    }

    /// <summary>Detaches and returns an owner's cache, so that a new scene of the same name starts with an empty one.</summary>
    public static ResourceCache? SetAside(string owner) => Owners.Remove(owner, out var cache) ? cache : null;

    public static void UnloadAll()
    {
        foreach (var cache in Owners.Values)
        {
            cache.Release();
        }

        Owners.Clear();
        _permanent.Release();
        _permanent = new ResourceCache();
    }

    // A failed load is ignored here: the image has already logged it.
    private static async Task Keep(string address, string owner, bool neverUnload)
    {
        if (FindLoaded<Sprite>(address, owner) != null)
        {
            return;
        }

        var cache = neverUnload ? _permanent : CacheOf(owner);
        var load = Assets.Current.Load<Sprite>(address);
        try
        {
            await load.Task;
            cache.Add(load);
        }
        catch (AssetMissingException)
        {
            load.Release();
        }
    }

    private static Task<T>? FindLoaded<T>(string address, string owner) where T : class =>
        _permanent.Find<T>(address) ?? (Owners.TryGetValue(owner, out var cache) ? cache.Find<T>(address) : null);

    private static ResourceCache CacheOf(string owner) =>
        Owners.TryGetValue(owner, out var cache) ? cache : Owners[owner] = new ResourceCache();

    private static async Task<T> LoadResource<T>(string address, ResourceCache cache) where T : class
    {
        var request = new StackTrace();
        var load = Assets.Current.Load<T>(address);
        try
        {
            var asset = await load.Task;
            cache.Add(load);
            return asset;
        }
        catch (Exception failure)
        {
            load.Release();
            Log.Error(failure, "Resource load failed. resource = {0}, stack trace = {1}", address, request);
            throw;
        }
    }
}
