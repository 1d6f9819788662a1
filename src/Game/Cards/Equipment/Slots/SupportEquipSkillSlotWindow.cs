/*
 * Finds the support slot by group and element, and passes its hero, sidekick and skills to the
 * presenter, which edits them and returns them under the same element.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.Character;

namespace Quillfen.Game.TeamEdit;

/// <summary>The equipment slots of a hero that the player lends to others.</summary>
public sealed class SupportEquipSkillSlotWindow : WindowBase
{
    [Fill] public SupportEquipSkillSlotPresenter Presenter { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        Presenter.SupportElement = message.Read<Element>("supportElement");
        var slot = UserSupport.GetSupportCard(message.Read<int>("supportGroupId"), Presenter.SupportElement);
        // Without a slot the seal counts as used, and the null hero makes the presenter hide its
        // icon and slots.
        Presenter.Option = new HeroSelectorOption { UseSeal = slot?.UseSealSkillEffect ?? true };
        Presenter.Initialization(slot?.GetHeroCard(), slot?.GetSidekickCard(), slot?.EquipmentSkillIds ?? []).Forget();
    }

    public override void OnEnableAction(WindowMessage message) => Presenter.Resume(message).Forget();
}
