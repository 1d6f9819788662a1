namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>One class of an effect's chain with its parameters.</summary>
public sealed record EffectLink(EffectClass Class, object Property, object? InheritanceProperty)
{
    internal SkillEffectBase CreateEffect(EffectDefinition definition, SkillEffectBase? inner, EffectLife life)
    {
        var effect = Class.Create();
        effect.Begin(definition, this, inner, life);
        return effect;
    }
}
