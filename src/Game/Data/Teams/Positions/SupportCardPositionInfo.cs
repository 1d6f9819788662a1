/*
 * Keeps the borrowed cards themselves in fields instead of storing their ids. SetCards fills these
 * fields; until it has run, also after loading, the getters return null and the equipment list is
 * empty. Requests to change equipment, break up the slot or remove a card are ignored, so the
 * support stays until SetCards replaces it. A tap on the hero or on the sidekick opens the same
 * support window.
 */
using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Data;

/// <summary>The slot of a support hero from another player. The support cards are not serialised.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public class SupportCardPositionInfo : TeamPositionInfoBase
{
    /// <summary>
    /// Unlike in the base class, SetCards replaces this even with null, so passing no hero empties
    /// the slot.
    /// </summary>
    private SupportHeroCard? _supportHero;
    private SupportSidekickCard? _supportSidekick;

    public SupportCardPositionInfo() => PositionType = PositionType.Support;

    public SupportCardPositionInfo(int positionId) : this() => PositionId = positionId;

    /// <exception cref="InvalidCastException">A card isn't a support card.</exception>
    public override TeamPositionInfoBase SetCards(
        UserHeroCard? hero,
        UserSidekickCard? sidekick,
        int fanValue,
        bool useSkillSealEffect,
        List<SkillMaster?>? equipmentSkill)
    {
        (_supportHero, _supportSidekick) = ((SupportHeroCard?)hero, (SupportSidekickCard?)sidekick);
        // The skill ids stored here don't feed GetEquipmentSkills, which reads the hero's own
        // equipment.
        SetUse(fanValue, useSkillSealEffect, equipmentSkill);
        return this;
    }

    public override UserHeroCard? GetHeroCard() => _supportHero;

    public override UserSidekickCard? GetSidekickCard() => _supportSidekick;

    public override List<SkillMaster?>? GetEquipmentSkills() => [.. _supportHero?.EquipmentSkills ?? []];

    public override void SetEquipmentSkill(int slotId, int skillId)
    {
    }

    /// <summary>A borrowed hero brings its own or none; for a guest the quest has a rule.</summary>
    public override bool AllowsAnySidekick(UserTeam team) => Constraint is not null && base.AllowsAnySidekick(team);

    public override void SelectHero(string sceneName, UserTeam nowTeam, TeamEditStateModel? stateModel) =>
        SelectSupport(sceneName, nowTeam, stateModel);

    public override void SelectSidekick(string sceneName, UserTeam nowTeam, TeamEditStateModel? stateModel) =>
        SelectSupport(sceneName, nowTeam, stateModel);

    public override void Breakup(bool sidekickOnly)
    {
    }

    public override void Remove(CardType cardType)
    {
    }

    private static void SelectSupport(string sceneName, UserTeam nowTeam, TeamEditStateModel? stateModel)
    {
        // The candidates and bonuses come from the quest, so a tap outside one does nothing.
        if (stateModel?.QuestEvent is not { } questEvent)
        {
            return;
        }

        WindowMessage.CreateBattleSupportSelectWindow(
            sceneName, questEvent.Supports, nowTeam.SupportPosition, questEvent.QuestBonusBases, "",
            questEvent.BattleConditionSkillBonus).Publish();
    }
}
