/*
 * Formats a number or a flag as text and writes it beside its label; 12345 becomes "12,345",
 * whatever the device's culture.
 */
using System.Globalization;

namespace Quillfen.Game.UI;

/// <summary>A label and its value.</summary>
public class TitleValueObject : Component
{
    [Fill] public Text Title { get; set; } = null!;
    [Fill] public Text Value { get; set; } = null!;

    public void SetText(string title, int value) => Set(title, value.ToString("N0", CultureInfo.InvariantCulture));

    public void SetText(string title, bool value) => Set(title, value ? "〇" : "-");

    private void Set(string title, string value) => (Title.Value, Value.Value) = (title, value);
}
