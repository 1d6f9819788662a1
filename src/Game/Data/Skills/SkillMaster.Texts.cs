using System.Text;

namespace Quillfen.Game.Data;

// The skill's description: its own text, followed by those of the effects that apply.
public partial class SkillMaster
{
    public virtual string GetDescription(IReadOnlyCollection<int>? achievedSkillEntryIds) =>
        GetOrangeTextDescription([], achievedSkillEntryIds);

    /// <summary>A description composed from the effects' numbers. Empty, since the tables hold written ones.</summary>
    public virtual string CreateDescription(IReadOnlyCollection<int>? achievedSkillEntryIds) =>
        new SkillDescriptionFactory().CreateSkillDescription(GetSkillEffectTiming(achievedSkillEntryIds ?? []));

    /// <summary>The description, with the texts added by the given skill-tree entries highlighted in orange.</summary>
    public virtual string GetOrangeTextDescription(
        IReadOnlyCollection<int> conditionIds, IReadOnlyCollection<int>? achievedSkillEntryIds)
    {
        var text = new StringBuilder(Description);
        foreach (var effect in GetSkillEffectTiming(achievedSkillEntryIds))
        {
            if (conditionIds.Contains(effect.ConditionEntryId))
            {
                text.Append("<color=orange>").Append(effect.OverrideDescription).Append("</color>");
            }
            else
            {
                text.Append(effect.OverrideDescription);
            }
        }

        return text.ToString();
    }
}
