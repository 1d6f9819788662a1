namespace Quillfen.Game.Home;

/// <summary>Particles over the background. They fade in and out on their own, so their fades are not awaited.</summary>
public sealed class HomeOverBackGroundParticle : Component, IOverBackGround
{
    [Fill] public ParticleEmitter Particle { get; set; } = null!;

    /// <summary>The colours over a particle's life while the overlay is faded out.</summary>
    [Fill] public Keys Gradient { get; set; } = null!;

    public async Task Setting(HomeOverBackGroundData data) =>
        Particle.Effect = await ResourceLoader.Load<ParticleEffect>(data.ResourceAddress, this);

    public Task DoFade(float endValue, float seconds)
    {
        Particle.ColorOverLife = endValue > 0 ? null : Gradient;
        SetTransparent(endValue);
        return Task.CompletedTask;
    }

    public void SetTransparent(float alpha)
    {
        if (alpha > 0)
        {
            Particle.Play();
        }
        else
        {
            Particle.Stop();
        }
    }
}
