/*
 * Writes up to four numbers of one weapon value with group separators. Each text field is
 * optional, and a number without a field is skipped, so templates of different sizes can share the
 * same call.
 */
using System.Globalization;
using SkiaSharp;

namespace Quillfen.Game.Powerup.ParallelWeapon;

/// <summary>One value of a weapon. A template shows those of the four numbers that it has room for.</summary>
public sealed class ParallelWeaponParameterView : Component
{
    [Fill(Optional = true)] public Text? RealValue { get; set; }
    [Fill(Optional = true)] public Text? BaseValue { get; set; }
    [Fill(Optional = true)] public Text? IncreaseValue { get; set; }
    [Fill(Optional = true)] public Text? MaxValue { get; set; }

    public void SetValues(int realValue, int baseValue, int increaseValue, int maxValue, SKColor? color)
    {
        RealValue?.Value = Colored(realValue.ToString("N0", CultureInfo.InvariantCulture), color);
        BaseValue?.SetNumber(baseValue);
        // The sections serve positive, negative and zero: 1200 gives "+1,200", -1200 gives
        // "-1,200" and 0 gives "0" without a sign.
        IncreaseValue?.Value = Colored(increaseValue.ToString("+#,0;-#,0;0", CultureInfo.InvariantCulture), color);
        MaxValue?.SetNumber(maxValue);
    }

    /// <summary>
    /// The tag takes red, green and blue as two hex digits each and leaves out alpha.
    /// </summary>
    private static string Colored(string number, SKColor? color) =>
        color is { } tint ? $"<color=#{tint.Red:X2}{tint.Green:X2}{tint.Blue:X2}>{number}</color>" : number;
}
