/*
 * Opens the level-up window for the hero chosen in the base class's selector. The filter counts a
 * hero as able to grow while it is below its level cap, whatever rank or limit break is still open
 * to it.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.Character;
using Quillfen.Game.TeamEdit;
using Quillfen.Game.UI;

namespace Quillfen.Game.Powerup;

/// <summary>Chooses the hero to level up.</summary>
public sealed class PowerupCharacterSelectWindow : PowerUpHeroSelectWindowBase
{
    protected override ISelectorFilter CreateFilter() => new PowerUpFilter();

    protected override void SelectCardAct(int cardId) => WindowMessage.CreateLvUpWindow(SceneName, cardId).Publish();

    /// <summary>Covers the heroes at their level cap.</summary>
    public sealed class PowerUpFilter() : GrowthHeroFilter(FilterKind.DefaultPowerUpHeroFilter)
    {
        protected override bool CanGrow(UserHeroCard hero) => !hero.IsMaxLv();
    }
}
