using Quillfen.Game.Character;

namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Adds to its holder's element multiplier for a number of skills.</summary>
public sealed class ElementMultAdd : StatusEffect
{
    public override int GetAddElementMult(BattleCharacter attack, BattleCharacter defence)
    {
        var properties = (Properties)Property;
        var inner = Inner?.GetAddElementMult(attack, defence) ?? 0;
        var isMet = CheckTrigger()
            && (!properties.IsAdvantage || ElementExtension.IsStrong(attack.GetElement(), defence.GetElement()));
        return isMet ? inner + properties.AddMult : inner;
    }

    protected override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.BeforeSkill;

    public sealed class Properties
    {
        /// <summary>In percent.</summary>
        [JsonProperty("value")] public int AddMult { get; init; }

        /// <summary>Whether it counts only against those who are weak against the holder.</summary>
        [JsonProperty("isAdvantage")] public bool IsAdvantage { get; init; }
    }
}
