/*
 * Groups three components that work independently of one another on a timeline: one sets source
 * volumes at start, one moves the playback position on taps, and one requests voices. The tap
 * component needs its start step to find the player on its own object; until then Skip does
 * nothing. Voices go out as messages through Messenger, so an address has to be set before its
 * play method is called.
 */
namespace Quillfen.Game.Framework;

/// <summary>Applies the player's volume settings to a timeline's own sound sources.</summary>
public sealed class TimelineAudioVolumeSetter : Component
{
    [Fill(Optional = true)]
    public SoundSource? BGM { get; set; }

    [Fill(Optional = true)]
    public SoundSource? SE { get; set; }

    [Fill(Optional = true)]
    public SoundSource? Voice { get; set; }

    protected override void OnStarted()
    {
        if (BGM != null)
        {
            BGM.Volume = SoundVolume.GetBGMVolume();
        }

        if (SE != null)
        {
            SE.Volume = SoundVolume.GetSEVolume();
        }

        if (Voice != null)
        {
            Voice.Volume = SoundVolume.GetVoiceVolume();
        }
    }
}

/// <summary>Tap to skip: the first tap jumps past the timeline's opening, the next one to just before its end.</summary>
public sealed class TimelineOnClickObserver : Component
{
    private const float LastMoment = 0.1f;

    private readonly SerialDisposable _clicks = new();
    private TimelinePlayer? _player;

    [Fill(Optional = true)]
    public Button? TimelineButton { get; set; }

    /// <summary>The length of the opening, in seconds.</summary>
    public float SkipTime { get; set; } = 3;

    public float FullTime => _player?.Duration ?? 0;

    public void SetButton(Button button)
    {
        TimelineButton = button;
        // Assigning to the SerialDisposable disposes the previous subscription, so after a change
        // of button the old one no longer skips and a tap never counts twice.
        _clicks.Disposable = button.OnClickAsObservable().Subscribe(_ => Skip());
    }

    public void Skip()
    {
        if (_player == null || _player.Time >= FullTime)
        {
            return;
        }

        // With SkipTime 3 and a duration of 10, a tap at 1 jumps to 3 and a tap at 5 jumps to 9.9.
        // Stopping short of the end leaves the last 0.1 seconds to play.
        _player.Time = _player.Time < SkipTime ? SkipTime : FullTime - LastMoment;
    }

    protected override void OnStarted()
    {
        // Ties the subscription to this component's lifetime, including any button set later.
        _clicks.AddTo(this);
        _player = Object.Get<TimelinePlayer>();
        if (TimelineButton != null)
        {
            SetButton(TimelineButton);
        }
    }
}

/// <summary>Plays character voices on a timeline's signals.</summary>
public sealed class TimelineVoiceComponent : Component
{
    public string? Voice1 { get; private set; }

    public string? Voice2 { get; private set; }

    public void SetVoice1(string address) => Voice1 = address;

    public void SetVoice2(string address) => Voice2 = address;

    public void PlayVoice1() => Play(Voice1);

    public void PlayVoice2() => Play(Voice2);

    private static void Play(string? address)
    {
        if (address != null)
        {
            Messenger.Publish(SoundManagementRequest.CreateVoiceRequest(address));
        }
    }
}
