/*
 * Sets up quest preparation in two steps. Initialization builds the team and state models from the
 * quest event, then InternalStartProcessing fills in the quest's texts and the remembered boost
 * items and effects. Both models are finally handed to the team window and the buttons, which work
 * on the same instances, so a choice made in one is seen by the other.
 */
using Quillfen.Game.Quest;
using Quillfen.Game.Quest.BoostItem;
using Quillfen.Game.Quest.QuestEffect;

namespace Quillfen.Game.TeamEdit;

/// <summary>The scene in which the player prepares a quest. It makes the models that the team window and the buttons share.</summary>
public sealed class BattleTeamSceneStarter : QuestSceneBehaviour
{
    [Fill] public TeamEditWindow TeamEditWindow { get; set; } = null!;
    [Fill] public BattleTeamSelectPresenter SelectPresenter { get; set; } = null!;
    [Fill] public Text QuestName { get; set; } = null!;
    [Fill] public Text QuestSubName { get; set; } = null!;
    [Fill] public Text PaidOut { get; set; } = null!;

    public TeamIndexerModel TeamIndexerModel { get; private set; } = null!;
    public TeamEditStateModel TeamEditStateModel { get; private set; } = null!;

    protected override void Initialization()
    {
        // With another kind of event the models stay null and the scene never counts as
        // initialized here.
        if (QuestEvent is TeamEditQuestEvent step)
        {
            TeamIndexerModel = new TeamIndexerModel(step.GetInitialTeam());
            TeamEditStateModel = new TeamEditStateModel { QuestEvent = step };
            IsCompleteInitialization = true;
        }
    }

    protected override Task InternalStartProcessing()
    {
        // The manager gives 0 when no quest runs; an id without master data ends in the exception
        // below.
        var questId = QuestManager.Instance.QuestId;
        var quest = QuestMaster.Find(questId) ?? throw new InvalidOperationException($"There is no quest {questId} to prepare");
        (QuestName.Value, QuestSubName.Value, PaidOut.Object.ActiveSelf) = (quest.Name, quest.SubName, quest.IsPaidOut);

        // A contest's missions reward it in every round.
        PaidOut.Value = GameText.Get(quest.HasScoreAttackBattle ? "UI_QUEST_EXP_PAID_OUT" : "UI_QUEST_PAID_OUT");
        // Remembered items are loaded only for a quest that offers some.
        if (quest.BoostItems.Count > 0)
        {
            TeamEditStateModel.BoostItems = BoostItemSaveData.LoadSetting(questId);
        }

        // An update may have taken a remembered one away.
        TeamEditStateModel.QuestEffectSkillIds =
            [.. QuestEffectSaveData.LoadSetting(questId).Intersect(quest.QuestEffects.Select(effect => effect.SkillId))];
        // The remembered choices must be in the state model by now, because the presenter draws
        // its icons from them during its own initialization.
        TeamEditWindow.Initialization(TeamIndexerModel, TeamEditStateModel);
        SelectPresenter.Initialization(TeamIndexerModel, TeamEditStateModel, quest);
        return Task.CompletedTask;
    }
}
