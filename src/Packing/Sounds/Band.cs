namespace Quillfen.Packing.Sounds;

/// <summary>Renders and mixes a score.</summary>
public sealed class Band(Orchestra orchestra)
{
    public const double Goal = -16;

    /// <summary>Notes this near to an edge of the loop belong to it.</summary>
    private const int Edge = 2000;

    /// <summary>The longest breath or bow.</summary>
    private const int Breath = 8 * Sound.Rate;

    /// <summary>Hears every part alone, as it goes into the mix.</summary>
    public Action<Part, Sound>? Listen;

    public Instrument Instrument(Part p) => orchestra[p.Instrument];

    public (List<Performer> Performers, int LoopFrom, int LoopTo) Arrange(Score score)
    {
        var clock = new Clock(score);
        int from = 0;
        for (int i = 0; i < score.Play.Count; i++)
        {
            if (i == score.Loop)
            {
                from = clock.End;
            }

            clock.Add(score.Play[i]);
        }

        var performers = new List<Performer>();
        foreach (var part in score.Parts)
        {
            new Place(score.File, part.Line).Read(() => performers.Add(new(score, clock, part, Instrument(part))));
        }

        foreach (var p in performers)
        {
            for (int i = 0; i < score.Play.Count; i++)
            {
                p.Play(i);
            }
        }

        return (performers, from, clock.End);
    }

    /// <summary>
    /// The piece with its loop points. They lie a few seconds into the loop, where nothing of the intro is heard any
    /// more; so after the loop's end its beginning is played once again, with all that still rings.
    /// </summary>
    public (Sound Sound, int From, int To) Render(Score score)
    {
        var (performers, from, to) = Arrange(score);
        int loop = to - from, over = Sound.Samples(5), total = to + over + Sound.Rate;
        Sound mix = new(total), send = new(total);
        foreach (var p in performers.Where(p => p.Notes.Count > 0))
        {
            var instrument = Instrument(p.Part);
            // With what follows, so that a breath that goes on is shaped the same.
            var again = Enumerable.Range(1, over / loop + 1)
                .SelectMany(pass =>
                    p.Notes.Where(n => n.At >= from - Edge).Select(n => n with { At = n.At + loop * pass }))
                .Where(n => n.At < total + Breath);
            var own = new Sound(total);
            foreach (var phrase in Phrases(instrument, [.. p.Notes, .. again], from, to))
            {
                instrument.Play(own, phrase);
            }

            instrument.ApplyBody(own);
            float level = Units.Gain(p.Part.Set["level", 0]),
                pan = (float)p.Part.Set["pan", 0], room = (float)p.Part.Set["room", .3];
            float left = level * MathF.Sqrt(1 - pan), right = level * MathF.Sqrt(1 + pan);
            if (Listen != null)
            {
                var alone = new Sound(total);
                alone.Mix(own, left, right);
                Listen(p.Part, alone.Cut(from, to));
            }

            mix.Mix(own, left, right);
            send.Mix(own, left * room, right * room);
        }

        mix.Mix(Room.Fill(send), 1, 1);
        Master.Warm(mix);
        Master.Glue(mix);
        Master.Scale(mix, Goal - Master.Loudness(mix.Cut(from, to)));
        Master.Limit(mix);
        Join(mix, from + over, to + over);
        return (mix.Cut(0, to + over), from + over, to + over);
    }

    /// <summary>Both places sound the same but for what lies 50 dB below; the last 50 ms take that away too.</summary>
    private static void Join(Sound s, int from, int to)
    {
        int seam = Sound.Samples(.05);
        foreach (var c in new[] { s.Left, s.Right })
        {
            for (int i = 1; i <= seam; i++)
            {
                c[to - i] += (c[from - i] - c[to - i]) * (1 - (i - 1) / (float)seam);
            }
        }
    }

    /// <summary>Winds and bows play as long as the breath lasts; everything else plays note by note.</summary>
    private static IEnumerable<List<Note>> Phrases(Instrument instrument, List<Note> notes, int from, int to)
    {
        notes.Sort((x, y) => (x.At, x.Pitch, x.Seed).CompareTo((y.At, y.Pitch, y.Seed)));
        if (!instrument.PlaysLegato)
        {
            return notes.Select(n => new List<Note> { n });
        }

        var all = new List<List<Note>>();
        foreach (var n in notes)
        {
            // Notes that sound together are the breaths of several players.
            bool edge = Math.Abs(n.At - from) < Edge || Math.Abs(n.At - to) < Edge;
            var p = edge
                ? null
                : all.Find(o =>
                    n.At < o[0].At + Breath && n.At >= o[^1].At + o[^1].Length - Sound.Rate / 16
                        && n.At < o[^1].At + o[^1].Length + Sound.Rate / 10);
            if (p == null)
            {
                all.Add(p = []);
            }
            else if (p[^1].At + p[^1].Length > n.At)
            {
                p[^1] = p[^1] with { Length = Math.Max(200, n.At - p[^1].At) };
            }

            p.Add(n);
        }

        foreach (var p in all)
        {
            Shape(p);
        }

        return all;
    }

    /// <summary>A breath opens, leads to a point past the middle and gives way.</summary>
    private static void Shape(List<Note> phrase)
    {
        double start = phrase[0].At, span = phrase[^1].At + phrase[^1].Length - start;
        if (span < Sound.Rate * .8)
        {
            return;
        }

        for (int i = 0; i < phrase.Count; i++)
        {
            double place = (phrase[i].At + phrase[i].Length * .3 - start) / span, arch = Math.Sin(
                Math.PI * Math.Pow(place, 1.25));
            phrase[i] = phrase[i] with { Force = (float)Math.Clamp(phrase[i].Force * (.84 + .27 * arch), .05, 1) };
        }
    }
}
