/*
 * Keeps two voice addresses until playback is requested. Each must be set before its play method
 * runs, since a slot that is still null is silently passed over.
 */
namespace Quillfen.Game.Framework;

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
            Audio.PlayVoice(address);
        }
    }
}
