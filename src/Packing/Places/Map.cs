using Quillfen.Packing.Drawing;

namespace Quillfen.Packing.Places;

/// <summary>The town and its surroundings as a drawn map, for the roguelike.</summary>
internal static class Map
{
    // Where markers go.
    private static readonly Spot[] Spots =
    [
        new("鐘の丘", 150, 250), new("石切り山", 470, 236), new("茶畑", 312, 330), new("森の社", 120, 452),
        new("大通り", 330, 500), new("湯けむり谷", 536, 440), new("古い劇場", 172, 672), new("港", 476, 716), new("灯台岬", 330, 890)
    ];

    public static Scene Scene() => new("map", Hour.Day,
        new("ground", MapGround.Draw),
        new("things", MapSights.Draw),
        new("clouds", DrawClouds, IsInFront: true))
    {
        Spots = Spots
    };

    // Each with its shadow on the ground.
    private static void DrawClouds(Brush brush)
    {
        foreach (var (x, y, size) in new[] { (40f, 140f, 80f), (604f, 110f, 96f), (640f, 620f, 64f), (10f, 900f, 70f) })
        {
            Sky.DrawCloud(brush, x + 14, y + 46, size, "#5a7a88", "#5a7a88", .12f);
            Sky.DrawCloud(brush, x, y, size, "#ffffff", "#f4e4dc", .9f);
        }
    }
}
