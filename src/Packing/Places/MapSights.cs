/*
 * Paints the sights of the map over the ground, in the order in which Draw calls them, so whatever
 * comes later covers what came before. Single things are drawn around a zero at their foot, with
 * negative y going up, and Brush.At moves and scales them into place. Woods, town and village take
 * random places from Scatter, which sorts them from back to front. The steps share one brush and
 * its Ink, which several of them change.
 */
using Quillfen.Packing.Drawing;

namespace Quillfen.Packing.Places;

/// <summary>What stands on the map, from the mountains in the north to the lighthouse in the south.</summary>
internal sealed class MapSights
{
    private readonly Brush _brush;

    private MapSights(Brush brush) => _brush = brush;

    public static void Draw(Brush brush)
    {
        // Sets the line width for the whole layer; the things that At enlarges strongly or in
        // varying sizes set their own.
        brush.Ink = 1.5f;
        var sights = new MapSights(brush);
        sights.DrawMountains();
        sights.DrawHills();
        sights.DrawQuarry();
        sights.DrawTeaField();
        sights.DrawWood();
        sights.DrawShrineGate();
        sights.DrawTown();
        sights.DrawTheatre(330, 524, 1.55f, Town.Teal);
        sights.DrawTheatre(168, 694, 1.4f, "#a8343f");
        sights.DrawHotSprings();
        sights.DrawVillage();
        sights.DrawSouthernBushes();
        sights.DrawHut(612, 440, 1.8f);
        sights.DrawHarbour();
        sights.DrawLighthouse();
        sights.DrawBell();
        sights.DrawCompass();
    }

    private void DrawMountains()
    {
        // The order of the list is the order of painting, not sorted by y: the small peak at
        // 378,196 comes last and stands in front of its neighbours.
        foreach (var (x, y, scale) in new[]
        {
            (330f, 152f, .9f), (420f, 150f, 1.2f), (616f, 164f, 1.35f), (512f, 176f, 1.5f), (636f, 250f, 1.1f), (378f, 196f, .95f)
        })
        {
            DrawPeak(x, y, scale, _brush.AnyOf("#b8a490", "#a89484", "#c4b09a"));
        }
    }

    // With snow on it.
    private void DrawPeak(float x, float y, float scale, string stone) => _brush.At(x, y, scale, () =>
    {
        // At scales the ink along with the shape, so it is divided beforehand. At scale 1.5 it
        // becomes 1, which is drawn 1.5 thick again.
        _brush.Ink = 1.5f / scale;
        _brush.Form(
            Outline.Smooth("-46,0 -46,0 -20,-38 -6,-62 -6,-62 6,-66 6,-66 22,-40 50,0 50,0 0,6"), stone,
            [Shape.On(Outline.Smooth("-24,-32 -10,-40 -4,-34 6,-42 14,-34 28,-36 6,-80 -10,-74"), "#fff8ec", .95f)]);
    });

    private void DrawHills() => DrawBushes(
        48, 27, ["#a9c070", "#b8cc7c", "#9cb868"], (30, 186), (92, 170), (160, 178), (226, 196), (30, 262), (66, 318), (232, 244));

    private void DrawBushes(float rx, float ry, string[] leaves, params (float X, float Y)[] places)
    {
        foreach (var (x, y) in places)
        {
            // The colour is picked anew for each bush, so neighbours can differ.
            Greenery.DrawBush(_brush, x, y, rx, ry, _brush.AnyOf(leaves), .8f);
        }
    }

    // Stone, cut into steps.
    private void DrawQuarry()
    {
        // Three blocks from the bottom up. The left edge moves in by 20 a step (418, 438, 458),
        // the right one by only 6 (514, 508, 502), so the steps show on the left. Each rises by 15
        // but is 17 high, which leaves no gap.
        for (int step = 0; step < 3; step++)
        {
            _brush.Form(
                Outline.Rectangle(418 + step * 20, 238 - step * 15, 96 - step * 26, 17, 1), step % 2 == 0 ? "#dccbb2" : "#cfbda4");
        }
    }

    private void DrawTeaField()
    {
        // Rows lie 17 apart and narrow towards the south: the first runs from 244 to 388, the
        // fifth from 268 to 372. The middle points are higher than the ends and give each row its
        // arch.
        for (int row = 0; row < 5; row++)
        {
            float down = row * 17;
            _brush.Form(
                Outline.Smooth([
                    new(244 + row * 6, 300 + down), new(310, 291 + down), new(388 - row * 4, 302 + down),
                    new(384 - row * 4, 312 + down), new(310, 302 + down), new(248 + row * 6, 310 + down)
                ]),
                row % 2 == 0 ? "#86ac58" : "#94b864", depth: 2, cast: 3, line: .8f);
        }
    }

