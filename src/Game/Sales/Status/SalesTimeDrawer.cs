/*
 * Writes the hours and minutes of a duration into separate texts, independent of culture and
 * without padding: 5 minutes read 5, not 05.
 */
using System.Globalization;

namespace Quillfen.Game.Sales;

/// <summary>A duration as two numbers.</summary>
public sealed class SalesTimeDrawer : Component
{
    [Fill] public Text Hours { get; set; } = null!;
    [Fill] public Text Minutes { get; set; } = null!;

    public void DrawTime(SalesTimeData time)
    {
        Hours.Value = time.Hour.ToString(CultureInfo.InvariantCulture);
        Minutes.Value = time.Minutes.ToString(CultureInfo.InvariantCulture);
    }
}
