using Quillfen.Game.Cards;
using Quillfen.Game.Quest.Bonus;
using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Data;

// What opens when the player taps the slot, and what may be chosen for it.
public abstract partial class TeamPositionInfoBase
{
    public virtual void SelectHero(string sceneName, UserTeam nowTeam, TeamEditStateModel? stateModel) =>
        WindowMessage.CreateTeamCardSelectWindow(
            sceneName, PositionId, nowTeam, GetRewardBonuses(stateModel), CreateHeroOption(stateModel)).Publish();

    public virtual void SelectSidekick(string sceneName, UserTeam nowTeam, TeamEditStateModel? stateModel)
    {
        var option = new SidekickSelectorOption
        {
            BattleConditionSkillBonus = stateModel?.QuestEvent?.BattleConditionSkillBonus,
        };
        WindowMessage.CreateTeamSidekickSelectWindow(
            sceneName, PositionId, nowTeam, GetRewardBonuses(stateModel), option).Publish();
    }

    public virtual void SelectEquipSkill(
        string sceneName,
        int heroId,
        int sidekickId,
        int positionId,
        List<int> nowEquippedSkillIds,
        TeamEditStateModel? stateModel)
    {
        var option = CreateHeroOption(stateModel);
        option.UseSeal = UseSealSkillEffect;
        WindowMessage.CreateHeroEquipSkillWindow(sceneName, positionId, heroId, sidekickId, nowEquippedSkillIds, option).Publish();
    }

    /// <summary>Whether the quest's rule for this slot lets the hero in.</summary>
    public virtual bool Allows(UserHeroCard hero, UserTeam team) => Constraint?.GetHeroCardFilter(team)?.Filtering(hero) != true;

    public bool AllowsSidekick(int cardId, UserTeam team) => Constraint?.SidekickCardFilter(team)?.Filtering(cardId) != true;

    /// <summary>False when the player can't give the hero of this slot a sidekick.</summary>
    public virtual bool AllowsAnySidekick(UserTeam team) =>
        Constraint is null || UserSidekickCard.GetAllValues().Any(card => AllowsSidekick(card.CardId, team));

    /// <summary>How the hero picker of the slot shows its cards.</summary>
    public virtual HeroSelectorOption CreateHeroOption(TeamEditStateModel? stateModel) =>
        new() { BattleConditionSkillBonus = stateModel?.QuestEvent?.BattleConditionSkillBonus };

    /// <summary>The bonuses of the quest, or of the running events when there is no quest.</summary>
    internal static List<QuestBonusRewardBase> GetRewardBonuses(TeamEditStateModel? stateModel) =>
        stateModel?.QuestEvent is { } questEvent
            ? [.. (questEvent.QuestBonusBases ?? []).OfType<QuestBonusRewardBase>()]
            : EventMaster.GetInSessionQuestBonuses();
}
