namespace Quillfen.Game.Framework;

/// <summary>Shows one more hint, or hides them all.</summary>
public partial class HintMessage(bool isOn, Hint? hint)
{
    public bool IsOn { get; } = isOn;

    public Hint? Hint { get; } = hint;

    public static HintMessage CreateHintOffMessage() => new(false, null);
}
