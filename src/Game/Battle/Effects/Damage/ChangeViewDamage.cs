namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Damage by the last change of the View gauge instead of the attack.</summary>
public sealed class ChangeViewDamage : Damage
{
    private int? _changedView;

    protected override int CalcDamageValue(int value)
    {
        _changedView ??= EffectCalculationModel.GetChangedView();
        var factor = ((InheritanceProperties)InheritanceProperty!).ViewMult;
        return MathUtility.FloorToIntWithTolerance(factor * _changedView.Value);
    }

    protected override float GetAttackMult() => 1;

    public sealed class InheritanceProperties
    {
        /// <summary>The damage for each point of View.</summary>
        [JsonProperty("viewMult")] public float ViewMult { get; init; }
    }
}
