using Quillfen.Game.Quest;

namespace Quillfen.Game.Battle;

/// <summary>
/// Checks and starts one more run of a won quest. The finished run is not booked yet, so every check first takes its cost off
/// what the player holds and adds its rewards.
/// </summary>
/// <param name="rewards">All rewards and drops of the finished run.</param>
public sealed class BattleRestartController(QuestMaster quest, List<Reward> rewards)
{
    /// <summary>How long a restart button ignores further taps.</summary>
    public const double ThrottleSeconds = 1;

    private int _shownStamina = quest.NeedStamina;

    public QuestMaster Quest => quest;

    public List<Reward> Rewards => rewards;

    public bool HasStamina => CalculateNowStamina().Remaining >= quest.NeedStamina;

    private static DateTimeOffset? Begin => BattleDataHolder.Instance.BattleQuestEvent is { } battle
        ? WallClock.ParseDateString(battle.QuestStartAtStr ?? battle.StartAtStr)
        : null;

    /// <summary>The cost of the finished run. A campaign may have begun or ended since.</summary>
    private int Spent => Begin is { } begin ? quest.GetNeedStamina(begin) : quest.NeedStamina;

    /// <summary>How many of today's runs the finished one uses up: none when it began before midnight.</summary>
    private static int RunsUsedUp => Begin is { } begin
        && JapanTime.Day(begin) < JapanTime.Day(WallClock.Instance.NowUTC) ? 0 : 1;

    /// <summary>How many of an item remain after the finished run, and how many the next one needs.</summary>
    public (int Remaining, int Need) CalculateItem(int itemId)
    {
        var need = quest.Conditions.GetNeedItemValue(itemId);
        var rewarded = rewards.TotalOfItem(itemId);
        return (Math.Max(0, UserItem.Find(itemId).Value + rewarded - need), need);
    }

    /// <summary>The stamina after the finished run, with the refills of the ranks that it brings.</summary>
    public (int Remaining, int Max) CalculateNowStamina()
    {
        var (stamina, max) = UserStamina.Instance!.CalculationNowStamina(rewards.TotalOf(ResourceObjectType.PlayerExp));
        return (stamina - Spent, max);
    }

    /// <summary>
    /// True once after a campaign has begun or ended while the price was on show. It is drawn anew then, and nothing starts: nobody
    /// pays what he hasn't seen.
    /// </summary>
    public bool TakeNewPrice()
    {
        var shown = _shownStamina;
        _shownStamina = quest.NeedStamina;
        return shown != _shownStamina;
    }

    /// <summary>The notice for the first of term, limits and tickets that forbids another run; null when none does.</summary>
    public WindowMessage? FindNotice(string sceneName)
    {
        if (!quest.IsInPlayableTerm())
        {
            return WindowMessage.CreateQuestOutOfTermWindow(sceneName);
        }

        if (quest.Chapter is { } chapter && IsLastRun(chapter.RestExecuteCount))
        {
            return WindowMessage.CreateOpenFrontWindow(sceneName, WindowAddressConstant.ChapterExecuteLimitWindow);
        }

        if (IsLastRun(quest.RestExecuteCount))
        {
            return WindowMessage.CreateOpenFrontWindow(sceneName, WindowAddressConstant.QuestExecuteLimitWindow);
        }

        if (IsShort(ItemMaster.EV_QUEST_TICKET_ID))
        {
            return WindowMessage.CreateEventTicketWindowMessage(sceneName, quest.NeedEventTicket);
        }

        return IsShort(ItemMaster.QUEST_TICKET_ID) ? WindowMessage.CreateTicketWindowMessage(sceneName, quest.NeedTicket) : null;
    }

    /// <summary>The window that recovers stamina; null when there is enough.</summary>
    public WindowMessage? FindStaminaNotice(string sceneName) =>
        HasStamina ? null : WindowMessage.CreateStaminaWindowMessage(sceneName, quest.QuestId, CalculateNowStamina().Remaining);

    /// <summary>Reports the victory and opens the battle of the new run.</summary>
    public async Task RestartQuest(Component owner)
    {
        var result = new BattleEventResult(true, BattleDataHolder.Instance);
        if (await QuestAPIConnector.RestartBattleEvent(quest.QuestId, result).EndWith(owner) is { } next)
        {
            LoadingOverlay.RaiseForScene();
            BattleSaveData.Remove();
            QuestManager.Instance.ExecQuestEvent(next);
        }
    }

    private static bool IsLastRun(int rest) => rest != ExecuteLimitInformation.NoLimit && rest <= RunsUsedUp;

    private bool IsShort(int itemId) => CalculateItem(itemId) is var (remaining, need) && remaining < need;
}
