namespace Quillfen.Game.Quest.QuestEffect;

/// <summary>The effects that the player switched on last, for each quest, in the order of choosing.</summary>
public static class QuestEffectSaveData
{
    public static string GetQuestSettingKey(int questId) => FormattableString.Invariant($"QUEST_EFFECTS_SETTING_{questId}");

    public static List<int> LoadSetting(int questId) =>
        RememberedList.Load<int>(GetQuestSettingKey(questId), "Deserialize Quest Effect Error.");

    public static void SaveSetting(int questId, List<int> skillIds) => RememberedList.Save(GetQuestSettingKey(questId), skillIds);

    public static void ClearSaveSetting(int questId) => RememberedList.Clear(GetQuestSettingKey(questId));
}
