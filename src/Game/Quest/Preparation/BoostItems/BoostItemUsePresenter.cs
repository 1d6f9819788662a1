/*
 * Builds the rows of the boost item window from the choice passed in or the remembered one, and
 * sums their effects again as counters change. Banners is the shared state: the totals and the
 * confirmed settings are both read from it. Confirming stores or clears the remembered choice,
 * publishes the new one and asks for the window to be destroyed.
 */
namespace Quillfen.Game.Quest.BoostItem;

/// <summary>A row for each boost item of a quest, the sum of their effects, and the confirmation.</summary>
public sealed class BoostItemUsePresenter : Component
{
    [Fill] public Template BannerAsset { get; set; } = null!;
    [Fill] public SceneObject BannerArea { get; set; } = null!;
    [Fill] public SceneObject ItemEffectEmptyText { get; set; } = null!;
    [Fill] public List<BoostItemEffectBannerPresenter> EffectBanners { get; set; } = [];
    [Fill] public Toggle SaveSettingToggle { get; set; } = null!;
    [Fill] public Button OKButton { get; set; } = null!;

    public List<BoostItemBanner> Banners { get; } = [];

    /// <param name="settings">When empty, the remembered choice is shown.</param>
    public void Initialization(QuestMaster quest, List<BoostItemUseSetting> settings)
    {
        var remembered = BoostItemSaveData.LoadSetting(quest.QuestId);
        SaveSettingToggle.IsOn = remembered.Count > 0;
        // Only the length is tested, so a list passed in with nothing but zero counts still wins
        // over the remembered choice.
        DrawBanner(quest, settings.Count > 0 ? settings : remembered);
        // Subscribed only once all rows exist, because each change sums over the whole of Banners.
        Banners.ForEach(banner => banner.ReactiveValue.Subscribe(_ => SetTotalEffect()).AddTo(this));
        OKButton.OnTap(this, OnClickOKButton);
    }

    private void DrawBanner(QuestMaster quest, List<BoostItemUseSetting> settings)
    {
        foreach (var item in quest.BoostItems)
        {
            var banner = BannerAsset.Create<BoostItemBanner>(BannerArea);
            // An item without a setting passes null, and its counter starts at 0.
            banner.Initialization(item, settings.Find(setting => setting.ItemId == item.ItemId));
            Banners.Add(banner);
        }
    }

    private void SetTotalEffect()
    {
        ItemEffectEmptyText.ActiveSelf = Banners.TrueForAll(banner => banner.Value == 0);
        foreach (var line in EffectBanners)
        {
            // Two of an item that gives 5 attack and one that gives 10 add up to 20 on the attack
            // line.
            line.SetAmount(Banners.Sum(banner => banner.Value * GetEffect(banner.BoostItem.Item, line.EffectKind)));
        }
    }

    /// <summary>
    /// An item without master data adds 0, and a kind other than Atk or HP is read as damage
    /// reduction.
    /// </summary>
    private static int GetEffect(ItemMaster? item, BoostItemEffectKind kind) => kind switch
    {
        BoostItemEffectKind.Atk => item?.GetAttackBoostValue(),
        BoostItemEffectKind.HP => item?.GetHpBoostValue(),
        _ => item?.GetDecreaseDamageValue(),
    } ?? 0;

    private void OnClickOKButton()
    {
        var settings = Banners.ConvertAll(banner => new BoostItemUseSetting { ItemId = banner.BoostItem.ItemId, UseValue = banner.Value });
        if (SaveSettingToggle.IsOn)
        {
            BoostItemSaveData.SaveSetting(settings);
        }
        else
        {
            BoostItemSaveData.ClearSaveSetting();
        }

        Messenger.Publish(new BoostItemSetMessage(settings));
        WindowMessage.CreateDestroyWindowMessage(SceneName).Publish();
    }
}
