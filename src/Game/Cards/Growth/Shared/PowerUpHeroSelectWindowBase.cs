using Quillfen.Game.Cards;
using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Powerup;

/// <summary>Lists the player's heroes for one way of growing.</summary>
public abstract class PowerUpHeroSelectWindowBase : WindowBase
{
    [Fill] public HeroCardSelector Selector { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        Messenger.Publish(new BaseBackGroundMessage(false));
        OpenCardSelector();
        Selector.OnCard(SelectCardAct);
    }

    public override void OnEnableAction(WindowMessage message) => Selector.RedrawHeroCardSelector(message);

    protected virtual void OpenCardSelector() => Selector.OpenHeroSelector(CreateFilter(), EventMaster.GetInSessionQuestBonuses());

    /// <summary>The picker's own filter, which covers the heroes that cannot grow in this way.</summary>
    protected abstract ISelectorFilter CreateFilter();

    protected abstract void SelectCardAct(int cardId);
}
