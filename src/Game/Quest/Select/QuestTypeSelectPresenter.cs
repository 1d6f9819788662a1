/*
 * Wires the buttons to their windows and keeps their states up to date. CheckQuest sets those
 * states from the data at hand, both when the screen is enabled and when a score attack schedule
 * arrives. Enabling also starts a new login and a load of that schedule, without waiting for
 * either.
 */
using Quillfen.Game.Event;

namespace Quillfen.Game.Questselect;

/// <summary>The first screen of the quest scene: one button for each group of quests, on while the group has something to play.</summary>
public sealed class QuestTypeSelectPresenter : Component
{
    [Fill] public QuestGroupButton MainQuestButton { get; set; } = null!;
    [Fill] public QuestGroupButton EventQuestButton { get; set; } = null!;
    [Fill] public QuestGroupButton TrainingQuestButton { get; set; } = null!;
    [Fill] public QuestGroupButton SpecialQuestButton { get; set; } = null!;
    [Fill] public QuestGroupButton RegularScoreAttackButton { get; set; } = null!;
    [Fill] public Button PastEventButton { get; set; } = null!;
    [Fill] public Button BackButton { get; set; } = null!;

    /// <summary>
    /// A chapter alone is not enough: a group whose chapters have no playable quest counts as
    /// closed.
    /// </summary>
    public static bool CheckQuestGroupIsOpen(QuestGroupType type) =>
        ChapterMaster.GetPlayableGroupChapter(type).Exists(chapter => chapter.ExistsPlayableQuest());

    /// <summary>Leaves the quest scene for the home screen.</summary>
    public void MoveScene()
    {
        // Home is requested first, while this scene still exists, and the unloading follows.
        Messenger.Publish(new SceneMessage(nameof(SceneCategory.Add_Home), SceneOperation.Add));
        Messenger.Publish(new SceneMessage(SceneName, SceneOperation.Unload));
    }

    protected override void OnStarted()
    {
        BackButton.OnTap(this, MoveScene);
        MainQuestButton.Button.OnTap(this, () => MoveQuestSelect(QuestGroupType.Main));
        EventQuestButton.Button.OnTap(this, () => EventSelectAction.OpenEventSelectWindow(SceneName));
        PastEventButton.OnTap(this, () => EventSelectAction.OpenPastEventSelectWindow(SceneName));
        SpecialQuestButton.Button.OnTap(this, () => MoveQuestSelect(QuestGroupType.Special));
        RegularScoreAttackButton.Button.OnTap(this, OpenScoreAttacks);
    }

    /// <summary>
    /// Subscribed on creation and not on enabling, so that coming back to the screen doesn't add a
    /// second subscription.
    /// </summary>
    protected override void OnCreated() => Messenger.Receive<ScoreAttackScheduleMessage>().Subscribe(_ => CheckQuest()).AddTo(this);

    protected override void OnEnabled()
    {
        // The buttons are set at once from what is already known, before the login and the
        // schedule come in.
        CheckQuest();
        LoadDay().Forget();
    }

    private async Task LoadDay()
    {
        // The schedule is asked for only after the login has finished; if the login throws, it
        // isn't loaded.
        await UserAPIConnector.ReloginUser().EndWith(this);
        await ServerDataCacher.LoadScoreAttackSchedule().EndWith(this);
    }

    private void CheckQuest()
    {
        MainQuestButton.SetButtonInteractable(CheckQuestGroupIsOpen(QuestGroupType.Main));
        EventQuestButton.SetButtonInteractable(EventMaster.HasInSessionEvent());
        // Past events differ from the groups: their button disappears when there are none, instead
        // of being veiled.
        PastEventButton.Object.ActiveSelf = EventMaster.GetCanRememberEvents().Count > 0;
        TrainingQuestButton.SetButtonInteractable(CheckQuestGroupIsOpen(QuestGroupType.Breed));
        SpecialQuestButton.SetButtonInteractable(CheckQuestGroupIsOpen(QuestGroupType.Special));
        RegularScoreAttackButton.SetButtonInteractable(RegularScoreAttackMaster.IsOpenRegularScoreAttack());
    }

    /// <summary>
    /// Logs in again before the window is asked for, so it opens on the renewed user state. If the
    /// login throws, no window is published.
    /// </summary>
    private async Task OpenScoreAttacks()
    {
        await UserAPIConnector.ReloginUser().EndWith(this);
        WindowMessage.CreateScoreAttackSelectWindow(SceneName).Publish();
    }

    /// <summary>
    /// No chapter is named, which leaves the choice of the first one shown to the quest select
    /// window.
    /// </summary>
    private void MoveQuestSelect(QuestGroupType type) =>
        WindowMessage.CreateQuestSelectWindow(SceneName, type, chapterId: null, fromPortal: false).PublishWithOverlay();
}
