namespace Quillfen.Game.Framework;

/// <summary>A tooltip, shown while the player presses and holds something.</summary>
public class Hint(string title, string detail, HintType hintType)
{
    public string Title { get; } = title;

    public string Detail { get; } = detail;

    public HintType HintType { get; } = hintType;
}

/// <summary>The hint of an item, card or status.</summary>
public sealed class IdContainHint(string title, string detail, HintType hintType, int id) : Hint(title, detail, hintType)
{
    public int Id { get; } = id;
}

/// <summary>A hint with an icon; the icon's sprite is owned by the requesting component's scene.</summary>
public sealed class ParameterDetailHint(
    string title, string detail, HintType hintType, Component caller, string iconAddress = "")
    : Hint(title, detail, hintType)
{
    public Component Caller { get; } = caller;

    public string IconAddress { get; } = iconAddress;
}
