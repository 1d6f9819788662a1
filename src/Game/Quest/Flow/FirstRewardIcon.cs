namespace Quillfen.Game.Quest;

/// <summary>Marks a quest reward as received, or hides it until then.</summary>
public sealed class FirstRewardIcon : Component
{
    [Fill] public SceneObject ClearedImage { get; set; } = null!;
    [Fill] public SceneObject MaskImage { get; set; } = null!;

    public void DrawClearIcon(bool cleared, bool isHidden)
    {
        ClearedImage.ActiveSelf = cleared;
        MaskImage.ActiveSelf = isHidden && !cleared;
    }
}
