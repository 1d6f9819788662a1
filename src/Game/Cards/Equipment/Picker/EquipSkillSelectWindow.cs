namespace Quillfen.Game.Character.Detail;

/// <summary>Picks the equipment skill for one slot of a hero. It saves nothing: the window below takes the choice.</summary>
public sealed class EquipSkillSelectWindow : WindowBase
{
    [Fill] public EquipSkillSelectPresenter Presenter { get; set; } = null!;

    public override void Initialization(WindowMessage message) => Presenter.Initialization(
        UserHeroCard.FindInAnyRank(message.Read<int>("cardId")), message.Read<int>("slotId"), message.Read<List<int>>("equipSkillIds"));
}
