namespace Quillfen.Game.Startup;

/// <summary>Deletes the downloaded assets and texts, so that the next start downloads them again.</summary>
public sealed class CacheDeleteWindow : WindowBase
{
    [Fill] public Button OKButton { get; set; } = null!;
    [Fill] public Button CancelButton { get; set; } = null!;
    [Fill] public Button ClearedButton { get; set; } = null!;

    /// <summary>The confirmation prompt.</summary>
    [Fill] public SceneObject CacheWindow { get; set; } = null!;

    /// <summary>The completion message.</summary>
    [Fill] public SceneObject EndCacheWindow { get; set; } = null!;

    /// <summary>Covers the window while the files are being deleted.</summary>
    [Fill] public SceneObject Processing { get; set; } = null!;

    public async Task DeleteCache()
    {
        Processing.ActiveSelf = true;
        try
        {
            await Workers.Run(ResourceLoader.RemoveLocalBundles);
            await TextBundle.RemoveLocalCatalog();
            EndClearCache();
        }
        finally
        {
            Processing.ActiveSelf = false;
        }
    }

    public void EndClearCache() => ShowQuestion(false);

    /// <summary>Closes the window and resets it to the confirmation prompt.</summary>
    public void Cancel()
    {
        ShowQuestion(true);
        Object.ActiveSelf = false;
    }

    protected override void OnCreated()
    {
        Processing.ActiveSelf = false;
        ShowQuestion(true);
        OKButton.OnTap(this, DeleteCache);
        CancelButton.OnTap(this, Cancel);
        ClearedButton.OnTap(this, Cancel);
    }

    protected override void OnEnabled() => OpenWindowAction().Forget();

    private void ShowQuestion(bool isAsked)
    {
        CacheWindow.ActiveSelf = isAsked;
        EndCacheWindow.ActiveSelf = !isAsked;
    }
}
