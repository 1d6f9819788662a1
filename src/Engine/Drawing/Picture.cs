using System.Numerics;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>
/// Renders the scene tree. The draw order is rebuilt only when the tree's structure changes, and nothing is redrawn
/// while nothing changes.
/// </summary>
public sealed class Picture
{
    private readonly GameHost _host;
    private readonly DrawOrder _order = new();
    private readonly RestingParts _resting = new();
    private FirstDrawing? _hidden;
    private bool _structureChanged = true;
    private Camera? _camera;
    private (int Width, int Height, GRRecordingContext? Gpu) _target;

    internal Picture(GameHost host) => _host = host;

    public bool NeedsDrawing { get; private set; } = true;

    /// <summary>Graphics drawn in the last frame that was drawn.</summary>
    public int DrawnCount { get; private set; }

    /// <summary>Pixels of the target for one pixel of the reference screen, in the last drawing.</summary>
    public float PixelScale { get; private set; } = 1;

    /// <summary>Drawn over the finished picture, in reference pixels: for tools.</summary>
    public event Action<SKCanvas>? Overlay;

    /// <summary>A post-processing filter for the whole picture.</summary>
    public IPictureFilter? Filter { get; set; }

    /// <summary>The picture that was taken of an earlier screen; see <see cref="Take"/>.</summary>
    internal StillPicture? Still { get; set; }

    internal Camera? MainCamera
    {
        get
        {
            RefreshOrder();
            return _camera;
        }
    }

    /// <summary>Anything may look different now.</summary>
    public void Changed()
    {
        NeedsDrawing = true;
        _resting.Forget();
    }

    /// <summary>Invalidates the draw order: something was added, removed, hidden, shown or reordered.</summary>
    public void StructureChanged()
    {
        _structureChanged = true;
        Changed();
    }

    public void Draw(SKCanvas canvas, int width, int height)
    {
        NeedsDrawing = false;
        _target = (width, height, canvas.Context);
        var box = Screen.Letterbox(width, height);
        PixelScale = box.Width / Screen.Width;
        canvas.Save();
        DrawAll(canvas, box, int.MaxValue, canvas.Context is null ? _resting : null);
        DrawOverlay(canvas, box);
        canvas.Restore();
    }

    /// <summary>Only a graphic, a scope or a place has changed, which tells so itself, or what lies over the picture.</summary>
    internal void PartChanged() => NeedsDrawing = true;

    /// <summary>
    /// Has a graphics card draw what the still picture hides, in this and the next frames. Returns whether that is done; ask in each
    /// frame.
    /// </summary>
    /// <param name="isNew">Another screen than before is hidden now.</param>
    internal bool DrawHidden(bool isNew)
    {
        if (isNew)
        {
            _hidden = null;
        }

        if (_target.Gpu is null || _hidden is { IsDone: true })
        {
            return true;
        }

        _hidden ??= new FirstDrawing();
        NeedsDrawing = true;
        return false;
    }

    /// <summary>
    /// The pixels of what can be seen now, as large as in the last drawing, and where among them the screen lies; null when there was
    /// none. They hold nothing of the objects that are shown.
    /// </summary>
    /// <param name="below">The order in the front layer from which on canvases are left out.</param>
    internal (SKImage Image, SKRect Viewport)? Take(int below)
    {
        var (width, height, gpu) = _target;
        if (width == 0)
        {
            return null;
        }

        var (pixels, viewport) = Screen.CutBars(Screen.Letterbox(width, height));
        var info = new SKImageInfo(pixels.Width, pixels.Height, SKImageInfo.PlatformColorType, SKAlphaType.Opaque);
        using var surface = gpu is null ? SKSurface.Create(info) : SKSurface.Create(gpu, false, info);
        DrawAll(surface.Canvas, viewport, below, null);
        return (surface.Snapshot(), viewport);
    }

    /// <summary>The topmost touchable graphic at a screen point.</summary>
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

    /// <summary>Whether nobody sees an object, because the picture of an earlier screen lies over it.</summary>
    internal bool Hides(SceneObject at) => Still is { IsWhole: true } still && KeyOf(at).CompareTo(KeyOf(still.Object)) < 0;

    private static (int Layer, int Order) KeyOf(SceneObject? at) => DrawOrder.KeyOf(at?.FindAbove<DrawGroup>());

    private void RefreshOrder()
    {
        if (_structureChanged)
        {
            _structureChanged = false;
            _order.Build(_host.Scenes.AllRoots());
            _camera = _host.Scenes.FindByTag(Camera.MainTag)?.Get<Camera>();
        }
    }

    private void DrawAll(SKCanvas canvas, SKRect box, int below, RestingParts? resting)
    {
        RefreshOrder();
        canvas.Clear(SKColors.Black);
        canvas.ClipRect(Screen.CutBars(box).Pixels);
        if (Filter is { IsActive: true } filter)
        {
            DrawThrough(filter, canvas, box, below);
        }
        else
        {
            if (resting is not null)
            {
                KeepResting(canvas, box, resting);
            }

            DrawGroups(canvas, box, below, resting);
        }
    }

    private void KeepResting(SKCanvas canvas, SKRect box, RestingParts resting)
    {
        var (pixels, viewport) = Screen.CutBars(box);
        resting.Begin(canvas, (_camera?.View ?? Camera.RestingView, box), pixels.Location);
        if (resting.Take())
        {
            using var surface = SKSurface.Create(new SKImageInfo(pixels.Width, pixels.Height));
            DrawGroups(surface.Canvas, viewport, int.MaxValue, resting);
            resting.Keep(surface.Snapshot());
        }
    }

    /// <summary>A separate method, so that drawing without a filter allocates no closure.</summary>
    private void DrawThrough(IPictureFilter filter, SKCanvas canvas, SKRect box, int below) =>
        filter.Draw(canvas, box, (inner, viewport) => DrawGroups(inner, viewport, below, null));

    private void DrawGroups(SKCanvas canvas, SKRect box, int below, RestingParts? resting)
    {
        var screen = Matrix3x2.CreateScale(PixelScale, -PixelScale) * Matrix3x2.CreateTranslation(box.MidX, box.MidY);
        var first = KeyOf(Still is { HidesAll: true } still ? still.Object : null);
        if (_hidden is { IsDone: false })
        {
            _hidden.Begin();
            DrawGroups(canvas, screen, KeyOf(null), first, _hidden);
        }

        DrawnCount = DrawGroups(canvas, screen, first, (DrawLayers.Rank(DrawLayers.Front), below), resting);
    }

    private int DrawGroups(SKCanvas canvas, Matrix3x2 screen, (int Layer, int Order) first, (int Layer, int Order) end, IDrawChoice? choice)
    {
        var world = (_camera?.View ?? Camera.RestingView) * screen;
        var drawn = 0;
        foreach (var group in _order.Groups)
        {
            var key = (group.Key.Layer, group.Key.Order);
            if (key.CompareTo(first) >= 0 && key.CompareTo(end) < 0)
            {
                drawn += group.Draw(canvas, group.IsWorld ? world : screen, choice);
            }
        }

        return drawn;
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

/// <summary>Post-processes the whole picture.</summary>
public interface IPictureFilter
{
    bool IsActive { get; }

    /// <param name="drawPicture">Draws it into a viewport of the same size.</param>
    void Draw(SKCanvas canvas, SKRect area, Action<SKCanvas, SKRect> drawPicture);
}
