namespace Quillfen.Packing.Sounds;

/// <summary>A score as its performers play it. The loop's start and end are in samples; the piece ends with it.</summary>
internal sealed class Arrangement
{
    public Arrangement(Score score, Orchestra orchestra)
    {
        Score = score;
        var tempo = new TempoMap(score);
        (LoopStart, LoopEnd) = (tempo.LoopStart, tempo.End);
        foreach (var part in score.Parts)
        {
            new SourcePlace(score.File, part.Line)
                .Read(() => Performers.Add(new Performer(score, tempo, part, orchestra[part.Instrument])));
        }

        Performers.ForEach(performer => performer.Play());
    }

    public Score Score { get; }

    public List<Performer> Performers { get; } = [];

    public int LoopStart { get; }

    public int LoopEnd { get; }
}
