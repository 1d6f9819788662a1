/*
 * Mirrors the hero list for sidekicks: Connect makes the change button first ask for this scene's
 * window to be destroyed, then request the heroes.
 */
using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.CardSelect;

public sealed class SidekickListPresenter : CardListPresenterBase
{
    [Fill] public SidekickCardSelector Selector { get; set; } = null!;

    public override void DisplayCardSelector() => Selector.OpenSidekickSelector(new NotFiltering(), []);

    public override void RedrawCardSelector(WindowMessage reply) => Selector.RedrawSidekickCardSelector(reply);

    protected override void OnCreated() => Connect(Selector, WindowMessage.CreateHeroListWindowMessage);
}
