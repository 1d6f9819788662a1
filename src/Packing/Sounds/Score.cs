/*
 * Reads a written piece of music and turns its lines into timed events. The static Read sends each
 * line of the file to Head until the first section opens and to Write after that, while "play"
 * lines go to Order wherever they stand. Sections keep their lines as raw text; only the other
 * Read splits them with Bars, nests them with Parse and gives them beats with Place. Parts must be
 * declared before a section uses them, and sections before "play" or "as" names them.
 */
namespace Quillfen.Packing.Sounds;

/// <summary>A part: who plays it and where it stands on the stage.</summary>
public sealed record Part(int Line, string Name, string Instrument, Settings Set);

/// <summary>A stretch of music: chords, bar by bar, and one line for each part that plays in it.</summary>
public sealed class Section(string name)
{
    public readonly string Name = name;
    public Settings Settings = new([]);
    public Dictionary<string, string> Lines = [];

    /// <summary>Where the line of a part begins, for messages.</summary>
    public readonly Dictionary<string, int> Places = [];
    public List<Chord[]> Chords = [];
}

/// <summary>A word of a line with its place: beats from the start of the bar.</summary>
public record struct Event(int Bar, double Beat, double Length, string Text);

/// <summary>A piece of music as written in music/*.txt.</summary>
public sealed class Score
{
    public string File = "", Name = "", Title = "", Key = "C";
    public double Tempo = 100, Swing = .5;
    public int Beats = 4;
    public readonly List<Part> Parts = [];
    public readonly Dictionary<string, Section> Sections = [];

    /// <summary>The sections in the order in which they are played, and the one at which the loop begins.</summary>
    public readonly List<Section> Play = [];
    public int Loop;

    /// <summary>
    /// Semitones of the key from its root upwards, wrapped at 12 and therefore not sorted: a minor
    /// key with root 9 gives 9, 11, 0, 2, 4, 5, 7.
    /// </summary>
    public int[] Scale =>
        (Key.EndsWith('m')
            ? new[] { 0, 2, 3, 5, 7, 8, 10 }
            : [0, 2, 4, 5, 7, 9, 11]).Select(s => (s + Chord.Pitch(Key.TrimEnd('m'))) % 12)
            .ToArray();

    public static Score Read(string file)
    {
        var score = new Score { File = file, Name = Path.GetFileNameWithoutExtension(file) };
        Section? now = null;
        // What has been written since the last section header. The first line of a part replaces
        // text copied from another section, and later ones are appended to it.
        var fresh = new HashSet<string>();
        Settings.Read(file, (number, line) =>
        {
            var w = Settings.Words(line);
            if (w[0] == "==")
            {
                now = score.Open(w);
                fresh.Clear();
            }
            else if (w[0] == "play")
            {
                score.Order(w.Skip(1));
            }
            else if (now == null)
            {
                score.Head(w, line, number);
            }
            else
            {
                score.Write(now, w, line, fresh);
                now.Places.TryAdd(w[0], number);
            }
        });
        return score;
    }

    /// <summary>
    /// Holds only before the first section: after that "tempo 90" would go to Write, which rejects
    /// it for having no bars.
    /// </summary>
    private void Head(string[] w, string line, int number)
    {
        switch (w[0])
        {
            case "title": Title = line[5..].Trim(); break;
            case "key": Key = w[1]; break;
            case "tempo": Tempo = Settings.Number(w[1]); break;
            case "swing": Swing = Settings.Number(w[1]); break;
            case "beats": Beats = (int)Settings.Number(w[1]); break;
            case "part": Parts.Add(new(number, w[1], w[2], new Settings(w.Skip(3)))); break;
            default: throw new FormatException($"'{w[0]}' means nothing here");
        }
    }

    /// <summary>== NAME [as OTHER] [settings]</summary>
    private Section Open(string[] w)
    {
        var s = Sections[w[1]] = new Section(w[1]);
        bool copy = w.Length > 3 && w[2] == "as";
        // The lines are copied, so the new section can change its own. Settings and chords stay
        // shared with the other section, which is sound because both are replaced as a whole and
        // not altered in place.
        if (copy)
        {
            (s.Settings, s.Lines, s.Chords) = (Sections[w[3]].Settings, new(Sections[w[3]].Lines), Sections[w[3]].Chords);
        }

        // Own settings replace the copied ones and are not merged with them.
        if (w.Length > (copy ? 4 : 2))
        {
            s.Settings = new Settings(w.Skip(copy ? 4 : 2));
        }

        return s;
    }

    private void Write(Section s, string[] w, string line, HashSet<string> fresh)
    {
        int bar = line.IndexOf('|');
        if (w[0] == "without")
        {
            foreach (var p in w.Skip(1))
            {
                s.Lines.Remove(p);
            }
        }
        else if (bar < 0 && w.Length == 3 && w[1] is "as" or "under")
        {
            // Takes the text as it is now; later changes to the other part do not follow. The word
            // "under" stands before the first bar line, where Bars skips it.
            s.Lines[Known(w[0])] = (w[1] == "under" ? "under " : "") + s.Lines[w[2]];
        }
        else if (bar < 0)
        {
            throw new FormatException("a line needs bars");
        }
        else if (w[0] == "chords")
        {
            if (fresh.Add("chords"))
            {
                // A new list, not Clear: the old one may belong to the section this one was copied
                // from.
                s.Chords = [];
            }

            foreach (var b in Bars(line[bar..]))
            {
                var chords = new List<Chord>();
                foreach (var c in Settings.Words(b))
                {
                    // "-" repeats the chord before it in the same bar, so a bar cannot begin with
                    // it. "C - G" gives C two thirds of the bar.
                    chords.Add(c == "-" ? chords[^1] : Chord.Read(c));
                }

                s.Chords.Add([.. chords]);
            }
        }
        // A part may go on in a second line.
        else
        {
            // The second line loses its opening bar line: "| a |" and "| b |" become "| a | b |".
            // The first must therefore end with a bar line, or two bars would run together.
            s.Lines[w[0]] = fresh.Add(Known(w[0])) ? line[bar..] : s.Lines[w[0]] + line[(bar + 1)..];
        }
    }

