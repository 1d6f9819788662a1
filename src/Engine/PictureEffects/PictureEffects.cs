/*
 * Keeps a list of active effects and runs the finished picture through their shaders. Draw has the
 * picture painted on an off-screen surface, wraps its snapshot in a shader, and lets each effect
 * take the shader before it as its input, so the whole chain is evaluated in a single fill. While
 * effects are active, the object is also registered as a motion that requests a new picture at
 * each step, because the shaders depend on time.
 */
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>Post-processing effects by name, applied in the order in which they were added.</summary>
public sealed class PictureEffects : IPictureFilter, IMotion
{
    private readonly GameHost _host;
    private readonly List<string> _active = [];
    private readonly SKPaint _paint = new();
    private BandPainter? _bands;
    private SKSurface? _surface;
    private SKSizeI _size;
    private bool _isMoving;

    internal PictureEffects(GameHost host)
    {
        _host = host;
        host.Picture.Filter = this;
    }

    /// <summary>The names of all effects.</summary>
    public static IReadOnlyCollection<string> Names => PictureShaders.Names;

    public IReadOnlyList<string> Active => _active;

    MotionKind IMotion.Kind => MotionKind.Clip;

    bool IPictureFilter.IsActive => _active.Count > 0;

    /// <summary>Returns whether the effect exists. Adding one twice changes nothing.</summary>
    public bool Add(string name)
    {
        if (!PictureShaders.Has(name))
        {
            return false;
        }

        if (!_active.Contains(name))
        {
            _active.Add(name);
            _host.Picture.Changed();
        }

        // The flag is cleared only in Move, so an effect added after the last was removed, but
        // before the next Move, doesn't register this object twice.
        if (!_isMoving)
        {
            _isMoving = true;
            _host.Motions.Add(this);
        }

        return true;
    }

    public bool Remove(string name)
    {
        _host.Picture.Changed();
        return _active.Remove(name);
    }

    public void Clear()
    {
        _active.Clear();
        _host.Picture.Changed();
    }

    bool IMotion.Move(FrameTime time)
    {
        _host.Picture.Changed();
        // With no effect left this returns false and clears the flag, so that a later Add
        // registers again.
        return _isMoving = _active.Count > 0;
    }

    void IPictureFilter.Draw(SKCanvas canvas, SKRect area, Action<SKCanvas, SKRect> drawPicture)
    {
        var (pixels, viewport) = Screen.CutBars(area);
        var surface = Surface(canvas, pixels.Size);
        surface.Canvas.Clear(SKColors.Black);
        drawPicture(surface.Canvas, viewport);
        using var picture = surface.Snapshot();
        var scale = area.Width / Screen.Width;
        // Maps pixels of the snapshot to the reference screen, the coordinates the effects compute
        // in. At scale 2, the pixel 100 to the right of viewport.Left lands at x = 50.
        var place = SKMatrix.CreateScaleTranslation(1 / scale, 1 / scale, -viewport.Left / scale, -viewport.Top / scale);
        var shader = picture.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Nearest), place);
        foreach (var name in _active)
        {
            // Releases the previous link at the end of the round. The new shader holds its own
            // native reference to its input, so the chain stays usable.
            using var before = shader;
            shader = Apply(name, before);
        }

        // Replaces the canvas's matrix rather than adding to it, so Fill can draw in reference
        // coordinates whatever was set before.
        canvas.SetMatrix(SKMatrix.CreateScaleTranslation(scale, scale, area.Left, area.Top));
        Fill(canvas, shader);
        shader.Dispose();
    }

    private void Fill(SKCanvas canvas, SKShader shader)
    {
        // A canvas without a context is drawn by the CPU, where the painter works at half
        // resolution.
        if (canvas.Context is null)
        {
            (_bands ??= new BandPainter()).Draw(canvas, shader);
            return;
        }

        _paint.Shader = shader;
        canvas.DrawRect(0, 0, Screen.Width, Screen.Height, _paint);
        // The paint outlives the frame but the shader doesn't: Draw disposes it right after.
        _paint.Shader = null;
    }

    private SKShader Apply(string name, SKShader picture)
    {
        var effect = PictureShaders.Find(name);
        using var values = new SKRuntimeEffectUniforms(effect);
        using var pictures = new SKRuntimeEffectChildren(effect) { ["picture"] = picture };
        if (values.Contains("time"))
        {
            // The shaders' noise loses precision with large time values.
            values["time"] = (float)(_host.Time.Now % 100);
        }

        return effect.ToShader(values, pictures);
    }

    /// <summary>The picture is first drawn off-screen.</summary>
    private SKSurface Surface(SKCanvas canvas, SKSizeI size)
    {
        // The surface is kept between frames and replaced only when the size changes; the caller
        // must clear it and must not dispose it.
        if (_surface is null || _size != size)
        {
            _surface?.Dispose();
            _size = size;
            var info = new SKImageInfo(size.Width, size.Height);
            _surface = canvas.Context is { } context ? SKSurface.Create(context, false, info) : SKSurface.Create(info);
        }

        return _surface;
    }
}
