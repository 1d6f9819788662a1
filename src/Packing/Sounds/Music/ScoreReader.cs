/*
 * Builds a Score from text, line by line. Read passes ReadLine to SoundText.Read as a callback,
 * and ReadLine sorts the lines by their first word and by whether a section is open. The head must
 * come before the first "==", since _section never goes back to null; later lines belong to the
 * section opened last. Names have to be known before they are used: parts before the lines they
 * play, sections before "play" or "as" mentions them.
 */
namespace Quillfen.Packing.Sounds;

/// <summary>Reads a file of music/.</summary>
internal sealed class ScoreReader
{
    private readonly Score _score;

    /// <summary>What has been written in the present section: its next line goes on instead of beginning anew.</summary>
    private readonly HashSet<string> _begun = [];
    /// <summary>
    /// Null as long as the head is being read.
    /// </summary>
    private Section? _section;

    private ScoreReader(string file) => _score = new Score(file);

    public static Score Read(string file)
    {
        var reader = new ScoreReader(file);
        SoundText.Read(file, reader.ReadLine);
        return reader._score;
    }

    private void ReadLine(SoundText.Line line)
    {
        string[] words = line.Words;
        if (words[0] == "==")
        {
            _section = OpenSection(words);
            // Without this, a part's first line in the new section would be added to the line
            // copied from another section instead of replacing it.
            _begun.Clear();
        }
        else if (words[0] == "play")
        {
            ReadSequence(words.Skip(1));
        }
        else if (_section == null)
        {
            ReadHead(line);
        }
        else
        {
            ReadSectionLine(_section, line);
        }
    }

    private void ReadHead(SoundText.Line line)
    {
        string[] words = line.Words;
        switch (words[0])
        {
            case "title": break; // For those who read the file.
            case "key": _score.Key = words[1]; break;
            case "tempo": _score.Tempo = SoundText.Number(words[1]); break;
            case "swing": _score.Swing = SoundText.Number(words[1]); break;
            case "beats": _score.BeatsPerBar = (int)SoundText.Number(words[1]); break;
            case "part": _score.Parts.Add(new Part(line.Number, words[1], words[2], new Settings(words.Skip(3)))); break;
            default: throw new FormatException($"'{words[0]}' means nothing here");
        }
    }

    /// <summary>== NAME [as OTHER] [settings]</summary>
    private Section OpenSection(string[] words)
    {
        // Entered under its name at once; a section that had the name before is replaced.
        var section = _score.Sections[words[1]] = new Section(words[1]);
        bool isCopy = words.Length > 3 && words[2] == "as";
        if (isCopy)
        {
            // The dictionary is copied so that lines can be replaced or removed without touching
            // the other section. The list of chords is shared, which works because ReadChords puts
            // a new list in its place before adding anything.
            var other = _score.Sections[words[3]];
            (section.Settings, section.Lines, section.Chords) = (other.Settings, new(other.Lines), other.Chords);
        }

        // "== B as A" takes up four words, "== B" two; what follows is settings.
        string[] settings = words[(isCopy ? 4 : 2)..];
        // Settings replace the copied ones as a whole and are not merged with them; if none are
        // given, the copied ones stay.
        if (settings.Length > 0)
        {
            section.Settings = new Settings(settings);
        }

        return section;
    }

    private void ReadSequence(IEnumerable<string> names)
    {
        foreach (string name in names)
        {
            if (name == ":")
            {
                // The loop begins with the section named next: "play A : B C" gives 1, the place
                // of B. Without a ":" it stays 0 and everything is repeated. A further "play" line
                // goes on where the last one ended.
                _score.LoopIndex = _score.Sequence.Count;
            }
            else if (_score.Sections.TryGetValue(name, out var section))
            {
                _score.Sequence.Add(section);
            }
            else
            {
                throw new FormatException($"there is no section '{name}'");
            }
        }
    }

    private void ReadSectionLine(Section section, SoundText.Line line)
    {
        string[] words = line.Words;
        int bars = line.Text.IndexOf('|');
        if (words[0] == "without")
        {
            words.Skip(1).ToList().ForEach(part => section.Lines.Remove(part));
        }
        else if (bars < 0 && words.Length == 3 && words[1] is "as" or "under")
        {
            var other = section.Lines[words[2]];
            // Takes the other line as it stands now; bars added to that one later don't reach this
            // copy. The part isn't entered in _begun, so a line with bars after this replaces the
            // copy. A copy of a second voice remains one.
            section.Lines[Known(words[0])] = other with { IsSecondVoice = other.IsSecondVoice || words[1] == "under" };
        }
        else if (bars < 0)
        {
            throw new FormatException("a line needs bars");
        }
        else if (words[0] == "chords")
        {
            ReadChords(section, line.Text[bars..]);
        }
        else if (_begun.Add(Known(words[0])))
        {
            section.Lines[words[0]] = new PartLine(line.Number, line.Text[bars..]);
        }
        else
        {
            var begun = section.Lines[words[0]];
            // The first "|" is dropped because the text so far ends with its own: "| a |" and "| b
            // |" become "| a | b |". The line number stays that of the first line.
            section.Lines[words[0]] = begun with { Text = begun.Text + line.Text[(bars + 1)..] };
        }
    }

    private void ReadChords(Section section, string text)
    {
        if (_begun.Add("chords"))
        {
            // A new list, not Clear, as the old one may belong to the section this was copied
            // from.
            section.Chords = [];
        }

        foreach (string bar in BarReader.Bars(text))
        {
            var chords = new List<Chord>();
            foreach (string name in SoundText.Words(bar))
            {
                // "-" holds the chord before it in the same bar, so it can't come first. "C - - G"
                // becomes four equal shares, which in a bar of four beats puts G on the last.
                chords.Add(name == "-" ? chords[^1] : Chord.Read(name));
            }

            section.Chords.Add([.. chords]);
        }
    }

    /// <summary>
    /// Returns the name so that the check can stand inside an expression, ahead of any change to
    /// the section.
    /// </summary>
    private string Known(string part) =>
        _score.Parts.Any(known => known.Name == part) ? part : throw new FormatException($"there is no part '{part}'");
}
