/*
 * Keeps one stored volume per sound channel in the preferences, under a key that FindKey picks for
 * reading and writing alike.
 */
namespace Quillfen.Game.Framework;

/// <summary>The volumes that the player has chosen, from 0 to 1.</summary>
public static class SoundVolume
{
    public const float BGM_VOLUME_DEFAULT = 0.8f;

    public static float GetBGMVolume() => GetVolume(SoundChannel.BGM);

    public static float GetSEVolume() => GetVolume(SoundChannel.SE);

    public static float GetVoiceVolume() => GetVolume(SoundChannel.Voice);

    /// <summary>
    /// The one default serves all channels, so effects and voices also start at 0.8 until a value
    /// is stored.
    /// </summary>
    public static float GetVolume(SoundChannel channel) =>
        FindKey(channel) is { } key ? Preferences.GetFloat(key, BGM_VOLUME_DEFAULT) : BGM_VOLUME_DEFAULT;

    /// <summary>
    /// Only stores the value; SoundManager.SetVolume puts it on the sources. A channel without a
    /// key is ignored.
    /// </summary>
    public static void SetVolume(SoundChannel channel, float volume)
    {
        if (FindKey(channel) is { } key)
        {
            Preferences.Set(key, volume);
        }
    }

    private static string? FindKey(SoundChannel channel) => channel switch
    {
        SoundChannel.BGM => "BGM_VOLUME_KEY",
        SoundChannel.SE => "SE_VOLUME_KEY",
        SoundChannel.Voice => "VOICE_VOLUME_KEY",
        _ => null,
    };
}
