namespace Quillfen.Engine;

/// <summary>Where things lie on an axis that has room to spare.</summary>
public enum Align { Start, Middle, End }
