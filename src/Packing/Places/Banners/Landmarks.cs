using Quillfen.Packing.Drawing;

namespace Quillfen.Packing.Places;

/// <summary>What one knows a sales region by. Everything stands on (0, 0).</summary>
internal static class Landmarks
{
    private const string Rope = "#f0dcb8";

    /// <summary>A bell below a roof on two posts, and the beam that strikes it.</summary>
    public static void DrawBellTower(Brush brush)
    {
        brush.Ink = 1;
        brush.Form(Outline.Rectangle(-46, -6, 92, 11, 2), "#c8bca8");
        brush.Form(Outline.Rectangle(-35, -50, 5, 45), Town.Wood);
        brush.Form(Outline.Rectangle(30, -50, 5, 45), Town.Wood);
        brush.Form(Outline.Rectangle(-38, -51, 76, 5, 1), Town.LightWood);
        DrawBell(brush);
        brush.Line(Outline.Polygon(18, -48, 18, -16), Rope, .9f, brush: false);
        brush.Line(Outline.Polygon(28, -48, 28, -16), Rope, .9f, brush: false);
        brush.Form(Outline.Rectangle(14, -18, 24, 5.5f, 2.5f), "#b87a58");
        brush.Form(
            Outline.Smooth("-52,-47 -52,-47 -34,-56 -16,-71 -16,-71 16,-71 16,-71 34,-56 52,-47 52,-47 30,-50 0,-51 -30,-50"), Town.Slate,
            Enumerable.Range(-4, 9).Select(row => Shape.Band(Outline.Polygon(row * 3.6f, -71, row * 11, -46), "#5a6a7e", .9f, .7f)));
        brush.Form(Outline.Rectangle(-19, -74, 38, 5, 2), "#5a6a7e");
    }

    private static void DrawBell(Brush brush)
    {
        const string groove = "#8a5a2c", shine = "#ffe08a";
        brush.Form(
            Outline.Smooth("-12,-9 -12,-9 -10,-24 -9.5,-34 -6,-40 0,-42 6,-40 9.5,-34 10,-24 12,-9 12,-9"), "#c4913f",
            [
                Shape.On(Outline.Rectangle(-14, -33, 28, 1.6f), groove, .8f), Shape.On(Outline.Rectangle(-14, -19, 28, 1.6f), groove, .8f),
                Shape.On(Outline.Rectangle(-1, -33, 2, 15), groove, .8f), Shape.On(Outline.Oval(0, -15, 2.6f), shine),
                .. Enumerable.Range(0, 4).Select(stud => Shape.On(Outline.Oval(-7.5f + (stud * 5), -37, 1), shine)),
            ]);
        brush.Form(Outline.Rectangle(-13.5f, -11, 27, 4, 1.5f), "#e0a848");
    }

    /// <summary>A crane with a block of stone on its rope.</summary>
    public static void DrawCrane(Brush brush)
    {
        brush.Ink = 1;
        brush.Form(Outline.Polygon(-3, 0, 3, 0, 3, -62, -3, -62), Town.Wood);
        brush.Form(Outline.Polygon(-8, -52, -5, -56, 62, -78, 62, -73), Town.LightWood);
        brush.Line(Outline.Polygon(58, -75, 58, -42), "#5a3b3a", 1.2f, brush: false);
        brush.Form(Outline.Rectangle(44, -42, 28, 17, 1), "#f0e4d0");
    }

    /// <summary>With the sign for hot water on its curtain.</summary>
    public static void DrawBathHouse(Brush brush)
    {
        brush.Ink = .9f;
        brush.Form(
            Outline.Rectangle(-26, -22, 52, 26), "#f0d0a4",
            Enumerable.Range(0, 3).Select(window => Shape.On(Outline.Rectangle(-20 + window * 15, -15, 9, 12), Town.DarkWood)));
        brush.Form(Outline.Smooth("-34,-20 -34,-20 -14,-40 14,-40 34,-20 34,-20"), Town.Slate);
        brush.Form(Outline.Rectangle(-12, -10, 24, 12, 1), "#3f5f8c");
        brush.Flat(Lettering.Word("湯", 0, -1, 10), Town.Cream);
    }

    /// <summary>Its curtain is torn and mended.</summary>
    public static void DrawOldTheatre(Brush brush)
    {
        brush.Ink = .9f;
        brush.Form(Outline.Rectangle(-44, -36, 88, 38), "#e8c498");
        foreach (float x in new[] { -36, 22 })
        {
            brush.Form(Outline.Rectangle(x, -27, 14, 19, 6), "#ffd98a", [Shape.On(Outline.Rectangle(x + 6.4f, -28, 1.2f, 21), Town.Wood)]);
        }

        brush.Form(Outline.Rectangle(-15, -29, 30, 31, 2), "#4a2438");
        brush.Form(Outline.Smooth("-15,-29 -15,-29 0,-29 0,-29 -3,-14 -11,-4 -13,2 -13,2 -15,2 -15,2"), Town.Cherry);
        brush.Form(
            Outline.Smooth("15,-29 15,-29 0,-29 0,-29 3,-14 11,-4 13,2 13,2 15,2 15,2"), Town.Cherry,
            [Shape.On(Outline.Rectangle(7, -19, 5, 5), Town.Gold)]);
        brush.Form(
            Outline.Smooth("-51,-34 -51,-34 -36,-50 0,-62 36,-50 51,-34 51,-34"), "#a8343f",
            Enumerable.Range(-3, 7).Select(row => Shape.Band(Outline.Polygon(row * 4, -62, row * 16, -33), "#7a2434", 1, .5f)));
        brush.Form(Outline.Rectangle(-26, -46, 52, 14, 2), "#5a3b3a");
        brush.Flat(Lettering.Word("喝采座", 0, -35.4f, 10), Town.LampLight);
        brush.Form(Outline.Rectangle(-48, 0, 96, 5, 1), "#c8b4a0");
    }

    public static void DrawLighthouse(Brush brush)
    {
        brush.Ink = 1;
        brush.Form(
            Outline.Polygon(-12, 0, -7, -58, 7, -58, 12, 0), Town.Cream,
            [Shape.On(Outline.Rectangle(-20, -22, 40, 11), Town.Cherry), Shape.On(Outline.Rectangle(-20, -46, 40, 11), Town.Cherry)]);
        brush.Glow(0, -66, 30, 30, "#fff0a0", .9f);
        brush.Form(Outline.Rectangle(-6, -71, 12, 14, 1), Town.LampLight);
        brush.Form(Outline.Smooth("-10,-69 -10,-69 0,-82 0,-82 10,-69 10,-69"), Town.Cherry);
    }
}
