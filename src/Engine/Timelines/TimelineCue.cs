namespace Quillfen.Engine;

/// <summary>Something that happens once when its time has come. It hears how many seconds ago that was.</summary>
internal sealed record TimelineCue(float At, Action<float> Begin)
{
    /// <summary>
    /// What it belongs to when it goes on after it has begun, as a sound or an animation does: a jump behind its beginning
    /// still begins the last one of each series.
    /// </summary>
    public object? Series { get; init; }
}
