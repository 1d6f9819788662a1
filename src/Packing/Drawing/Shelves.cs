using SkiaSharp;

namespace Quillfen.Packing.Drawing;

/// <summary>
/// Where pictures lie that share a larger one: side by side as on shelves, the tallest first. What a page has no room for goes to another.
/// </summary>
internal sealed class Shelves
{
    private readonly List<SKSizeI> _pages = [];
    private int _x, _y, _shelfHeight, _pageWidth;

    /// <param name="room">How much a width or a height takes up together with the gap to the next picture.</param>
    public Shelves(IReadOnlyList<SKImage> images, Func<int, int> room, int width, int height = int.MaxValue)
    {
        Spots = new Spot[images.Count];
        foreach (var (index, image) in images.Index().OrderByDescending(one => one.Item.Height))
        {
            Spots[index] = Place(room(image.Width), room(image.Height), width, height);
        }

        EndPage();
    }

    /// <summary>In the order of the pictures.</summary>
    public Spot[] Spots { get; }

    /// <summary>How large each page has become.</summary>
    public IReadOnlyList<SKSizeI> Pages => _pages;

    private Spot Place(int width, int height, int mostWidth, int mostHeight)
    {
        if (_x + width > mostWidth)
        {
            (_x, _y, _shelfHeight) = (0, _y + _shelfHeight, 0);
        }

        if (_y + height > mostHeight)
        {
            EndPage();
        }

        var spot = new Spot(_pages.Count, new(_x, _y));
        _x += width;
        _shelfHeight = Math.Max(_shelfHeight, height);
        _pageWidth = Math.Max(_pageWidth, _x);
        return spot;
    }

    private void EndPage()
    {
        _pages.Add(new(_pageWidth, _y + _shelfHeight));
        (_x, _y, _shelfHeight, _pageWidth) = (0, 0, 0, 0);
    }

    /// <summary>A page, and where the upper left corner of the picture lies on it.</summary>
    public sealed record Spot(int Page, SKPointI At);
}
