namespace Quillfen.Game.Event.Roguelike;

/// <summary>The frame for choosing the support skill of one slot. It has no address: the skills of a run act on the whole team.</summary>
public sealed class RoguelikeEquipSkillSelectWindow : WindowBase
{
    [Fill] public RogueEquipSkillPresenter Presenter { get; set; } = null!;
}
