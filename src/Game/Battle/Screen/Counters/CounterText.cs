using System.Globalization;

namespace Quillfen.Game.Battle;

/// <summary>How the battle's counters write and stress their numbers.</summary>
public static class CounterText
{
    private const int ViewDigits = 8;
    private const float PopSeconds = 0.1f;

    public static string Turn(int turn) => FormattableString.Invariant($"TURN {turn}");

    /// <summary>Eight digits with leading zeros; a negative gauge as it is.</summary>
    public static string View(int view) => view.ToString(view < 0 ? "D" : "D8", CultureInfo.InvariantCulture);

    /// <summary>The gauge with its leading zeros in grey.</summary>
    public static string RestingView(int view)
    {
        var digits = view.ToString(CultureInfo.InvariantCulture);
        var zeros = new string('0', view < 0 ? 0 : Math.Max(0, ViewDigits - digits.Length));
        return $"<color=#808080>{zeros}</color><color=white>{digits}</color>";
    }

    /// <summary>Lets the text swell and shrink back.</summary>
    public static void Pop(Text text, float scale) =>
        text.Place.ScaleTo(scale, PopSeconds).Then(() => text.Place.ScaleTo(1, PopSeconds));
}
