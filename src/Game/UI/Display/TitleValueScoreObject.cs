/*
 * Adds a score to the labelled value: each overload writes the score itself and leaves label and
 * value to the base class.
 */
using System.Globalization;

namespace Quillfen.Game.UI;

/// <summary>A label, its value and the score that the value is worth.</summary>
public sealed class TitleValueScoreObject : TitleValueObject
{
    [Fill] public Text Score { get; set; } = null!;

    public void SetText(string title, int value, int score)
    {
        Score.Value = score.ToString("N0", CultureInfo.InvariantCulture);
        SetText(title, value);
    }

    public void SetText(string title, bool value, int score)
    {
        Score.Value = score.ToString("N0", CultureInfo.InvariantCulture);
        SetText(title, value);
    }

    /// <summary>
    /// The flag is inverted: true hides the score, false shows it.
    /// </summary>
    public void DisplayScore(bool isHide) => Score.Object.ActiveSelf = !isHide;
}
