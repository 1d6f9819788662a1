using Quillfen.Game.Data.Parameter;

namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Multiplies a parameter of its holder while it lasts.</summary>
public abstract class MultipleStatus : StatusEffect
{
    public sealed override ParameterModifyNode? CreateParameterModifyNode() =>
        IsCounted() ? CreateNode(EffectValueType.Percent, GetMult()) : null;

    /// <summary>In percent; 100 changes nothing.</summary>
    protected virtual float GetMult() => ((MultProperties)Property).Mult;

    /// <summary>False when another status supersedes this one.</summary>
    protected virtual bool IsCounted() => true;
}
