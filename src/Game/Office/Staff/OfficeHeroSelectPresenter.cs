/*
 * Connects the hero list, the row of chosen places and the buttons to one temporary staff model. A
 * tap on a hero changes that model first and then redraws both views from it, so they agree.
 * Initialization must come first, since it creates the model that the taps and the save use.
 */
using Quillfen.Game.UI;

namespace Quillfen.Game.Office.CharacterSelect;

/// <summary>A tap on a hero adds or removes them. Only OK saves the staff; the guest switch acts at once.</summary>
public sealed class OfficeHeroSelectPresenter : Component
{
    private OfficeHeroSelectModel _model = null!;

    [Fill] public OfficeHeroSelector OfficeHeroSelector { get; set; } = null!;
    [Fill] public OfficeHeroNowSelectingDrawer Drawer { get; set; } = null!;
    [Fill] public Button OKButton { get; set; } = null!;
    [Fill] public Button BackButton { get; set; } = null!;
    [Fill] public Toggle GuestToggle { get; set; } = null!;

    public void Initialization()
    {
        _model = new OfficeHeroSelectModel();
        OfficeHeroSelector.OpenHeroSelector(_model);
        Drawer.Draw(_model.TempSelectHeroes);

        var guestSetting = new OfficeHeroGuestSetting(UserOffice.Instance);
        // The switch takes its stored value before its tap handler is attached.
        GuestToggle.SetSilently(guestSetting.IsDisplay);
        GuestToggle.OnTap(this, () => guestSetting.Setting(GuestToggle.IsOn));
        OfficeHeroSelector.OnCard(Choose);
        OKButton.OnTap(this, Save);
        // Closing this way drops the temporary model, so the saved staff is untouched.
        BackButton.OnTap(this, CloseWindow);
    }

    public void ReDraw(WindowMessage reply) => OfficeHeroSelector.RedrawHeroCardSelector(reply);

    private void Choose(int cardId)
    {
        if (_model.Exist(cardId))
        {
            _model.RemoveHero(cardId);
        }
        else
        {
            // When the staff is full this changes nothing, and the redraw below shows the same
            // heroes.
            _model.AddHero(cardId);
        }

        OfficeHeroSelector.Redraw(IconType.Hero);
        Drawer.Draw(_model.TempSelectHeroes);
    }

    // A save that is given up still closes the window.
    private async Task Save()
    {
        await _model.SaveTempHeroes().WasGivenUp().EndWith(this);
        CloseWindow();
    }

    private void CloseWindow() => WindowMessage.CreateDestroyWindowMessage(SceneName).PublishFrom(this);
}
