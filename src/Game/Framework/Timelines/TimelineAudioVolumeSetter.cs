/*
 * Copies the volumes once, when the component starts, to whichever of the three optional sources
 * are set. It does not follow later changes, so a source assigned or a setting altered afterwards
 * keeps its volume here.
 */
namespace Quillfen.Game.Framework;

/// <summary>Applies the player's volume settings to a timeline's own sound sources.</summary>
public sealed class TimelineAudioVolumeSetter : Component
{
    [Fill(Optional = true)] public SoundSource? BGM { get; set; }
    [Fill(Optional = true)] public SoundSource? SE { get; set; }
    [Fill(Optional = true)] public SoundSource? Voice { get; set; }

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
