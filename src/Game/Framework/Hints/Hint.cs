namespace Quillfen.Game.Framework;

/// <summary>What is shown while the player holds a finger on something.</summary>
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

/// <summary>A hint with an icon, which belongs to the scene of the component that asks for the hint.</summary>
public sealed class ParameterDetailHint(
    string title, string detail, HintType hintType, Component caller, string iconAddress = "")
    : Hint(title, detail, hintType)
{
    public Component Caller { get; } = caller;

    public string IconAddress { get; } = iconAddress;
}
