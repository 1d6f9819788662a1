namespace Quillfen.Game.Framework;

/// <summary>Asks the sound manager to play or stop something.</summary>
public sealed class SoundManagementRequest(
    SoundEvent soundEvent, SoundChannel channel, string filename, bool isLoop, float fadeOutRate)
{
    private const string IntroSuffix = "_intro";
    private const string LoopSuffix = "_loop";

    public SoundManagementRequest(
        SoundEvent soundEvent, SoundChannel channel, SoundClip clip, bool isLoop, float fadeOutRate)
        : this(soundEvent, channel, "", isLoop, fadeOutRate) => Clip = clip;

    public SoundEvent SoundEvent { get; } = soundEvent;

    public SoundChannel Channel { get; } = channel;

    /// <summary>The clip's address.</summary>
    public string Filename { get; } = filename;

    /// <summary>The clip to play; loaded from the address unless it was passed in.</summary>
    public SoundClip? Clip { get; private set; }

    public bool IsLoop { get; } = isLoop;

    /// <summary>Not used for playback; fades run at the sound manager's own rate.</summary>
    public float FadeOutRate { get; } = fadeOutRate;

    /// <summary>Music only: a factor on the player's volume.</summary>
    public float Volume { get; set; } = 1;

    /// <summary>Music only: how long what is playing takes to fade; left out, it fades at the usual rate.</summary>
    public float? FadeOutSeconds { get; set; }

    /// <summary>Music only.</summary>
    public float FadeInSeconds { get; set; }

    /// <summary>The music that follows an intro without a gap.</summary>
    public SoundManagementRequest? SubRequest { get; private init; }

    /// <summary>Requests music by its base name: the intro, if there is one, then the loop.</summary>
    public static SoundManagementRequest CreateBGMRequest(
        SoundEvent soundEvent, string filename, bool isLoop, float fadeOutRate) =>
        AddressableUtility.Exists(filename + IntroSuffix)
            ? new(soundEvent, SoundChannel.BGM, filename + IntroSuffix, false, 0)
            {
                SubRequest = CreateBGMRequestSub(SoundEvent.PlayNext, filename + LoopSuffix, isLoop, fadeOutRate),
            }
            : CreateBGMRequestSub(soundEvent, filename + LoopSuffix, isLoop, fadeOutRate);

    /// <summary>Requests the music at exactly this address.</summary>
    public static SoundManagementRequest CreateBGMRequestSub(
        SoundEvent soundEvent, string filename, bool isLoop, float fadeOutRate) =>
        new(soundEvent, SoundChannel.BGM, filename, isLoop, fadeOutRate);

    /// <summary>Requests music from one clip, or from an intro clip and a loop clip; null for anything else.</summary>
    public static SoundManagementRequest? CreateBGMRequest(
        SoundEvent soundEvent, SoundClip?[]? clips, bool isLoop, float fadeOutRate)
    {
        if (clips is not ([{ }] or [{ }, _]))
        {
            return null;
        }

        var loop = clips.ElementAtOrDefault(1);
        return new(soundEvent, SoundChannel.BGM, clips[0]!, false, 0)
        {
            SubRequest = loop == null ? null : new(soundEvent, SoundChannel.BGM, loop, isLoop, fadeOutRate),
        };
    }

    public static SoundManagementRequest CreateSERequest(string filename) =>
        new(SoundEvent.PlayNow, SoundChannel.SE, filename, false, 0);

    public static SoundManagementRequest CreateVoiceRequest(string filename) =>
        new(SoundEvent.PlayNow, SoundChannel.Voice, filename, false, 0);

    public static SoundManagementRequest CreateVoiceRequest(SoundClip clip) =>
        new(SoundEvent.PlayNow, SoundChannel.Voice, clip, false, 0);

    public static SoundManagementRequest CreateVoiceStopRequest() =>
        new(SoundEvent.StopNow, SoundChannel.Voice, "", false, 0);

    /// <summary>Loads the clip, and also the loop that follows an intro.</summary>
    public async Task LoadClip(string owner)
    {
        if (SoundEvent is SoundEvent.StopNow or SoundEvent.StopFade)
        {
            return;
        }

        Clip ??= await ResourceLoader.Load<SoundClip>(Filename, owner);
        if (SubRequest != null)
        {
            await SubRequest.LoadClip(owner);
        }
    }
}