    private string Known(string part) =>
        Parts.Any(p => p.Name == part) ? part : throw new FormatException($"there is no part '{part}'");

    /// <summary>
    /// "A : B C" sets Loop to 1, the index of B. Without a colon Loop stays 0 and the whole piece
    /// repeats.
    /// </summary>
    private void Order(IEnumerable<string> names)
    {
        foreach (var n in names)
        {
            if (n == ":")
            {
                Loop = Play.Count;
            }
            else
            {
                Play.Add(Sections.TryGetValue(n, out var s) ? s : throw new FormatException($"there is no section '{n}'"));
            }
        }
    }

    /// <summary>
    /// The line must hold at least one bar line; text before the first is dropped. "| a | % | % |"
    /// gives a, a, a, since each "%" copies a bar that is already filled in.
    /// </summary>
    public static string[] Bars(string line)
    {
        var bars = line.Split('|').Skip(1).Select(b => b.Trim()).ToList();
        if (bars[^1] == "")
        {
            bars.RemoveAt(bars.Count - 1);
        }

        for (int i = 1; i < bars.Count; i++)
        {
            if (bars[i] == "%")
            {
                bars[i] = bars[i - 1];
            }
        }

        return [.. bars];
    }

    /// <summary>
    /// Beats beyond the bar run on into the next ones, and past the end the last bar holds. The
    /// chords of a bar share it equally: with two in four beats, beat 2 gives the second. The small
    /// addend keeps a beat that rounding left just below a border from falling to the chord before.
    /// </summary>
    public Chord ChordAt(Section s, int bar, double beat)
    {
        while (beat >= Beats)
        {
            beat -= Beats;
            bar++;
        }

        var b = s.Chords[Math.Min(bar, s.Chords.Count - 1)];
        return b[Math.Min(b.Length - 1, (int)(beat / Beats * b.Length + 1e-6))];
    }

    /// <summary>The words of a part with their places; a line shorter than the section begins again.</summary>
    public List<Event> Read(Section s, string part)
    {
        var all = new List<Event>();
        var bars = Bars(s.Lines[part]);
        // Checked first because Parse would not notice: it would stop at a stray "]" and drop the
        // rest of the bar.
        foreach (var b in bars)
        {
            if (b.Count(c => c == '[') != b.Count(c => c == ']'))
            {
                throw new FormatException($"the brackets of '{b}' do not match");
            }
        }

        for (int bar = 0; bar < s.Chords.Count; bar++)
        {
            // The spaces make each bracket a word of its own, so "[a b]:2" arrives as "[", "a",
            // "b", "]", ":2".
            Place(
                Parse(new(Settings.Words(bars[bar % bars.Length].Replace("[", " [ ").Replace("]", " ] ")))), bar, 0,
                Beats, all);
        }

        return all;
    }

    /// <summary>A word or a bracket with its shares of the bar.</summary>
    private sealed record Item(string Text, List<Item> Inner, double Shares);

    /// <summary>
    /// All levels take from the same queue: an inner call uses up its "]" and the outer one goes on
    /// behind it.
    /// </summary>
    private static List<Item> Parse(Queue<string> words)
    {
        var all = new List<Item>();
        while (words.TryDequeue(out var w) && w != "]")
        {
            var inner = w == "[" ? Parse(words) : [];
            if (w == "[" && words.TryPeek(out var next) && next[0] == ':')
            {
                w += words.Dequeue();
            }

            int colon = w.IndexOf(':');
            // A word counts one share unless it names another number; one that begins with "@"
            // takes no time by default.
            all.Add(colon > 0
                ? new(w[..colon], inner, Settings.Number(w[(colon + 1)..]))
                : new(w, inner, w[0] == '@' ? 0 : 1));
        }

        return all;
    }

    /// <summary>
    /// Divides the length by shares. In four beats "a:2 [b c] -" puts a at 0 for 2 beats, b at 2
    /// and c at 2.5 for half a beat each; "-" then lengthens c to 1.5. As the list runs through all
    /// bars, "-" can also hold a note over from the bar before.
    /// </summary>
    private static void Place(List<Item> items, int bar, double from, double length, List<Event> all)
    {
        double sum = items.Sum(i => i.Shares);
        foreach (var i in items)
        {
            double size = length * i.Shares / sum;
            if (i.Text == "[")
            {
                Place(i.Inner, bar, from, size, all);
            }
            else if (i.Text != "-")
            {
                all.Add(new(bar, from, size, i.Text));
            }
            else if (all.FindLastIndex(e => e.Text[0] != '@') is >= 0 and var last)
            {
                all[last] = all[last] with { Length = all[last].Length + size };
            }

            from += size;
        }
    }
}
