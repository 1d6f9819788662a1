using System.Runtime.CompilerServices;

namespace Quillfen.Resource;

public static partial class ResourceLoader
{
    /// <summary>The picture that each image was last asked to show: an older one that comes later is not shown.</summary>
    private static readonly ConditionalWeakTable<Image, string> Wanted = [];

    /// <summary>
    /// Shows a picture on an image: at once, and as the result, when its owner has it already, otherwise when it is loaded.
    /// </summary>
    public static Sprite? AsyncSpriteLoad(Image image, string address, Component requester, bool neverUnload = false)
    {
        Wanted.AddOrUpdate(image, address);
        var load = Load<Sprite>(address, UniUtility.GetSceneName(requester), neverUnload);
        if (load.IsCompletedSuccessfully)
        {
            return image.Sprite = load.Result;
        }

        ShowLoaded(image, address, load).Forget();
        return null;
    }

    public static void AsyncSpriteLoad(
        Image image, AssetReference reference, Component requester, bool neverUnload = false) =>
        AsyncSpriteLoad(image, reference.Address, requester, neverUnload);

    private static async Task ShowLoaded(Image image, string address, Task<Sprite> load)
    {
        Sprite sprite;
        try
        {
            sprite = await load;
        }
        catch (AssetMissingException)
        {
            sprite = Sprite.Missing;
        }

        if (image.IsAlive && Wanted.TryGetValue(image, out var wanted) && wanted == address)
        {
            image.Sprite = sprite;
        }
    }
}
