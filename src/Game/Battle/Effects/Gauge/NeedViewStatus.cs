using Quillfen.Game.Data.Parameter;

namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Changes what the skills of its holder cost, for a number of skills.</summary>
public abstract class NeedViewStatus(EffectValueType valueType) : StatusEffect
{
    protected Properties Prop => (Properties)Property;

    protected sealed override StatusQuestion Answers => StatusQuestion.SkillNeedView;

    public sealed override ParameterModifyNode? CreateParameterModifyNode() => CreateNode(Prop.SkillId);

    protected sealed override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.BeforeSkill;

    protected SkillNeedViewParameterModifyNode CreateNode(int skillId) =>
        new(ParameterType, valueType, Prop.Value, skillId);

    /// <summary>Adds a modifier for each of the holder's skills that deals no damage.</summary>
    protected void AddForSkillsWithoutDamage(StatusQuery query)
    {
        foreach (var skill in Receiver!.Skill.Skills)
        {
            if (!skill.HasDamage)
            {
                query.Add(CreateNode(skill.SkillId));
            }
        }
    }

    public sealed class Properties
    {
        /// <summary>Percent of the cost, or what is added to it.</summary>
        [JsonProperty("value")] public int Value { get; init; }

        /// <summary>The skill; 0 for all.</summary>
        [JsonProperty("skillId")] public int SkillId { get; init; }
    }
}

/// <summary>Changes the cost by a percentage.</summary>
public class NeedViewChange() : NeedViewStatus(EffectValueType.Percent);

/// <summary>Changes the cost by a fixed amount.</summary>
public class NeedViewValueChange() : NeedViewStatus(EffectValueType.FixedValue);

public sealed class NotDamageSkillNeedViewChange : NeedViewChange
{
    protected override void Answer(StatusQuery query) => AddForSkillsWithoutDamage(query);
}

public sealed class NotDamageSkillNeedViewValueChange : NeedViewValueChange
{
    protected override void Answer(StatusQuery query) => AddForSkillsWithoutDamage(query);
}

/// <summary>Among instances of the same status only the largest change counts, up or down.</summary>
public sealed class HighestNeedViewValueChange : NeedViewValueChange
{
    protected override void Answer(StatusQuery query)
    {
        if (HighestOnly.IsCounted(this, static status => status.Prop.Value, isBig: Prop.Value >= 0))
        {
            base.Answer(query);
        }
    }
}
