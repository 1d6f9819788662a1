using SkiaSharp;

namespace Quillfen.Packing.Drawing;

/// <summary>
/// A colour as the eye judges it: lightness from 0 to 1, chroma (0 for grey) and hue in degrees. Changing one of them
/// leaves the impression of the others.
/// </summary>
internal readonly record struct Oklch(float Lightness, float Chroma, float Hue)
{
    public static Oklch Of(SKColor colour)
    {
        double red = ToLinear(colour.Red), green = ToLinear(colour.Green), blue = ToLinear(colour.Blue);
        // What the three kinds of cones in the eye take in.
        double l = Math.Cbrt(0.4122214708 * red + 0.5363325363 * green + 0.0514459929 * blue);
        double m = Math.Cbrt(0.2119034982 * red + 0.6806995451 * green + 0.1073969566 * blue);
        double s = Math.Cbrt(0.0883024619 * red + 0.2817188376 * green + 0.6299787005 * blue);
        double lightness = 0.2104542553 * l + 0.7936177850 * m - 0.0040720468 * s;
        double a = 1.9779984951 * l - 2.4285922050 * m + 0.4505937099 * s;
        double b = 0.0259040371 * l + 0.7827717662 * m - 0.8086757660 * s;
        return new(
            (float)lightness, (float)Math.Sqrt(a * a + b * b), (float)((Math.Atan2(b, a) * 180 / Math.PI + 360) % 360));
    }

    public SKColor ToColour()
    {
        double a = Chroma * Math.Cos(Hue * Math.PI / 180), b = Chroma * Math.Sin(Hue * Math.PI / 180);
        double l = Math.Pow(Lightness + 0.3963377774 * a + 0.2158037573 * b, 3);
        double m = Math.Pow(Lightness - 0.1055613458 * a - 0.0638541728 * b, 3);
        double s = Math.Pow(Lightness - 0.0894841775 * a - 1.2914855480 * b, 3);
        return new SKColor(
            ToByte(4.0767416621 * l - 3.3077115913 * m + 0.2309699292 * s),
            ToByte(-1.2684380046 * l + 2.6097574011 * m - 0.3413193965 * s),
            ToByte(-0.0041960863 * l - 0.7034186147 * m + 1.7076147010 * s));
    }

    // Screens spend more of their 256 steps on dark tones; light adds up only without that.
    private static double ToLinear(byte value)
    {
        double x = value / 255.0;
        return x <= 0.04045 ? x / 12.92 : Math.Pow((x + 0.055) / 1.055, 2.4);
    }

    private static byte ToByte(double linear)
    {
        double x = Math.Clamp(linear, 0, 1);
        return (byte)Math.Round(255 * (x <= 0.0031308 ? 12.92 * x : 1.055 * Math.Pow(x, 1 / 2.4) - 0.055));
    }
}
