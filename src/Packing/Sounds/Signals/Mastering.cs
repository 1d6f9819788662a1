namespace Quillfen.Packing.Sounds;

/// <summary>The last steps of every sound, after which all are equally loud and none is distorted.</summary>
internal static class Mastering
{
    /// <summary>Loudness in LUFS. Music lies below what happens in front of it.</summary>
    private const double MusicLoudness = -16, EffectLoudness = -12;

    /// <summary>A piece of music, as loud as its loop from start to end.</summary>
    public static void FinishMusic(Sound mix, int start, int end)
    {
        Equalize(mix);
        Compressor.Process(mix);
        mix.Amplify(MusicLoudness - LoudnessMeter.Integrated(mix.Cut(start, end)));
        Limiter.Process(mix);
    }

    /// <summary>An effect, quieter than the common loudness by some decibels if it is heard all the time.</summary>
    public static Sound FinishEffect(Sound dry, double reverb, double quieter) => Finish(dry, reverb, EffectLoudness - quieter, false);

    public static Sound FinishVoice(Sound dry, double reverb) => Finish(dry, reverb, EffectLoudness, true);

    /// <summary>More wood, less nose, a little air.</summary>
    private static void Equalize(Sound mix)
    {
        BiquadFilter.HighPass(32).Process(mix);
        BiquadFilter.LowShelf(260, 3).Process(mix);
        BiquadFilter.Peaking(1300, .55, -3).Process(mix);
        BiquadFilter.HighShelf(6500, 2).Process(mix);
    }

    private static Sound Finish(Sound dry, double reverb, double loudness, bool isVoice)
    {
        var sound = AddReverb(dry, reverb);
        sound = sound.TrimEnd(.0012f * sound.Peak);
        // Short knocks may stay softer: the limiter never takes more than 4 dB from a peak.
        Raise(sound, loudness, isVoice, 4);
        // What it took is missing in the loudness now.
        Raise(sound, loudness, isVoice, 1);
        return sound;
    }

    /// <summary>Brings a sound to its loudness, or as near as it gets when peaks may lose no more than some decibels.</summary>
    private static void Raise(Sound sound, double loudness, bool isVoice, int mostLimited)
    {
        double toLoudness = loudness - LoudnessMeter.Momentary(sound, isVoice);
        double toCeiling = Limiter.Ceiling + mostLimited - TruePeakMeter.Decibels(sound);
        sound.Amplify(Math.Min(toLoudness, toCeiling));
        Limiter.Process(sound);
    }

    private static Sound AddReverb(Sound dry, double reverb)
    {
        var sound = new Sound(dry.Length + Sound.Samples(1));
        sound.Mix(dry, StereoGain.Unity);
        if (reverb > 0)
        {
            var send = new Sound(sound.Length);
            send.Mix(dry, new((float)reverb, (float)reverb));
            sound.Mix(Reverb.Process(send, .7), StereoGain.Unity);
        }

        return sound;
    }
}
