/*
 * Starts the particles at the Status timing and keeps their handle, which OnLeft disposes so that
 * they end with the status.
 */
namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Shows particles on its holder's figure while it lasts.</summary>
public sealed class ParticleStatus : EffectDecorator
{
    private IDisposable? _particles;

    public override void OnLeft()
    {
        _particles?.Dispose();
        _particles = null;
        base.OnLeft();
    }

    protected override bool ActsAt(EffectTiming timing) => timing == EffectTiming.Status;

    protected override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.OnTurnEnd;

    /// <summary>
    /// Repeated Status timings start nothing new while a handle is held. Without a Model the field
    /// stays null, so the next one tries again.
    /// </summary>
    protected override void Act(EffectTiming timing, BattleCharacterData receiver) => _particles ??=
        receiver.BattleCharacter.Animation.Model?.ShowParticles(((Properties)Property).ParticleAddress);

    public sealed class Properties
    {
        [JsonProperty("address")] public string ParticleAddress { get; init; } = "";
    }
}
