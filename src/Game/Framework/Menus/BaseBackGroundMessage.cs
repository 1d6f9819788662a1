namespace Quillfen.Game.Menu;

/// <summary>Shows or hides the picture behind every feature scene.</summary>
public sealed class BaseBackGroundMessage(bool isOn)
{
    public bool IsOn { get; } = isOn;
}
