/*
 * Binds the growth buttons at start to messages that open a picker in this scene. Pickers that
 * need nothing but a window address share OpensPicker; the others have a message of their own.
 * Each message is built at the tap, and the weapon button opens a notice instead while weapons are
 * not released.
 */
namespace Quillfen.Game.Powerup;

/// <summary>The eight ways to grow, each leading to its picker.</summary>
public sealed class PowerUpCategoryPresenter : PowerUpMenu
{
    [Fill] public Button SkillUpgradeButton { get; set; } = null!;

    protected override void OnStarted()
    {
        OpensPicker(PowerupButton, WindowAddressConstant.LevelUpCharacterSelectWindow);
        // False lets the picker open the rank-up window itself; true would make it hand the choice
        // back.
        Opens(RankupButton, () => WindowMessage.CreateRankUpCharacterSelectWindow(SceneName, lvupSequence: false));
        OpensPicker(LoveindexupButton, WindowAddressConstant.LoveIndexCharacterSelectWindow);
        OpensPicker(SidekickRankupButton, WindowAddressConstant.SidekickRankUpSelectWindow);
        OpensPicker(IncreaseFanButton, WindowAddressConstant.BaseViewUpSelectWindow);
        OpensWeapon(() => WindowMessage.CreatePWPowerUpCharacterSelectWindow(SceneName));
        Opens(EquipGetButton, () => WindowMessage.CreateEquipGetCharacterSelectWindow(SceneName));
        OpensPicker(SkillUpgradeButton, "SkillUpgradeHeroSelectWindow");
    }

    private void OpensPicker(Button button, string address) => Opens(button, () => WindowMessage.CreateOpenWindow(SceneName, address));
}
