using Quillfen.Game.Event.Roguelike;
using Quillfen.Game.Quest;

namespace Quillfen.Game.Menu;

/// <summary>Names the quest or the expedition above a window in a scene without the menus' header, which covers it elsewhere.</summary>
public sealed class QuestHeader : Component
{
    [Fill] public Text QuestName { get; set; } = null!;
    [Fill] public Text QuestSubName { get; set; } = null!;

    protected override void OnStarted()
    {
        if (SceneName == RogueSceneEndModel.MapScene)
        {
            (QuestName.Value, QuestSubName.Value) = (GameText.Get("UI_ROGUE_TEAM_TITLE"), GameText.Get("UI_ROGUE_UNDER_WAY"));
        }
        else if (QuestManager.HasInstance && QuestMaster.Find(QuestManager.Instance.QuestId) is { } quest)
        {
            (QuestName.Value, QuestSubName.Value) = (quest.Name, quest.SubName);
        }
    }
}
