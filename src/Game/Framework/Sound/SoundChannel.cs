namespace Quillfen.Game.Framework;

public enum SoundChannel
{
    BGM = 0,
    SE = 1,
    Voice = 2,
}

public enum SoundEvent
{
    PlayNow = 0,

    /// <summary>Fades the present music out first.</summary>
    PlayFade = 1,

    /// <summary>Waits for the end of music that does not loop.</summary>
    PlayNext = 2,

    StopNow = 3,
    StopFade = 4,
}
