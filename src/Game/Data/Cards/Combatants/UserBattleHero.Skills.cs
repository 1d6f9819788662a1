/*
 * Derives a battle hero's total stats and its skill lists from the JSON-filled data. The stats are
 * summed anew on each read, whereas skill IDs are turned into rows on the first read and kept, so
 * the ID lists and Sidekick must be set before that. Skills joins the rows of hero and sidekick;
 * equipment and passive skills stay in lists of their own.
 */
using Quillfen.Game.Data.Parameter;
using Quillfen.Game.Event.Roguelike;

namespace Quillfen.Game.Data;

// The stats and skills with which the combatant enters the battle. The lists are built once.
public partial class UserBattleHero
{
    private IReadOnlyList<SkillMaster?>? _heroSkills;
    private IReadOnlyList<SkillMaster?>? _sidekickSkills;
    private IReadOnlyList<SkillMaster>? _skills;
    private IReadOnlyList<SkillMaster>? _equipmentSkills;
    private IReadOnlyList<SkillMaster>? _passiveSkills;

    /// <summary>
    /// The seal modifier gets only the hero's own HP; the rest is added unscaled. A modified HP of
    /// 1000, with 50 from the item, 30 from the weapon, 20 from the bonus and 200 + 10 from the
    /// sidekick, makes 1310.
    /// </summary>
    public int HP =>
        HeroCardSealModifier.GetModifiedHp(SealLv, Parameter.HP)
        + ItemEffect.HpUp + ParallelWeaponData.HpUp + BonusAdjust.HpUp
        + (Sidekick is null ? 0 : Sidekick.Parameter.HP + Sidekick.BonusAdjust.HpUp);

    public int Attack =>
        HeroCardSealModifier.GetModifiedAttack(SealLv, Parameter.Attack)
        + ItemEffect.AttackUp + ParallelWeaponData.AttackUp + BonusAdjust.AttackUp
        + (Sidekick is null ? 0 : Sidekick.Parameter.Attack + Sidekick.BonusAdjust.AttackUp);

    /// <summary>
    /// Seal, item, weapon and bonus don't count here, unlike in HP and Attack.
    /// </summary>
    public int Agility => Parameter.Agility + (Sidekick?.Parameter.Agility ?? 0);

    public int AddView => Parameter.AddView + (Sidekick?.Parameter.AddView ?? 0);

    public IReadOnlyList<SkillMaster?> HeroSkills => _heroSkills ??= SkillIds.FindRows(SkillMaster.Find);

    /// <summary>Null without a sidekick.</summary>
    public IReadOnlyList<SkillMaster?>? SidekickSkills =>
        Sidekick is null ? null : _sidekickSkills ??= Sidekick.SkillIds.FindRows(SkillMaster.Find);

    /// <summary>The existing skills of the hero, then those of its sidekick.</summary>
    public IReadOnlyList<SkillMaster> Skills =>
        _skills ??= [.. HeroSkills.Concat(SidekickSkills ?? []).OfType<SkillMaster>()];

    /// <summary>Null for a combatant without equipment.</summary>
    public IReadOnlyList<SkillMaster>? EquipmentSkills =>
        EquipmentSkillIds is null
            ? null
            : _equipmentSkills ??= [.. EquipmentSkillIds.Select(FindEquipmentSkill).OfType<SkillMaster>()];

    public IReadOnlyList<SkillMaster>? PassiveSkills =>
        PassiveSkillIds is null ? null : _passiveSkills ??= PassiveSkillIds.FindExistingRows(SkillMaster.Find);

    public List<int> AchievedSkillEntityIds => SkillUpgradeStatus.AchievedSkillEntryIds;

    /// <summary>
    /// The index pairs a skill with its flag in EquipIsNormal. A skill without a flag counts as
    /// normal: with flags [true, false] and three skills, only the second is looked up in
    /// UnexploredSupportSkillMaster.
    /// </summary>
    private SkillMaster? FindEquipmentSkill(int skillId, int index) =>
        index < EquipIsNormal?.Count && !EquipIsNormal[index]
            ? UnexploredSupportSkillMaster.Find(skillId)
            : SkillMaster.Find(skillId);
}
