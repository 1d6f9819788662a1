using Quillfen.Game.Gacha;

namespace Quillfen.Game.Quest;

/// <summary>The lobby as a step of a quest. The step ends when the player returns from a draw's results.</summary>
public sealed class QuestGachaWindow : WindowBase
{
    private Task? _progress;

    [Fill] public GachaWindow GachaWindow { get; set; } = null!;
    [Fill] public Button BackButton { get; set; } = null!;

    /// <summary>The windows of a draw close everything above the lobby.</summary>
    public override bool OutlastsCloseAll => true;

    public override void Initialization(WindowMessage message)
    {
        Messenger.Receive<GachaExecutedMessage>().Take(1).Subscribe(_ => _progress = ReportDraw()).AddTo(this);
        BackButton.OnTap(this, () => QuestManager.Instance.BackToQuestSelect(gameOver: true));
        if (message.Read<int?>("gachaId", null) is { } gachaId)
        {
            GachaWindow.OpenSpecifiedGacha(gachaId).Forget();
        }
    }

    public override void OnEnableAction(WindowMessage message)
    {
        GachaWindow.OnEnableAction(message);
        var drawsAgain = message.Has("gachaId");
        if (_progress is { } progress && !drawsAgain)
        {
            EndEvent(progress).Forget();
        }
    }

    /// <summary>Reported at once, so that a quest resumed after a crash asks for no second draw.</summary>
    private async Task ReportDraw() =>
        await QuestAPIConnector.ProgressEvent(QuestManager.Instance.QuestId, null, forceLoad: true).EndWith(this).IgnoreCancel();

    /// <summary>
    /// Waits for the report, or the quest would send a second one. After one that was given up, it does. The request itself keeps
    /// touches from the screen: blocked, the player couldn't answer when it fails.
    /// </summary>
    private async Task EndEvent(Task progress)
    {
        await progress;
        Messenger.Publish(new QuestSceneEndMessage(true, null));
    }
}
