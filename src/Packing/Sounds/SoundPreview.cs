namespace Quillfen.Packing.Sounds;

/// <summary>Sounds as WAV files, to listen to while working on them.</summary>
internal sealed class SoundPreview(Sources sources)
{
    private readonly Orchestra _orchestra = new(sources.In("sounds", "instruments.txt"));
    private readonly Voices _voices = new(sources.In("sounds", "voices.txt"));

    /// <summary>
    /// Writes the piece, effect or speaker of a name into files that begin like this one, and tells what there is to say: length and
    /// loudness, for a score also the doubtful places.
    /// </summary>
    public IEnumerable<string> Play(string name, string file) =>
        PlayMusic(name, file).Concat(PlayEffect(name, file)).Concat(PlaySpeaker(name, file));

    private IEnumerable<string> PlayMusic(string name, string file)
    {
        string score = sources.In("sounds", "music", name + ".txt");
        if (!File.Exists(score))
        {
            yield break;
        }

        var arrangement = new Arrangement(ScoreReader.Read(score), _orchestra);
        foreach (string doubt in ScoreCheck.Run(arrangement))
        {
            yield return doubt;
        }

        var (music, loopStart, loopEnd) = MusicRenderer.Render(arrangement);
        yield return Save(music, file, (loopStart, loopEnd));
    }

    private IEnumerable<string> PlayEffect(string name, string file) =>
        Effect.Read(sources.In("sounds", "effects.txt"))
            .Where(effect => effect.Name == name)
            .Select(effect => Save(effect.Play(_orchestra, _voices), file));

    private IEnumerable<string> PlaySpeaker(string name, string file) =>
        from speaker in _voices.Speakers
        where speaker.Name == name
        from mood in _voices.Moods
        select Save(Mastering.FinishVoice(_voices.Say(speaker, mood), .1), $"{file}-{mood.Name}");

    private static string Save(Sound sound, string file, (int, int)? loop = null)
    {
        file += ".wav";
        WavFile.Save(sound, file, loop);
        double loudness = LoudnessMeter.Momentary(sound), peak = TruePeakMeter.Decibels(sound);
        return FormattableString.Invariant($"{file}  {sound.Seconds:0.00} s  {loudness:0.0} LUFS  peak {peak:0.0} dB");
    }
}
