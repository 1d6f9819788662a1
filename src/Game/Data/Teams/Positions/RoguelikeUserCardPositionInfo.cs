/*
 * Remembers for each equipped skill which of two tables its id belongs to, because the id list
 * alone doesn't say. SetCards takes the flags and the ids from the same list, and
 * GetEquipmentSkills reads both by slot index to find the skills again. The pickers open roguelike
 * windows with the save data of the state model.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.Event.Roguelike;
using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Data;

/// <summary>A slot of a roguelike team, where a hero can also equip roguelike skills.</summary>
public class RoguelikeUserCardPositionInfo : CardLevelFixedCardPositionInfo
{
    public RoguelikeUserCardPositionInfo()
    {
    }

    public RoguelikeUserCardPositionInfo(
        int positionId, RoguelikeUserCardSet constraint, int heroCardId = 0, int sidekickCardId = 0)
        : base(positionId, constraint, heroCardId, sidekickCardId) => PositionType = PositionType.RoguelikeUserCard;

    /// <summary>For each equipment slot: true (the default) for an ordinary skill, false for a roguelike skill.</summary>
    [JsonProperty("EquipIsNoraml")] public List<bool> EquipIsNormal { get; set; } = [];

    public override TeamPositionInfoBase SetCards(
        UserHeroCard? hero,
        UserSidekickCard? sidekick,
        int fanValue,
        bool useSkillSealEffect,
        List<SkillMaster?>? equipmentSkill)
    {
        if (equipmentSkill is not null)
        {
            // An empty slot counts as ordinary: an ordinary skill, a roguelike one and null give
            // true, false, true.
            EquipIsNormal = [.. equipmentSkill.Select(skill => skill is not UnexploredSupportSkillMaster)];
        }

        return base.SetCards(hero, sidekick, fanValue, useSkillSealEffect, equipmentSkill);
    }

    /// <summary>
    /// The count test tells a missing flag from a false one, as ElementAtOrDefault gives false for
    /// both. With flags [true, false] and three ids, slot 1 is looked up as roguelike, but slots 0
    /// and 2 as ordinary.
    /// </summary>
    public override List<SkillMaster?>? GetEquipmentSkills() =>
    [
        .. EquipSkillIds.Select((id, slot) =>
            EquipIsNormal.ElementAtOrDefault(slot) || slot >= EquipIsNormal.Count
                ? SkillMaster.Find(id)
                : UnexploredSupportSkillMaster.Find(id)),
    ];

    public override HeroSelectorOption CreateHeroOption(TeamEditStateModel? stateModel)
    {
        var option = base.CreateHeroOption(stateModel);
        option.LeastLevel = (Constraint as RoguelikeUserCardSet)?.LeastLevel ?? 0;
        return option;
    }

    public override void SelectHero(string sceneName, UserTeam nowTeam, TeamEditStateModel? stateModel) =>
        RogueWindowMessage.CreateRoguelikeTeamCardSelectWindow(
            sceneName, PositionId, nowTeam, GetRewardBonuses(stateModel), GetSaveData(stateModel),
            CreateHeroOption(stateModel)).Publish();

    public override void SelectSidekick(string sceneName, UserTeam nowTeam, TeamEditStateModel? stateModel) =>
        RogueWindowMessage.CreateRoguelikeTeamSidekickSelectWindow(
            sceneName, PositionId, nowTeam, GetRewardBonuses(stateModel), GetSaveData(stateModel)).Publish();

    /// <summary>
    /// A null model or one of another type throws here, so both pickers work only on a roguelike
    /// team screen.
    /// </summary>
    private static RogueSaveData GetSaveData(TeamEditStateModel? stateModel) =>
        ((RoguelikeTeamEditStateModel)stateModel!).SaveData;
}
