using SkiaSharp;

namespace Quillfen.Game.UI;

/// <summary>A drop rate tier and how it is shown.</summary>
public sealed class DropRateInformation : Component
{
    [Fill] public AssetReference BackGroundImage { get; set; } = null!;
    [Fill] public string TextKey { get; set; } = "";
    [Fill] public SKColor StringColor { get; set; }

    /// <summary>The tier's minimum drop rate, in the same unit as the reward's probability.</summary>
    [Fill] public float BorderRate { get; set; }
}
