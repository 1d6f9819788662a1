namespace Quillfen.Game.UI;

/// <summary>The base class of the skill tree and roguelike map screens.</summary>
public abstract class NodeTreePresenter : Component
{
    public float NodeHeightPadding { get; set; }

    public float NodeWidthPadding { get; set; }

    [Fill] public DragPositionRestricter Restricter { get; set; } = null!;
    [Fill] public Place DragPosition { get; set; } = null!;
    [Fill] public DragHandler DragHandler { get; set; } = null!;

    /// <summary>Plays while the tree is shown.</summary>
    [Fill(Optional = true)] public SoundSetter? SoundSetter { get; set; }

    /// <summary>Plays when the tree is destroyed, to restore the previous music.</summary>
    [Fill(Optional = true)] public SoundSetter? BaseSoundSetter { get; set; }

    protected override void OnEnabled() => SoundSetter?.PlaySound();

    protected override void OnDestroyed() => BaseSoundSetter?.PlaySound();
}
