namespace Quillfen.Packing.Sounds;

/// <summary>What is said in a mood, from calm to fiery.</summary>
internal sealed record Mood(string Name, List<Utterance> Utterances);

/// <summary>Phones with their length, and how pitch (semitones against the speaker's own) and loudness (0 to 1) move over them.</summary>
internal sealed record Utterance((Phone Phone, double Milliseconds)[] Phones, Curve Pitch, Curve Loudness, Settings Settings);

/// <summary>A situation of the game, and what is said in it: one of several takes of a mood.</summary>
internal sealed record Situation(string Name, string Mood, int Take);
