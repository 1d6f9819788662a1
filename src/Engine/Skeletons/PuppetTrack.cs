namespace Quillfen.Engine.Skeletons;

/// <summary>One value over time: a soft curve through all frames that name it, without overshoot.</summary>
public sealed class PuppetTrack
{
    readonly float[] at, value;
    readonly bool loop;

    PuppetTrack(PuppetMotion motion, string key)
    {
        var frames = motion.Frames.Where(f => f.Turn.ContainsKey(key)).ToArray();
        at = [.. frames.Select(f => f.At)];
        value = [.. frames.Select(f => f.Turn[key])];
        loop = motion.Loop;
    }

    /// <summary>Nothing when the movement does not touch the value.</summary>
    public static PuppetTrack? Of(PuppetMotion motion, string key) =>
        motion.Frames.Any(f => f.Turn.ContainsKey(key)) ? new PuppetTrack(motion, key) : null;

    public float Value(float moment)
    {
        int next = 0;
        while (next < at.Length && at[next] <= moment) next++;
        if (next == 0) return value[0];
        if (next == at.Length) return value[^1];

        float span = at[next] - at[next - 1], t = (moment - at[next - 1]) / span, t2 = t * t, t3 = t2 * t;
        float before = Tangent(Slope(next - 2), Slope(next - 1)), after = Tangent(Slope(next - 1), Slope(next));
        return (2 * t3 - 3 * t2 + 1) * value[next - 1] + (3 * t2 - 2 * t3) * value[next]
            + ((t3 - 2 * t2 + t) * before + (t3 - t2) * after) * span;
    }

    static float Tangent(float p, float q) => p * q <= 0 ? 0 : 2 * p * q / (p + q);

    // A loop goes on where it began.
    float Slope(int i)
    {
        int last = at.Length - 2;
        if (i < 0 || i > last)
        {
            if (!loop) return 0;
            i = i < 0 ? last : 0;
        }
        return (value[i + 1] - value[i]) / (at[i + 1] - at[i]);
    }
}
