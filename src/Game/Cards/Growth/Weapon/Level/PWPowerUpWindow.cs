/*
 * Passes the hero's card to the presenter when the window is initialized, and redraws when it is
 * enabled again or the records are renewed.
 */
using Quillfen.Game.Character;

namespace Quillfen.Game.Powerup.ParallelWeapon;

/// <summary>Raises the weapon of the hero "cardId".</summary>
public sealed class PWPowerUpWindow : WindowBase
{
    [Fill] public PWPowerUpPresenter Presenter { get; set; } = null!;

    public override Task InitializationAsync(WindowMessage message)
    {
        // This path restores the slider's levels, which the plain ReDraw in OnEnableAction does
        // not.
        DrawAnewWithTrueRecords(() => Presenter.ReDrawChoice().Forget());
        return Presenter.Initialization(OwnCards.Hero(message.Read<int>("cardId")));
    }

    public override void OnEnableAction(WindowMessage message) => Presenter.ReDraw().Forget();
}
