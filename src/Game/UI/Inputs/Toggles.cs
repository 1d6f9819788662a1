using SkiaSharp;

namespace Quillfen.Game.UI;

/// <summary>The value of the toggle on the same object: an element, a rank or an enum value.</summary>
public sealed class ToggleValue : Component
{
    public int Value { get; set; }
}

/// <summary>A toggle that carries its own numeric value.</summary>
public class ValueToggle : Toggle
{
    public int Value { get; set; }
}

/// <summary>A toggle with the picture of an item.</summary>
public sealed class ItemToggle : Component
{
    [Fill]
    public Image BackGround { get; set; } = null!;

    [Fill]
    public Image CheckMark { get; set; } = null!;

    public async Task SetImage(string address)
    {
        var picture = await ResourceLoader.Load<Sprite>(address, this);
        BackGround.Sprite = CheckMark.Sprite = picture;
    }
}

/// <summary>A toggle whose label and label colour change with its state.</summary>
public sealed class TextChangeToggle : Toggle
{
    [Fill]
    public Text Text { get; set; } = null!;

    public string BeforeText { get; set; } = "";

    public string AfterText { get; set; } = "";

    public SKColor BeforeColor { get; set; }

    public SKColor AfterColor { get; set; }

    protected override void OnStarted() => OnValueChangedAsObservable().Subscribe(isOn =>
    {
        Text.Value = isOn ? AfterText : BeforeText;
        Text.Color = isOn ? AfterColor : BeforeColor;
    }).AddTo(this);
}
