namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>A status that tells how much of a hit is thrown back. It is not among the classes that data can name.</summary>
public sealed class Reflect : EffectDecorator
{
    public int GetReflectDamage(int damage) =>
        CheckTrigger() ? MathUtility.FloorToIntWithTolerance(((Properties)Property).ReflectMult / 100f * damage) : 0;

    protected override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.OnTurnEnd;

    public sealed class Properties
    {
        /// <summary>The share of the damage in percent.</summary>
        [JsonProperty("mult")] public int ReflectMult { get; init; }
    }
}
