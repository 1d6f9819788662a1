using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Quillfen.Packing;

/// <summary>A location in the source files.</summary>
public sealed record Place(string File, int Line)
{
    private static readonly string Folder = $"{Path.DirectorySeparatorChar}content{Path.DirectorySeparatorChar}";

    /// <summary>The place from which a value was read. Copies keep it, and what was made from a row has the place of the row.</summary>
    public static Place Of(JToken token)
    {
        for (var at = token; at is not null; at = at.Parent)
        {
            if (at.Annotation<Place>() is { } place)
            {
                return place;
            }
        }

        return new Place("content", 1);
    }

    /// <summary>What a file below the content is called in messages.</summary>
    public static string NameOf(string path) => path[(path.LastIndexOf(Folder, StringComparison.Ordinal) + 1)..];

    public override string ToString() => $"{File}({Line})";
}

/// <summary>What is wrong with the sources, a line each.</summary>
public sealed class Problems
{
    private readonly List<string> _slips = [], _further = [];

    public bool HasSlips => _slips.Count > 0;

    /// <summary>Whether a file is missing from all that was read.</summary>
    public bool HasUnreadable { get; private set; }

    /// <summary>While a file can't be read, only the slips: all that it says would seem to be missing elsewhere.</summary>
    public IReadOnlyList<string> Lines => HasUnreadable ? [.. _slips.Distinct()] : [.. _slips.Concat(_further).Distinct()];

    /// <summary>What doesn't fit the rest of the content.</summary>
    public void Add(Place at, string message) => _further.Add($"{at}: {message}");

    public void Add(JToken at, string message) => Add(Place.Of(at), message);

    /// <summary>What is wrong in itself, whatever the other files say.</summary>
    public void AddSlip(Place at, string message) => _slips.Add($"{at}: {message}");

    public void AddSlip(string line) => _slips.Add(line);

    public void AddUnreadable(Place file, string message)
    {
        HasUnreadable = true;
        AddSlip(file, message);
    }

    /// <summary>Names what somebody asks for and isn't there, so that nothing can be made of it.</summary>
    public void Need(JToken at, string name, IReadOnlyCollection<string> names)
    {
        if (!names.Contains(name))
        {
            AddUnreadable(Place.Of(at), $"\"{name}\" is none of {string.Join(", ", names)}");
        }
    }

    /// <summary>Takes over what a reader finds wrong in a file.</summary>
    public void Collect(Action read)
    {
        try
        {
            read();
        }
        catch (InvalidDataException slips)
        {
            HasUnreadable = true;
            _slips.AddRange(slips.Message.Split('\n'));
        }
    }

    /// <summary>Reads a part of a file in a way that names no place when it fails.</summary>
    public void Read(JToken part, Action read)
    {
        try
        {
            read();
        }
        catch (Exception slip) when (slip is FormatException or ArgumentException or InvalidDataException or JsonException)
        {
            AddUnreadable(Place.Of(part), slip is ArgumentNullException ? "something is missing here" : slip.Message);
        }
    }

    /// <summary>Runs a check that counts on rows without slips. One that a slip ends early says no more than the slip does.</summary>
    public void Try(Action check)
    {
        try
        {
            check();
        }
        catch (Exception) when (HasSlips)
        {
        }
    }

    /// <summary>The number of a name that the game counts from 0. A name that isn't in the list is a problem.</summary>
    public int Index(string[] names, string name, Place at)
    {
        var index = Array.IndexOf(names, name);
        if (index < 0)
        {
            Add(at, $"\"{name}\" is none of {string.Join(", ", names)}");
        }

        return Math.Max(index, 0);
    }
}
