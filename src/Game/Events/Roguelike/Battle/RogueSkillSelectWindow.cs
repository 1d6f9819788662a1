namespace Quillfen.Game.Event.Roguelike;

/// <summary>The choice of a support skill after a won battle. There is no way back to the result.</summary>
public sealed class RogueSkillSelectWindow : WindowBase
{
    [Fill] public RogueSkillSelectPresenter SkillSelectPresenter { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        SkillSelectPresenter.Initialization(
            UnexploredSupportSkillMaster.FindAll(message.Read<List<int>>("getSkillIds")),
            message.Read<List<int>>("ownSkillIds"),
            message.Read<int>("nodeId"));
        OpenWindowAction().Forget();
    }
}
