/*
 * Paints a shop into the lowest part of a house front, measured from the house's left edge. Draw
 * works from the plinth over door, window and goods to the cloth, which must come last because it
 * hangs in front of the others. WindowShare splits the width, and door, window and goods all
 * reckon from it, so a change moves them together.
 */
using Quillfen.Packing.Drawing;

namespace Quillfen.Packing.Places;

/// <summary>The shop on the ground floor of a house: a window on the left, a door on the right, and cloth over both.</summary>
internal sealed class Shop
{
    // The window's part of the front.
    private const float WindowShare = 0.62f;

    private readonly Brush _brush;
    private readonly Wall _wall;
    private readonly Front _front;
    private readonly float _left;

    private Shop(Wall wall, float left, Front front) => (_brush, _wall, _front, _left) = (wall.Brush, wall, front, left);

    public static void Draw(Wall wall, float left, Front front)
    {
        var shop = new Shop(wall, left, front);
        shop.DrawPlinth();
        shop.DrawDoor();
        shop.DrawWindow();
        shop.DrawGoods();
        // Any cover other than a noren becomes an awning.
        if (front.Cover == ShopCover.Noren)
        {
            shop.DrawNoren();
        }
        else
        {
            shop.DrawAwning();
        }
    }

    /// <summary>
    /// Joints stand every 0.6 m and begin at 1, which leaves the left edge free: 3.9 m gives six.
    /// </summary>
    private void DrawPlinth() => _brush.Form(
        _wall.Rectangle(_left, 0, _front.Width, 0.42f, 0.06f), "#c9ae94",
        Enumerable.Range(1, (int)(_front.Width / 0.6f))
            .Select(i => Shape.On(_wall.Rectangle(_left + i * 0.6f, 0, 0.03f, 0.42f, 0.06f), "#6a4a44", 0.3f)),
        cast: 0);

    private void DrawDoor()
    {
        const float width = 1, height = 2.2f;
        // The door with its frame needs 1.1 m to the right of this x, so it stays within fronts of
        // about 2.9 m and more.
        float x = _left + _front.Width * WindowShare;
        var door = _wall.Rectangle(x, 0, width, height);
        _brush.Form(_wall.Rectangle(x - 0.1f, 0, width + 0.2f, height + 0.15f, 0.03f), _front.Wood);
        _brush.Form(door, "#5a3b3a", [Shape.On(door, "#ffb04a", 0.18f)]);
        _brush.Shine(() => _brush.Wash(door, _wall.At(x, height).Y, _wall.At(x, 0).Y, "#ffcf80", "#e08a3c"));
    }

    private void DrawWindow()
    {
        float share = _front.Width * WindowShare;
        // For a front of 3.6 m, share is 2.232 m, which makes two panes, each 0.716 m wide before
        // 0.03 m is taken off either side for the bars. The frame shows 0.1 m beyond the outer
        // panes.
        int panes = Math.Max(2, (int)(share / 0.8f));
        float width = (share - 0.8f) / panes;
        _brush.Form(_wall.Rectangle(_left + 0.25f, 0.55f, share - 0.6f, 1.75f, 0.05f), _front.Wood);
        for (int i = 0; i < panes; i++)
        {
            Windows.DrawPane(_brush, _wall.Rectangle(_left + 0.35f + i * width + 0.03f, 0.65f, width - 0.06f, 1.55f, 0.06f), 1);
        }
    }

    private void DrawGoods()
    {
        // The same start and width as the panes. Ovals are drawn in picture units, so metre turns
        // their sizes from metres into pixels, measured once at the left end for the whole row.
        float x = _left + 0.35f, width = _front.Width * WindowShare - 0.8f, metre = _wall.MetreAt(x, 0.68f);
        for (float along = 0.15f; along < width - 0.1f; along += 0.26f)
        {
            var place = _wall.At(x + along, 0.68f + 0.1f, 0.06f);
            _brush.Form(
                Outline.Oval(place.X, place.Y - metre * 0.06f, metre * 0.1f, metre * _brush.Between(.09f, .17f)),
                _brush.AnyOf("#e8a24c", "#d9694c", "#7fae72", "#f5d27a", "#8fb4d0", "#c98aa8"), depth: 1, cast: 1, line: 0.5f);
        }
    }

    // Every other strip of cloth has a disc on it.
    private void DrawNoren()
    {
        const float reach = 0.46f;
        // A front of 3.9 m gets seven strips of 0.5 m, with 0.2 m left free at both ends.
        int strips = (int)(_front.Width / 0.55f);
        float width = (_front.Width - 0.4f) / strips;
        _wall.DrawBox(_left + 0.1f, 2.45f, _front.Width - 0.2f, 0.14f, 0.5f, Town.Wood);
        for (int i = 0; i < strips; i++)
        {
            // The cloth hangs 0.04 m behind the front of its rod, and the gaps between strips are
            // 0.04 m wide.
            var disc = _wall.Circle(_left + 0.2f + (i + .5f) * width, 2.1f, 0.14f, reach);
            _brush.Form(
                _wall.Rectangle(_left + 0.2f + i * width + 0.02f, 1.75f, width - 0.04f, 0.74f, reach), _front.Cloth,
                i % 2 == 0 ? [Shape.On(disc, Town.Cream, 0.9f)] : []);
        }
    }

    private void DrawAwning()
    {
        const float top = 2.72f, drop = 0.55f, reach = 1;
        float x = _left + 0.06f, width = _front.Width - 0.12f;
        // At least four strips; 3.6 m of front leaves 3.48 m of cloth, which makes eight of 0.435
        // m.
        int strips = Math.Max(4, (int)(width / 0.42f));
        float strip = width / strips;
        for (int i = 0; i < strips; i++)
        {
            string colour = i % 2 == 0 ? _front.Cloth : Town.Cream;
            float left = x + i * strip, right = x + (i + 1) * strip;
            var slope = Outline.Polygon([
                _wall.At(left, top), _wall.At(right, top), _wall.At(right, top - drop, reach), _wall.At(left, top - drop, reach)
            ]);
            // The flap is drawn one unit wide and 0.9 long, then scaled by the strip, so wider
            // strips also hang lower: 0.435 m gives about 0.39 m.
            var flap = _wall.Lay(Outline.Parse("M0,0 H1 V0.45 A0.5,0.45 0 0 1 0,0.45 Z"), left, top - drop, strip, reach);
            _brush.Form(slope, colour, depth: 0, cast: i == 0 ? 8 : 0, line: 0.6f);
            _brush.Form(flap, colour, [Shape.On(flap, "#6a3038", 0.10f)], depth: 0, cast: 3, line: 0.7f);
        }
    }
}
