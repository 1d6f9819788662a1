using System.Numerics;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>A single-colour icon, in its own colour or the ink of its panel.</summary>
[Element("sign", Content = nameof(Name))]
public sealed class Sign : Image, IInheritsInk, IMeasured
{
    private const string Prefix = "ui_sign_";
    private const float UsualSize = 32;

    private bool _hasOwnColor;

    public Sign() => IsTouchable = false;

    /// <summary>"home", "close": without the prefix of its address.</summary>
    public string Name
    {
        get => Picture.Length > 0 ? Picture[Prefix.Length..] : "";
        set => Picture = value.Length > 0 ? Prefix + value : "";
    }

    public new SKColor Color
    {
        set
        {
            _hasOwnColor = true;
            Flat = value;
        }
    }

    Vector2 IMeasured.Measure(float width) => new(UsualSize);

    void IInheritsInk.TakeInk(SKColor ink) => TakeInk(ink);

    protected override void OnCreated() => TakeInk(InkInheritance.At(Object));

    private void TakeInk(SKColor ink)
    {
        if (!_hasOwnColor)
        {
            Flat = ink;
        }
    }
}
