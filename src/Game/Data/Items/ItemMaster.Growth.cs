using Quillfen.Game.Data.Item;

namespace Quillfen.Game.Data;

// Lookups of the growth items that apply to a card.
public partial class ItemMaster
{
    public static List<ItemMaster> GetHealStaminaItem() =>
        [.. Datas.Values.Where(item => item.Type.HasFlag(ItemType.StaminaRepair))];

    /// <summary>The general pieces that raise the hero's fans.</summary>
    public static List<ItemMaster> GetHeroPieceList(UserHeroCard hero) =>
        [.. Datas.Values.Where(item => item.IsFanIncreaseItem(hero.StockId, true))];

    /// <summary>The hero's own piece, or null.</summary>
    public static ItemMaster? GetHeroPiece(UserHeroCard hero) => GetHeroPiece(hero.StockId);

    public static ItemMaster? GetHeroPiece(int stockId) => First(item => item.IsFanIncreaseItem(stockId, false));

    public static ItemMaster? GetGeneralHeroPiece(UserHeroCard hero) =>
        First(item => item.IsFanIncreaseItem(hero.StockId, true));

    /// <summary>The sidekick's own heart, or null.</summary>
    public static ItemMaster? GetSidekickHeart(UserSidekickCard sidekick) =>
        First(item => item.IsSidekickRankupItem(sidekick.CardId, false));

    public static ItemMaster? GetSidekickHeart(int stockId) => First(item => item.IsSidekickRankupItem(stockId));

    public static ItemMaster? GetGeneralSidekickRankUpItem(UserSidekickCard sidekick) =>
        First(item => item.IsSidekickRankupItem(sidekick.CardId, true));

    public static List<ItemMaster> GetParallelWeaponFormChangeItems(ParallelWeaponForm form) =>
        [.. Datas.Values.Where(item =>
            item.Type.HasFlag(ItemType.ParallelWeaponFormItem) && item.GetParallelForm()?.Contains(form) == true)];

    /// <summary>The owned items that customise the stock's battle model; null for one without a row.</summary>
    public static List<ItemMaster?> GetCustomItems(int stockId) =>
        BattleModelCustomMaster.GetUsableItemIds(stockId, true).FindRows(Find);

    /// <summary>Whether the item is a piece of this hero or, when asked for, of all of its base rarity.</summary>
    public bool IsFanIncreaseItem(int stockId, bool increaseGeneral) =>
        Find<HeroPieceItemEffect>().Any(effect => increaseGeneral
            ? effect.StockId == 0 && effect.Rarity == CardMaster.GetBaseRarity(stockId)
            : effect.StockId == stockId);

    /// <summary>Whether the item is a heart of this sidekick or, when asked for, one for all of its rarity.</summary>
    public bool IsSidekickRankupItem(int sidekickId, bool rankupGeneral) =>
        SidekickMaster.Find(sidekickId) is { } sidekick
        && Find<SidekickHeartItemEffect>().Any(effect => rankupGeneral
            ? effect.StockId == 0 && effect.Rarity == sidekick.Rarity
            : effect.StockId == sidekick.StockId);

    public bool IsSidekickRankupItem(int stockId) =>
        Find<SidekickHeartItemEffect>().Any(effect => effect.StockId == stockId);

    private static ItemMaster? First(Func<ItemMaster, bool> condition) => Datas.Values.FirstOrDefault(condition);
}
