/*
 * Builds a request from the configured properties and publishes it, either on start or when
 * PlaySound is called.
 */
namespace Quillfen.Game.Framework;

/// <summary>Publishes a sound request that is configured in the template.</summary>
public sealed class SoundSetter : Component
{
    public SoundEvent SoundEvent { get; set; }

    public SoundChannel Channel { get; set; }

    public string FileName { get; set; } = "";

    public float FadeOutRate { get; set; }

    public bool IsLoop { get; set; }

    public bool PlayOnStart { get; set; }

    public void SetAddress(string address) => FileName = address;

    /// <summary>
    /// Only music uses the event, loop and fade settings; effects and voices take just the file
    /// name and play once. For music the name is a base name, to which the request adds its intro
    /// or loop suffix.
    /// </summary>
    public void PlaySound() => Messenger.Publish(Channel switch
    {
        SoundChannel.BGM => SoundManagementRequest.CreateBGMRequest(SoundEvent, FileName, IsLoop, FadeOutRate),
        SoundChannel.SE => SoundManagementRequest.CreateSERequest(FileName),
        SoundChannel.Voice => SoundManagementRequest.CreateVoiceRequest(FileName),
        _ => throw new ArgumentOutOfRangeException(nameof(Channel), Channel, null),
    });

    protected override void OnStarted()
    {
        if (PlayOnStart)
        {
            PlaySound();
        }
    }
}
