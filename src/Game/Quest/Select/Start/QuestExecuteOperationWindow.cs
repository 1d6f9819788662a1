namespace Quillfen.Game.Questselect;

/// <summary>Asks whether a cleared quest is played again or only its story is read. The quest screen below does the rest.</summary>
public sealed class QuestExecuteOperationWindow : WindowBase
{
    [Fill] public Button BattleOnlyButton { get; set; } = null!;
    [Fill] public Button ScenarioOnlyButton { get; set; } = null!;
    [Fill] public Text QuestConsumeStamina { get; set; } = null!;
    [Fill] public Text ScenarioConsumeStamina { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        var quest = QuestStartModel.QuestOf(message.Read<int>("questId"));
        BattleOnlyButton.OnTap(this, () => Messenger.Publish(new QuestStartMessage(quest.QuestId)));
        ScenarioOnlyButton.OnTap(this, () => Messenger.Publish(new QuestReplayMessage(quest.QuestId)));
        WallClock.Instance.NowReactive
            .Subscribe(_ => QuestConsumeStamina.Value = GameText.Get("UI_CONSUME_STAMINA", quest.NeedStamina)).AddTo(this);
        ScenarioConsumeStamina.Value = GameText.Get("UI_CONSUME_STAMINA", 0);
        OpenWindowAction().Forget();
    }
}
