namespace Quillfen.Packing.Sounds;

/// <summary>
/// Everything that is blown, bowed or driven by bellows: wavetables that grow brighter with force, carried through a whole phrase by
/// one breath.
/// </summary>
/// <remarks>
///   slope    how fast partials fall (power of their number), soft: how much faster when played softly
///   even     strength of the even partials in the low register (a clarinet has few)
///   tube     dips and formants of the body, as hertz:decibels:octaves
///   attack, release, glide (from note to note), bloom (until the tone is bright)   in ms
///   swell    how much a long note opens; scoop: semitones from below; breath: noise of air; vibrato: cents:rate:delay in ms
///   players  how many play together, spread: their difference in cents, beat: the same fixed, as in reeds, width: their stage
///   bellows=1   note by note, without a common breath
/// </remarks>
internal sealed class WindInstrument(Settings settings) : Instrument(settings)
{
    /// <summary>Players are never quite together; the reeds of one key are.</summary>
    private const double LatestEntry = 0.012;

    private readonly Lazy<WindWavetables> _wavetables = new(() => new WindWavetables(settings));

    public override bool PlaysLegato => Settings["bellows", 0] == 0;

    public override void Play(Sound output, IReadOnlyList<Note> phrase)
    {
        int players = (int)Settings["players", 1];
        double spread = Settings["spread", 0], beat = Settings["beat", 0], width = Settings["width", players > 1 ? .5 : 0];
        for (int i = 0; i < players; i++)
        {
            var random = new SeededRandom(SeededRandom.CombineSeeds(phrase[0].Seed, i + 1));
            double cents = spread * random.Normal() + beat * (i - (players - 1) / 2.0);
            double place = players == 1 ? 0 : i * 2.0 / (players - 1) - 1;
            double latest = players > 1 && beat == 0 ? LatestEntry : 0;
            var gain = StereoGain.ConstantPower((float)(place * width), 1 / MathF.Sqrt(players));
            new WindPlayer(Settings, _wavetables.Value, phrase, cents, latest, random).Play(output, gain);
        }
    }
}
