/*
 * Sorts items into titled groups for the item list. Separate returns a fixed sequence of title
 * keys, each with a query that runs only when it is enumerated. Empty categories come back as
 * well, and UserItemPresenter drops them.
 */
namespace Quillfen.Game.Option;

/// <summary>The sections of the item list, in their order.</summary>
public static class ItemCategories
{
    /// <summary>Only ether is told by a flag. Any other item of several types is in no category.</summary>
    public static IEnumerable<(string TitleKey, IEnumerable<UserItem> Items)> Separate(IReadOnlyList<UserItem> items)
    {
        return
        [
            ("UI_ETHER", items.Where(item => (item.Type & (ItemType.GachaPay | ItemType.GachaFree)) != 0)),
            ("UI_TRAINING_ITEM", Of(ItemType.CardExp, ItemType.LoveIndexUpItem)),
            ("UI_RANK_UP_ITEM", Of(ItemType.CardLimitBreak)),
            ("UI_PARALLEL_WEAPON_ITEM", Of(ItemType.ParallelWeaponExpItem, ItemType.ParallelWeaponFormItem)),
            ("UI_SKILL_LEARN_ITEM", Of(ItemType.SkillLearnItem)),
            ("UI_SALES_TICKET", Of(ItemType.SalesShorten)),
            ("UI_STAMINA_RECOVERY_ITEM", Of(ItemType.StaminaRepair)),
            ("UI_BGM_DISK", Of(ItemType.BGMRecord)),
            ("UI_BACKGROUND_HOLOGRAM", Of(ItemType.OfficeWallpaper)),
            ("UI_BATTLE_MODEL_CUSTOM_ITEM", Of(ItemType.SpineCustomItem)),
            ("UI_EVENT_ITEM", Of(ItemType.EventItem)),
            ("UI_HERO_PIECE", Held(ItemType.HeroPiece)),
            ("UI_SIDEKICK_HEART", Held(ItemType.SidekickHeart)),
            ("UI_NORMAL_ITEM_CATEGORY", Of(ItemType.Normal)),
        ];

        // Compares the whole value of Type, so an item with a further flag set isn't found.
        IEnumerable<UserItem> Of(params ItemType[] types) => items.Where(item => Array.IndexOf(types, item.Type) >= 0);

        // Pieces and hearts are listed only while the player owns some, sorted by id. The other
        // categories keep the order of the input and include items with a count of 0.
        IEnumerable<UserItem> Held(ItemType type) => Of(type).Where(item => item.Value > 0).OrderBy(item => item.ItemId);
    }
}
