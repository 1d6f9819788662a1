namespace Quillfen.Game.Event.Roguelike;

/// <summary>Holds the grid of the windows for equipping support skills.</summary>
public sealed class RogueEquipSkillPresenter : Component
{
    [Fill] public RogueEquipSkillSelector Selector { get; set; } = null!;
}
