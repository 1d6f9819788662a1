namespace Quillfen.Game.Framework;

/// <summary>
/// Plays what <see cref="SoundManagementRequest"/> messages ask for: one piece of music, one moment's sound effects, one jingle and
/// one voice at a time, each at the player's volume. Timelines play through the same sources.
/// </summary>
public sealed class SoundManager : SingletonBehaviour<SoundManager>
{
    private const string Owner = "Sound";

    /// <summary>The latest request of music and voice. A request that is superseded while its clip loads is not played.</summary>
    private readonly Dictionary<SoundChannel, SoundManagementRequest> _latest = [];

    private MusicPlayer _music = null!;
    private EffectPlayer _effects = null!;
    private EffectPlayer _jingles = null!;

    /// <summary>Plays single-clip music, or an intro.</summary>
    public SoundSource BGMSource { get; private set; } = null!;

    /// <summary>Plays the loop that follows an intro.</summary>
    public SoundSource BGMLoopSource { get; private set; } = null!;

    public SoundSource SESource { get; private set; } = null!;

    /// <summary>Only timelines use it.</summary>
    public SoundSource SESource2 { get; private set; } = null!;

    /// <summary>Plays the jingles, which no effect cuts.</summary>
    public SoundSource JingleSource { get; private set; } = null!;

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
        JingleSource = Object.Add<SoundSource>();
        VoiceSource = Object.Add<SoundSource>();
        _music = new MusicPlayer(this);
        _effects = new EffectPlayer(SESource);
        _jingles = new EffectPlayer(JingleSource, ringsOn: true);
        foreach (var channel in Enum.GetValues<SoundChannel>())
        {
            SetVolume(channel);
        }

        Messenger.Receive<SoundManagementRequest>().Subscribe(request => Receive(request).Forget()).AddTo(this);
        Messenger.Receive<SceneMessage>().Subscribe(_ => JingleSource.Stop()).AddTo(this); // No effect of the next scene would end it.
    }

    private Task Receive(SoundManagementRequest request)
    {
        if (request.Channel != SoundChannel.SE)
        {
            return ReceiveLatest(request);
        }

        var player = SEAddressConstant.IsJingle(request.Filename) ? _jingles : _effects;
        return player.Follow(request, Owner);
    }

    private async Task ReceiveLatest(SoundManagementRequest request)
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
            VoiceSource.Replace(request.Clip);
        }
    }

    private SoundSource[] SourcesOf(SoundChannel channel) => channel switch
    {
        SoundChannel.BGM => [BGMSource, BGMLoopSource],
        SoundChannel.SE => [SESource, SESource2, JingleSource],
        SoundChannel.Voice => [VoiceSource],
        _ => throw new ArgumentOutOfRangeException(nameof(channel), channel, null),
    };
}
