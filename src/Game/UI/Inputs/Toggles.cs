using SkiaSharp;

namespace Quillfen.Game.UI;

/// <summary>What a toggle beside it stands for: an element, a rank, a number of an enumeration.</summary>
public sealed class ToggleValue : Component
{
    public int Value { get; set; }
}

/// <summary>A toggle that stands for a number itself.</summary>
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

/// <summary>A toggle whose words and their colour change with it.</summary>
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
