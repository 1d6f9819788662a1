namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Damage with an extra multiplier if the effect's triggers hold on arrival.</summary>
public sealed class AddMultDamage : Damage
{
    private float? _addMult;

    protected override int CalcDamageValue(int value) =>
        MathUtility.FloorToIntWithTolerance((value / 100f + GetAddMult()) * GetModifiedAttack());

    protected override float GetAttackMult() => (1 + GetAddMult()) * base.GetAttackMult();

    private float GetAddMult() =>
        _addMult ??= CheckTrigger() ? ((InheritanceProperties)InheritanceProperty!).AddMult / 100 : 0;

    public sealed class InheritanceProperties
    {
        /// <summary>Added to the share of the attack, in percent.</summary>
        [JsonProperty("addMult")] public float AddMult { get; init; }
    }
}
