/*
 * Draws a picture from an address with a count beside it, and lets only the newest draw write the
 * count when several overlap.
 */
using System.Globalization;

namespace Quillfen.Game.UI;

/// <summary>An icon with a count; a count of 1 is not shown.</summary>
public sealed class RewardIcon : Component
{
    private readonly LatestLoad _latest = new();

    [Fill] public Image Icon { get; set; } = null!;
    [Fill] public Text Value { get; set; } = null!;

    public async Task Draw(string address, int value)
    {
        var draw = _latest.Begin();
        await UniUtility.SetFigure(Icon, address, this, neverUnload: true);
        // Another Draw may have begun during the await; writing here regardless would put the
        // older count over the newer one.
        if (draw.IsLatest)
        {
            // For example, 1500 gives "×1,500", while 1, 0 and negative values give an empty text.
            Value.Value = value > 1 ? string.Create(CultureInfo.InvariantCulture, $"×{value:N0}") : "";
        }
    }
}
