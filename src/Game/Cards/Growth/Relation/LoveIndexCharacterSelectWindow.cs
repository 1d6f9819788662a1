/*
 * Lists heroes through a filter that adds no rule of its own to the base, and opens the raise
 * window for the picked one with no sidekick chosen yet.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Powerup;

/// <summary>Chooses the hero of a relation raise.</summary>
public sealed class LoveIndexCharacterSelectWindow : PowerUpHeroSelectWindowBase
{
    protected override ISelectorFilter CreateFilter() => new HeroLoveIndexFilter();

    protected override void SelectCardAct(int cardId) => WindowMessage.CreateLoveIndexUpWindow(SceneName, cardId, null).Publish();

    public sealed class HeroLoveIndexFilter() : SelectorFilter(FilterKind.DefaultLoveIndexHeroFilter);
}
