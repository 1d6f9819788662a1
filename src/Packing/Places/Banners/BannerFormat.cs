namespace Quillfen.Packing.Places;

internal enum BannerLayout
{
    /// <summary>Words on a plate at the left, characters at the right.</summary>
    Plate,

    /// <summary>Words at the lower edge of the picture.</summary>
    Poster,

    /// <summary>Only the place.</summary>
    Bare,

    /// <summary>Only words, on a board with bulbs round it.</summary>
    SignBoard,
}

/// <summary>What all banners of one form have in common; sizes are in pixels.</summary>
internal sealed record BannerFormat(BannerLayout Layout, int Width, int Height)
{
    /// <summary>How much of the width lies under the plate, measured half way up.</summary>
    public float PlatePart { get; private init; } = .56f;

    /// <summary>How much of the width the words may take.</summary>
    public float TextPart { get; private init; } = .54f;

    public float TextScale { get; private init; } = 1.3f;
    public float Top { get; private init; } = 4;

    public static readonly IReadOnlyDictionary<string, BannerFormat> ByForm = new Dictionary<string, BannerFormat>
    {
        ["home"] = new(BannerLayout.Plate, 320, 104) { PlatePart = .60f, TextPart = .60f, TextScale = 1 },
        ["event"] = new(BannerLayout.Plate, 592, 152) { Top = 8 },
        ["chapter"] = new(BannerLayout.Plate, 476, 164) { TextScale = 1.34f },
        ["store"] = new(BannerLayout.Plate, 592, 152),
        ["ground"] = new(BannerLayout.Bare, 592, 152),
        ["poster"] = new(BannerLayout.Poster, 544, 456),
        ["logo"] = new(BannerLayout.SignBoard, 468, 200),
    };
}
