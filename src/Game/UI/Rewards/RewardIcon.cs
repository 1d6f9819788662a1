using System.Globalization;

namespace Quillfen.Game.UI;

/// <summary>A picture with a count. One of something has no count.</summary>
public sealed class RewardIcon : Component
{
    [Fill]
    public Image Icon { get; set; } = null!;

    [Fill]
    public Text Value { get; set; } = null!;

    public async Task Draw(string address, int value)
    {
        await UniUtility.SetFigure(Icon, address, this, neverUnload: true);
        Value.Value = value > 1 ? string.Create(CultureInfo.InvariantCulture, $"×{value}") : "";
    }
}
