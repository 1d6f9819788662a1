namespace Quillfen.Engine;

/// <summary>An action that fires once at its time. It is passed how many seconds late it is.</summary>
internal sealed record TimelineCue(float At, Action<float> Begin)
{
    /// <summary>
    /// Groups cues that last, such as sounds or animations: seeking past them still starts the last one of each series.
    /// </summary>
    public object? Series { get; init; }
}
