using Quillfen.Game.Battle.SkillEffect;
using Quillfen.Game.Character;
using Quillfen.Game.Data.Parameter;

namespace Quillfen.Game.Battle;

/// <summary>A skill of one combatant in battle.</summary>
public sealed partial class BattleSkill
{
    /// <summary>System skills, such as waiting, have ids up to this one.</summary>
    public const int LastSystemSkillId = 99;

    private readonly SkillTimingEntity _timing;

    /// <param name="skillIndex">The index by which effects disable the skill.</param>
    public BattleSkill(
        SkillMaster skill, BattleCharacter invoker, int skillIndex, IReadOnlyCollection<int>? achievedSkillEntryIds)
    {
        Master = skill;
        SkillIndex = skillIndex;
        _timing = skill.TimingEntity;
        AchievedSkillEntryIds = achievedSkillEntryIds;
        NeedView = HeroCardSealModifier.GetModifiedView(
            invoker.BattleHero.SealLv, skill.GetUseView(achievedSkillEntryIds), skill.IsHeroSkill);
        Effects = [.. SkillEffectBaseFactory.CreateSkillEffects(skill, invoker, achievedSkillEntryIds)];
        CutinEntities = [.. skill.Cutin.Select(cutin => new CutinEntity(cutin))];
        HasRessurection = Effects.Exists(entity => entity.SkillEffectBase.HasClass<Ressurection>());
        HasDamage = Effects.Exists(entity => entity.SkillEffectBase.HasClass<Damage>());
        HasRandomGroups = Effects.Exists(entity => entity.SkillEffectBase.Definition.RandomGroupId != 0);
        IsActive = _timing.CanExec(SkillTiming.Active);
    }

    public SkillMaster Master { get; }

    public int SkillId => Master.SkillId;

    public int SkillIndex { get; }

    public Target Target => Master.Target;

    public string SkillName => Master.Name;

    public string FileName => Master.GetIconFilename();

    public string SubIconName => Master.SubResourceName;

    public string Description => Master.GetDescription(AchievedSkillEntryIds);

    public bool IsEquipSkill => Master.IsEquip;

    /// <summary>The base cost in View, before the owner's effects modify it.</summary>
    public int NeedView { get; }

    /// <summary>Templates: every use clones them for each receiver.</summary>
    public List<SkillEffectEntity> Effects { get; }

    public List<CutinEntity> CutinEntities { get; }

    /// <summary>True for an active skill, false for a passive.</summary>
    public bool IsActive { get; }

    /// <summary>Whether it is a character's skill rather than a system skill; only those add View and combo.</summary>
    public bool IsCharacterSkill => SkillId > LastSystemSkillId;

    /// <summary>Whether the skill can revive a dead combatant.</summary>
    public bool HasRessurection { get; }

    public bool HasDamage { get; }

    /// <summary>Whether some of the effects are picked at random.</summary>
    public bool HasRandomGroups { get; }

    public SkillTiming SkillTiming => _timing.SkillTiming;

    private IReadOnlyCollection<int>? AchievedSkillEntryIds { get; }

    public bool CanExec(SkillTiming moment, PassiveContext? context) => _timing.CanExec(moment, context);

    public int GetModifiedNeedView(BattleCharacter invoker) =>
        Math.Max(0, invoker.Data.GetSkillNeedView(NeedView, SkillId));

    /// <summary>A free skill is always usable; any other must be affordable and not disabled.</summary>
    public bool IsUsable(BattleCharacter invoker)
    {
        var need = GetModifiedNeedView(invoker);
        if (need >= 1 && invoker.Data.GetDontUseSkill(SkillIndex))
        {
            return false;
        }

        return BattleDataHolder.Instance.GetUsableView(invoker) >= need;
    }

    /// <summary>A cut-in of the skill.</summary>
    public sealed class CutinEntity(SkillCutin cutin)
    {
        /// <summary>The timeline's address.</summary>
        public string Address { get; } = cutin.CutinFilename;

        public CutinData? Data { get; } = cutin.Info;

        public IReadOnlyList<EffectTrigger> Triggers { get; } = cutin.Trigger ?? [];

        public bool CheckTrigger(BattleCharacter invoker, BattleCharacter? receiver) =>
            Triggers.CheckAll(invoker, receiver, null);
    }
}
