namespace Quillfen.Game.UI;

/// <summary>A toggle that carries its own numeric value.</summary>
public class ValueToggle : Toggle
{
    public int Value { get; set; }
}
