namespace Quillfen.Game.Powerup;

/// <summary>The buttons that both growth menus have.</summary>
public abstract class PowerUpMenu : Component
{
    [Fill] public Button PowerupButton { get; set; } = null!;
    [Fill] public Button RankupButton { get; set; } = null!;
    [Fill] public Button LoveindexupButton { get; set; } = null!;
    [Fill] public Button SidekickRankupButton { get; set; } = null!;
    [Fill] public Button IncreaseFanButton { get; set; } = null!;
    [Fill] public Button ParallelWeaponButton { get; set; } = null!;
    [Fill] public Button EquipGetButton { get; set; } = null!;

    /// <param name="window">Asked at the tap, when the player's records may have changed.</param>
    protected void Opens(Button button, Func<WindowMessage> window) => button.OnTap(this, () => window().Publish());

    /// <summary>Until weapons are released, a notice opens in place of the window.</summary>
    protected void OpensWeapon(Func<WindowMessage> window) => Opens(ParallelWeaponButton, () =>
        UserProfile.Instance is { IsParallelWeaponReleased: true } ? window() : WindowMessage.CreatePWPowerUpNotActiveWindos(SceneName));
}
