using Quillfen.Game.Cards;
using Quillfen.Game.Quest.Bonus;
using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Data;

// What opens when the player taps the slot.
public abstract partial class TeamPositionInfoBase
{
    public virtual void SelectHero(string sceneName, UserTeam nowTeam, TeamEditStateModel? stateModel) =>
        Messenger.Publish(WindowMessage.CreateTeamCardSelectWindow(
            sceneName, PositionId, nowTeam, GetRewardBonuses(stateModel), CreateHeroOption(stateModel)));

    public virtual void SelectSidekick(string sceneName, UserTeam nowTeam, TeamEditStateModel? stateModel)
    {
        var option = new SidekickSelectorOption
        {
            BattleConditionSkillBonus = stateModel?.QuestEvent?.BattleConditionSkillBonus,
        };
        Messenger.Publish(WindowMessage.CreateTeamSidekickSelectWindow(
            sceneName, PositionId, nowTeam, GetRewardBonuses(stateModel), option));
    }

    public virtual void SelectEquipSkill(
        string sceneName,
        int heroId,
        int sidekickId,
        int positionId,
        List<int> nowEquippedSkillIds,
        TeamEditStateModel? stateModel) =>
        Messenger.Publish(WindowMessage.CreateHeroEquipSkillWindow(
            sceneName, positionId, heroId, sidekickId, nowEquippedSkillIds));

    protected virtual HeroSelectorOption CreateHeroOption(TeamEditStateModel? stateModel) =>
        new() { BattleConditionSkillBonus = stateModel?.QuestEvent?.BattleConditionSkillBonus };

    /// <summary>The bonuses of the quest, or of the running events when there is no quest.</summary>
    protected static List<QuestBonusRewardBase> GetRewardBonuses(TeamEditStateModel? stateModel) =>
        stateModel?.QuestEvent is { } questEvent
            ? [.. (questEvent.QuestBonusBases ?? []).OfType<QuestBonusRewardBase>()]
            : EventMaster.GetInSessionQuestBonuses();
}
