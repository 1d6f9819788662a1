/*
 * Swaps a support banner between its values and its power-up button, and opens the windows for the
 * slot that SupportElement names. The tap handlers look the slot up at each tap, so SupportElement
 * has to be set before the first one, and a later change of the slot's cards needs no new
 * registration.
 */
using Quillfen.Game.Character;
using Quillfen.Game.Support;

namespace Quillfen.Game.TeamEdit;

/// <summary>The power-up and View buttons of a support banner. In power-up mode the first slides in over the hero's values.</summary>
public sealed class SupportBannerModeChanger : Component
{
    private const float SlideSeconds = 0.12f;

    [Fill] public SceneObject ParameterStatusArea { get; set; } = null!;
    [Fill] public SceneObject ButtonArea { get; set; } = null!;
    [Fill] public Place MoveArea { get; set; } = null!;
    [Fill] public Button PowerUpButton { get; set; } = null!;
    [Fill] public Button ViewControlButton { get; set; } = null!;

    public Element SupportElement { get; set; }

    /// <summary>
    /// Built anew on each read, so it holds what is stored at that moment; an empty slot gives card
    /// ids of 0.
    /// </summary>
    private SupportSlotContent Slot => SupportSlotContent.Of(SupportElement.ConvertElementToPositionId());

    public void SetPowerUpMode(bool isPowerUpMode)
    {
        // A call for the mode already shown does nothing, so repeated calls don't start the slide
        // again.
        if (ButtonArea.ActiveSelf != isPowerUpMode)
        {
            (ButtonArea.ActiveSelf, ParameterStatusArea.ActiveSelf) = (isPowerUpMode, !isPowerUpMode);
            // With an extent of 300 the area goes to X = -300, and back to 0 for the values.
            MoveArea.MoveToX(isPowerUpMode ? -MoveArea.Extent.X : 0, SlideSeconds);
        }
    }

    public void SetButtonInteractable(bool isInteractable) => PowerUpButton.Interactable = ViewControlButton.Interactable = isInteractable;

    protected override void OnStarted()
    {
        PowerUpButton.OnTap(this, () => OpenPowerUp(Slot));
        ViewControlButton.OnTap(this, () => OpenViewSettings(Slot));
    }

    private void OpenPowerUp(SupportSlotContent slot) =>
        WindowMessage.CreateTeamCharacterPowerUpWindow(SceneName, isSupport: true, slot.HeroCardId, slot.SidekickCardId).Publish();

    private void OpenViewSettings(SupportSlotContent slot) => WindowMessage.CreateSkillViewControlWindow(
        SceneName, slot.PositionId, slot.UseSealSkillEffect, slot.UseFanValue, slot.HeroCardId, isSupport: true).Publish();
}
