/*
 * Offers the two ways out of a quest that the server still holds, both for the id read from the
 * window's message. Retiring tells the server, drops the saved battle and goes home; resuming
 * hands the id to QuestManager, which runs the quest as a return.
 */
using Quillfen.Game.Battle;

namespace Quillfen.Game.Quest;

/// <summary>Asks whether to resume or retire from a quest that was left open.</summary>
public sealed class QuestReturnConfirmWindow : WindowBase
{
    [Fill] public Text Question { get; set; } = null!;
    [Fill] public Button RetireButton { get; set; } = null!;
    [Fill] public Button ReturnButton { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        OpenWindowAction().Forget();
        var questId = message.Read<int>("questId");
        // An id without master data still gets a question, with the general word for a quest as
        // its name.
        Question.Value = GameText.Get("UI_QUEST_LEFT_OPEN_NOTE", QuestMaster.Find(questId)?.Name ?? GameText.Get("UI_QUEST"));
        RetireButton.OnTap(this, () => RetireQuest(questId));
        ReturnButton.OnTap(this, () => ReturnQuest(questId));
    }

    private async Task RetireQuest(int questId)
    {
        using var overlay = LoadingOverlay.Raise();
        await QuestAPIConnector.RetireQuest(questId).EndWith(this);
        // Only after the server has answered: if the request throws, the saved battle remains for
        // resuming.
        BattleSaveData.Remove();
        LoadingOverlay.RaiseForScene();
        // The default record has IsOpenHome false, so this leads to the home screen.
        Messenger.Publish(new ReturnSceneOnQuestEnd().CreateRequest(questId));
    }

    private void ReturnQuest(int questId)
    {
        LoadingOverlay.RaiseForScene();
        QuestManager.Instance.ResumeQuest(questId, SceneName);
    }
}
