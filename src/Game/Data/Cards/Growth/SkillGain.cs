namespace Quillfen.Game.Data;

/// <summary>The skill that a step of growth brings: a new one, or a better form of one that is known.</summary>
/// <param name="Replaced">Null for a skill that is newly learned.</param>
public sealed record SkillGain(SkillMaster? Replaced, SkillMaster Skill)
{
    /// <summary>The first skill that a hero's higher rank has and the lower has not; null when there is none.</summary>
    public static SkillGain? OfRankUp(CardMaster before, CardMaster? after)
    {
        var (known, next) = (before.SkillIds ?? [], after?.SkillIds ?? []);
        var index = next.FindIndex(id => !known.Contains(id));
        return index < 0 ? null : Of(next.Count > known.Count ? null : before.Skills[index], after!.Skills[index]);
    }

    /// <summary>A sidekick's own skill at two ranks; null when its skills stay the same.</summary>
    public static SkillGain? OfRankUp(SidekickMaster? before, SidekickMaster? after) =>
        before is null || after is null || (before.SkillIds ?? []).SequenceEqual(after.SkillIds ?? [])
            ? null
            : Of(before.Skills.ElementAtOrDefault(0), after.Skills.ElementAtOrDefault(0));

    /// <summary>What a sidekick would teach the hero at a relation level, in place of what the hero has from it now.</summary>
    public static SkillGain? OfRelation(UserHeroCard hero, UserSidekickCard sidekick, int relation)
    {
        var taught = sidekick.Master?.EquipmentSkillIds ?? [];
        var held = hero.EquipableSkills?.FirstOrDefault(skill => skill is not null && taught.Contains(skill.SkillId));
        return Taught(held, sidekick.Master?.GetTaughtSkill(relation));
    }

    /// <summary>What a sidekick taught between two relation levels.</summary>
    public static SkillGain? OfRelation(UserSidekickCard sidekick, int before, int after) =>
        Taught(sidekick.Master?.GetTaughtSkill(before), sidekick.Master?.GetTaughtSkill(after));

    private static SkillGain? Taught(SkillMaster? held, SkillMaster? next) => held?.SkillId == next?.SkillId ? null : Of(held, next);

    private static SkillGain? Of(SkillMaster? replaced, SkillMaster? skill) => skill is null ? null : new(replaced, skill);
}
