namespace Quillfen.Game.Framework;

/// <summary>
/// Plays what <see cref="SoundManagementRequest"/> messages ask for: one piece of music, one moment's sound effects and one voice
/// at a time, each at the player's volume. Timelines play through the same sources.
/// </summary>
public sealed class SoundManager : SingletonBehaviour<SoundManager>
{
    private const string Owner = "Sound";
    private const float RingingSeconds = 0.4f;

    /// <summary>Effects that begin within so many seconds belong to one moment, such as a blow with what it does to everybody.</summary>
    private const double MomentSeconds = 0.05;

    /// <summary>The latest request of music and voice. A request that is superseded while its clip loads is not played.</summary>
    private readonly Dictionary<SoundChannel, SoundManagementRequest> _latest = [];

    /// <summary>The second of game time in which the latest moment's first effect was asked for.</summary>
    private double _moment = double.NegativeInfinity;

    private MusicPlayer _music = null!;

    /// <summary>Plays single-clip music, or an intro.</summary>
    public SoundSource BGMSource { get; private set; } = null!;

    /// <summary>Plays the loop that follows an intro.</summary>
    public SoundSource BGMLoopSource { get; private set; } = null!;

    public SoundSource SESource { get; private set; } = null!;

    /// <summary>Only timelines use it.</summary>
    public SoundSource SESource2 { get; private set; } = null!;

    public SoundSource VoiceSource { get; private set; } = null!;

    /// <summary>The latest music request, which may be a stop request. Publish it again to restore that music.</summary>
    public SoundManagementRequest? NowPlayBGMRequest { get; private set; }

    protected override bool IsDontDestroyOnLoad => false;

    /// <summary>Applies the stored volume.</summary>
    public void SetVolume(SoundChannel channel)
    {
        var volume = SoundVolume.GetVolume(channel);
        foreach (var source in SourcesOf(channel))
        {
            source.Volume = volume;
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!IsAlive)
        {
            return;
        }

        BGMSource = Object.Add<SoundSource>();
        BGMLoopSource = Object.Add<SoundSource>();
        SESource = Object.Add<SoundSource>();
        SESource2 = Object.Add<SoundSource>();
        VoiceSource = Object.Add<SoundSource>();
        _music = new MusicPlayer(this);
        foreach (var channel in Enum.GetValues<SoundChannel>())
        {
            SetVolume(channel);
        }

        Messenger.Receive<SoundManagementRequest>()
            .Subscribe(request => (request.Channel == SoundChannel.SE ? ReceiveEffect(request) : Receive(request)).Forget())
            .AddTo(this);
    }

    private async Task Receive(SoundManagementRequest request)
    {
        _latest[request.Channel] = request;
        await request.LoadClip(Owner);
        if (!IsAlive || _latest[request.Channel] != request)
        {
            return;
        }

        if (request.Channel == SoundChannel.BGM)
        {
            NowPlayBGMRequest = request;
            _music.Follow(request);
        }
        else
        {
            PlayOnce(VoiceSource, request.Clip);
        }
    }

    private async Task ReceiveEffect(SoundManagementRequest request)
    {
        var now = GameHost.Current.Time.Now;
        if (now - _moment > MomentSeconds)
        {
            _moment = now;
        }

        var moment = _moment;
        await request.LoadClip(Owner);
        if (IsAlive && moment == _moment)
        {
            PlayEffect(request.Clip);
        }
    }

    /// <summary>
    /// The effects of one moment sound together, each once, and cut those before. But a quick series of one and the same (many level
    /// ups) would tear itself to pieces.
    /// </summary>
    private void PlayEffect(SoundClip? clip)
    {
        if (clip != null && SESource.IsPlaying && SESource.PlayedAt >= _moment - MomentSeconds)
        {
            SESource.Join(clip);
        }
        else if (clip != null && SESource.Clip == clip && SESource is { IsPlaying: true, IsLoop: false })
        {
            SESource.PlayOver(RingingSeconds);
        }
        else
        {
            PlayOnce(SESource, clip);
        }
    }

    private static void PlayOnce(SoundSource source, SoundClip? clip)
    {
        source.Stop();
        source.IsLoop = false;
        source.Clip = clip;
        if (clip != null)
        {
            source.Play();
        }
    }

    private SoundSource[] SourcesOf(SoundChannel channel) => channel switch
    {
        SoundChannel.BGM => [BGMSource, BGMLoopSource],
        SoundChannel.SE => [SESource, SESource2],
        SoundChannel.Voice => [VoiceSource],
        _ => throw new ArgumentOutOfRangeException(nameof(channel), channel, null),
    };
}
