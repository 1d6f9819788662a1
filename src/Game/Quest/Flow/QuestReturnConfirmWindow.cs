using System.Globalization;
using Quillfen.Game.Battle;

namespace Quillfen.Game.Quest;

/// <summary>Asks whether to resume or retire from a quest that was left open.</summary>
public sealed class QuestReturnConfirmWindow : WindowBase
{
    [Fill] public Button RetireButton { get; set; } = null!;
    [Fill] public Button ReturnButton { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        OpenWindowAction().Forget();
        var questId = int.Parse((string)message.Json!["questId"]!, CultureInfo.InvariantCulture);
        RetireButton.OnClickAsObservable().Subscribe(_ => RetireQuest(questId).Forget()).AddTo(this);
        ReturnButton.OnClickAsObservable().Subscribe(_ => ReturnQuest(questId)).AddTo(this);
    }

    private static async Task RetireQuest(int questId)
    {
        Messenger.Publish(new LoadMessage(isComplete: false, displayTips: false));
        await QuestAPIConnector.RetireQuest(questId);
        BattleSaveData.Remove();
        Messenger.Publish(new ReturnSceneOnQuestEnd().CreateRequest(questId));
    }

    private void ReturnQuest(int questId)
    {
        Messenger.Publish(new LoadMessage(isComplete: false, displayTips: false));
        QuestManager.Instance.ResumeQuest(questId, SceneName);
    }
}
