namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Gains View by a share of the damage dealt.</summary>
public sealed class GetViewDamage : Damage
{
    protected override void OnHit(int dealt)
    {
        var share = ((InheritanceProperties)InheritanceProperty!).ViewMult / 100;
        if (CheckTrigger())
        {
            ViewGauge.Change(Invoker, MathUtility.FloorToIntWithTolerance(share * dealt));
        }
    }

    public sealed class InheritanceProperties
    {
        /// <summary>The share of the damage in percent.</summary>
        [JsonProperty("viewMult")] public float ViewMult { get; init; } = 100;
    }
}
