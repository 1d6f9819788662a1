using Quillfen.Game.Cards;
using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Powerup;

/// <summary>Lists the player's sidekicks for one way of growing. A subclass reads its arguments before it calls the base.</summary>
public abstract class PowerUpSidekickSelectWindowBase : WindowBase
{
    [Fill] public SidekickCardSelector Selector { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        Messenger.Publish(new BaseBackGroundMessage(false));
        OpenCardSelector();
        Selector.OnCard(SelectCardAct, OpenDetail);
    }

    public override void OnEnableAction(WindowMessage message) => Selector.RedrawSidekickCardSelector(message, CreateSort);

    protected abstract void OpenCardSelector();

    protected abstract void SelectCardAct(int cardId);

    protected virtual void OpenDetail(int cardId) => Selector.OpenDetail(cardId);

    protected virtual ISelectorSort? CreateSort(int sortType) => SidekickSortFactory.CreateSort(sortType);
}
