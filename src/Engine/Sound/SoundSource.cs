namespace Quillfen.Engine;

/// <summary>Plays one clip at a time. It keeps playing while its object is hidden and stops when destroyed.</summary>
public sealed class SoundSource : Component
{
    private SoundVoice? _voice;

    public SoundClip? Clip { get; set; }

    /// <summary>From 0 to 1.</summary>
    public float Volume
    {
        get;
        set
        {
            field = value;
            _voice?.Volume = value;
        }
    } = 1;

    public bool IsLoop
    {
        get;
        set
        {
            field = value;
            _voice?.IsLoop = value;
        }
    }

    public bool IsPaused
    {
        get;
        set
        {
            field = value;
            _voice?.IsPaused = value;
        }
    }

    /// <summary>Also true while playback is scheduled.</summary>
    public bool IsPlaying => _voice is { IsPlaying: true };

    /// <summary>
    /// Plays the clip, replacing the current playback, from its start or from an offset in seconds. Returns the audio
    /// clock's sample at which it starts, so that another source can follow it without a gap:
    ///     var begin = intro.Play();
    ///     loop.PlayAt(begin + intro.Clip.Samples);
    /// </summary>
    public long Play(float from = 0) => PlayAt(0, from);

    /// <summary>Begins exactly with a sample of the audio clock, or at once when that has passed.</summary>
    public long PlayAt(long clock, float from = 0)
    {
        Stop();
        if (Clip is not { Samples: > 0 } clip)
        {
            return clock;
        }

        var first = Math.Clamp((long)(from * clip.Rate), 0, clip.Samples);
        _voice = GameHost.Current.Sound.Start(clip, clock, first, this);
        return _voice.Begin;
    }

    public void Stop()
    {
        IsPaused = false;
        _voice?.Leave();
        _voice = null;
    }

    protected override void OnDestroyed() => Stop();
}
