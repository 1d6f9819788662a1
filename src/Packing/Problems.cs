namespace Quillfen.Packing;

/// <summary>What is wrong with the sources, a line each.</summary>
public sealed class Problems
{
    private readonly List<string> _slips = [], _gaps = [];

    /// <summary>Whether something can't be read as it is written.</summary>
    public bool HasSlips => _slips.Count > 0;

    /// <summary>The slips, or without any what doesn't fit together: whatever a slip leaves out would seem to be missing elsewhere.</summary>
    public IReadOnlyList<string> Lines => [.. (HasSlips ? _slips : _gaps).Distinct()];

    /// <summary>What doesn't fit the rest of the content.</summary>
    public void Add(SourcePlace at, string message) => _gaps.Add($"{at}: {message}");

    /// <summary>One that was found with its place.</summary>
    public void Add(string line) => _gaps.Add(line);

    /// <summary>What can't be read as it is written.</summary>
    public void AddSlip(SourcePlace at, string message) => _slips.Add($"{at}: {message}");

    /// <summary>One that was found with its place.</summary>
    public void AddSlip(string line) => _slips.Add(line);

    /// <summary>Names a word that is none of those that can stand there.</summary>
    public void Need(SourcePlace at, string word, IEnumerable<string> words)
    {
        if (!words.Contains(word))
        {
            AddSlip(at, $"\"{word}\" is none of {string.Join(", ", words.Where(known => known != ""))}");
        }
    }

    /// <summary>Takes over what a reader finds wrong in a file, a line each.</summary>
    public void Collect(Action read)
    {
        try
        {
            read();
        }
        catch (InvalidDataException slips)
        {
            _slips.AddRange(slips.Message.Split('\n'));
        }
    }

    /// <summary>Reads a part of a file in a way that names no place when it fails.</summary>
    public void Read(SourcePlace part, Action read) => Collect(() => part.Read(read));
}
