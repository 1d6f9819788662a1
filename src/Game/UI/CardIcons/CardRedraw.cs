using Quillfen.Game.UI;

namespace Quillfen.Game.Character;

/// <summary>
/// Redraws of one icon, which take their pictures one after the other. A redraw that a newer one has overtaken loads
/// and shows nothing, so that a flung list never ends with an older card's picture.
/// </summary>
sealed class CardRedraw(IconObject icon)
{
    int newest;

    /// <summary>Ends every redraw that is still under way: the icon is drawn in another way now.</summary>
    public void Overtake() => newest++;

    /// <summary>Loads all pictures, lets the rest of the icon get ready, then shows everything in one step.</summary>
    public async Task Run((Image Image, string Address)[] pictures, Func<Task> getReady)
    {
        var own = ++newest;
        foreach (var (image, address) in pictures)
            if (image.Picture != address) image.Sprite = null;
        await icon.LockObject.WaitAsync(icon.Ended);
        try
        {
            if (own != newest) return;
            var sprites = await Task.WhenAll(pictures.Select(picture => Load(picture.Address)));
            if (own != newest) return;
            await getReady();
            for (var i = 0; i < pictures.Length && own == newest; i++) pictures[i].Image.Sprite = sprites[i];
        }
        finally
        {
            icon.LockObject.Release();
        }
    }

    // A picture that cannot be had shows as such instead of stopping the rest of the icon.
    async Task<Sprite> Load(string address)
    {
        try
        {
            return await ResourceLoader.Load<Sprite>(address, icon, neverUnload: true);
        }
        catch (AssetMissingException)
        {
            return Sprite.Missing;
        }
    }
}
