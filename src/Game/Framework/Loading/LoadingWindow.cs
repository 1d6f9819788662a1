using System.Globalization;

namespace Quillfen.Game.Framework;

/// <summary>The loading overlay's window, with an optional progress display.</summary>
public sealed class LoadingWindow : Component
{
    [Fill] public Text PercentText { get; set; } = null!;

    /// <summary>Hides the progress, or shows that of a load until it is done.</summary>
    public void DrawPercent(bool draw, IAssetHandle? load)
    {
        PercentText.Object.ActiveSelf = draw;
        if (draw && load != null)
        {
            Follow(load).Forget();
        }
    }

    /// <param name="part">From 0 to 1.</param>
    public void DrawPercentNum(float part) =>
        PercentText.Value = string.Format(CultureInfo.InvariantCulture, "{0:F0}%", part * 100);

    // An asset handle reports no progress, only completion.
    private async Task Follow(IAssetHandle load)
    {
        DrawPercentNum(0);
        await Until(() => load.Asset != null || !Object.IsActive);
        if (load.Asset != null)
        {
            DrawPercentNum(1);
        }
    }
}
