using Quillfen.Game.Battle.SkillEffect;

namespace Quillfen.Game.Battle;

/// <summary>The effects of an active skill that land with one hit.</summary>
internal sealed class EffectGroup(int sequenceGroupId)
{
    public int SequenceGroupId { get; } = sequenceGroupId;

    public List<SkillEffectBase> Effects { get; } = [];
}

internal static class EffectGroupExtension
{
    /// <summary>Adds the effect to the group of its hit, appending a new group if there is none yet.</summary>
    public static void AddEffect(this List<EffectGroup> groups, SkillEffectBase effect)
    {
        var id = effect.Definition.SequenceGroupId;
        var group = groups.Find(other => other.SequenceGroupId == id);
        if (group == null)
        {
            groups.Add(group = new EffectGroup(id));
        }

        group.Effects.Add(effect);
    }
}
