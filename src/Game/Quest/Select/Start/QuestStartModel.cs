using Quillfen.Game.Quest;

namespace Quillfen.Game.Questselect;

/// <summary>The checks between a tap on a quest and its start. The first one that fails opens a popup that says why.</summary>
public static class QuestStartModel
{
    /// <summary>The preference key of the quest that was started last.</summary>
    public const string BeforeQuestId = "BEFORE_QUEST_ID";

    /// <summary>Makes a screen answer the quest messages whenever it is active; one that a window covers ignores them.</summary>
    public static void Listen(Component screen, bool fromEventPortal)
    {
        On<QuestStartMessage>(message => MoveQuestScene(message.QuestId, fromEventPortal, screen));
        On<QuestReplayMessage>(message => MoveQuestReplay(message.QuestId, fromEventPortal, screen));
        On<QuestSelectMessage>(message =>
        {
            if (message.LongTap)
            {
                OpenDetailWindow(message.Id, screen);
            }
            else
            {
                QuestSelect(message.Id, screen).Forget();
            }
        });

        void On<T>(Action<T> act) => Messenger.Receive<T>().Where(_ => screen.IsActive).Subscribe(act).AddTo(screen);
    }

    /// <summary>Checks today's limits and the term, then asks for a start or a replay, or lets the player choose between them.</summary>
    public static async Task QuestSelect(int questId, Component screen)
    {
        await UserAPIConnector.ReloginUser().EndWith(screen);
        var quest = QuestOf(questId);
        if (FindEntryNotice(quest, screen.SceneName) is { } notice)
        {
            notice.Publish();
        }
        else if (!quest.HasAdv || !UserQuestLog.IsClearedQuest(questId))
        {
            Messenger.Publish(new QuestStartMessage(questId));
        }
        else if (quest.HasBattle)
        {
            WindowMessage.CreateQuestExecuteOperationWindowMessage(screen.SceneName, questId).Publish();
        }
        else
        {
            Messenger.Publish(new QuestReplayMessage(questId));
        }
    }

    /// <summary>Checks tickets, conditions and stamina, then starts the quest.</summary>
    public static void MoveQuestScene(int questId, bool fromEventPortal, Component screen)
    {
        if (FindStartNotice(QuestOf(questId), screen.SceneName) is { } notice)
        {
            notice.Publish();
            return;
        }

        Preferences.Set(BeforeQuestId, questId);
        LoadingOverlay.RaiseForScene(withTips: true);
        QuestManager.Instance.StartQuest(questId, isOpenHome: true, fromEventPortal, screen.SceneName);
    }

    /// <summary>A replay is free and does not count as the quest played last.</summary>
    public static void MoveQuestReplay(int questId, bool fromEventPortal, Component screen)
    {
        LoadingOverlay.RaiseForScene(withTips: true);
        QuestManager.Instance.ReplayQuest(questId, isOpenHome: true, fromEventPortal, screen.SceneName);
    }

    /// <summary>Whether the quest is in its term, with plays left in it and in its chapter.</summary>
    public static bool CanEnter(QuestMaster quest) => FindEntryNotice(quest, scene: "") is null;

    public static void OpenDetailWindow(int questId, Component screen) =>
        WindowMessage.CreateQuestDetailWindow(screen.SceneName, questId).Publish();

    /// <summary>The quest that a window or a message names; an unknown id is a fault of the sender.</summary>
    internal static QuestMaster QuestOf(int questId) =>
        QuestMaster.Find(questId) ?? throw new ArgumentException($"There is no quest {questId}", nameof(questId));

    private static WindowMessage? FindEntryNotice(QuestMaster quest, string scene)
    {
        if (quest.Chapter is { } chapter && IsUsedUp(chapter.RestExecuteCount))
        {
            return WindowMessage.CreateOpenFrontWindow(scene, WindowAddressConstant.ChapterExecuteLimitWindow);
        }

        if (IsUsedUp(quest.RestExecuteCount))
        {
            return WindowMessage.CreateOpenFrontWindow(scene, WindowAddressConstant.QuestExecuteLimitWindow);
        }

        return quest.IsInPlayableTerm() ? null : WindowMessage.CreateQuestOutOfTermWindow(scene);
    }

    private static WindowMessage? FindStartNotice(QuestMaster quest, string scene)
    {
        if (UserItem.Find(ItemMaster.EV_QUEST_TICKET_ID).Value < quest.NeedEventTicket)
        {
            return WindowMessage.CreateEventTicketWindowMessage(scene, quest.NeedEventTicket);
        }

        if (UserItem.Find(ItemMaster.QUEST_TICKET_ID).Value < quest.NeedTicket)
        {
            return WindowMessage.CreateTicketWindowMessage(scene, quest.NeedTicket);
        }

        // Before the stamina, so that nobody buys some for a quest that is locked.
        if (!quest.CheckPlayable())
        {
            return WindowMessage.CreateQuestConditionNoticeWindowMessage(scene, quest.QuestId);
        }

        var stamina = UserStamina.Instance?.NowStamina ?? 0;
        return stamina < quest.NeedStamina ? WindowMessage.CreateStaminaWindowMessage(scene, quest.QuestId, stamina) : null;
    }

    private static bool IsUsedUp(int rest) => rest is <= 0 and not ExecuteLimitInformation.NoLimit;
}
