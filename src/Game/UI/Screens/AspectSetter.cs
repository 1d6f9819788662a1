namespace Quillfen.Game.UI;

/// <summary>Scales a world-space object to suit the screen's aspect ratio.</summary>
public sealed class AspectSetter : Component
{
    public void SetAspect() => Place.Scale /= ModifyDisplayAspect.GetModifyAspectValue();
}
