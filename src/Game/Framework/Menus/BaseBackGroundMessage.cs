namespace Quillfen.Game.Menu;

/// <summary>Shows or hides the background shared by all feature scenes.</summary>
public sealed class BaseBackGroundMessage(bool isOn)
{
    public bool IsOn { get; } = isOn;
}
