namespace Quillfen.Game.Character;

/// <summary>A skill as a card has it, with the skill-tree entries that the card has achieved.</summary>
public sealed class SkillInfo(int skillId, List<int>? achievedIds)
{
    private SkillMaster? _master;

    public int SkillId { get; } = skillId;

    /// <summary>Without a list, the one entry that every card has.</summary>
    public List<int> AchievedIds { get; } = achievedIds ?? [0];

    public SkillMaster? GetMaster() => _master ??= SkillMaster.Find(SkillId);

    public List<SkillEffectTiming> GetSkillEffectTiming() => GetMaster()?.GetSkillEffectTiming(AchievedIds) ?? [];
}
