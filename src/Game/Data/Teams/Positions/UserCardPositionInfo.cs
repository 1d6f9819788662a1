/*
 * Stores cards only as ids and looks them up again on each call, so a card that has ranked up
 * since is still found.
 */
namespace Quillfen.Game.Data;

/// <summary>A slot for the player's own cards.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public class UserCardPositionInfo : TeamPositionInfoBase
{
    public UserCardPositionInfo()
    {
    }

    public UserCardPositionInfo(int positionId, int heroCardId = 0, int sidekickCardId = 0) =>
        (PositionId, HeroCardId, SidekickCardId) = (positionId, heroCardId, sidekickCardId);

    public override UserHeroCard? GetHeroCard() => UserHeroCard.FindInAnyRank(HeroCardId);

    public override UserSidekickCard? GetSidekickCard() => UserSidekickCard.FindInAnyRank(SidekickCardId);

    public override List<SkillMaster?>? GetEquipmentSkills() => EquipSkillIds.FindRows(SkillMaster.Find);

    /// <summary>
    /// Slot 1 is index 0. The list must already reach that slot, or the indexer throws, as it does
    /// right after RemoveEquip.
    /// </summary>
    public override void SetEquipmentSkill(int slotId, int skillId) => EquipSkillIds[slotId - 1] = skillId;
}
