namespace Quillfen.Game.TeamEdit;

/// <summary>The categories by which lists are filtered for skills. Each effect record names its own.</summary>
public static class SkillFilter
{
    public enum SkillFilterEnum
    {
        None = 0,
        Damage = 1,
        Heal = 2,
        View = 3,
        DamageUp = 4,
        DamageDown = 5,
        SpdUp = 6,
        SpdDown = 7,
        SkillRateUp = 8,
        SkillInterference = 9,
        Combo = 10,
        DotDamage = 11,
        TargetChange = 12,
        Auto = 13,
    }

    public enum SidekickSkillType
    {
        None = 0,

        /// <summary>The sidekick's own skills.</summary>
        Sidekick = 1,

        /// <summary>The equipment skills that it teaches.</summary>
        Equip = 2,
    }

    public static SkillFilterEnum GetEnum(int id) => (SkillFilterEnum)id;

    public static SidekickSkillType GetSidekickSkillType(int id) => (SidekickSkillType)id;

    /// <summary>The text key of a category's name.</summary>
    public static string GetSkillFilterLabel(SkillFilterEnum filterEnum) => filterEnum != SkillFilterEnum.None && Enum.IsDefined(filterEnum)
        ? "SKILL_FILTER_" + filterEnum.ToString().ToUpperInvariant()
        : throw new ArgumentOutOfRangeException(nameof(filterEnum), filterEnum, null);

    public static string GetSkillFilterLabel(int id) => GetSkillFilterLabel(GetEnum(id));

    /// <summary>Whether one of the skills, with the given entries of the skill tree, has an effect of one of the categories.</summary>
    internal static bool HasAny(IEnumerable<SkillMaster?> skills, IReadOnlyCollection<int>? achievedEntryIds,
        List<SkillFilterEnum> categories)
    {
        foreach (var skill in skills)
        {
            foreach (var timing in skill?.GetSkillEffectTiming(achievedEntryIds) ?? [])
            {
                if (timing.GetSkill()?.SkillEffectJSON?.SkillFilters.Exists(id => categories.Contains(GetEnum(id))) == true)
                {
                    return true;
                }
            }
        }

        return false;
    }
}
