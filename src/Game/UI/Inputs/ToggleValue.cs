namespace Quillfen.Game.UI;

/// <summary>The value of the toggle on the same object: an element, a rank or an enum value.</summary>
public sealed class ToggleValue : Component
{
    public int Value { get; set; }
}
