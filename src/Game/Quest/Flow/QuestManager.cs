using Quillfen.Game.Battle;
using Quillfen.Game.Friend;

namespace Quillfen.Game.Quest;

/// <summary>Runs one quest at a time and brings the player back when it is over.</summary>
public sealed class QuestManager : SingletonBehaviour<QuestManager>
{
    private ProgressQuest? _progressQuest;

    /// <summary>Offers a friend request to the player whose support hero was used.</summary>
    [Fill(Optional = true)] public FriendSendRequestWindow? FriendRequestWindow { get; set; }

    /// <summary>Shows the first-clear rewards.</summary>
    [Fill(Optional = true)] public FirstRewardWindow? RewardWindow { get; set; }

    public ReturnSceneOnQuestEnd ReturnInfo { get; set; } = new();

    /// <summary>0 when none runs.</summary>
    public int QuestId => _progressQuest?.QuestId ?? 0;

    /// <summary>One of the panels after a quest is still open.</summary>
    public bool IsOpenWindow => RewardWindow is { IsActive: true } || FriendRequestWindow is { IsActive: true };

    /// <summary>As <see cref="IsOpenWindow"/>, for screens that may stand without a manager.</summary>
    public static bool ShowsPanels => HasInstance && Instance.IsOpenWindow;

    protected override bool IsDontDestroyOnLoad => false;

    public void StartQuest(int questId, bool isOpenHome, bool fromEventPortal, string beforeSceneName) =>
        Begin(questId, new(beforeSceneName, fromEventPortal, isOpenHome), quest => quest.Run(isReturn: false));

    public void ResumeQuest(int questId, string beforeSceneName) =>
        Begin(questId, new(beforeSceneName), quest => quest.Run(isReturn: true));

    public void ReplayQuest(int questId, bool isOpenHome, bool fromEventPortal, string beforeSceneName) =>
        Begin(questId, new(beforeSceneName, fromEventPortal, isOpenHome), quest => quest.Replay());

    public void ExecQuestEvent(IQuestEvent questEvent) => _progressQuest?.ExecQuestEvent(questEvent);

    /// <summary>They lie on no window stack, so a scene that they have nothing to do with must close them.</summary>
    public static void CloseEndPanels()
    {
        if (ShowsPanels)
        {
            Instance.FriendRequestWindow?.Object.ActiveSelf = false;
            Instance.RewardWindow?.Object.ActiveSelf = false;
        }
    }

    /// <summary>Retires from the quest, also on the server, and forgets its saved battle.</summary>
    public async Task CallEndQuest(bool gameOver)
    {
        await Retire();
        BattleSaveData.Remove();
        Leave(gameOver, withTips: false);
    }

    /// <summary>Cancels the quest before it has really begun.</summary>
    public async Task BackToQuestSelect(bool gameOver)
    {
        await Retire();
        Leave(gameOver, withTips: true);
    }

    private async Task Retire()
    {
        try
        {
            var firstRewards = await QuestAPIConnector.RetireQuest(QuestId).EndWith(this);
            _progressQuest?.FirstRewards = firstRewards;
        }
        catch (NetworkCanceledException givenUp)
        {
            LeaveOpen(isTitleOpening: givenUp.Operation == WebOperation.GoTitle);
            throw;
        }
    }

    private void Begin(int questId, ReturnSceneOnQuestEnd returnInfo, Func<ProgressQuest, Task<QuestEnd>> run)
    {
        _progressQuest?.Dispose();
        var quest = _progressQuest = new ProgressQuest(questId);
        ReturnInfo = returnInfo;
        RunToEnd(quest, run).Forget();
    }

    private async Task RunToEnd(ProgressQuest quest, Func<ProgressQuest, Task<QuestEnd>> run)
    {
        QuestEnd end;
        try
        {
            end = await run(quest);
        }
        catch (NetworkCanceledException givenUp)
        {
            end = givenUp.Operation == WebOperation.GoTitle ? QuestEnd.LeftForTitle : QuestEnd.LeftOpen;
        }
        catch (Exception failure)
        {
            Log.Error(failure, "Quest Load Error. {0}", quest.QuestId);
            end = QuestEnd.LeftOpen;
        }

        if (quest != _progressQuest || end == QuestEnd.Stopped)
        {
            return;
        }

        if (end == QuestEnd.LeftOpen && !quest.HasBegun && ReturnInfo.IsOpenHome)
        {
            StayOnList();
            return;
        }

        if (end is QuestEnd.LeftOpen or QuestEnd.LeftForTitle)
        {
            LeaveOpen(isTitleOpening: end == QuestEnd.LeftForTitle);
            return;
        }

        BattleSaveData.Remove();
        Leave(gameOver: end == QuestEnd.Lost, withTips: false);
    }

    /// <summary>The quest never opened, so the list from which it was chosen still lies below the overlay.</summary>
    private void StayOnList()
    {
        _progressQuest?.Dispose();
        _progressQuest = null;
        LoadingOverlay.Lower();
    }

    /// <summary>The server still holds the quest, so the player goes to the title, where it can be resumed.</summary>
    private void LeaveOpen(bool isTitleOpening)
    {
        _progressQuest?.Dispose();
        _progressQuest = null;
        if (!isTitleOpening)
        {
            NetworkCanceledException.GoTitle();
        }
    }

    private void Leave(bool gameOver, bool withTips)
    {
        if (_progressQuest is not { } quest)
        {
            return;
        }

        _progressQuest = null;
        if (!gameOver)
        {
            OfferFriendRequest(quest);
        }

        ShowFirstRewards(quest);
        quest.Dispose();
        Messenger.Publish(ReturnInfo.CreateRequest(quest.QuestId));
        LoadingOverlay.RaiseForScene(withTips);
    }

    private void OfferFriendRequest(ProgressQuest quest)
    {
        if (quest.SupportUser is { } stranger && FriendRequestWindow is { } request)
        {
            request.Object.ActiveSelf = true;
            request.SetSupport(stranger);
        }
    }

    /// <summary>A player who wins, plays the same battle once more and then loses or gives up has still cleared the quest.</summary>
    private void ShowFirstRewards(ProgressQuest quest)
    {
        var rewards = (quest.FirstRewards ?? QuestMaster.Find(quest.QuestId)?.Rewards)?.FindAll(IsShown) ?? [];
        var isWorthAWindow = rewards.Exists(reward => reward.Type != ResourceObjectType.SealExp);
        if (!quest.IsCleared && UserQuestLog.IsClearedQuest(quest.QuestId) && isWorthAWindow && RewardWindow is { } window)
        {
            window.Object.ActiveSelf = true;
            window.DrawReward(rewards).Forget();
        }
    }

    private static bool IsShown(Reward reward) => reward.Type
        is ResourceObjectType.HeroCard or ResourceObjectType.SidekickCard or ResourceObjectType.Item or ResourceObjectType.SealExp;
}
