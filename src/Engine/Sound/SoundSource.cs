namespace Quillfen.Engine;

/// <summary>
/// Plays one clip at a time, and any number of one-shots over it. It keeps playing while its object is hidden and stops
/// when destroyed.
/// </summary>
public sealed class SoundSource : Component
{
    private readonly List<SoundVoice> _oneShots = [];
    private readonly List<SoundVoice> _below = [];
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
            foreach (var shot in _oneShots)
            {
                shot.Volume = value;
            }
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

    /// <summary>Also true while playback is scheduled, and while a one-shot sounds.</summary>
    public bool IsPlaying => _voice is { IsPlaying: true } || _oneShots.Exists(static shot => shot.IsPlaying);

    /// <summary>The second of game time in which a clip was played last.</summary>
    public double PlayedAt { get; private set; } = double.NegativeInfinity;

    /// <summary>
    /// Plays the clip, replacing everything that the source plays, from its start or from an offset in seconds. Returns the audio
    /// clock's sample at which it starts, so that another source can follow it without a gap:
    ///     var begin = intro.Play();
    ///     loop.PlayAt(begin + intro.Clip.Samples);
    /// </summary>
    public long Play(float from = 0) => PlayAt(0, from);

    /// <summary>Silences everything that the source plays, and plays a clip once; null leaves silence.</summary>
    public void Replace(SoundClip? clip)
    {
        Stop();
        (IsLoop, Clip) = (false, clip);
        Play();
    }

    /// <summary>Plays the clip while what it replaces rings on below it for some seconds; what rang there before is silenced.</summary>
    public void PlayOver(float seconds)
    {
        Silence(_below);
        _below.AddRange(_oneShots);
        _oneShots.Clear();
        if (_voice is not null)
        {
            _below.Add(_voice);
            _voice = null;
        }

        _below.ForEach(voice => voice.Leave(seconds));
        Play();
    }

    /// <summary>Begins exactly with a sample of the audio clock, or at once when that has passed.</summary>
    public long PlayAt(long clock, float from = 0)
    {
        StopClip();
        PlayedAt = GameHost.Current.Time.Now;
        var first = Math.Max(0, (long)(from * SoundMixer.Rate));
        if (Clip is not { } clip || (first >= clip.Samples && !(IsLoop && clip.Samples > 0)))
        {
            return clock;
        }

        _voice = GameHost.Current.Sound.Start(clip, clock, first, Volume, IsLoop);
        return _voice.Begin;
    }

    /// <summary>Plays a clip once, without cutting off what the source is playing.</summary>
    public void PlayOneShot(SoundClip clip)
    {
        _oneShots.RemoveAll(static shot => !shot.IsPlaying);
        if (clip.Samples > 0)
        {
            _oneShots.Add(GameHost.Current.Sound.Start(clip, 0, 0, Volume, isLoop: false));
        }
    }

    /// <summary>Plays a clip once with the one that has begun, unless they are the same or it has joined already.</summary>
    public void Join(SoundClip clip)
    {
        if (clip != Clip && !_oneShots.Exists(shot => shot.Name == clip.Name))
        {
            PlayOneShot(clip);
        }
    }

    /// <summary>Stops the clip, every one-shot and what rings on below them.</summary>
    public void Stop()
    {
        StopClip();
        Silence(_below);
    }

    protected override void OnDestroyed() => Stop();

    private void StopClip()
    {
        IsPaused = false;
        _voice?.Leave();
        _voice = null;
        Silence(_oneShots);
    }

    private static void Silence(List<SoundVoice> voices)
    {
        voices.ForEach(static voice => voice.Leave());
        voices.Clear();
    }
}
