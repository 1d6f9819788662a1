namespace Quillfen.Packing.Sounds;

/// <summary>Sounds as WAV files, to listen to while working on them.</summary>
public sealed class Listening(Sources sources)
{
    /// <summary>
    /// Writes the piece, effect or speaker of a name into files that begin like this one, and tells what there is to
    /// say: length and loudness, for a score also the doubtful places.
    /// </summary>
    public IEnumerable<string> Play(string name, string file)
    {
        var orchestra = new Orchestra(sources.In("sounds", "instruments.txt"));
        var voices = new Voices(sources.In("sounds", "voices.txt"));
        string score = sources.In("sounds", "music", name + ".txt");
        if (File.Exists(score))
        {
            var band = new Band(orchestra);
            var piece = Score.Read(score);
            foreach (string doubt in ScoreCheck.Of(piece, band))
            {
                yield return doubt;
            }

            var (sound, from, to) = band.Render(piece);
            yield return Save(sound, file, (from, to));
        }

        foreach (var effect in Effect.Read(sources.In("sounds", "effects.txt")).Where(e => e.Name == name))
        {
            yield return Save(effect.Play(orchestra, voices), file);
        }

        foreach (var who in voices.Speakers.Where(s => s.Name == name))
        {
            foreach (var mood in voices.Moods)
            {
                yield return Save(Studio.Finish(voices.Say(who, mood), .1, isVoice: true), $"{file}-{mood.Name}");
            }
        }
    }

    private static string Save(Sound sound, string file, (int, int)? loop = null)
    {
        file += ".wav";
        sound.Save(file, loop);
        return FormattableString.Invariant(
            $"{file}  {sound.Seconds:0.00} s  {Master.Moment(sound):0.0} LUFS  peak {Master.TruePeak(sound):0.0} dB");
    }
}
