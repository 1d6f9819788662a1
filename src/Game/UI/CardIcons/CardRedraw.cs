using Quillfen.Game.UI;

namespace Quillfen.Game.Character;

/// <summary>
/// Runs the redraws of one icon in sequence. A redraw that a newer one has superseded loads and shows nothing, so that a
/// fast-scrolled list never ends up with an older card's sprite. The frame stays empty until the new card's sprite has
/// loaded.
/// </summary>
internal sealed class CardRedraw(IconObject icon)
{
    private int _newest;

    /// <summary>Cancels all pending redraws; call it when the icon is drawn by other means.</summary>
    public void Overtake() => _newest++;

    /// <summary>Loads all sprites, waits for the rest of the icon to be ready, then shows everything at once.</summary>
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

    // A sprite that fails to load becomes a placeholder, so that the rest of the icon is still drawn.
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