    private void DrawWood()
    {
        foreach (var (x, y) in Scatter(52, (-24, 208), (372, 590)))
        {
            // Keeps a diamond around the shrine gate free, so fewer than 52 trees may stand. A
            // tree at 150,470 has 30 + 26 = 56 and is left out; one at 160,470 has 66 and stays.
            if (MathF.Abs(x - 120) + MathF.Abs(y - 444) > 62)
            {
                DrawPine(x, y, _brush.Between(1.2f, 1.8f), _brush.AnyOf("#6f9a58", "#5f8c52", "#7fa862"));
            }
        }
    }

    // From back to front.
    private IEnumerable<(float X, float Y)> Scatter(int count, (float Left, float Right) x, (float Top, float Bottom) y) =>
        Enumerable.Range(0, count).Select(_ => (X: _brush.Between(x.Left, x.Right), Y: _brush.Between(y.Top, y.Bottom)))
            .OrderBy(place => place.Y);

    private void DrawPine(float x, float y, float scale, string needles) => _brush.At(x, y, scale, () =>
    {
        _brush.Ink = 1.3f / scale;
        _brush.Form(Outline.Rectangle(-2, -6, 4, 7), "#7a5a48", line: .6f);
        // Comes after the trunk and covers its upper end.
        _brush.Form(Outline.Smooth("-11,-4 -11,-4 0,-32 0,-32 11,-4 11,-4 0,-1"), needles);
    });

    private void DrawShrineGate() => _brush.At(120, 456, 1.5f, () =>
    {
        const string red = "#d9573f";
        _brush.Form(Outline.Rectangle(-17, -34, 5, 36), red);
        _brush.Form(Outline.Rectangle(13, -34, 5, 36), red);
        _brush.Form(Outline.Rectangle(-22, -28, 44, 4), red);
        _brush.Form(Outline.Smooth("-30,-42 -30,-42 0,-37 30,-42 30,-42 30,-34 30,-34 0,-30 -30,-34 -30,-34"), red);
    });

    private void DrawTown()
    {
        foreach (var (x, y) in Scatter(34, (228, 436), (440, 618)))
        {
            // Leaves room for the theatre that Draw puts at 330,524 afterwards, by the same
            // diamond rule as in the wood.
            if (MathF.Abs(x - 330) + MathF.Abs(y - 506) > 62)
            {
                DrawHut(
                    x, y, _brush.Between(1.15f, 1.5f), _brush.AnyOf("#fff0d0", "#f3c49a", "#f6dfae", "#eab2a0"),
                    _brush.AnyOf(Town.Terracotta, Town.Teal, Town.Slate, Town.Terracotta));
            }
        }
    }

    private void DrawHut(float x, float y, float scale, string wall = "#f3d0a4", string roof = Town.Slate) => _brush.At(x, y, scale, () =>
    {
        // Huts come in scales from 1.15 to 1.8; dividing keeps their lines equally thick.
        _brush.Ink = 1.5f / scale;
        _brush.Form(Outline.Rectangle(-11, -16, 22, 17), wall, [Shape.On(Outline.Rectangle(-4, -9, 7, 10), Town.DarkWood)]);
        _brush.Form(Outline.Smooth("-15,-14 -15,-14 0,-29 0,-29 15,-14 15,-14"), roof);
    });

    private void DrawTheatre(float x, float y, float scale, string roof) => _brush.At(x, y, scale, () =>
    {
        _brush.Form(
            Outline.Rectangle(-30, -34, 60, 36), "#f6d49c",
            Enumerable.Range(0, 4).Select(column => Shape.On(Outline.Rectangle(-25 + column * 14, -26, 7, 28), Town.Cream)));
        _brush.Form(Outline.Smooth("-36,-32 -36,-32 -24,-48 0,-60 24,-48 36,-32 36,-32"), roof);
        _brush.Form(Outline.Oval(0, -42, 6.5f), Town.Cream);
        _brush.Form(Outline.Smooth("0,-60 0,-60 0,-76 0,-76 16,-71 16,-71 1,-66 1,-66"), Town.Gold);
    });

    private void DrawHotSprings()
    {
        _brush.Form(Outline.Smooth("500,446 536,430 578,446 566,468 520,472"), "#9ad4d4");
        foreach (var (x, y) in new[] { (494, 462), (512, 476), (556, 476), (582, 462), (586, 442), (506, 436) })
        {
            _brush.Form(Outline.Oval(x, y, 9, 7), "#b8aca0");
        }

        // The steam comes after the pond and the stones, because it drifts in front of them. The
        // three wisps are the same open line, moved by 20.
        foreach (float x in new[] { 520, 540, 560 })
        {
            var steam = Outline.Smooth([new(x, 432), new(x - 7, 418), new(x + 6, 404), new(x - 2, 388)], closed: false);
            _brush.Line(steam, "#ffffff", 7, .85f);
        }
    }

