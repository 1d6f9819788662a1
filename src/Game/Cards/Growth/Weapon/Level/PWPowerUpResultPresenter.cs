using Quillfen.Game.Character;

namespace Quillfen.Game.Powerup.ParallelWeapon;

/// <summary>Plays a weapon's level up, then shows its values before and after.</summary>
public sealed class PWPowerUpResultPresenter : GrowthResultPresenter
{
    [Fill] public PWPowerUpStatusView BeforeValue { get; set; } = null!;
    [Fill] public PWPowerUpStatusView AfterValue { get; set; } = null!;

    /// <summary>One for both columns: a level up keeps the form.</summary>
    [Fill] public PWStatusFeatureElementDrawer ElementDrawer { get; set; } = null!;

    public async Task InitializationAsync(int cardId, int beforeLv)
    {
        var card = OwnCards.Hero(cardId);
        var weapon = card.ParallelWeapon;
        BeforeValue.Draw(card, beforeLv, weapon.Form, dontColorChange: true);
        AfterValue.Initialization(card);
        await ElementDrawer.Draw(weapon.Form);
        await PlayTimeline(card, beforeLv, weapon.Level);
    }
}
