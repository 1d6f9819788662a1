using Quillfen.Game.Cards;
using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Powerup.ParallelWeapon;

/// <summary>Chooses the hero whose weapon is worked on.</summary>
public sealed class PWPowerUpCharacterSelectWindow : PowerUpHeroSelectWindowBase
{
    protected override ISelectorFilter CreateFilter() => new PWUpFilter();

    protected override void SelectCardAct(int cardId) => WindowMessage.CreatePWPowerUpwindow(SceneName, cardId).Publish();

    /// <summary>Covers nobody: a weapon at its highest level can still change its form.</summary>
    public sealed class PWUpFilter() : SelectorFilter(FilterKind.DefaultPowerUpHeroFilter);
}
