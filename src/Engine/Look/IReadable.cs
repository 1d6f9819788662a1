namespace Quillfen.Engine;

/// <summary>Shows text that a person can read, and by which a tool or a test finds it.</summary>
public interface IReadable
{
    /// <summary>The text as it is shown, without markup.</summary>
    string ShownText { get; }
}
