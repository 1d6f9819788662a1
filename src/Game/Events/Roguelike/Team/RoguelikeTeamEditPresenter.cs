/*
 * Sets up the screen around a run's team and starts its battle. Initialization stores the models,
 * fills the skill row and its button, then has Subscribe choose what is visible and connect the
 * taps. With a battle event, the battle button saves the team, asks the server for the battle and
 * enters it; without one, only the team, the skills and the way back remain.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Quest;
using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Event.Roguelike;

/// <summary>What lies around a run's team: the support skills, the way back and, before a battle, its details and its start.</summary>
public sealed class RoguelikeTeamEditPresenter : BattleTeamSelectPresenter
{
    [Fill] public RoguelikeSupportSkillIconView SkillIconView { get; set; } = null!;
    [Fill] public RoguelikeSkillDetailButton DetailButton { get; set; } = null!;
    [Fill] public Text QuestName { get; set; } = null!;
    [Fill] public Text QuestSubName { get; set; } = null!;

    /// <param name="battleEvent">Null when the team was opened from the map's menu.</param>
    public void Initialization(TeamIndexerModel indexerModel, TeamEditStateModel stateModel, RogueBattleEvent? battleEvent,
        RogueSaveData saveData)
    {
        (TeamIndexerModel, TeamEditStateModel) = (indexerModel, stateModel);
        // The icons let touches through, and the full list is reached by DetailButton, which gets
        // the same ids.
        SkillIconView.Initialization(saveData.ObserverSkillIds, canTouch: false);
        DetailButton.SetSkillIds(saveData.ObserverSkillIds);
        Subscribe(battleEvent, saveData);
    }

    /// <summary>
    /// Closes the screen without saving the team here.
    /// </summary>
    protected override Task Back()
    {
        WindowMessage.CreateDestroyWindowMessage(SceneName).Publish();
        return Task.CompletedTask;
    }

    private void Subscribe(RogueBattleEvent? battleEvent, RogueSaveData saveData)
    {
        // Neither button is offered in a run, with or without a battle.
        BoostItemButton.Object.ActiveSelf = QuestEffectButton.Object.ActiveSelf = false;
        BattleButton.Object.ActiveSelf = QuestDetailButton.Object.ActiveSelf = battleEvent is not null;
        BackButton.OnTap(this, Back);
        ConfirmUseBeforeTeamPopup.AskOnce(SceneName, TeamEditStateModel);
        // The battle's names and taps need the event, so they are set only where the two buttons
        // above were made visible.
        if (battleEvent is not null)
        {
            (QuestName.Value, QuestSubName.Value) = (battleEvent.QuestName, battleEvent.GetEventName());
            BattleButton.OnTap(this, () => OnClickBattleButton(battleEvent, saveData));
            QuestDetailButton.OnTap(this, () => OpenQuestDetailWindow(battleEvent, saveData));
        }
    }

    /// <summary>The server fights with the team that it holds, and an earlier save may have been given up.</summary>
    private async Task OnClickBattleButton(RogueBattleEvent battleEvent, RogueSaveData saveData)
    {
        // Disposed when the method is left, also by an exception, so a failed start doesn't leave
        // the screen covered.
        using var overlay = LoadingOverlay.Raise(withTips: true);
        // Awaited before the battle is requested: otherwise the server could still start it with
        // the previous team.
        await TeamIndexerModel.GetNowTeam().Save(TeamEditSaveTiming.StartQuest).EndWith(this);
        // Set after the save but before the request. If the answer is lost, the server may have
        // begun the battle all the same, and the mark stays to say that the local progress can't
        // be relied on. A failed save never gets this far and leaves it unset.
        saveData.IsProgressInDoubt = true;
        var battle = await RoguelikeAPIConnector.StartBattleEvent(RoguelikeIds.Unexplored, saveData.NowNodeId, battleEvent).EndWith(this)
            ?? throw new InvalidDataException("The server sent no battle");
        // Raised while the first overlay is still up, so no gap shows between this method's end
        // and the scene change.
        LoadingOverlay.RaiseForScene(withTips: true);
        battle.StartEvent(new QuestSceneController());
    }

    private void OpenQuestDetailWindow(RogueBattleEvent battleEvent, RogueSaveData saveData) =>
        RogueWindowMessage.CreateRoguelikeBattleDetailWindow(SceneName, saveData, battleEvent).Publish();
}
