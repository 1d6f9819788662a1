using Quillfen.Game.UI;

namespace Quillfen.Game.Character;

/// <summary>
/// Runs the redraws of one icon in sequence. A redraw that a newer one has superseded loads and shows nothing, so that a
/// fast-scrolled list never ends up with an older card's sprite. In a row of a list the icon stays empty until the new
/// card's sprites have loaded; elsewhere it keeps the old card.
/// </summary>
internal sealed class CardRedraw(IconObject icon)
{
    private readonly LatestLoad _latest = new();

    /// <summary>Cancels all pending redraws; call it when the icon is drawn by other means.</summary>
    public void Overtake() => _latest.Cancel();

    /// <summary>Loads all sprites, waits for the rest of the icon to be ready, then shows everything at once.</summary>
    public async Task Run((Image Image, string Address)[] pictures, Func<Task> getReady)
    {
        var draw = _latest.Begin();
        if (CellView.Holds(icon))
        {
            ShowLoadedOrNothing(pictures);
        }

        // With a token, the semaphore would continue by way of the thread pool, in a frame that chance decides.
        await icon.LockObject.WaitAsync();
        try
        {
            icon.Ended.ThrowIfCancellationRequested();
            if (!draw.IsLatest)
            {
                return;
            }

            var sprites = await Task.WhenAll(pictures.Select(picture => Load(picture.Address)));
            if (!draw.IsLatest)
            {
                return;
            }

            await getReady();
            for (var i = 0; i < pictures.Length && draw.IsLatest; i++)
            {
                pictures[i].Image.Sprite = sprites[i];
            }
        }
        finally
        {
            icon.LockObject.Release();
        }
    }

    private void ShowLoadedOrNothing((Image Image, string Address)[] pictures)
    {
        foreach (var (image, address) in pictures)
        {
            if (image.Picture != address)
            {
                image.Sprite = ResourceLoader.FindLoaded<Sprite>(address, icon);
            }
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
