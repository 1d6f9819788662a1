namespace Quillfen.Packing.Places;

/// <summary>The light of a time of day.</summary>
/// <param name="Name">Part of the place's name where it is drawn at several hours.</param>
/// <param name="Sky">Its colours from the top to the horizon.</param>
/// <param name="Grading">What every layer is multiplied with, from top to bottom.</param>
/// <param name="Haze">Towards this colour things fade with the distance.</param>
/// <param name="Cloud">The sunny side of clouds.</param>
/// <param name="CloudShade">Their other side.</param>
/// <param name="Lit">How much lamps and windows shine, from 0 to 1.</param>
internal sealed record Hour(string Name, string[] Sky, string[] Grading, string Haze, string Cloud, string CloudShade, float Lit)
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

    public static readonly Hour Rain = new(
        "rain", ["#7f93ac", "#a8b8c4", "#cfd6d4"], ["#8c9cbc", "#a4b0c4"], "#b4c0c8", "#a8b4c4", "#8494a8", .7f)
    { Tint = "#dde4f2" };
}
