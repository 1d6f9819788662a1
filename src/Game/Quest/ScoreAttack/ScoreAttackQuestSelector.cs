/*
 * Initialization picks the chapter's first playable quest, then draws the quest area, the buttons
 * and the items from it. OnEnableAction repeats all of this with the remembered chapter, so a new
 * best score or a finished mission shows when the player comes back. The tap handlers are wired
 * once in OnStarted and read Quest and the chapter only when tapped, so they follow the latest
 * Initialization. DrawButtons turns off the buttons whose handlers need a quest.
 */
using Quillfen.Game.Data.Shop;
using Quillfen.Game.UI;

namespace Quillfen.Game.Questselect;

/// <summary>A score attack chapter: its first quest with the best score, the rules, and the chapter's missions, items and store.</summary>
public sealed class ScoreAttackQuestSelector : QuestSelectorBase
{
    /// <summary>
    /// Kept for OnEnableAction and for the store and mission handlers; null until the first
    /// Initialization.
    /// </summary>
    private ChapterMaster? _chapter;

    /// <summary>Holds everything that describes the quest; <see cref="NoQuest"/> stands in its place when there is none.</summary>
    [Fill] public SceneObject QuestArea { get; set; } = null!;
    [Fill] public SceneObject NoQuest { get; set; } = null!;
    [Fill] public QuestBannerButton QuestBannerButton { get; set; } = null!;
    [Fill] public Text MaxScore { get; set; } = null!;
    [Fill] public EstimationMarkView EstimationView { get; set; } = null!;
    [Fill] public EstimationInfoArea EstimationInfoArea { get; set; } = null!;
    [Fill] public UserItemView UserItemView { get; set; } = null!;
    [Fill] public ScoreAttackMissionButton MissionButton { get; set; } = null!;
    [Fill] public Button BonusButton { get; set; } = null!;
    [Fill] public Button StrategyInformationButton { get; set; } = null!;
    [Fill] public Button StoreButton { get; set; } = null!;
    [Fill] public Button OKButton { get; set; } = null!;

    /// <summary>Followed by the number of the chapter's mission group, it labels their tab in the mission window.</summary>
    [Fill] public string MissionTextKey { get; set; } = "";

    /// <summary>Null while the chapter lists no quest; the buttons that need one are off then.</summary>
    public QuestMaster? Quest { get; private set; }

    /// <summary>
    /// Both must hold: the quest's notice conditions are met, and QuestStartModel lets the player
    /// enter.
    /// </summary>
    public static bool CanPlay(QuestMaster quest) => quest.IsNeedNoticeConditionsAchieved && QuestStartModel.CanEnter(quest);

    public override void Initialization(ChapterMaster chapter)
    {
        _chapter = chapter;
        // Set before the draw steps, which read the property. Later quests of the chapter are
        // ignored, and an empty list gives null.
        Quest = chapter.GetPlayableQuests().FirstOrDefault();
        DrawQuest();
        DrawButtons(chapter);
        // Not awaited, so the rest of the screen is usable before the items have been drawn.
        UserItemView.Draw(chapter.ScoreAttackItemIds).Forget();
    }

    public override void OnEnableAction()
    {
        // Enabling may come before any chapter has been given; there is nothing to redraw then.
        if (_chapter is not null)
        {
            Initialization(_chapter);
        }
    }

    protected override void OnStarted()
    {
        // The null-forgiving reads of Quest here and in the next two handlers rely on DrawButtons,
        // which makes these buttons non-interactable while Quest is null.
        OKButton.OnTap(this, () => Messenger.Publish(new QuestSelectMessage(Quest!.QuestId, LongTap: false)));
        BonusButton.OnTap(this, () => WindowMessage.CreateBattleBonusCharacterWindow(SceneName, Quest!.ScoreAttackBonuses).Publish());
        StrategyInformationButton.OnTap(
            this, () => WindowMessage.CreateQuestHintWindow(SceneName, Quest!.Type, Quest.ScoreAttackHintTextKey).Publish());
        StoreButton.OnTap(this, () => WindowMessage.CreateStoreWindow(SceneName, null, _chapter!.ScoreAttackStoreId).PublishWithOverlay());
        MissionButton.Button.OnTap(this, OpenMission);
    }

    private void DrawQuest()
    {
        QuestArea.ActiveSelf = Quest is not null;
        NoQuest.ActiveSelf = Quest is null;
        if (Quest is not null)
        {
            QuestBannerButton.Draw(Quest);
            // A quest without a log entry shows a score of 0.
            MaxScore.Value = GameText.Get("UI_SCORE_ATTACK_POINTS", UserQuestLog.Find(Quest.QuestId)?.MaxScore ?? 0);
            EstimationView.Draw(Quest);
            EstimationInfoArea.DrawInfo(Quest.ScoreAttackStandards);
        }
    }

    private void DrawButtons(ChapterMaster chapter)
    {
        // The hints share the start button's condition, so they too are closed while the quest
        // cannot be played.
        OKButton.Interactable = StrategyInformationButton.Interactable = Quest is not null && CanPlay(Quest);
        // With no quest the count is null, and null > 0 is false, so this also covers the missing
        // quest.
        BonusButton.Interactable = Quest?.ScoreAttackBonuses.Count > 0;
        // Comparing with true turns an unknown store, which gives null, into a hidden button.
        StoreButton.Object.ActiveSelf = ShopMaster.FindStore(chapter.ScoreAttackStoreId)?.IsActive() == true;
        MissionButton.DrawButton(chapter.MissionGroupId);
    }

    private void OpenMission()
    {
        var groupId = _chapter!.MissionGroupId;
        // The group's number is appended to the key as it stands: a key ending in "MISSION_" and
        // group 12 give "MISSION_12".
        var labels = new Dictionary<MissionCategory, string> { [MissionCategory.Event] = $"{MissionTextKey}{groupId}" };
        WindowMessage.CreateMissionWindowMessage(SceneName, [groupId], (int)MissionCategory.Event, labels).Publish();
    }
}
