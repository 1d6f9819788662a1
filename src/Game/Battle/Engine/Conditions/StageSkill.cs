using Quillfen.Game.Character;

namespace Quillfen.Game.Battle;

/// <summary>The skills that a stage sends by itself, so that they outlast every hero and reach those who enter later.</summary>
public static class StageSkill
{
    /// <summary>The condition on which a battle's event sends a skill of this timing; null when it can't.</summary>
    public static JObject? FindMoment(SkillTiming timing) => timing switch
    {
        SkillTiming.BattleStart => new() { ["class"] = "CharacterAppearanceCondition" },
        SkillTiming.TurnEnd => new() { ["class"] = nameof(StateStartCondition), ["state"] = nameof(TurnEndState) },
        _ => null,
    };
}
