using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Places;

/// <summary>A part of a scene.</summary>
/// <param name="IsGraded">Whether the colours of the hour are laid over it. A sky has them already.</param>
/// <param name="IsInFront">Whether it lies before the figures.</param>
internal sealed record Layer(string Name, Action<Brush> Draw, bool IsGraded = true, bool IsInFront = false)
{
    /// <summary>The name of the layer with those who watch.</summary>
    public const string Crowd = "crowd";
}

/// <summary>A place where somebody stands or a marker goes; metre: pixels for a metre there.</summary>
internal sealed record Spot(string Name, float X, float Y, float Metre = 0);

/// <summary>
/// A picture of 640 x 1136 in layers; each layer reaches 32 pixels further to both sides, so that it can be shifted.
/// </summary>
internal sealed record Scene(string Name, Hour Hour, params Layer[] Layers)
{
    public const int Width = 640, Height = 1136, Spare = 32;

    // Black has no light: brightness becomes opacity.
    private static readonly SKColorFilter Brightness = SKColorFilter.CreateColorMatrix([
        1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0, 0, 0.9f, 0.6f, 0.3f, 0, 0
    ]);

    /// <summary>Whether townspeople watch. Then the place is drawn anew when a part has changed that they are made of.</summary>
    public bool HasCrowd { get; init; }

    public Spot[] Spots { get; init; } = [];

    /// <summary>Only what lies behind figures, without watchers.</summary>
    public Scene Behind() => this with { Layers = [.. Layers.Where(layer => !layer.IsInFront && layer.Name != Layer.Crowd)] };

    public SKImage DrawWhole()
    {
        SKImage[] layers = [.. Layers.Select(Draw)];
        var whole = Join(layers);
        foreach (var layer in layers)
        {
            layer.Dispose();
        }

        return whole;
    }

    /// <summary>All layers on each other.</summary>
    public static SKImage Join(IReadOnlyList<SKImage> layers) => Images.Draw(Width, Height, canvas =>
    {
        foreach (var layer in layers)
        {
            canvas.DrawImage(layer, -Spare, 0, SKSamplingOptions.Default);
        }
    });

    public SKImage Draw(Layer layer)
    {
        var size = new SKImageInfo(Width + 2 * Spare, Height);
        using var picture = SKSurface.Create(size);
        using var lights = Hour.Lit > 0 ? SKSurface.Create(size) : null;
        picture.Canvas.Translate(Spare, 0);
        var brush = new Brush(picture.Canvas, lights?.Canvas, Hour.Lit, SeedOf(layer));
        layer.Draw(brush);
        if (layer.IsGraded && Hour != Hour.Day)
        {
            brush.Wash(null, 0, 0, 0, Height, SKBlendMode.Modulate, Hour.Grading);
        }

        if (lights != null)
        {
            DrawLights(lights, picture.Canvas);
            brush.DrawHalos();
        }

        return picture.Snapshot();
    }

    // The home street looks the same at every hour.
    private int SeedOf(Layer layer) => (Name.StartsWith("home") ? "home" : Name).Sum(letter => letter) + layer.Name.Length;

    private void DrawLights(SKSurface lights, SKCanvas canvas)
    {
        using var picture = lights.Snapshot();
        using var paint = new SKPaint { Color = SKColors.White.WithAlpha((byte)(255 * Hour.Lit)), ColorFilter = Brightness };
        canvas.DrawImage(picture, -Spare, 0, SKSamplingOptions.Default, paint);
    }
}
