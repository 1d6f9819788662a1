/*
 * Swaps the label's text key and colour when the toggle's value changes, using the After pair for
 * on and the Before pair for off.
 */
using SkiaSharp;

namespace Quillfen.Game.UI;

/// <summary>A toggle whose label and label colour change with its state.</summary>
public sealed class TextChangeToggle : Toggle
{
    [Fill] public Text Text { get; set; } = null!;

    public string BeforeText { get; set; } = "";

    public string AfterText { get; set; } = "";

    public SKColor BeforeColor { get; set; }

    public SKColor AfterColor { get; set; }

    protected override void OnStarted() => OnValueChangedAsObservable().Subscribe(isOn =>
    {
        // This assigns a key, so BeforeText and AfterText must hold text keys.
        Text.Key = isOn ? AfterText : BeforeText;
        Text.Color = isOn ? AfterColor : BeforeColor;
    }).AddTo(this);
}
