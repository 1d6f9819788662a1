namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Disables its holder's skills, except free ones.</summary>
public sealed class Silence : StatusEffect
{
    protected override StatusQuestion Answers => StatusQuestion.DontUseSkill;

    protected override void Answer(StatusQuery query) => query.Flag |=
        ((Properties)Property).SkillIndex is { } index
            ? query.SkillIndex == index
            : query.SkillIndex is >= 0 and <= BattleCharacterSkill.SidekickSkillIndex;

    protected override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.OnTurnEnd;

    public sealed class Properties
    {
        /// <summary>The index of the disabled skill; null for all skills of the hero and its sidekick.</summary>
        [JsonProperty("index")] public int? SkillIndex { get; init; }
    }
}
