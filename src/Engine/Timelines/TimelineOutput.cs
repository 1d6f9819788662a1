using Quillfen.Engine.Skeletons;

namespace Quillfen.Engine;

/// <summary>
/// A track of a playing timeline and its target: the bound object, else the timeline's own object of that name.
/// </summary>
internal sealed class TimelineOutput(Timeline timeline, TimelineTrack track, SceneObject player, string name)
{
    /// <summary>Seconds. A frame always notices a sound's moment a little late; the blow at its beginning counts for more.</summary>
    private const float UnheardDelay = 0.1f;

    private KeyedValue[] _values = [];
    private TimelinePath? _path;
    private object? _bound;

    public object? Bound
    {
        get => _bound;
        set
        {
            _bound = value;
            Connect();
        }
    }

    private SceneObject? Target => _bound switch
    {
        SceneObject target => target,
        Component component => component.Object,
        Place place => place.Object,
        _ => name == Clip.Own ? player : player.FindChild(name),
    };

    /// <summary>Finds everything that the track moves. A track without a target does nothing.</summary>
    public void Connect()
    {
        Disconnect();
        var target = Target;
        _values = target is null ? [] : [.. track.Keys.Select(pair => KeyedValue.Of(target, pair.Key, pair.Value))];
        _path = target is null || track.Way.Count == 0 ? null : new TimelinePath(track.Way, player, target.Place);
    }

    public void Disconnect() => (_values, _path) = ([], null);

    /// <summary>Resets for a new playback.</summary>
    public void Begin() => _path?.Begin();

    public void Show(float time)
    {
        foreach (var value in _values)
        {
            value.Show(time);
        }

        _path?.Show(time);
    }

    public IEnumerable<TimelineCue> Cues() => track.Plays
        .Select(play => new TimelineCue(play.At, late => Play(play, late)) { Series = track.Plays })
        .Concat(track.Sounds.Select(sound => new TimelineCue(sound.At, late => Sound(sound, late)) { Series = track.Sounds }));

    public void Pause(bool isPaused)
    {
        if (track.Sounds.Count > 0 && Source is { } source && IsOurs(source))
        {
            source.IsPaused = isPaused;
        }
    }

    /// <summary>Stops what loops; everything else may play to its end.</summary>
    public void Stop()
    {
        if (track.Sounds.Count > 0 && Source is { IsLoop: true } source && IsOurs(source))
        {
            source.Stop();
        }
    }

    private SoundSource? Source => _bound as SoundSource ?? Target?.Get<SoundSource>();

    private bool IsOurs(SoundSource source) => source.Clip is { } clip && timeline.Sounds.ContainsValue(clip);

    private void Sound(TimelineMoment sound, float late)
    {
        if (Source is { } source && timeline.Sounds.TryGetValue(sound.Name, out var clip))
        {
            source.Clip = clip;
            source.IsLoop = IsLoop(sound);
            source.Play(late < UnheardDelay ? 0 : late);
        }
    }

    /// <summary>A model plays an animation, a clip player a clip, an emitter its particles.</summary>
    private void Play(TimelineMoment play, float late)
    {
        if (Component<Skeleton>() is { } skeleton)
        {
            Animate(skeleton, play, late);
        }
        else if (Component<ClipPlayer>() is { } clips)
        {
            clips.Play(play.Name);
            clips.Time = late;
        }
        else
        {
            Component<ParticleEmitter>()?.Play();
        }
    }

    /// <summary>A number behind the animation is the timeline's second on which its hit has to fall.</summary>
    private static void Animate(Skeleton skeleton, TimelineMoment play, float late)
    {
        if (play.Values is [long or double, ..])
        {
            skeleton.Strike(play.Name, Convert.ToSingle(play.Values[0]) - play.At - late);
            return;
        }

        skeleton.Play(play.Name, IsLoop(play));
        skeleton.Time = late;
    }

    private T? Component<T>()
        where T : Component => _bound as T ?? Target?.Find<T>(includeHidden: true);

    private static bool IsLoop(TimelineMoment moment) => moment.Values is [true, ..];
}
