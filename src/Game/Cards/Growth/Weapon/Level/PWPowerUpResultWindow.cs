namespace Quillfen.Game.Powerup.ParallelWeapon;

/// <summary>The weapon of the hero "cardId" has risen from "beforeLv".</summary>
public sealed class PWPowerUpResultWindow : WindowBase
{
    [Fill] public PWPowerUpResultPresenter Presenter { get; set; } = null!;

    public override Task InitializationAsync(WindowMessage message) =>
        Presenter.InitializationAsync(message.Read<int>("cardId"), message.Read<int>("beforeLv"));
}
