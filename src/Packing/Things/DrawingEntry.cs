namespace Quillfen.Packing.Things;

/// <summary>A drawing of a list.json and its name; skills add their kind and the ground they lie on.</summary>
internal sealed record DrawingEntry
{
    public string Id { get; init; } = "";
    public string Name { get; init; } = "";
    public string Kind { get; init; } = "";
    public string Ground { get; init; } = "";
}
