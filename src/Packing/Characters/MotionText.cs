using Quillfen.Engine.Skeletons;

namespace Quillfen.Packing.Characters;

/// <summary>
/// A movement as written in parts/motions. "like" makes it the same as another one, and lets a frame begin with all
/// angles of another movement's first one.
/// </summary>
internal sealed record MotionText
{
    public string? Like { get; init; }
    public float Seconds { get; init; }
    public bool Loop { get; init; }
    public float Hit { get; init; }
    public FrameText[] Frames { get; init; } = [];

    public PuppetMotion Resolve(IReadOnlyDictionary<string, MotionText> all)
    {
        if (Like != null)
        {
            return all[Like].Resolve(all);
        }

        PuppetFrame[] frames =
            [.. Frames.Select(frame => new PuppetFrame { At = frame.At, Look = frame.Look, Turn = frame.Angles(all) })];
        // What moves only in between comes from rest, and goes back to it if the movement ends in a known pose.
        foreach (string key in frames.SelectMany(frame => frame.Turn.Keys).ToHashSet())
        {
            frames[0].Turn.TryAdd(key, 0);
            if (Frames[^1].Like != null)
            {
                frames[^1].Turn.TryAdd(key, 0);
            }
        }

        return new() { Seconds = Seconds, Loop = Loop, Hit = Hit, Frames = frames };
    }
}

/// <summary>One moment of a movement: only the angles that change.</summary>
internal sealed record FrameText
{
    public float At { get; init; }
    public string? Like { get; init; }
    public string Look { get; init; } = "";
    public Dictionary<string, float> Turn { get; init; } = [];

    public Dictionary<string, float> Angles(IReadOnlyDictionary<string, MotionText> all)
    {
        var angles = Like == null ? [] : all[Like].Frames[0].Angles(all);
        foreach (var (key, value) in Turn)
        {
            angles[key] = value;
        }

        return angles;
    }
}
