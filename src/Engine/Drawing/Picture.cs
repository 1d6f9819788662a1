using System.Numerics;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>
/// The picture that the scene tree makes. The order of drawing is worked out only when the tree's structure has changed,
/// and nothing is drawn again while nothing changes.
/// </summary>
public sealed class Picture
{
    private readonly GameHost _host;
    private readonly DrawOrder _order = new();
    private bool _structureChanged = true;
    private Camera? _camera;

    internal Picture(GameHost host) => _host = host;

    public bool NeedsDrawing { get; private set; } = true;

    /// <summary>Graphics drawn in the last frame that was drawn.</summary>
    public int DrawnCount { get; private set; }

    /// <summary>Pixels of the target for one pixel of the reference screen, in the last drawing.</summary>
    public float PixelScale { get; private set; } = 1;

    /// <summary>Drawn over the finished picture, in reference pixels: for tools.</summary>
    public event Action<SKCanvas>? Overlay;

    /// <summary>Works on the finished picture as a whole.</summary>
    public IPictureFilter? Filter { get; set; }

    internal Camera? MainCamera
    {
        get
        {
            RefreshOrder();
            return _camera;
        }
    }

    public void Changed() => NeedsDrawing = true;

    /// <summary>Something was added, removed, hidden, shown or sorted anew.</summary>
    public void StructureChanged()
    {
        _structureChanged = true;
        NeedsDrawing = true;
    }

    public void Draw(SKCanvas canvas, int width, int height)
    {
        NeedsDrawing = false;
        RefreshOrder();
        var box = Screen.Letterbox(width, height);
        PixelScale = box.Width / Screen.Width;
        canvas.Save();
        canvas.Clear(SKColors.Black);
        canvas.ClipRect(box);
        var screen = Matrix3x2.CreateScale(PixelScale, -PixelScale)
            * Matrix3x2.CreateTranslation(box.MidX, box.MidY);
        if (Filter is { IsActive: true } filter)
        {
            DrawThrough(filter, canvas, box, screen);
        }
        else
        {
            DrawGroups(canvas, screen);
        }

        DrawOverlay(canvas, box);
        canvas.Restore();
    }

    /// <summary>The nearest graphic that takes a touch at a screen point.</summary>
    public Graphic? HitTest(Vector2 screen)
    {
        RefreshOrder();
        var onCanvas = Screen.ToCanvas(screen);
        var inWorld = _camera?.ScreenToWorld(screen) ?? onCanvas / Screen.PixelsPerUnit;
        for (var i = _order.Groups.Count - 1; i >= 0; i--)
        {
            var group = _order.Groups[i];
            if (group.HitTest(group.IsWorld ? inWorld : onCanvas) is { } hit)
            {
                return hit;
            }
        }

        return null;
    }

    private void RefreshOrder()
    {
        if (_structureChanged)
        {
            _structureChanged = false;
            _order.Build(_host.Scenes.AllRoots());
            _camera = _host.Scenes.FindByTag(Camera.MainTag)?.Get<Camera>();
        }
    }

    /// <summary>Apart, so that a picture without a filter is drawn without making anything new.</summary>
    private void DrawThrough(IPictureFilter filter, SKCanvas canvas, SKRect box, Matrix3x2 screen) =>
        filter.Draw(canvas, box, inner => DrawGroups(inner, screen));

    private void DrawGroups(SKCanvas canvas, Matrix3x2 screen)
    {
        var world = (_camera?.View ?? Camera.RestingView) * screen;
        DrawnCount = 0;
        foreach (var group in _order.Groups)
        {
            DrawnCount += group.Draw(canvas, group.IsWorld ? world : screen);
        }
    }

    private void DrawOverlay(SKCanvas canvas, SKRect box)
    {
        if (Overlay is not null)
        {
            canvas.SetMatrix(SKMatrix.CreateScaleTranslation(PixelScale, PixelScale, box.Left, box.Top));
            Overlay(canvas);
        }
    }
}

/// <summary>Changes the whole picture after it has been drawn.</summary>
public interface IPictureFilter
{
    bool IsActive { get; }

    void Draw(SKCanvas canvas, SKRect area, Action<SKCanvas> drawPicture);
}
