using Quillfen.Engine.Workshop;
using SkiaSharp;
using Xunit;

namespace Quillfen.Tests;

/// <summary>What a player sees from a tap until the next screen stands, frame by frame.</summary>
internal static class ScreenFilm
{
    private const int Width = 160, Height = 284;

    /// <summary>The mean difference from a mixture, of 255, that breathing figures, sparks and notices make.</summary>
    private const double MostMotion = 10;

    /// <summary>Fails unless each picture meanwhile is the first one, the last one or a mixture of the two.</summary>
    public static void Watch(this GameDriver driver, string change, Action play)
    {
        var pictures = new List<byte[]> { Take(driver) };
        void Note() => pictures.Add(Take(driver));
        driver.FrameEnded += Note;
        try
        {
            play();
        }
        finally
        {
            driver.FrameEnded -= Note;
        }

        var strangest = pictures.Max(picture => DistanceFromMixture(picture, pictures[0], pictures[^1]));
        Assert.True(strangest < MostMotion, $"{change}: a picture is neither of the two screens ({strangest:0.0})");
    }

    private static byte[] Take(GameDriver driver)
    {
        using var picture = driver.Picture(Width, Height);
        return picture.Bytes;
    }

    /// <summary>The share of the new screen that fits best, and what it leaves unexplained.</summary>
    private static double DistanceFromMixture(byte[] picture, byte[] old, byte[] next)
    {
        double along = 0, length = 1;
        for (var i = 0; i < picture.Length; i++)
        {
            var way = next[i] - old[i];
            (along, length) = (along + ((picture[i] - old[i]) * way), length + (way * way));
        }

        var (share, rest) = (Math.Clamp(along / length, 0, 1), 0.0);
        for (var i = 0; i < picture.Length; i++)
        {
            rest += Math.Abs(picture[i] - old[i] - (share * (next[i] - old[i])));
        }

        return rest / (Width * Height * 3);
    }
}
