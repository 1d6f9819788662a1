/*
 * Draws an item's picture and, once that has loaded, its count, unless a newer draw has begun in
 * the meantime.
 */
using System.Globalization;

namespace Quillfen.Game.Icon;

/// <summary>A non-interactive item icon with a count.</summary>
public sealed class ItemIcon : Component
{
    private readonly LatestLoad _latest = new();

    [Fill] public Image IconImage { get; set; } = null!;
    [Fill(Optional = true)] public Image? RarityFrame { get; set; }
    [Fill] public Text Num { get; set; } = null!;
    [Fill] public SceneObject NumArea { get; set; } = null!;

    /// <summary>A count below 2 is not shown.</summary>
    public async Task DrawItemIcon(ItemMaster master, int num, bool rarity = false)
    {
        var draw = _latest.Begin();
        await UniUtility.SetFigure(IconImage, master.GetIconFilename(), this);
        // A second call can start while the first still waits for its picture; without this check
        // the older one could finish last and leave its count on the newer item.
        if (draw.IsLatest)
        {
            NumArea.ActiveSelf = num >= 2;
            Num.Value = string.Create(CultureInfo.InvariantCulture, $"×{num:N0}");
        }
    }
}
