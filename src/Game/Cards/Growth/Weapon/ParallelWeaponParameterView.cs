/*
 * Writes the numbers of one weapon value as plain digits without group separators. The total and
 * the hero's own value are skipped where the template lacks them.
 */
using System.Globalization;
using SkiaSharp;

namespace Quillfen.Game.Powerup.ParallelWeapon;

/// <summary>One value of a weapon. A narrow template shows only what the weapon adds, now and at most.</summary>
public sealed class ParallelWeaponParameterView : Component
{
    [Fill(Optional = true)] public Text? RealValue { get; set; }
    [Fill(Optional = true)] public Text? BaseValue { get; set; }
    [Fill] public Text IncreaseValue { get; set; } = null!;
    [Fill] public Text MaxValue { get; set; } = null!;

    public void SetValues(int realValue, int baseValue, int increaseValue, int maxValue, SKColor? color)
    {
        RealValue?.Value = Colored(realValue.ToString(CultureInfo.InvariantCulture), color);
        BaseValue?.SetNumber(baseValue, "D");
        // The three sections of the format serve positive, negative and zero: 12 gives "+12", -3
        // gives "-3" and 0 gives "0".
        IncreaseValue.Value = Colored(increaseValue.ToString("+#;-#;0", CultureInfo.InvariantCulture), color);
        MaxValue.SetNumber(maxValue, "D");
    }

    /// <summary>
    /// Red 255, green 128 and blue 0 give #FF8000; alpha is dropped, and without a colour the
    /// number stays untagged.
    /// </summary>
    private static string Colored(string number, SKColor? color) =>
        color is { } tint ? $"<color=#{tint.Red:X2}{tint.Green:X2}{tint.Blue:X2}>{number}</color>" : number;
}
