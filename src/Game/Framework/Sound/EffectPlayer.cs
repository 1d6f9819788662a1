namespace Quillfen.Game.Framework;

/// <summary>
/// Plays effects on a source: those of one moment together, each once, and later ones in their place. What it replaces is cut, or with
/// <paramref name="ringsOn"/> fades below what follows.
/// </summary>
internal sealed class EffectPlayer(SoundSource source, bool ringsOn = false)
{
    private const float RingingSeconds = 0.4f;

    /// <summary>Effects that begin within so many seconds belong to one moment, such as a blow with what it does to everybody.</summary>
    private const double MomentSeconds = 0.05;

    /// <summary>The second of game time in which the latest moment's first effect was asked for.</summary>
    private double _moment = double.NegativeInfinity;

    /// <summary>An effect of an earlier moment is not played when its clip has loaded.</summary>
    public async Task Follow(SoundManagementRequest request, string owner)
    {
        var now = GameHost.Current.Time.Now;
        if (now - _moment > MomentSeconds)
        {
            _moment = now;
        }

        var moment = _moment;
        await request.LoadClip(owner);
        if (source.IsAlive && moment == _moment)
        {
            Play(request.Clip);
        }
    }

    /// <summary>A quick series of one and the same effect (many level ups) would tear itself to pieces if each cut the one before.</summary>
    private void Play(SoundClip? clip)
    {
        if (clip != null && source.IsPlaying && source.PlayedAt >= _moment - MomentSeconds)
        {
            source.Join(clip);
        }
        else if (clip != null && source is { IsPlaying: true, IsLoop: false } && (ringsOn || source.Clip == clip))
        {
            source.Clip = clip;
            source.PlayOver(RingingSeconds);
        }
        else
        {
            source.Replace(clip);
        }
    }
}
