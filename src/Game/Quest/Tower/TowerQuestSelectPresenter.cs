using Quillfen.Game.Quest;
using Quillfen.Game.UI;

namespace Quillfen.Game.Questselect;

/// <summary>Announces the floor that the tower rests on, as open or as locked, and starts it.</summary>
public sealed class TowerQuestSelectPresenter : Component
{
    private SwitchTimeline? _shownSign;

    [Fill] public Text Title { get; set; } = null!;
    [Fill] public TowerQuestSelector TowerQuestSelector { get; set; } = null!;
    [Fill] public Button DecideButton { get; set; } = null!;
    [Fill] public Text FloorName { get; set; } = null!;
    [Fill] public Text Stamina { get; set; } = null!;
    [Fill] public SwitchTimeline PlayableSwitchTimeline { get; set; } = null!;
    [Fill] public SwitchTimeline NotPlayableSwitchTimeline { get; set; } = null!;

    /// <summary>Set in the template of an event's tower, so that its floors return through the event's portal.</summary>
    public bool FromEventPortal { get; set; }

    /// <summary>Null while the tower is being dragged.</summary>
    public QuestMaster? NowSelectQuest { get; private set; }

    public void Initialization(ChapterMaster chapter)
    {
        Title.Value = chapter.ChapterName;
        Messenger.Receive<SnapEndMessage>().Subscribe(message => Select(message.Master).Forget()).AddTo(this);
        Messenger.Receive<TowerSelectStartMessage>().Subscribe(_ => Deselect()).AddTo(this);
        QuestStartModel.Listen(this, FromEventPortal);
        DecideButton.OnTap(this, () => Messenger.Publish(new QuestStartMessage(NowSelectQuest!.QuestId)));
        TowerQuestSelector.Initialization(chapter);
    }

    private async Task Select(QuestMaster floor)
    {
        NowSelectQuest = floor;
        DecideButton.Interactable = true;

        // After a victory the next floor is announced once its rewards have been put away.
        await Frames.Until(() => !QuestManager.Instance.IsOpenWindow).EndWith(this);
        if (NowSelectQuest == floor)
        {
            await ShowSign(floor);
        }
    }

    private Task ShowSign(QuestMaster floor)
    {
        FloorName.Value = $"{floor.SubName}　{floor.Name}";
        Stamina.Value = GameText.Get("UI_CONSUME_STAMINA", floor.NeedStamina);
        Stamina.Object.ActiveSelf = floor.NeedStamina > 0;
        _shownSign = floor.CheckPlayable() ? PlayableSwitchTimeline : NotPlayableSwitchTimeline;
        return _shownSign.StartTimeline(isOn: true);
    }

    private void Deselect()
    {
        NowSelectQuest = null;
        DecideButton.Interactable = false;
        _shownSign?.StartTimeline(isOn: false).Forget();
        _shownSign = null;
    }
}
