/*
 * Describes an item and answers what it does, by looking through its list of effects. Numeric
 * questions go through Sum, which adds up the effects of one class; the others take what Find
 * returns and pick the first or collect them. Texts and icon names are stored as loaded and filled
 * in by PlayerCharacter on each read. The lookups of growth items in the other part of the class
 * build on the same Find.
 */
using Quillfen.Game.Data.Item;

namespace Quillfen.Game.Data;

public partial class ItemMaster : MasterData<int, ItemMaster>, IIconable
{
    public const int QUEST_TICKET_ID = 38;
    public const int EV_QUEST_TICKET_ID = 168;
    public const int NOT_HAVE_LIMIT = 0;

    /// <summary>
    /// These keep the loaded text unchanged; read the properties instead, whose getters fill it in.
    /// </summary>
    private string _name = "";
    private string _resourceName = "";
    private string _description = "";

    static ItemMaster() => MasterDataFileName = "ItemMaster";

    [JsonProperty("itemId")]
    public int ItemId { get; set; }

    [JsonProperty("itemName")]
    public string Name
    {
        get => PlayerCharacter.FillName(_name);
        set => _name = value;
    }

    [JsonProperty("resourceName")]
    public string ResourceName
    {
        get => PlayerCharacter.FillIcon(_resourceName);
        set => _resourceName = value;
    }

    [JsonProperty("itemType")]
    public ItemType Type { get; set; }

    [JsonProperty("rarity")]
    public int Rarity { get; set; }

    [JsonProperty("description")]
    public string Description
    {
        get => PlayerCharacter.FillName(_description);
        set => _description = value;
    }

    /// <summary>The most that the player may hold; <see cref="NOT_HAVE_LIMIT"/> for any number.</summary>
    [JsonProperty("limitValue")]
    public int HavingLimitValue { get; set; }

    /// <summary>The effects of known classes.</summary>
    public List<ItemEffectBase> Effects => [.. AllEffects.OfType<ItemEffectBase>()];

    /// <summary>
    /// Entries can be null, which is why readers go through OfType, which drops them. The attribute
    /// is needed for Json.NET to fill a private property.
    /// </summary>
    [JsonProperty("effect")]
    private List<ItemEffectBase?> AllEffects { get; set; } = [];

    public override int GetKey() => ItemId;

    /// <summary>
    /// Uses the property rather than the field, so the name is already filled in.
    /// </summary>
    public string GetIconFilename() => "item_" + ResourceName;

    /// <summary>
    /// Depends on the player when an effect is a percentage: 50 percent of a limit of 121 gives 60,
    /// and without a profile it gives 0.
    /// </summary>
    public int GetStaminaRepairValue() => Sum<StaminaRepairItemEffect>(effect => effect.RepairStamina);

    public int GetSalesShortenValue() => Sum<SalesShortenItemEffect>(effect => effect.ShortenValue);

    /// <summary>
    /// Adds up the fans whichever hero or rarity the effects are meant for; IsFanIncreaseItem tells
    /// whether the item suits a hero.
    /// </summary>
    public int GetFanIncreaseValue() => Sum<HeroPieceItemEffect>(effect => effect.AddFan);

    public int GetGeneralCurrencyExchangeValue() =>
        Sum<GeneralCurrencyExchangeItemEffect>(effect => effect.GeneralCurrencyExchangeValue);

    public int GetAttackBoostValue() => Sum<BoostItemAttackUp>(effect => effect.Value);

    public int GetHpBoostValue() => Sum<BoostItemHpUp>(effect => effect.Value);

    public int GetDecreaseDamageValue() => Sum<BoostItemDamageDecrease>(effect => effect.Value);

    /// <summary>The weapon forms that the item changes to; null when it changes none.</summary>
    public List<ParallelWeaponForm>? GetParallelForm() =>
        Find<ParallelWeaponFormItemEffect>().Select(effect => effect.Form).ToList() is { Count: > 0 } forms
            ? forms
            : null;

    /// <summary>The equipment skill that the item teaches, or 0.</summary>
    public int GetLearnEquipId() => Find<SkillLearnItemEffect>().FirstOrDefault()?.LearnSkillId ?? 0;

    /// <summary>
    /// Only the first such effect counts; null when the item has none.
    /// </summary>
    public BGMRecordItemEffect? GetBGMInformation() => Find<BGMRecordItemEffect>().FirstOrDefault();

    public OfficeWallpaperItemEffect? GetWallpaperInformation() => Find<OfficeWallpaperItemEffect>().FirstOrDefault();

    /// <summary>The hero stock whose battle model the item changes, or 0.</summary>
    public int GetBattleModelCustomItemEquipableHeroStock() =>
        Type.HasFlag(ItemType.SpineCustomItem)
            ? BattleModelCustomMaster.GetCustomInformations(ItemId).FirstOrDefault()?.TargetStockId ?? 0
            : 0;

    /// <summary>
    /// Gives 0 for an item without such an effect, and adds up several: 600 and 300 give 900. A
    /// total beyond the range of int throws an OverflowException.
    /// </summary>
    private int Sum<TEffect>(Func<TEffect, int> getValue) where TEffect : ItemEffectBase =>
        Find<TEffect>().Sum(getValue);

    /// <summary>
    /// Also matches subclasses, so asking for BoostItemEffect would return attack, HP and damage
    /// boosts alike.
    /// </summary>
    private IEnumerable<TEffect> Find<TEffect>() where TEffect : ItemEffectBase => AllEffects.OfType<TEffect>();
}
