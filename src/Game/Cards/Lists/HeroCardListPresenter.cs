/*
 * Opens the heroes unfiltered by the screen; the empty bonus list, unlike null, makes the selector
 * also clean up the remembered event filters.
 */
using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.CardSelect;

public sealed class HeroCardListPresenter : CardListPresenterBase
{
    [Fill] public HeroCardSelector Selector { get; set; } = null!;

    public override void DisplayCardSelector() => Selector.OpenHeroSelector(new NotFiltering(), []);

    public override void RedrawCardSelector(WindowMessage reply) => Selector.RedrawHeroCardSelector(reply);

    protected override void OnCreated() => Connect(Selector, WindowMessage.CreateSidekickListWindowMessage);
}
