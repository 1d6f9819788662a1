namespace Quillfen.Engine;

/// <summary>The kinds of animation, in the order in which they are updated each frame.</summary>
public enum MotionKind { Tween, Clip, Timeline, Skeleton, Particles }

public interface IMotion
{
    MotionKind Kind { get; }

    /// <summary>Advances by one frame; returns false when finished.</summary>
    bool Move(FrameTime time);
}

public sealed class Motions
{
    private readonly List<IMotion>[] _moving = [.. Enum.GetValues<MotionKind>().Select(_ => new List<IMotion>())];

    public int Count => _moving.Sum(kind => kind.Count);

    public void Add(IMotion motion) => _moving[(int)motion.Kind].Add(motion);

    internal void Run(FrameTime time)
    {
        foreach (var kind in _moving)
        {
            UpdateList.Run(kind, time, Move);
        }
    }

    private static bool Move(IMotion motion, FrameTime time)
    {
        try
        {
            return motion.Move(time);
        }
        catch (Exception failure)
        {
            Log.Error(failure, "{0} failed", motion.GetType().Name);
            return false;
        }
    }
}
