using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Places;

/// <summary>
/// The hour gives the sky and what is laid over every layer; Lit is how much lamps and windows shine.
/// </summary>
public sealed record Hour(string Name, string[] Sky, string[] Over, string Haze, string Cloud, string Under, float Lit)
{
    /// <summary>What figures are multiplied with, so that they stand in the same light.</summary>
    public string Tint { get; init; } = "#ffffff";

    public static readonly Hour Day = new(
        "day", ["#6fb9d6", "#a9dbe0", "#fbeccb"], ["#fffdf6", "#ffffff"], "#fbe6c4", "#ffffff", "#e8d8dc", 0);

    public static readonly Hour Evening = new(
        "evening", ["#6f7fc0", "#ef9f96", "#ffdca0"], ["#dcaab8", "#ffd8b0"], "#f5b88c", "#ffc9a0", "#c87a8c", 0.75f)
    { Tint = "#ffe8dc" };

    public static readonly Hour Night = new(
        "night", ["#16204c", "#2b3f7c", "#6474ac"], ["#4f5c9c", "#6f74b0"], "#55659c", "#4a5c94", "#2c3868", 1)
    { Tint = "#c4c6ec" };
}

/// <summary>A layer is laid under the colours of the hour unless it is the sky itself.</summary>
public sealed record Layer(string Name, Action<Brush> Draw, bool Graded = true)
{
    /// <summary>These lie before the figures, all others behind them.</summary>
    public bool Front => Name is "near" or "front" or "audience" or "light" or "rain" or "clouds" or "drapes";
}

/// <summary>
/// A picture of 640 x 1136 in layers; each layer reaches 32 pixels further to both sides, so that it can be shifted.
/// </summary>
public sealed record Scene(string Name, Hour Hour, params Layer[] Layers)
{
    /// <summary>Neighbours watch, so it changes with the parts that they are made of.</summary>
    public bool HasCrowd { get; init; }

    public Spot[] Spots { get; init; } = [];

    public const int Width = 640, Height = 1136, Spare = 32;

    public SKImage Draw(Layer layer)
    {
        var size = new SKImageInfo(Width + 2 * Spare, Height);
        using var day = SKSurface.Create(size);
        using var night = Hour.Lit > 0 ? SKSurface.Create(size) : null;
        var canvas = day.Canvas;
        canvas.Translate(Spare, 0);
        var brush = new Brush(
            canvas, night?.Canvas, Hour.Lit, (Name.StartsWith("home") ? "home" : Name).Sum(ch => ch) + layer.Name.Length);
        layer.Draw(brush);
        if (layer.Graded && Hour != Hour.Day)
        {
            brush.Wash(null, 0, 0, 0, Height, SKBlendMode.Modulate, Hour.Over);
        }

        if (night != null)
        {
            // Black has no light: brightness becomes opacity.
            using var lights = night.Snapshot();
            using var paint = new SKPaint
            {
                Color = SKColors.White.WithAlpha((byte)(255 * Hour.Lit)),
                ColorFilter = SKColorFilter.CreateColorMatrix([
                    1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0, 0, 0.9f, 0.6f, 0.3f, 0, 0
                ])
            };
            canvas.DrawImage(lights, -Spare, 0, SKSamplingOptions.Default, paint);
            brush.Halos();
        }

        return day.Snapshot();
    }

    /// <summary>All layers on each other.</summary>
    public static SKImage Together(IReadOnlyList<SKImage> layers) => Images.Draw(Width, Height, canvas =>
    {
        foreach (var layer in layers)
        {
            canvas.DrawImage(layer, -Spare, 0, SKSamplingOptions.Default);
        }
    });

    /// <summary>Only what lies behind figures, without watchers.</summary>
    public Scene Behind() => this with { Layers = [.. Layers.Where(layer => !layer.Front && layer.Name != "crowd")] };

    public SKImage Whole()
    {
        SKImage[] layers = [.. Layers.Select(Draw)];
        var whole = Together(layers);
        foreach (var layer in layers)
        {
            layer.Dispose();
        }

        return whole;
    }
}

/// <summary>A place where somebody stands or a marker goes; metre: pixels for a metre there.</summary>
public sealed record Spot(string Name, float X, float Y, float Metre = 0);
