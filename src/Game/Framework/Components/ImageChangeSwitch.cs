/*
 * Keeps IsOn and the two objects in step through SetSwitch.
 */
namespace Quillfen.Game.Framework;

/// <summary>Shows one of two objects.</summary>
public sealed class ImageChangeSwitch : Component
{
    [Fill] public SceneObject OnImage { get; set; } = null!;
    [Fill] public SceneObject OffImage { get; set; } = null!;
    [Fill(Optional = true)] public bool IsOn { get; set; }

    public void SetSwitch(bool isOn)
    {
        IsOn = isOn;
        OnImage.ActiveSelf = isOn;
        OffImage.ActiveSelf = !isOn;
    }

    /// <summary>
    /// Applies the filled-in IsOn, or the value of an earlier SetSwitch call, which starting
    /// therefore does not undo.
    /// </summary>
    protected override void OnStarted() => SetSwitch(IsOn);
}
