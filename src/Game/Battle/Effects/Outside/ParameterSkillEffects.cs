using Quillfen.Game.Data.Parameter;

namespace Quillfen.Game.Character;

/// <summary>What a skill changes about a card's parameters outside battle too.</summary>
public abstract class ParameterSkillEffect(EffectsClassJsonBase effect) : SkillEffectJsonBase
{
    public EffectsClassJsonBase Effect { get; } = effect;

    public int GetValue() => (int?)Effect.Parameter?["value"] ?? 0;

    protected static ParameterModifier Add(
        ParameterModifier modifier, ParameterGroup group, EffectValueType valueType, float value)
    {
        modifier.AddModifyNode(new ParameterModifyNode(EffectParameterType.Persistence, valueType, value), group);
        return modifier;
    }
}

public sealed class ChangeAgi(EffectsClassJsonBase effect) : ParameterSkillEffect(effect)
{
    public override ParameterModifier GetStatus(ParameterModifier modifier) =>
        Add(modifier, ParameterGroup.Agility, EffectValueType.FixedValue, GetValue());
}

public sealed class ChangeSkillProve(EffectsClassJsonBase effect) : ParameterSkillEffect(effect)
{
    public override ParameterModifier GetStatus(ParameterModifier modifier) =>
        Add(modifier, ParameterGroup.SkillProb, EffectValueType.FixedValue, GetValue());
}

public sealed class MultipleAtk(EffectsClassJsonBase effect) : ParameterSkillEffect(effect)
{
    /// <summary>The only percentage that can have a fraction.</summary>
    public float GetValueAsFloat() => (float?)Effect.Parameter?["value"] ?? 0;

    public override ParameterModifier GetStatus(ParameterModifier modifier) =>
        Add(modifier, ParameterGroup.Attack, EffectValueType.Percent, GetValueAsFloat());
}

public sealed class MultipleHp(EffectsClassJsonBase effect) : ParameterSkillEffect(effect)
{
    public override ParameterModifier GetStatus(ParameterModifier modifier) =>
        Add(modifier, ParameterGroup.Hp, EffectValueType.Percent, GetValue());
}

public sealed class MultipleBaseView(EffectsClassJsonBase effect) : ParameterSkillEffect(effect)
{
    public override ParameterModifier GetStatus(ParameterModifier modifier) =>
        Add(modifier, ParameterGroup.View, EffectValueType.Percent, GetValue());
}

public sealed class ChangeBaseView(EffectsClassJsonBase effect) : ParameterSkillEffect(effect)
{
    public override ParameterModifier GetStatus(ParameterModifier modifier) =>
        Add(modifier, ParameterGroup.View, EffectValueType.FixedValue, GetValue());
}

public static class ParameterSkillEffectBaseFactory
{
    /// <summary>None for an effect that acts only in battle.</summary>
    public static ParameterSkillEffect? CreateParameterSkillEffect(EffectsClassJsonBase effect) =>
        effect.ClassName switch
        {
            "ChangeAgi" => new ChangeAgi(effect),
            "ChangeSkillProve" => new ChangeSkillProve(effect),
            "MultipleAttack" => new MultipleAtk(effect),
            "MultipleBaseView" => new MultipleBaseView(effect),
            "MultipleHp" => new MultipleHp(effect),
            "ChangeBaseView" => new ChangeBaseView(effect),
            _ => null,
        };
}
