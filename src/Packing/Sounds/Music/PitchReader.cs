namespace Quillfen.Packing.Sounds;

/// <summary>Finds the pitches that a word of a part means.</summary>
internal sealed class PitchReader(Score score, Part part)
{
    /// <summary>The pitch around which the part plays.</summary>
    private readonly int _centre = (int)part.Settings["at", 60];
    private readonly int _voices = (int)part.Settings["voices", 3];

    /// <summary>The last chord, which the next one follows without leaps.</summary>
    private int[]? _voicing;

    /// <summary>The last note that was read, or null at the start of a section.</summary>
    public int? Previous { get; private set; }

    public void StartSection() => Previous = null;

    /// <summary>After a section in which the part is silent.</summary>
    public void ForgetVoicing() => _voicing = null;

    public int[] ReadChord(Cue cue) => _voicing = ChordVoicing.Find(cue.Chord, _voices, _centre, _voicing);

    public int[] Read(Cue cue)
    {
        int[] pitches = cue.Text switch
        {
            "/" => [ApproachedBass(cue) - 1],
            "\\" => [ApproachedBass(cue) + 1],
            ['v', ..] => [ReadVoice(cue)],
            [>= '0' and <= '9', ..] => [ReadDegree(cue)],
            _ => ReadNotes(cue.Text),
        };
        Previous = pitches[0];
        return pitches;
    }

    /// <summary>The next chord's bass, to which a note leads from a semitone below or above.</summary>
    private int ApproachedBass(Cue cue) => RaiseAbove(_centre - 7, cue.NextChord.Bass);

    /// <summary>"v2" is the second note of the present chord, from below.</summary>
    private int ReadVoice(Cue cue)
    {
        if (cue.Word.Beat == 0 || _voicing == null || !_voicing.All(cue.Chord.Has))
        {
            ReadChord(cue);
        }

        int voice = cue.Text[1] - '1';
        return _voicing![voice % _voicing.Length] + 12 * (voice / _voicing.Length);
    }

    /// <summary>A step of the chord near the centre. "5-" is an octave lower, "5+" higher; 1 is the bass.</summary>
    private int ReadDegree(Cue cue)
    {
        int number = cue.Text[0] - '0';
        int pitch = number == 1 ? cue.Chord.Bass : cue.Chord.Degree(number, score.Scale);
        int root = number == 1 ? cue.Chord.Bass : cue.Chord.Root;
        int octaves = cue.Text.Count(letter => letter == '+') - cue.Text.Count(letter => letter == '-');
        pitch += 12 * ((int)Math.Ceiling((_centre - 6 - root) / 12.0) + octaves);
        return pitch < _centre - 8 ? pitch + 12 : pitch;
    }

    /// <summary>Notes like "c4+e+g". One without an octave lies above the one before it, or near the last word's.</summary>
    private int[] ReadNotes(string word)
    {
        var pitches = new List<int>();
        foreach (string name in word.Split('+'))
        {
            int? below = pitches.Count > 0 ? pitches[^1] : Previous - 6;
            pitches.Add(NoteName.Pitch(name)
                ?? RaiseAbove(below ?? throw new FormatException("the first note needs its octave"), NoteName.PitchClass(name)));
        }

        return [.. pitches];
    }

    private static int RaiseAbove(int limit, int pitch)
    {
        while (pitch <= limit)
        {
            pitch += 12;
        }

        return pitch;
    }
}
