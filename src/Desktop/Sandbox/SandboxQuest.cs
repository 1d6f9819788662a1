using Quillfen.Engine;
using Quillfen.Game.Battle;
using Quillfen.Game.Data;
using Quillfen.Game.Framework;
using Quillfen.Game.Quest;
using Quillfen.SceneManagement;

namespace Quillfen.Desktop;

/// <summary>
/// Opens the team step, the first story or the first battle of any quest, whether the player has reached that quest or not.
/// </summary>
/// <param name="beginQuest">Makes a quest the player's running one on the server.</param>
internal sealed class SandboxQuest(Func<int, Task> beginQuest)
{
    public const string BattleScene = "Main_QuestBattle", TeamScene = "Main_QuestTeamselect", StoryScene = "Main_QuestAdv";

    /// <summary>Ends when the battle has been set up and its start is being announced.</summary>
    public async Task OpenBattle(int questId, bool isAuto)
    {
        await BeginAt<BattleQuestEvent>(questId);
        BattleSaveData.Remove();
        BattleMode.Instance.SetAutoMode(isAuto);

        var before = BattleDataHolder.Instance;
        QuestManager.Instance.ResumeQuest(questId, nameof(SceneCategory.Add_Home));
        await Frames.Until(() => BattleDataHolder.Instance is var battle && battle != before
            && (battle.IsPrepared || battle.Failure is not null));
    }

    /// <summary>Ends when the team or the list of supports can be used.</summary>
    public Task OpenTeamStep(int questId) => OpenStep<TeamEditQuestEvent>(questId);

    /// <summary>Ends when the story begins.</summary>
    public Task OpenStory(int questId) => OpenStep<AdvQuestEvent>(questId);

    private async Task OpenStep<TStep>(int questId)
        where TStep : IQuestEvent
    {
        await BeginAt<TStep>(questId);
        LoadingOverlay.RaiseForScene();
        QuestManager.Instance.ResumeQuest(questId, nameof(SceneCategory.Add_Home));
        await Frames.Until(() => !LoadingOverlay.IsRaised);
    }

    private async Task BeginAt<TStep>(int questId)
        where TStep : IQuestEvent
    {
        await beginQuest(questId);
        await QuestAPIConnector.ReturnQuest(questId);
        for (var step = QuestAPIConnector.NextEvent; step is not TStep; step = QuestAPIConnector.NextEvent)
        {
            var result = step switch
            {
                null => throw new InvalidDataException($"The quest {questId} has no {typeof(TStep).Name}"),
                TeamEditQuestEvent choice => ChooseTeam(choice),
                _ => null,
            };
            await QuestAPIConnector.ProgressEvent(questId, result, forceLoad: false);
        }
    }

    /// <summary>Positions that the quest leaves for the player to fill take the first heroes that fit.</summary>
    private static TeamEditEventResult ChooseTeam(TeamEditQuestEvent step)
    {
        var team = step.GetInitialTeam();
        foreach (var slot in team.Positions.OfType<UserCardPositionInfo>().Where(slot => step.NotFillTeam && slot.GetHeroCard() is null))
        {
            var hero = UserHeroCard.GetAllValues().Find(hero => team.GetPosition(hero) == 0 && slot.Allows(hero, team));
            slot.SetCards(hero, null, TeamPositionInfoBase.OwnFanValue, useSkillSealEffect: true, []);
        }

        return new TeamEditEventResult(team, null);
    }
}
