namespace Quillfen.Game.Framework;

/// <summary>Asks the sound manager to play or stop something.</summary>
public sealed class SoundManagementRequest(
    SoundEvent soundEvent, SoundChannel channel, string filename, bool isLoop, float fadeOutRate)
{
    const string IntroSuffix = "_intro";
    const string LoopSuffix = "_loop";

    public SoundEvent SoundEvent { get; } = soundEvent;

    public SoundChannel Channel { get; } = channel;

    /// <summary>The clip's address.</summary>
    public string Filename { get; } = filename;

    public bool IsLoop { get; } = isLoop;

    /// <summary>Carried for callers; fades run at the manager's own rate.</summary>
    public float FadeOutRate { get; } = fadeOutRate;

    /// <summary>The music that follows an intro without a gap.</summary>
    public SoundManagementRequest? SubRequest { get; private init; }

    /// <summary>Music by its base name: its intro, when there is one, and its loop.</summary>
    public static SoundManagementRequest CreateBGMRequest(
        SoundEvent soundEvent, string filename, bool isLoop, float fadeOutRate) =>
        AddressableUtility.Exists(filename + IntroSuffix)
            ? new(soundEvent, SoundChannel.BGM, filename + IntroSuffix, false, 0)
            {
                SubRequest = CreateBGMRequestSub(SoundEvent.PlayNext, filename + LoopSuffix, isLoop, fadeOutRate),
            }
            : CreateBGMRequestSub(soundEvent, filename + LoopSuffix, isLoop, fadeOutRate);

    /// <summary>Music under exactly this address.</summary>
    public static SoundManagementRequest CreateBGMRequestSub(
        SoundEvent soundEvent, string filename, bool isLoop, float fadeOutRate) =>
        new(soundEvent, SoundChannel.BGM, filename, isLoop, fadeOutRate);

    public static SoundManagementRequest CreateSERequest(string filename) =>
        new(SoundEvent.PlayNow, SoundChannel.SE, filename, false, 0);

    public static SoundManagementRequest CreateVoiceRequest(string filename) =>
        new(SoundEvent.PlayNow, SoundChannel.Voice, filename, false, 0);

    public static SoundManagementRequest CreateVoiceStopRequest() =>
        new(SoundEvent.StopNow, SoundChannel.Voice, "", false, 0);
}
