namespace Quillfen.Engine;

/// <summary>A component that shows text, by which tools and tests can find it.</summary>
public interface IReadable
{
    /// <summary>The text as it is shown, without markup.</summary>
    string ShownText { get; }
}
