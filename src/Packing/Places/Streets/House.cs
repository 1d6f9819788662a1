/*
 * Paints town houses on a Wall, in metres from the wall's corner. DrawRow finds each house's left
 * edge, and Draw paints that house in layers: plaster, bare bricks, upper floors, roof and shop,
 * where a later layer covers an earlier one. The instance holds what the steps share, and Roof and
 * Shop get the same wall, edge and front, so that all parts line up.
 */
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Places;

/// <summary>A house front on its wall: plaster, floors with windows, roof, and a shop below.</summary>
internal sealed class House
{
    private readonly Brush _brush;
    private readonly Wall _wall;
    private readonly Front _front;
    private readonly Roof _roof;
    private readonly float _left;

    private House(Wall wall, float left, Front front) =>
        (_brush, _wall, _front, _roof, _left) = (wall.Brush, wall, front, new(wall, left, front), left);

    /// <summary>Houses side by side, from the wall's corner.</summary>
    public static void DrawRow(Wall wall, params Front[] fronts)
    {
        // Widths of 3.6, 3.9 and 3.8 m begin at 0, 3.6 and 7.5. An eave reaches 0.25 m past its
        // house, and the next house paints over it.
        float left = 0;
        foreach (var front in fronts)
        {
            Draw(wall, left, front);
            left += front.Width;
        }
    }

    public static void Draw(Wall wall, float left, Front front)
    {
        var house = new House(wall, left, front);
        house.DrawPlaster();
        house.DrawBareBricks();
        house.DrawUpperFloors();
        // Only these roofs carry plaster above front.Height, where the window's lower rim sits
        // 0.08 m higher.
        if (front.Roof is RoofKind.Gable or RoofKind.Curve)
        {
            Windows.DrawRound(wall, left + front.Width / 2, front.Height + 0.42f, 0.34f, front.Wood);
        }

        house._roof.Draw();
        Shop.Draw(wall, left, front);
    }

    // Damp below, and a few stains.
    private void DrawPlaster()
    {
        var marks = new List<Shape> { Shape.On(_wall.Rectangle(_left, 0, _front.Width, _front.Height * 0.35f), "#a35a48", 0.10f) };
        for (int i = 0; i < 5; i++)
        {
            marks.Add(Shape.On(Stain(), _brush.AnyOf("#ffffff", "#ffffff", "#b06a50"), 0.16f));
        }

        _brush.Form(_roof.FrontBelow(), _front.Plaster, marks, cast: 0);
    }

    // Its corners lie on whole centimetres.
    private SKPath Stain()
    {
        // Nine points lie 40 degrees apart, each at its own distance from the centre, in
        // centimetres as Wall.Smooth takes them.
        const int points = 9;
        float x = (_left + _brush.Between(0, _front.Width)) * 100, y = _brush.Between(3.2f, _front.Height) * 100;
        float radius = _brush.Between(30, 90);
        return _wall.Smooth([.. Enumerable.Range(0, points).Select(i => new SKPoint(
            MathF.Round(x + MathF.Cos(i * MathF.Tau / points) * radius * _brush.Between(.6f, 1.3f)),
            MathF.Round(y + MathF.Sin(i * MathF.Tau / points) * radius * _brush.Between(.5f, 1))))]);
    }

    // Where the plaster has come off.
    private void DrawBareBricks()
    {
        for (int i = 0; i < 2; i++)
        {
            float x = _left + _brush.Between(0.2f, _front.Width - 1), y = _brush.Between(3.3f, _front.Height - 0.6f);
            for (int row = 0; row < 3; row++)
            {
                // Rows hold 3, 2 and 3 bricks, the middle one shifted by 0.13 m, half of a brick's
                // 0.26 m step.
                for (int brick = 0; brick < 3 - row % 2; brick++)
                {
                    _brush.Flat(
                        _wall.Rectangle(x + brick * 0.26f + row % 2 * 0.13f, y + row * 0.11f, 0.22f, 0.08f),
                        _brush.AnyOf("#c77a5a", "#b86a50"), 0.4f);
                }
            }
        }
    }

    private void DrawUpperFloors()
    {
        float width = _front.Width;
        // A window with both shutters takes 1.68 m, so each full 1.75 m gets one: a front of 3.6 m
        // has two, centred at 0.9 and 2.7 m.
        int windows = Math.Max(1, (int)(width / 1.75f));
        for (int floor = 1; floor < _front.Floors; floor++)
        {
            float y = Front.ShopHeight + (floor - 1) * Front.FloorHeight;
            _wall.DrawBox(_left - 0.04f, y - 0.1f, width + 0.08f, 0.16f, 0.14f, _front.Wood);
            for (int i = 0; i < windows; i++)
            {
                // Every second window has flowers for certain, the others one time in three.
                bool hasFlowers = (i + floor) % 2 == 0 || _brush.Dice.Next(3) == 0;
                string shutters = _brush.AnyOf(Town.Velvet, _front.Wood, "#5f86a0");
                Windows.DrawShuttered(_wall, _left + width * (i + 0.5f) / windows - 0.48f, y + 0.75f, 0.96f, 1.4f, shutters, hasFlowers);
            }
        }
    }
}
