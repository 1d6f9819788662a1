using System.Diagnostics;

namespace Quillfen.Resource;

/// <summary>
/// Loads assets by address for an owner, normally the scene of the component that asks. When its scene closes, the owner
/// gives back what it has loaded. An asset that is held already is answered without a new load.
/// </summary>
public static partial class ResourceLoader
{
    private static readonly Dictionary<string, ResourceCache> Owners = [];

    /// <summary>Small pictures that many screens share; only <see cref="UnloadAll"/> gives them back.</summary>
    private static ResourceCache _permanent = new();

    /// <summary>The caller's await ends with the component.</summary>
    public static Task<T> Load<T>(string address, Component requester, bool neverUnload = false) where T : class =>
        Load<T>(address, UniUtility.GetSceneName(requester), neverUnload).For(requester);

    public static Task<T> Load<T>(AssetReference reference, Component requester, bool neverUnload = false)
        where T : class => Load<T>(reference.Address, requester, neverUnload);

    public static Task<T> Load<T>(AssetReference reference, string owner, bool neverUnload = false) where T : class =>
        Load<T>(reference.Address, owner, neverUnload);

    public static Task<T> Load<T>(string address, string owner, bool neverUnload = false) where T : class =>
        FindLoaded<T>(address, owner) ?? LoadResource<T>(address, neverUnload ? _permanent : CacheOf(owner));

    /// <summary>The asset when it is held already; nothing is loaded.</summary>
    public static T? FindLoaded<T>(string address, Component requester) where T : class =>
        FindLoaded<T>(address, UniUtility.GetSceneName(requester))?.Result;

    /// <summary>A load that nobody keeps count of: the caller releases it.</summary>
    public static AssetHandle<T> GetAsyncOperation<T>(string address) where T : class => Assets.Current.Load<T>(address);

    /// <summary>
    /// Shows a picture as soon as it is there and keeps it for the component's scene. The last request of an image wins.
    /// Gives the picture when it is there already.
    /// </summary>
    public static Sprite? AsyncSpriteLoad(Image image, string address, Component requester, bool neverUnload = false)
    {
        image.Picture = address;
        Keep(address, UniUtility.GetSceneName(requester), neverUnload).Forget();
        return image.Sprite;
    }

    /// <summary>Loads templates for the component's scene, so that later requests find them there.</summary>
    public static Task PreLoad(IEnumerable<AssetReference> references, Component requester) =>
        Task.WhenAll(references.Select(reference => Load<Template>(reference, requester)));

    public static Task LoadFromLabel(string label) => PreloadDependencie(label);

    /// <summary>Bundles come onto the device whole, at the start: only a label that none of them has is news.</summary>
    public static Task PreloadDependencie(string label)
    {
        if (Assets.Current.Labelled(label).Count == 0)
        {
            Log.Error("Resource load failed. resource label = {0}, stack trace = {1}", label, new StackTrace());
        }

        return Task.CompletedTask;
    }

    /// <summary>Gives back what the owner has loaded, loads still under way included.</summary>
    public static void Unload(string owner)
    {
        if (Owners.Remove(owner, out var cache))
        {
            cache.Release();
        }
    }

    /// <summary>Sets what an owner has loaded aside, so that a new scene of the same name begins with nothing.</summary>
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

    // A picture that cannot be had shows as such, and the image has told why.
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
