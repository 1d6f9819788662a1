/*
 * Ties the support banners to saving, icon taps and the power-up mode. A tap arrives as a message
 * and FollowTap sends it on: a long one opens a detail window, a short one the selector of the
 * banner for that element. Regist stores a slot and then redraws all banners. The mode runs one
 * way, from the toggle to StateModel and from there to the banners.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.Character;
using Quillfen.Game.TeamEdit;
using Quillfen.Game.UI;

namespace Quillfen.Game.Support;

/// <summary>The banners of the player's support slots: saves one, and follows taps on their cards.</summary>
public sealed class PlayerSupportEditPresenter : Component
{
    [Fill] public Toggle PowerUpModeButton { get; set; } = null!;
    [Fill] public List<MySupportBannerView> SupportBanner { get; set; } = [];

    public TeamEditStateModel StateModel { get; } = new();

    /// <summary>Saves a slot and draws what the server has stored. A save that is given up leaves the banners as they are.</summary>
    public async Task Regist(SupportSlotContent slot)
    {
        // All fields of the slot are sent, so the caller must pass its whole content and not just
        // the changed part. The redraw waits for the save because the banners read the stored
        // slot.
        await FriendAPIConnector.SaveSupport(
            SupportSlotContent.GroupId, slot.PositionId, slot.HeroCardId, slot.SidekickCardId, slot.EquipmentSkillIds,
            slot.UseFanValue, slot.UseSealSkillEffect).EndWith(this);
        Redraw();
    }

    public void Redraw() => SupportBanner.ForEach(banner => banner.Redraw());

    public void SetPowerUpMode(bool isPowerUpMode) => SupportBanner.ForEach(banner => banner.ModeChanger.SetPowerUpMode(isPowerUpMode));

    public void OpenHeroDetailWindow(int heroId, Element supportElement)
    {
        // The window gets the hero as lent in this slot along with the id; it is null when the
        // slot has none.
        var lent = UserSupport.GetSupportCard(SupportSlotContent.GroupId, supportElement)?.GetLentHero();
        WindowMessage.CreateHeroDetailWindow(SceneName, heroId, teamId: null, hero: lent).PublishWithOverlay();
    }

    public void OpenSidekickDetailWindow(int sidekickId, Element supportElement)
    {
        // The relation is the one with the hero on the same banner, so it depends on the slot and
        // not on the sidekick alone.
        var relation = UserFavorability.GetFavorabilityFromCardId(BannerOf(supportElement).GetHeroCardId(), sidekickId);
        WindowMessage.CreateSidekickDetailWindow(SceneName, sidekickId, relation).PublishWithOverlay();
    }

    protected override void OnStarted()
    {
        // Taps that arrive while this component is inactive are dropped, not kept for later.
        Messenger.Receive<PlayerSupportIconSelectMessage>().Where(_ => IsActive).Subscribe(FollowTap).AddTo(this);
        // The toggle changes only the model; the banners follow through the next subscription, so
        // a mode set on the model elsewhere reaches them too.
        PowerUpModeButton.OnValueChangedAsObservable().Subscribe(StateModel.SetMode).AddTo(this);
        StateModel.IsPowerUpMode.Subscribe(SetPowerUpMode).AddTo(this);
    }

    private void FollowTap(PlayerSupportIconSelectMessage icon)
    {
        // Other icon types match no case and are ignored.
        switch (icon.Type, icon.LongTap)
        {
            case (IconType.Hero, true):
                OpenHeroDetailWindow(icon.Id, icon.SupportElement);
                break;
            case (IconType.Sidekick, true):
                OpenSidekickDetailWindow(icon.Id, icon.SupportElement);
                break;
            case (IconType.Hero, false):
                BannerOf(icon.SupportElement).OpenHeroSelector();
                break;
            case (IconType.Sidekick, false):
                BannerOf(icon.SupportElement).OpenSidekickSelector();
                break;
        }
    }

    /// <summary>
    /// Throws when no banner has the element, so every element an icon can send needs a banner in
    /// the list.
    /// </summary>
    private MySupportBannerView BannerOf(Element element) => SupportBanner.First(banner => banner.SupportElement == element);
}
