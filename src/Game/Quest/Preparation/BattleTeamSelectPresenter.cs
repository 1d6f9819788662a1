/*
 * Connects the buttons around the team to the shared team and state models. Windows for boost
 * items and effects answer by message, and the answer is stored in the state model before the
 * icons are redrawn. The battle button settles unsaved teams, saves the current one and publishes
 * the end of the quest event, which lets ProgressQuest go on. The back button leads to the support
 * list if a support can be chosen, otherwise out of the quest.
 */
using Quillfen.Game.Quest;
using Quillfen.Game.Quest.BoostItem;
using Quillfen.Game.Quest.QuestEffect;

namespace Quillfen.Game.TeamEdit;

/// <summary>The buttons around a quest's team: boost items, effects, details, the way back and the start of the battle.</summary>
public class BattleTeamSelectPresenter : Component
{
    [Fill] public Button BoostItemButton { get; set; } = null!;
    [Fill] public Button QuestEffectButton { get; set; } = null!;
    [Fill] public Button BackButton { get; set; } = null!;
    [Fill] public Button BattleButton { get; set; } = null!;
    [Fill] public Button QuestDetailButton { get; set; } = null!;

    /// <summary>
    /// Both are null until Initialization, which is why the frame update checks for null before it
    /// asks for the team.
    /// </summary>
    protected TeamIndexerModel TeamIndexerModel { get; set; } = null!;
    protected TeamEditStateModel TeamEditStateModel { get; set; } = null!;

    public void Initialization(TeamIndexerModel indexerModel, TeamEditStateModel stateModel, QuestMaster master)
    {
        (TeamIndexerModel, TeamEditStateModel) = (indexerModel, stateModel);
        Subscribe(master);
    }

    /// <summary>
    /// Also passes the support's position in the team shown at this moment, so a call after paging
    /// uses the other team's position.
    /// </summary>
    public void OpenSupportSelectWindow() => WindowMessage.CreateBattleSupportSelectWindow(
        SceneName, TeamEditStateModel.QuestEvent?.Supports, TeamIndexerModel.GetNowTeam().SupportPosition,
        TeamEditStateModel.QuestEvent?.QuestBonusBases ?? [], TeamEditStateModel.GetSupportBannerAddress(),
        TeamEditStateModel.QuestEvent?.BattleConditionSkillBonus).Publish();

    public void OpenBoostItemUseWindow(int questId) =>
        WindowMessage.CreateUseBoostItemWindow(SceneName, questId, TeamEditStateModel.BoostItems ?? []).Publish();

    public void OpenQuestEffectUseWindow(int questId, List<int> nowSelectIds) =>
        WindowMessage.CreateQuestEffectWindow(SceneName, questId, nowSelectIds).Publish();

    /// <summary>
    /// ConnectBack comes last because it opens the support list or lowers the overlay, and by then
    /// the other buttons are ready.
    /// </summary>
    protected virtual void Subscribe(QuestMaster quest)
    {
        BattleButton.OnTap(this, OnClickBattleButton);
        QuestDetailButton.OnTap(this, () => OpenQuestDetailWindow(quest.QuestId));
        ConnectBoostItems(quest);
        ConnectEffects(quest);
        ConnectBack(quest);
    }

    /// <summary>
    /// The overlay stays up from the tap until the next scene, apart from a request that is given
    /// up.
    /// </summary>
    protected virtual async Task OnClickBattleButton()
    {
        var team = TeamIndexerModel.GetNowTeam();
        LoadingOverlay.RaiseForScene(withTips: true);
        // Only a user team passes its saved id; other types pass null. On false the event isn't
        // ended and the player stays here.
        if (!await TeamRequests.Instance.SendOrDropUnsaved(team.TeamType == TeamType.UserTeam ? team.SavedTeamId : null).EndWith(this))
        {
            return;
        }

        // The team is only remembered for the next run, so this one can do without.
        await team.Save(TeamEditSaveTiming.StartQuest, QuestManager.Instance.QuestId).IgnoreCancel().EndWith(this);

        // Giving that request up has lowered the overlay.
        LoadingOverlay.RaiseForScene(withTips: true);
        // ProgressQuest waits for this message, then reports the result to the server and takes
        // the next event.
        Messenger.Publish(new QuestSceneEndMessage(true, new TeamEditEventResult(team, TeamEditStateModel)));
        // The borrowed hero leaves the team only once the result has been built with it.
        team.RemoveSupport();
    }

