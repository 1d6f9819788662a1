/*
 * Answers null for hero, sidekick and equipment whatever ids are stored, and turns the pickers,
 * equipment changes and removal into no-ops, so a tap opens no window and callers must expect a
 * slot without a hero.
 */
using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Data;

/// <summary>A slot that must stay empty.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public class NoCardSetPositionInfo : TeamPositionInfoBase
{
    public NoCardSetPositionInfo() => PositionType = PositionType.NoCardSet;

    public NoCardSetPositionInfo(int positionId) : this() => PositionId = positionId;

    public override UserHeroCard? GetHeroCard() => null;

    public override UserSidekickCard? GetSidekickCard() => null;

    public override List<SkillMaster?>? GetEquipmentSkills() => null;

    public override void SetEquipmentSkill(int slotId, int skillId)
    {
    }

    public override void SelectHero(string sceneName, UserTeam nowTeam, TeamEditStateModel? stateModel)
    {
    }

    public override void SelectSidekick(string sceneName, UserTeam nowTeam, TeamEditStateModel? stateModel)
    {
    }

    public override void SelectEquipSkill(
        string sceneName,
        int heroId,
        int sidekickId,
        int positionId,
        List<int> nowEquippedSkillIds,
        TeamEditStateModel? stateModel)
    {
    }

    /// <summary>
    /// Clears both ids whatever sidekickOnly says, since neither card may stay here, and keeps the
    /// type so that a saved slot loads as this class again.
    /// </summary>
    public override void Breakup(bool sidekickOnly)
    {
        (HeroCardId, SidekickCardId) = (0, 0);
        PositionType = PositionType.NoCardSet;
    }

    public override void Remove(CardType cardType)
    {
    }
}
