/*
 * Chooses one blending function per type T by comparing typeof(T), and keeps it in a static field
 * so that the comparisons run once per type. Between hands that function out or throws for a type
 * without one. The functions do not clamp way, so a value above 1, as Ease.OutBack gives, goes
 * past the goal.
 */
using System.Numerics;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>Linear interpolation for the types that can be tweened.</summary>
public static class Interpolation<T>
{
    /// <summary>
    /// Null is stored rather than thrown here, so that the failure comes from Between and not as a
    /// TypeInitializationException.
    /// </summary>
    private static readonly Func<T, T, float, T>? Known = (Func<T, T, float, T>?)Find();

    public static Func<T, T, float, T> Between =>
        Known ?? throw new NotSupportedException($"There is nothing between two values of {typeof(T).Name}");

    private static Delegate? Find()
    {
        if (typeof(T) == typeof(float))
        {
            return (float a, float b, float way) => a + ((b - a) * way);
        }

        if (typeof(T) == typeof(double))
        {
            return (double a, double b, float way) => a + ((b - a) * way);
        }

        if (typeof(T) == typeof(int))
        {
            // Subtracting as double keeps distant ints from overflowing; halves round to even, so
            // 0 to 5 at 0.5 gives 2.
            return (int a, int b, float way) => (int)Math.Round(a + (((double)b - a) * way));
        }

        if (typeof(T) == typeof(long))
        {
            return (long a, long b, float way) => (long)Math.Round(a + (((double)b - a) * way));
        }

        if (typeof(T) == typeof(Vector2))
        {
            return (Vector2 a, Vector2 b, float way) => a + ((b - a) * way);
        }

        if (typeof(T) == typeof(SKColorF))
        {
            return Colour;
        }

        return null;
    }

    private static SKColorF Colour(SKColorF a, SKColorF b, float way) => new(
        a.Red + ((b.Red - a.Red) * way),
        a.Green + ((b.Green - a.Green) * way),
        a.Blue + ((b.Blue - a.Blue) * way),
        a.Alpha + ((b.Alpha - a.Alpha) * way));
}
