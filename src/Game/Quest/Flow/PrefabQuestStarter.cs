namespace Quillfen.Game.Quest;

/// <summary>Starts one fixed quest from the screen that it lies on, whenever the player could play it. The quest ends at home.</summary>
public sealed class PrefabQuestStarter : Component
{
    public int QuestId { get; set; }

    public bool PlayOnAwake { get; set; }

    public bool FromEventPortal { get; set; }

    /// <summary>Only until the quest has been cleared.</summary>
    public bool PlayOnNoClear { get; set; } = true;

    public bool CanStart() => QuestMaster.Find(QuestId) is { RestExecuteCount: -1 or >= 1 } quest
        && CanPay(quest)
        && quest.CheckPlayable()
        && !(PlayOnNoClear && UserQuestLog.Find(QuestId) is { IsCleared: true });

    public void StartQuest()
    {
        if (CanStart())
        {
            LoadingOverlay.RaiseForScene(withTips: true);
            QuestManager.Instance.StartQuest(QuestId, isOpenHome: false, FromEventPortal, SceneName);
        }
    }

    protected override void OnCreated()
    {
        if (PlayOnAwake)
        {
            StartQuest();
        }
    }

    private static bool CanPay(QuestMaster quest) =>
        UserItem.Find(ItemMaster.EV_QUEST_TICKET_ID).Value >= quest.NeedEventTicket
        && UserItem.Find(ItemMaster.QUEST_TICKET_ID).Value >= quest.NeedTicket
        && (UserStamina.Instance?.NowStamina ?? 0) >= quest.NeedStamina;
}
