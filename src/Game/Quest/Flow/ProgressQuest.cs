using Quillfen.Game.Battle;
using Quillfen.Game.Support;

namespace Quillfen.Game.Quest;

/// <summary>
/// One run through a quest: opens the scene of each event, waits for its end, reports it and takes the next event, until the
/// server sends no more.
/// </summary>
public sealed class ProgressQuest : IDisposable
{
    /// <summary>The preference with the quest that was begun without having been cleared before; 0 for none.</summary>
    private const string FirstRunQuestId = "FIRST_RUN_QUEST_ID";

    private readonly CompositeDisposable _subscriptions = [];
    private readonly QuestSceneController _scenes = new();
    private TaskCompletionSource<QuestSceneEndMessage> _sceneEnd = new();
    private bool _isDestroyed;

    public ProgressQuest(int questId)
    {
        QuestId = questId;
        IsCleared = UserQuestLog.IsClearedQuest(questId);
        _subscriptions.Add(Messenger.Receive<SupportSelectMessage>().Subscribe(Remember));
        _subscriptions.Add(Messenger.Receive<QuestSceneEndMessage>().Subscribe(end => _sceneEnd.TrySetResult(end)));
    }

    public int QuestId { get; }

    /// <summary>The player had cleared the quest before this run, and has been told of its first rewards.</summary>
    public bool IsCleared { get; private set; }

    /// <summary>What the first clear has brought. Pieces, say, for a hero whom the player had; null until the server tells.</summary>
    public List<Reward>? FirstRewards { get; set; }

    /// <summary>An event's scene has been opened, in place of the screen where the quest was chosen.</summary>
    public bool HasBegun { get; private set; }

    /// <summary>The non-friend whose support hero was used; a friend request is offered at the end.</summary>
    public SupportUserData? SupportUser { get; private set; }

    /// <summary>Starts the quest, or resumes one that is still open on the server.</summary>
    public async Task<QuestEnd> Run(bool isReturn)
    {
        NoteFirstRun(isReturn);
        await (isReturn ? QuestAPIConnector.ReturnQuest(QuestId) : QuestAPIConnector.StartQuest(QuestId));
        var next = TakeFirstEvent();
        while (true)
        {
            if (await Play(next) is not { } end)
            {
                return QuestEnd.Stopped;
            }

            var progress = await QuestAPIConnector.ProgressEvent(QuestId, end.EventResult, forceLoad: false);
            if (progress == QuestProgress.Finished)
            {
                FirstRewards = await QuestAPIConnector.EndQuest(QuestId);
                return end.EventResult is BattleEventResult { IsWin: false } ? QuestEnd.Lost : QuestEnd.Finished;
            }

            if (progress != QuestProgress.NextEvent || QuestAPIConnector.NextEvent is not { } following)
            {
                return QuestEnd.LeftOpen;
            }

            next = following;
        }
    }

    /// <summary>Plays the scenes of a cleared quest once more; nothing is reported.</summary>
    public async Task<QuestEnd> Replay()
    {
        await QuestAPIConnector.ReplayQuest(QuestId);
        for (var next = TakeFirstEvent(); next is not null; next = QuestAPIConnector.NextEvent)
        {
            if (await Play(next) is null)
            {
                return QuestEnd.Stopped;
            }
        }

        return QuestEnd.Finished;
    }

    /// <summary>Starts an event received outside the event queue, such as a restarted battle.</summary>
    public void ExecQuestEvent(IQuestEvent questEvent) => questEvent.StartEvent(_scenes);

    /// <summary>Cancels the run immediately, without notifying the server.</summary>
    public void Dispose()
    {
        _isDestroyed = true;
        _subscriptions.Dispose();
        _sceneEnd.TrySetResult(new QuestSceneEndMessage(false, null));
    }

    // A player who wins, fights once more and closes the game comes back to a quest that is cleared already.
    private void NoteFirstRun(bool isReturn)
    {
        IsCleared &= !isReturn || Preferences.GetInt(FirstRunQuestId) != QuestId;
        Preferences.Set(FirstRunQuestId, IsCleared ? 0 : QuestId);
    }

    private IQuestEvent TakeFirstEvent() => QuestAPIConnector.NextEvent
        ?? throw new InvalidOperationException(FormattableString.Invariant($"Quest Load Error. {QuestId}"));

    /// <summary>Null when the run is over without a result.</summary>
    private async Task<QuestSceneEndMessage?> Play(IQuestEvent questEvent)
    {
        if (_isDestroyed)
        {
            return null;
        }

        _sceneEnd = new TaskCompletionSource<QuestSceneEndMessage>();
        HasBegun = true;
        questEvent.StartEvent(_scenes);
        var end = await _sceneEnd.Task;

        // Wait a frame, so that the scene that sent the end message finishes before the next one opens.
        await Frames.Next();
        return end.Result && !_isDestroyed ? end : null;
    }

    private void Remember(SupportSelectMessage chosen) => SupportUser = chosen.SupportData.Owner switch
    {
        CardOwnerType.Support => chosen.SupportData,
        CardOwnerType.User => SupportUser,
        _ => null,
    };
}

/// <summary>How a run through a quest ended.</summary>
public enum QuestEnd
{
    Finished,

    /// <summary>Its last event was a battle that may be lost, and was.</summary>
    Lost,

    /// <summary>The quest is still open on the server: the title offers to resume or to retire.</summary>
    LeftOpen,

    /// <summary>Also still open, but the player chose the title, which is opening already.</summary>
    LeftForTitle,

    /// <summary>The run was aborted; the code that aborted it decides what happens next.</summary>
    Stopped,
}
