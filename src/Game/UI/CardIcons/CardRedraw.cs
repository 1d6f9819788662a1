using Quillfen.Game.UI;

namespace Quillfen.Game.Character;

/// <summary>
/// Redraws of one icon, which take their pictures one after the other. A redraw that a newer one has overtaken loads
/// and shows nothing, so that a flung list never ends with an older card's picture. Until the new one's picture is there,
/// its frame is empty.
/// </summary>
internal sealed class CardRedraw(IconObject icon)
{
    private int _newest;

    /// <summary>Ends every redraw that is still under way: the icon is drawn in another way now.</summary>
    public void Overtake() => _newest++;

    /// <summary>Loads all pictures, lets the rest of the icon get ready, then shows everything in one step.</summary>
    public async Task Run((Image Image, string Address)[] pictures, Func<Task> getReady)
    {
        var own = ++_newest;
        foreach (var (image, address) in pictures)
        {
            if (image.Picture != address)
            {
                image.Sprite = ResourceLoader.FindLoaded<Sprite>(address, icon);
            }
        }

        await icon.LockObject.WaitAsync(icon.Ended);
        try
        {
            if (own != _newest)
            {
                return;
            }

            var sprites = await Task.WhenAll(pictures.Select(picture => Load(picture.Address)));
            if (own != _newest)
            {
                return;
            }

            await getReady();
            for (var i = 0; i < pictures.Length && own == _newest; i++)
            {
                pictures[i].Image.Sprite = sprites[i];
            }
        }
        finally
        {
            icon.LockObject.Release();
        }
    }

    // A picture that cannot be had shows as such instead of stopping the rest of the icon.
    private async Task<Sprite> Load(string address)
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