    /// <summary>
    /// Retires on the server too. Passing true for gameOver keeps the friend request from being
    /// offered on the way out.
    /// </summary>
    protected virtual Task Back() => QuestManager.Instance.BackToQuestSelect(gameOver: true);

    protected virtual void OpenQuestDetailWindow(int questId) => WindowMessage.CreateQuestDetailWindow(SceneName, questId).Publish();

    // Teams don't report their changes.
    protected override void OnFrame() => BattleButton.Interactable = TeamIndexerModel?.GetNowTeam().GetWithoutSupportTeamCount > 0;

    private void ConnectBoostItems(QuestMaster quest)
    {
        BoostItemButton.Object.ActiveSelf = quest.BoostItems.Count > 0;
        if (quest.BoostItems.Count == 0)
        {
            return;
        }

        // Drawn before the counts are cut, so that the player sees which remembered item has run short.
        var icons = BoostItemButton.Object.Get<BoostItemButtonPresenter>();
        // The button may carry no icon presenter; the choice still works then, only without icons.
        icons?.Initialization(quest.QuestId, TeamEditStateModel.BoostItems ?? []);
        TeamEditStateModel.CorrectBoostItems();

        BoostItemButton.OnTap(this, () => OpenBoostItemUseWindow(quest.QuestId));
        // The subscription ends with this component, so a later scene's choice can't reach an old
        // model.
        Messenger.Receive<BoostItemSetMessage>().Subscribe(chosen =>
        {
            TeamEditStateModel.BoostItems = chosen.Settings;
            icons?.Redraw(chosen.Settings);
        }).AddTo(this);
    }

    private void ConnectEffects(QuestMaster quest)
    {
        QuestEffectButton.Object.ActiveSelf = quest.GetEffects().Count > 0;
        if (quest.GetEffects().Count == 0)
        {
            return;
        }

        var icons = QuestEffectButton.Object.Get<QuestEffectButtonPresenter>();
        icons?.Initialization(quest.QuestId, TeamEditStateModel.QuestEffectSkillIds ?? []);

        // The ids are read at the tap, not now, so the window reopens with the latest choice.
        QuestEffectButton.OnTap(this, () => OpenQuestEffectUseWindow(quest.QuestId, TeamEditStateModel.QuestEffectSkillIds ?? []));
        Messenger.Receive<QuestEffectSetMessage>().Subscribe(chosen =>
        {
            TeamEditStateModel.QuestEffectSkillIds = chosen.SkillId;
            icons?.Redraw(chosen.SkillId);
        }).AddTo(this);
    }

    private void ConnectBack(QuestMaster quest)
    {
        if (TeamEditStateModel.CanSelectSupport())
        {
            // The list lowers the overlay when it is ready.
            OpenSupportSelectWindow();
            // Back returns to the choice of support here, not out of the quest.
            BackButton.OnTap(this, OpenSupportSelectWindow);
            return;
        }

        // A quest that can't be retired from hides the button until its first clear: CanNotRetire
        // true and not cleared gives false, the same quest once cleared gives true.
        BackButton.Object.ActiveSelf = !quest.CanNotRetire || UserQuestLog.IsClearedQuest(quest.QuestId);
        BackButton.OnTap(this, Back);
        // No support list opens on this path, so the overlay is lowered here.
        LoadingOverlay.Lower();
    }
}