    // East of the town, among trees.
    private void DrawVillage()
    {
        foreach (var (x, y) in Scatter(22, (500, 690), (500, 640)))
        {
            // Next(3) gives 0, 1 or 2, so about two places in three get a pine and the rest a hut.
            // Both kinds share one sorted list, so that they overlap properly.
            if (_brush.Dice.Next(3) > 0)
            {
                DrawPine(x, y, _brush.Between(1, 1.5f), _brush.AnyOf("#8fae68", "#7fa05c"));
            }
            else
            {
                DrawHut(x, y, 1.2f);
            }
        }
    }

    private void DrawSouthernBushes() => DrawBushes(
        26, 17, ["#a4bc6c", "#b4c87c"], (44, 690), (250, 690), (84, 744), (216, 752), (300, 690), (372, 668), (350, 742));

    private void DrawHarbour()
    {
        _brush.Form(Outline.Polygon(440, 706, 500, 716, 498, 728, 438, 718), "#c99a6c");
        _brush.Form(Outline.Polygon(486, 722, 498, 724, 490, 770, 478, 768), "#c99a6c");
        Boat.Draw(_brush, 548, 770, .62f, "#d9604c");
        Boat.Draw(_brush, 596, 840, .5f, "#2f7f86");
        Boat.Draw(_brush, 150, 900, .58f, "#f0b24c");
        // Sets the ink again after the boats, so that the lighthouse and the bell, which set none
        // themselves, start from a known width.
        _brush.Ink = 1.5f;
    }

    private void DrawLighthouse() => _brush.At(334, 900, 1.35f, () =>
    {
        // The red bands are 40 wide while the tower is at most 22, so they follow its slanting
        // sides only because Form holds them within the outline.
        _brush.Form(
            Outline.Polygon(-11, 0, -7, -58, 7, -58, 11, 0), Town.Cream,
            [Shape.On(Outline.Rectangle(-20, -22, 40, 11), Town.Cherry), Shape.On(Outline.Rectangle(-20, -46, 40, 11), Town.Cherry)]);
        // The glow comes before the lamp and the roof, which stay sharp on top of it.
        _brush.Glow(0, -66, 40, 40, "#fff0a0", .9f);
        _brush.Form(Outline.Rectangle(-6, -72, 12, 14, 1), Town.LampLight);
        _brush.Form(Outline.Smooth("-10,-70 -10,-70 0,-84 0,-84 10,-70 10,-70"), Town.Cherry);
    });

    private void DrawBell() => _brush.At(150, 262, 1.45f, () =>
    {
        _brush.Form(Outline.Rectangle(-20, -40, 5, 42), Town.Wood);
        _brush.Form(Outline.Rectangle(15, -40, 5, 42), Town.Wood);
        _brush.Form(Outline.Smooth("-32,-38 -32,-38 0,-58 0,-58 32,-38 32,-38"), Town.Slate);
        _brush.Form(Outline.Smooth("-9,-12 -9,-12 -7,-30 0,-36 7,-30 9,-12 9,-12"), Town.Gold);
    });

    // Its northern point is red.
    private void DrawCompass() => _brush.At(566, 990, 1, () =>
    {
        _brush.Flat(Outline.Oval(0, 0, 48), "#fff6e0", .55f);
        _brush.Line(Outline.Oval(0, 0, 48), Town.DarkWood, 2.4f, .9f, brush: false);
        _brush.Line(Outline.Oval(0, 0, 41), Town.DarkWood, 1.2f, .7f, brush: false);
        // One point of the star is drawn upwards and turned by quarters, so turn 0 is north. It is
        // made of two mirrored halves that meet at x = 0, a coloured one and a pale one, which
        // gives it a ridge.
        foreach (int turn in new[] { 0, 90, 180, 270 })
        {
            _brush.At(0, 0, 1, () =>
            {
                _brush.Form(
                    Outline.Polygon(0, -40, 8, -8, 0, 0), turn == 0 ? Town.Cherry : Town.Gold, depth: 0, cast: 0, line: .7f);
                _brush.Form(Outline.Polygon(0, -40, -8, -8, 0, 0), "#fff6e0", depth: 0, cast: 0, line: .7f);
            }, turn);
        }
    });
}
