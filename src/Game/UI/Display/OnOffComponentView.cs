/*
 * Keeps one of two scene objects active and the other inactive; both button methods go through Set
 * with a fixed value.
 */
namespace Quillfen.Game.UI;

/// <summary>One picture for on, another for off.</summary>
public sealed class OnOffComponentView : Component
{
    [Fill] public SceneObject OnImage { get; set; } = null!;
    [Fill] public SceneObject OffImage { get; set; } = null!;

    public void Set(bool isOn) => (OnImage.ActiveSelf, OffImage.ActiveSelf) = (isOn, !isOn);

    public void ButtonOn() => Set(true);

    public void ButtonOff() => Set(false);
}
