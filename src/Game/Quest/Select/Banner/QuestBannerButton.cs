using Quillfen.Game.UI;

namespace Quillfen.Game.Questselect;

/// <summary>Makes a quest's banner selectable: a tap selects the quest, a long press or the detail button shows its details.</summary>
public sealed class QuestBannerButton : Component
{
    [Fill] public Button Button { get; set; } = null!;
    [Fill] public Button DetailButton { get; set; } = null!;
    [Fill] public Button QuestConditionButton { get; set; } = null!;

    public int QuestId { get; private set; }

    /// <summary>Draws the banner on this object too.</summary>
    public void Draw(QuestMaster quest)
    {
        QuestId = quest.QuestId;
        QuestConditionButton.Object.ActiveSelf = quest.IsConditionButtonDisplay;
        Object.Get<QuestBannerView>()?.DrawBanner(quest, chapterTitleCombine: false);
    }

    protected override void OnStarted()
    {
        Button.OnLongPress(() => Select(longTap: false), () => Select(longTap: true));
        DetailButton.OnTap(this, () => Select(longTap: true));
        QuestConditionButton.OnTap(this, () => WindowMessage.CreateQuestConditionNoticeWindowMessage(SceneName, QuestId).Publish());
    }

    private void Select(bool longTap) => Messenger.Publish(new QuestSelectMessage(QuestId, longTap));
}
