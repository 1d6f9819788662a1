namespace Quillfen.Packing.Sounds;

/// <summary>How a speaker sounds in the mood of an utterance.</summary>
internal sealed class VoiceTraits
{
    public VoiceTraits(Settings speaker, Settings mood)
    {
        double age = speaker["age", 25];
        (Pitch, Temper, Smile) = (speaker["pitch", 57], speaker["temper", .5], speaker["smile", 0]);
        Breath = Math.Clamp(speaker["breath", .2] + mood["breath", 0], 0, 1);
        Effort = Math.Clamp(.25 + .5 * Temper - .35 * Breath + mood["strain", 0], 0, 1);
        Frailty = Math.Clamp((age - 55) / 25, 0, 1);
        Pace = (1.22 - .4 * Temper) * (1 + .2 * Frailty);
        // High voices live in small heads, those of children in the smallest.
        FormantScale = (1 + .15 * Math.Log2(Units.Hertz(Pitch) / 115)) * (1 + .1 * Math.Clamp((14 - age) / 8, 0, 1)) / speaker["size", 1];
        Chirp = speaker["chirp", 0];
        RattleRate = speaker["purr", 0] + mood["rough", 0];
        EchoSeconds = speaker["pot", 0] / 1000;
    }

    /// <summary>In semitones.</summary>
    public double Pitch { get; }

    /// <summary>From 0, calm, to 1, fiery.</summary>
    public double Temper { get; }

    /// <summary>From -1, rounded and dark, to 1, broad and bright.</summary>
    public double Smile { get; }

    /// <summary>From 0, clear, to 1, whispering.</summary>
    public double Breath { get; }

    /// <summary>How tense the vocal folds are, from 0 to 1.</summary>
    public double Effort { get; }

    /// <summary>Rises from 0 at 55 years to 1 at 80.</summary>
    public double Frailty { get; }

    /// <summary>By which all lengths are multiplied.</summary>
    public double Pace { get; }

    /// <summary>The smaller the head, the higher lie the formants.</summary>
    public double FormantScale { get; }

    /// <summary>Semitones by which every syllable starts higher or lower.</summary>
    public double Chirp { get; }

    /// <summary>In hertz; 0 for a smooth voice.</summary>
    public double RattleRate { get; }

    /// <summary>When the echo of a pot, a cup or a hat returns; 0 for none.</summary>
    public double EchoSeconds { get; }
}
