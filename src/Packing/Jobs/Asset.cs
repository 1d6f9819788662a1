using System.Text.Json.Serialization;

namespace Quillfen.Packing.Jobs;

/// <summary>One line of a bundle's index: what the game asks for and where it lies.</summary>
public sealed record Asset(string Address, string Kind, string File)
{
    /// <summary>The part of a picture file that is meant: left, top, width, height.</summary>
    public int[]? Rect { get; init; }

    /// <summary>Pixels of the picture for one unit of the reference screen, if not one.</summary>
    public float? Scale { get; init; }

    /// <summary>Edges that keep their size when the picture is stretched: left, top, right, bottom.</summary>
    public int[]? Border { get; init; }

    /// <summary>The file name of the atlas that a small picture goes into with others of its purpose.</summary>
    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)]
    public string? Atlas { get; init; }
}
