/*
 * Extracts the keyframes of one key from a motion and interpolates between them. Of builds a track
 * only when at least one keyframe has the key, so Value can index its arrays. Value finds the
 * surrounding pair and blends them by a cubic Hermite curve whose tangents come from the
 * neighbouring slopes. Keyframes must be in ascending time, as nothing here sorts them.
 */
namespace Quillfen.Engine.Skeletons;

/// <summary>One animated value: a smooth curve through its keyframes, without overshoot.</summary>
public sealed class PuppetTrack
{
    private readonly float[] _at, _value;
    private readonly bool _loop;

    private PuppetTrack(PuppetMotion motion, string key)
    {
        var frames = motion.Frames.Where(f => f.Turn.ContainsKey(key)).ToArray();
        _at = [.. frames.Select(f => f.At)];
        _value = [.. frames.Select(f => f.Turn[key])];
        _loop = motion.Loop;
    }

    /// <summary>Null if the animation has no keyframe for the value.</summary>
    public static PuppetTrack? Of(PuppetMotion motion, string key) =>
        motion.Frames.Any(f => f.Turn.ContainsKey(key)) ? new PuppetTrack(motion, key) : null;

    public float Value(float moment)
    {
        int next = 0;
        while (next < _at.Length && _at[next] <= moment)
        {
            next++;
        }

        if (next == 0)
        {
            return _value[0];
        }

        if (next == _at.Length)
        {
            return _value[^1];
        }

        float span = _at[next] - _at[next - 1], t = (moment - _at[next - 1]) / span, t2 = t * t, t3 = t2 * t;
        float before = Tangent(Slope(next - 2), Slope(next - 1)), after = Tangent(Slope(next - 1), Slope(next));
        return (2 * t3 - 3 * t2 + 1) * _value[next - 1] + (3 * t2 - 2 * t3) * _value[next]
            + ((t3 - 2 * t2 + t) * before + (t3 - t2) * after) * span;
    }

    /// <summary>
    /// The harmonic mean leans to the flatter slope: 1 and 3 give 1.5. Slopes of opposite sign, or
    /// a flat one, give 0, so the curve does not pass beyond a keyframe.
    /// </summary>
    private static float Tangent(float p, float q) => p * q <= 0 ? 0 : 2 * p * q / (p + q);

    // A loop wraps around to its first keyframe.
    private float Slope(int i)
    {
        int last = _at.Length - 2;
        if (i < 0 || i > last)
        {
            if (!_loop)
            {
                return 0;
            }

            i = i < 0 ? last : 0;
        }

        return (_value[i + 1] - _value[i]) / (_at[i + 1] - _at[i]);
    }
}
