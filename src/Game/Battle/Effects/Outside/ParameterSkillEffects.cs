/*
 * Turns a skill's effect data into modifiers of a card's parameters. The factory picks a subclass
 * by the effect's ClassName, and that subclass fixes the parameter group and whether the value is
 * a percentage or an amount. GetStatus then reads the value from the effect's JSON and adds it to
 * the caller's modifier as one node.
 */
using Quillfen.Game.Data.Parameter;

namespace Quillfen.Game.Character;

/// <summary>What a skill changes about a card's parameters outside battle too.</summary>
public abstract class ParameterSkillEffect(EffectsClassJsonBase effect, ParameterGroup group, EffectValueType valueType)
    : SkillEffectJsonBase
{
    public EffectsClassJsonBase Effect { get; } = effect;

    /// <summary>
    /// Without parameters or a "value" key this gives 0, so the node is still added, with 0 as its
    /// value.
    /// </summary>
    public int GetValue() => (int?)Effect.Parameter?["value"] ?? 0;

    /// <summary>
    /// Adds to the modifier passed in and returns that same instance, so calls can be chained;
    /// calling it twice on one modifier adds two nodes.
    /// </summary>
    public sealed override ParameterModifier GetStatus(ParameterModifier modifier)
    {
        modifier.AddModifyNode(new ParameterModifyNode(EffectParameterType.Persistence, valueType, NodeValue), group);
        return modifier;
    }

    protected virtual float NodeValue => GetValue();
}

public sealed class ChangeAgi(EffectsClassJsonBase effect)
    : ParameterSkillEffect(effect, ParameterGroup.Agility, EffectValueType.FixedValue);

public sealed class ChangeSkillProve(EffectsClassJsonBase effect)
    : ParameterSkillEffect(effect, ParameterGroup.SkillProb, EffectValueType.FixedValue);

/// <summary>The only percentage that can have a fraction.</summary>
public sealed class MultipleAtk(EffectsClassJsonBase effect)
    : ParameterSkillEffect(effect, ParameterGroup.Attack, EffectValueType.Percent)
{
    public float GetValueAsFloat() => (float?)Effect.Parameter?["value"] ?? 0;

    /// <summary>
    /// Bypasses the integer GetValue(), so a value of 12.5 reaches the node as 12.5.
    /// </summary>
    protected override float NodeValue => GetValueAsFloat();
}

public sealed class MultipleHp(EffectsClassJsonBase effect)
    : ParameterSkillEffect(effect, ParameterGroup.Hp, EffectValueType.Percent);

public sealed class MultipleBaseView(EffectsClassJsonBase effect)
    : ParameterSkillEffect(effect, ParameterGroup.View, EffectValueType.Percent);

public sealed class ChangeBaseView(EffectsClassJsonBase effect)
    : ParameterSkillEffect(effect, ParameterGroup.View, EffectValueType.FixedValue);

/// <summary>
/// Names are matched exactly, and "MultipleAttack" maps to MultipleAtk, so renaming a class here
/// must not change the strings that the data uses.
/// </summary>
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
