namespace Quillfen.Packing.Sounds;

/// <summary>How a speaker sounds in the mood of an utterance. What <see cref="Speaker"/> explains means the same here.</summary>
internal sealed class VoiceTraits
{
    public readonly double Pitch, Temper, Smile, Breath, Chirp, RattleRate, EchoSeconds;

    /// <summary>How tense the vocal folds are, and how much the age shows, from 0 to 1.</summary>
    public readonly double Effort, Frailty;

    /// <summary>Factors for all lengths and for all formants.</summary>
    public readonly double Pace, FormantScale;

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
}
