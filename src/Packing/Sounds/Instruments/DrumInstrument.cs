/*
 * Plays drum strokes by looking up each note's letter and sounding all its layers at the note's
 * start.
 */
namespace Quillfen.Packing.Sounds;

/// <summary>Skins, brushes, jingles, hands. Every stroke is a letter with layers, divided by ";".</summary>
internal sealed class DrumInstrument(Settings settings, IEnumerable<string> strokes) : Instrument(settings)
{
    /// <summary>
    /// "k tone 180;noise 2400" becomes key k with two layers; a letter given twice throws.
    /// </summary>
    private readonly Dictionary<char, Layer[]> _strokes =
        strokes.ToDictionary(stroke => stroke[0], stroke => stroke[1..].Split(';').Select(Layer.Read).ToArray());

    public override string Strokes => new([.. _strokes.Keys]);

    public override void Play(Sound output, IReadOnlyList<Note> phrase)
    {
        foreach (var note in phrase)
        {
            foreach (var (index, layer) in _strokes[note.Stroke].Index())
            {
                // A generator for each layer keeps its draws independent of the other layers.
                layer.Play(output, note.Start, note.Velocity, new SeededRandom(SeededRandom.CombineSeeds(note.Seed, index)));
            }
        }
    }
}
