/*
 * Lets the player change the model's list type and shows which list is active. The buttons only
 * write to the model; their look follows from a subscription to it, and the presenter of the
 * screen opens the matching list from the same value. The counts follow the two choices in the
 * same way.
 */
using Quillfen.Game.UI;
using SkiaSharp;

namespace Quillfen.Game.Sales.SalesCharacterSelect;

/// <summary>The switch between the hero list and the sidekick list, with the count of each.</summary>
public sealed class SalesCharacterTypeSelectPresenter : Component
{
    [Fill] public Button HeroButton { get; set; } = null!;
    [Fill] public Button SidekickButton { get; set; } = null!;
    [Fill] public SceneObject HeroButtonEnableObject { get; set; } = null!;
    [Fill] public SceneObject SidekickButtonEnableObject { get; set; } = null!;
    [Fill] public Text HeroValueText { get; set; } = null!;
    [Fill] public Text SidekickValueText { get; set; } = null!;
    [Fill] public SceneObject SidekickLockObject { get; set; } = null!;
    [Fill] public SKColor OnColor { get; set; }
    [Fill] public SKColor OffColor { get; set; }

    public SalesCharacterSelectModel Model { get; private set; } = null!;

    /// <summary>
    /// The limit is fixed when the model is created, so the lock cannot change while the screen
    /// lives.
    /// </summary>
    private bool IsSidekickLocked => Model.Sidekicks.Limit < 1;

    public void Initialization(SalesCharacterSelectModel model)
    {
        Model = model;
        SidekickLockObject.ActiveSelf = IsSidekickLocked;
        HeroButton.OnTap(this, () => model.NowSelectIconType.Value = IconType.Hero);
        SidekickButton.OnTap(this, SelectSidekicks);
        model.NowSelectIconType.Subscribe(DrawSwitch).AddTo(this);
        ShowCount(model.Heroes, HeroValueText);
        ShowCount(model.Sidekicks, SidekickValueText);
    }

    private void SelectSidekicks()
    {
        if (IsSidekickLocked)
        {
            // The list type is left alone, so the hero list stays in view behind this window.
            WindowMessage.CreateOpenFrontWindow(SceneName, WindowAddressConstant.SalesSidekickSelectReleaseWindow).Publish();
        }
        else
        {
            Model.NowSelectIconType.Value = IconType.Sidekick;
        }
    }

    private void DrawSwitch(IconType type)
    {
        DrawButton(HeroButton, HeroButtonEnableObject, type == IconType.Hero);
        // Compared with Hero as well, so exactly one of the two buttons is lit for any type.
        DrawButton(SidekickButton, SidekickButtonEnableObject, type != IconType.Hero);
    }

    private void DrawButton(Button button, SceneObject light, bool isOn)
    {
        light.ActiveSelf = isOn;
        foreach (var text in button.Object.FindAll<Text>())
        {
            text.Color = isOn ? OnColor : OffColor;
        }
    }

    /// <summary>
    /// Subscribing writes the text at once: with a limit of 3 it starts as "0/3" and reads "2/3"
    /// after two cards are chosen.
    /// </summary>
    private void ShowCount(SalesCardChoice choice, Text text) =>
        choice.Count.Subscribe(count => text.Value = FormattableString.Invariant($"{count}/{choice.Limit}")).AddTo(this);
}
