namespace Quillfen.Packing.Things;

/// <summary>A drawing and its name; skills add their kind and the ground they lie on.</summary>
public sealed record Entry
{
    public string Id { get; init; } = "";
    public string Name { get; init; } = "";
    public string Kind { get; init; } = "";
    public string Ground { get; init; } = "";
}
