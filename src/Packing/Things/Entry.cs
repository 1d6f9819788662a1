namespace Quillfen.Packing.Things;

/// <summary>A drawing and its name; skills add their kind and the ground they lie on.</summary>
public sealed record Entry(string Id, string Name, string Kind = "", string Ground = "");
