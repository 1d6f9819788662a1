/*
 * Takes the hero and its equipment from the quest's constraint, so the hero passed to SetCards is
 * ignored and a tap on the hero does nothing. Only the sidekick can be open to the player:
 * CanChangeSidekick guards storing, picking and clearing its id alike. Without a SystemCardFixed
 * constraint the slot has no hero, an empty equipment list and a locked sidekick.
 */
using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Data;

/// <summary>A slot with a hero that the quest supplies.</summary>
public class SystemCardPositionInfo : SupportCardPositionInfo
{
    /// <summary>
    /// Runs after the base constructor, which has set Support, so the slot is saved under its own
    /// type.
    /// </summary>
    public SystemCardPositionInfo() => PositionType = PositionType.SystemCardFixed;

    public SystemCardPositionInfo(int positionId, SystemCardFixed constraint) : this() =>
        (PositionId, Constraint) = (positionId, constraint);

    private SystemCardFixed? Rule => Constraint as SystemCardFixed;

    private bool CanChangeSidekick => Rule is { UserSidekickEnable: true };

    /// <summary>Keeps the hero; stores the player's sidekick if the quest allows one.</summary>
    public override TeamPositionInfoBase SetCards(
        UserHeroCard? hero,
        UserSidekickCard? sidekick,
        int fanValue,
        bool useSkillSealEffect,
        List<SkillMaster?>? equipmentSkill)
    {
        if (CanChangeSidekick && sidekick is not null)
        {
            SidekickCardId = sidekick.CardId;
        }

        // The settings are stored even when the sidekick was refused.
        SetUse(fanValue, useSkillSealEffect, equipmentSkill);
        return this;
    }

    public override UserHeroCard? GetHeroCard() => Rule?.SystemCard;

    public override UserSidekickCard? GetSidekickCard() => Rule?.SystemCard?.SideKick;

    public override List<SkillMaster?>? GetEquipmentSkills() => [.. Rule?.SystemCard?.EquipmentSkills ?? []];

    public override void SelectHero(string sceneName, UserTeam nowTeam, TeamEditStateModel? stateModel)
    {
    }

    public override void SelectSidekick(string sceneName, UserTeam nowTeam, TeamEditStateModel? stateModel)
    {
        if (!CanChangeSidekick)
        {
            return;
        }

        WindowMessage.CreateTeamSidekickSelectWindow(
            sceneName, PositionId, nowTeam, GetRewardBonuses(stateModel), null).Publish();
    }

    public override void Breakup(bool sidekickOnly)
    {
        // sidekickOnly makes no difference, as the hero belongs to the quest.
        if (CanChangeSidekick)
        {
            SidekickCardId = 0;
        }
    }
}
