/*
 * Forms the root of the item effects and supplies the converter that reads them from JSON. The
 * converter passes FamilyConverter a table of the concrete classes, each of which names its own
 * converter in place of the one set here.
 */
namespace Quillfen.Game.Data.Item;

/// <summary>Something that an item does when it is used or held.</summary>
[JsonConverter(typeof(ItemEffectBaseConverter))]
public abstract class ItemEffectBase;

public sealed class ItemEffectBaseConverter() : FamilyConverter<ItemEffectBase>(Classes)
{
    /// <summary>
    /// Keyed by the bare class name, such as CardExpItemEffect, so renaming a class changes its
    /// key. Two classes of the same name would make ToDictionary throw.
    /// </summary>
    private static readonly Dictionary<string, Type> Classes = new[]
    {
        typeof(CardExpItemEffect),
        typeof(SalesShortenItemEffect),
        typeof(StaminaRepairItemEffect),
        typeof(HeroPieceItemEffect),
        typeof(SidekickHeartItemEffect),
        typeof(GeneralCurrencyExchangeItemEffect),
        typeof(BoostItemAttackUp),
        typeof(BoostItemHpUp),
        typeof(BoostItemDamageDecrease),
        typeof(ParallelWeaponExpItemEffect),
        typeof(ParallelWeaponFormItemEffect),
        typeof(SkillLearnItemEffect),
        typeof(BGMRecordItemEffect),
        typeof(OfficeWallpaperItemEffect),
    }.ToDictionary(type => type.Name);
}
