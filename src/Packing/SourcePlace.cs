using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Quillfen.Packing;

/// <summary>A line of a source file, as messages call it.</summary>
public sealed record SourcePlace
{
    private static readonly string[] Folders = ["/content/", "/src/"];

    public SourcePlace(string path, int line) =>
        (File, Line) = (path[(Folders.Max(folder => path.LastIndexOf(folder, StringComparison.Ordinal)) + 1)..], line);

    public string File { get; }
    public int Line { get; init; }

    /// <summary>The place from which a value was read. Copies keep it, and what was made from a row has the place of the row.</summary>
    public static implicit operator SourcePlace(JToken token)
    {
        for (var at = token; at is not null; at = at.Parent)
        {
            if (at.Annotation<SourcePlace>() is { } place)
            {
                return place;
            }
        }

        return new SourcePlace("content", 1);
    }

    public override string ToString() => $"{File}({Line})";

    /// <summary>Reads what stands here in a way that names no place when it fails.</summary>
    /// <exception cref="InvalidDataException">It can't be read; the message begins with the place.</exception>
    public void Read(Action read)
    {
        try
        {
            read();
        }
        catch (Exception slip) when (slip is FormatException or KeyNotFoundException or IndexOutOfRangeException or ArgumentException
            or InvalidCastException or JsonException)
        {
            throw Refuse(slip is ArgumentNullException ? "something is missing here" : slip.Message);
        }
    }

    public InvalidDataException Refuse(string message) => new($"{this}: {message}");
}
