namespace Quillfen.Game.Framework;

/// <summary>One timeline of a sequence: holds its asset's address and prepares it before it plays.</summary>
public class PlayableProcessor(string? address = null)
{
    public const string BGM_STREAM_NAME = "BGM";
    public const string SE_STREAM_NAME = "SE";
    public const string SE2_STREAM_NAME = "SE2";
    public const string VOICE_STREAM_NAME = "VOICE";

    public string PlayableDirectorAddress { get; protected set; } = address ?? "";

    /// <summary>Returns the timeline player to use; a subclass may return a different one.</summary>
    public virtual async Task<TimelinePlayer> Process(TimelinePlayer player)
    {
        Bind(ref player);
        CallBindAudio(player);
        SetEndAction(ref player);
        return await Set(player);
    }

    /// <summary>Makes the timeline's audio follow the player's volume settings.</summary>
    public static void CallBindAudio(TimelinePlayer? player)
    {
        if (player == null)
        {
            return;
        }

        var sound = SoundManager.Instance;
        player.Bind(BGM_STREAM_NAME, sound.BGMSource);
        player.Bind(SE_STREAM_NAME, sound.SESource);
        player.Bind(SE2_STREAM_NAME, sound.SESource2);
        player.Bind(VOICE_STREAM_NAME, sound.VoiceSource);
    }

    protected virtual void Bind(ref TimelinePlayer player)
    {
    }

    protected virtual void SetEndAction(ref TimelinePlayer player)
    {
    }

    protected virtual Task<TimelinePlayer> Set(TimelinePlayer player) => Task.FromResult(player);
}
