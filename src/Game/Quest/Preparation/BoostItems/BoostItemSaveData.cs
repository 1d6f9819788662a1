namespace Quillfen.Game.Quest.BoostItem;

/// <summary>The boost items that the player asked to have remembered. One choice serves all quests.</summary>
public static class BoostItemSaveData
{
    public static string GetQuestSettingKey() => "BOOST_ITEM_SETTING";

    /// <summary>Only the items that this quest allows, and no more of each than it allows.</summary>
    public static List<BoostItemUseSetting> LoadSetting(int questId)
    {
        var remembered = RememberedList.Load<BoostItemUseSetting?>(GetQuestSettingKey(), "Deserialize Quest Boost Item Error.");
        return
        [
            .. from allowed in QuestMaster.Find(questId)?.BoostItems ?? []
               let setting = remembered.Find(one => one?.ItemId == allowed.ItemId)
               where setting is not null
               select new BoostItemUseSetting { ItemId = allowed.ItemId, UseValue = Math.Clamp(setting.UseValue, 0, allowed.LimitValue) },
        ];
    }

    public static void SaveSetting(IEnumerable<BoostItemUseSetting> settings) => RememberedList.Save(GetQuestSettingKey(), settings);

    public static void ClearSaveSetting() => RememberedList.Clear(GetQuestSettingKey());
}
