using System.Runtime.CompilerServices;

namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>
/// Creates effects from the skills' master data. Their classes are listed in <see cref="EffectClasses"/>.
/// </summary>
public static class SkillEffectBaseFactory
{
    // Caches one definition per skill entry. Weak keys release it together with the entry's table.
    private static readonly ConditionalWeakTable<SkillEffectTiming, Definition> Definitions = [];

    /// <summary>
    /// The skill's effects in its order. Entries without a record or without a known class are left out.
    /// </summary>
    public static IEnumerable<SkillEffectEntity> CreateSkillEffects(
        SkillMaster skill, BattleCharacter? invoker, IReadOnlyCollection<int>? achievedSkillEntryIds) =>
        skill.GetSkillEffectTiming(achievedSkillEntryIds)
            .Select(timing => CreateSkillEffectBase(timing, invoker))
            .OfType<SkillEffectEntity>();

    /// <summary>None when the entry has no record or no known class.</summary>
    public static SkillEffectEntity? CreateSkillEffectBase(SkillEffectTiming timing, BattleCharacter? invoker) =>
        Definitions.GetValue(timing, Define).Effect is { } definition
            ? new(definition.CreateEffect(invoker?.BattleId ?? 0), timing.Trigger)
            : null;

    private static Definition Define(SkillEffectTiming timing)
    {
        var record = timing.GetSkill()?.SkillEffectJSON;
        var links = record?.Effects.Select(CreateLink).OfType<EffectLink>().ToArray();
        if (links is not { Length: > 0 })
        {
            return new(null);
        }

        return new(new EffectDefinition
        {
            Record = record!,
            Links = links,
            Target = timing.Target,
            SequenceGroupId = timing.SequenceGroupId,
            ProbGroupId = timing.ProbGroupId,
            RandomGroupId = timing.RandomGroupId,
            Prob = (int)timing.Prob,
            IconFileName = record!.Filename,
            Triggers = record.Trigger is { } triggers ? EffectTriggerFactory.CreateEffectTriggers(triggers) : [],
        });
    }

    private static EffectLink? CreateLink(EffectsClassJsonBase entry)
    {
        if (EffectClasses.Find(entry.ClassName) is { } found)
        {
            return found.CreateLink(entry.Parameter);
        }

        Log.Error("Unknown SkillEffectBase class. class = {0}", entry.ClassName);
        return null;
    }

    private sealed record Definition(EffectDefinition? Effect);
}
