/*
 * Unpacks the message that opens the window and passes hero, sidekick and skill ids to the
 * presenter, which holds the list while it is edited. Later messages go to Resume, which takes
 * over a picked skill.
 */
using Quillfen.Game.Cards;

namespace Quillfen.Game.TeamEdit;

/// <summary>The equipment slots of the hero in one position of a team.</summary>
public sealed class HeroEquipSkillSlotWindow : WindowBase
{
    [Fill] public HeroEquipSkillSlotPresenter Presenter { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        Presenter.PositionId = message.Read<int>("positionId");
        // Must be set before Presenter.Initialization, which limits the hero by it at once.
        Presenter.Option = message.Read("option", new HeroSelectorOption());
        Presenter.Initialization(
            UserHeroCard.FindInAnyRank(message.Read<int>("heroId")),
            UserSidekickCard.FindInAnyRank(message.Read("sidekickId", 0)),
            message.Read<List<int>>("nowEquippedSkillIds")).Forget();
    }

    public override void OnEnableAction(WindowMessage message) => Presenter.Resume(message).Forget();
}
