/*
 * Adds up the combatant's stats from the hero, its boosts and its sidekick, and turns lists of
 * skill ids into skill rows. The stats are summed again at each read, while each skill list is
 * kept after its first read. Skills joins HeroSkills and SidekickSkills and drops the null entries
 * that those two may hold.
 */
using Quillfen.Game.Data.Parameter;
using Quillfen.Game.Event.Roguelike;

namespace Quillfen.Game.Data;

// The stats and skills with which the combatant enters the battle. The lists are built once.
public partial class UserBattleHero
{
    /// <summary>
    /// Ids assigned after the first read don't change these lists.
    /// </summary>
    IReadOnlyList<SkillMaster?>? heroSkills;
    IReadOnlyList<SkillMaster?>? sidekickSkills;
    IReadOnlyList<SkillMaster>? skills;
    IReadOnlyList<SkillMaster>? equipmentSkills;
    IReadOnlyList<SkillMaster>? passiveSkills;

    /// <summary>
    /// The seal level modifies only the hero's own HP; the other terms are added afterwards,
    /// unscaled.
    /// </summary>
    public int HP =>
        HeroCardSealModifier.GetModifiedHp(SealLv, Parameter.HP)
        + ItemEffect.HpUp + ParallelWeaponData.HpUp + BonusAdjust.HpUp
        + (Sidekick is null ? 0 : Sidekick.Parameter.HP + Sidekick.BonusAdjust.HpUp);

    public int Attack =>
        HeroCardSealModifier.GetModifiedAttack(SealLv, Parameter.Attack)
        + ItemEffect.AttackUp + ParallelWeaponData.AttackUp + BonusAdjust.AttackUp
        + (Sidekick is null ? 0 : Sidekick.Parameter.Attack + Sidekick.BonusAdjust.AttackUp);

    public int Agility => Parameter.Agility + (Sidekick?.Parameter.Agility ?? 0);

    public int AddView => Parameter.AddView + (Sidekick?.Parameter.AddView ?? 0);

    public IReadOnlyList<SkillMaster?> HeroSkills => heroSkills ??= SkillIds.FindRows(SkillMaster.Find);

    /// <summary>Null without a sidekick.</summary>
    public IReadOnlyList<SkillMaster?>? SidekickSkills =>
        Sidekick is null ? null : sidekickSkills ??= Sidekick.SkillIds.FindRows(SkillMaster.Find);

    /// <summary>The existing skills of the hero, then those of its sidekick.</summary>
    public IReadOnlyList<SkillMaster> Skills =>
        skills ??= [.. HeroSkills.Concat(SidekickSkills ?? []).OfType<SkillMaster>()];

    /// <summary>Null for a combatant without equipment.</summary>
    public IReadOnlyList<SkillMaster>? EquipmentSkills =>
        EquipmentSkillIds is null
            ? null
            : equipmentSkills ??= [.. EquipmentSkillIds.Select(FindEquipmentSkill).OfType<SkillMaster>()];

    public IReadOnlyList<SkillMaster>? PassiveSkills =>
        PassiveSkillIds is null ? null : passiveSkills ??= PassiveSkillIds.FindExistingRows(SkillMaster.Find);

    public List<int> AchievedSkillEntityIds => SkillUpgradeStatus.AchievedSkillEntryIds;

    /// <summary>
    /// The index must be the position in EquipmentSkillIds, so null rows are dropped only after
    /// this lookup. With EquipIsNormal [true, false] and three ids, the second uses
    /// UnexploredSupportSkillMaster and the others SkillMaster. Without that list the comparison is
    /// false, so SkillMaster is used.
    /// </summary>
    SkillMaster? FindEquipmentSkill(int skillId, int index) =>
        index < EquipIsNormal?.Count && !EquipIsNormal[index]
            ? UnexploredSupportSkillMaster.Find(skillId)
            : SkillMaster.Find(skillId);
}
