namespace Quillfen.Engine;

/// <summary>Alignment on an axis.</summary>
public enum Align { Start, Middle, End }
