namespace Quillfen.Game.Event.Roguelike;

/// <summary>The frame for equipping support skills. Nothing opens it: the skills of a run act on the whole team.</summary>
public sealed class RogueEquipSkillWindow : WindowBase
{
    [Fill] public RogueEquipSkillPresenter EquipSkillPresenter { get; set; } = null!;
}
