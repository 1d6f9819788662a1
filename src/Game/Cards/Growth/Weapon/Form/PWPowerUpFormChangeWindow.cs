using Quillfen.Game.Character;

namespace Quillfen.Game.Powerup.ParallelWeapon;

/// <summary>Chooses another form for the weapon of the hero "cardId".</summary>
public sealed class PWPowerUpFormChangeWindow : WindowBase
{
    [Fill] public PWPowerUpFormChangePresenter Presenter { get; set; } = null!;

    public override Task InitializationAsync(WindowMessage message) => Presenter.Initialization(OwnCards.Hero(message.Read<int>("cardId")));

    public override void OnEnableAction(WindowMessage message) => Presenter.ReDraw().Forget();
}
