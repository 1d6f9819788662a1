namespace Quillfen.Game.Character;

/// <summary>A card's skill with the skill-tree entries that the card has unlocked.</summary>
public sealed class SkillInfo(int skillId, List<int>? achievedIds)
{
    private SkillMaster? _master;

    public int SkillId { get; } = skillId;

    /// <summary>Defaults to entry 0, which every card has.</summary>
    public List<int> AchievedIds { get; } = achievedIds ?? [0];

    public SkillMaster? GetMaster() => _master ??= SkillMaster.Find(SkillId);

    public List<SkillEffectTiming> GetSkillEffectTiming() => GetMaster()?.GetSkillEffectTiming(AchievedIds) ?? [];
}
