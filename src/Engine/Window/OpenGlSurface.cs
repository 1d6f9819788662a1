using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Quillfen.Engine;

/// <summary>Renders with OpenGL.</summary>
internal sealed unsafe class OpenGlSurface : WindowSurface
{
    private const uint Rgba8 = 0x8058;
    private const uint RendererName = 0x1F01, MajorVersion = 0x821B;

    /// <summary>Below it Skia loses shapes of a few pixels, such as stars.</summary>
    private const int OldestVersion = 3;

    /// <summary>What calculates OpenGL's pictures on the CPU, by the names of such renderers.</summary>
    private static readonly string[] SoftwareRenderers = ["llvmpipe", "softpipe", "SwiftShader", "GDI Generic"];

    private readonly SDL_Window* _window;
    private readonly SDL_GLContextState* _context;
    private readonly GRContext _skia;
    private SKSurface? _surface;
    private (int Width, int Height) _size;

    private OpenGlSurface(SDL_Window* window, SDL_GLContextState* context, GRContext skia)
    {
        _window = window;
        _context = context;
        _skia = skia;
        SDL_GL_SetSwapInterval(1);
    }

    /// <summary>
    /// Null without a graphics card's driver, or with one too old: <see cref="ProcessorSurface"/> draws twice as fast as OpenGL in software.
    /// </summary>
    public static OpenGlSurface? TryOpen(SDL_Window* window, bool evenInSoftware)
    {
        var context = SDL_GL_CreateContext(window);
        if (context is null)
        {
            return null;
        }

        var renderer = GetRenderer();
        var skia = (evenInSoftware || !IsSoftware(renderer)) && GetMajorVersion() >= OldestVersion ? ConnectSkia() : null;
        if (skia is null)
        {
            SDL_GL_DestroyContext(context);
            return null;
        }

        Log.Info("OpenGL draws the window: {0}", renderer);
        return new OpenGlSurface(window, context, skia);
    }

    public override void Show(GameHost host)
    {
        int width, height;
        SDL_GetWindowSizeInPixels(_window, &width, &height);
        if (_surface is null || _size != (width, height))
        {
            Resize(width, height);
            host.Picture.Changed();
        }

        if (host.Draw(_surface!.Canvas, width, height))
        {
            _skia.Flush();
            SDL_GL_SwapWindow(_window);
        }
    }

    /// <summary>
    /// While the machine slept, a driver may have lost what lay on the card. The picture of an earlier screen lies only there.
    /// </summary>
    public override void Renew(GameHost host)
    {
        host.Picture.Still?.Clear();
        _skia.PurgeResources();
        _surface?.Dispose();
        _surface = null;
    }

    public override void Dispose()
    {
        _surface?.Dispose();
        _skia.Dispose();
        SDL_GL_DestroyContext(_context);
    }

    private static bool IsSoftware(string renderer) =>
        Array.Exists(SoftwareRenderers, name => renderer.Contains(name, StringComparison.OrdinalIgnoreCase));

    private static string GetRenderer()
    {
        var getString = (delegate* unmanaged<uint, nint>)SDL_GL_GetProcAddress("glGetString"u8);
        return getString is null ? "" : Marshal.PtrToStringUTF8(getString(RendererName)) ?? "";
    }

    /// <summary>Older drivers don't know the question and leave the answer as it is.</summary>
    private static int GetMajorVersion()
    {
        var version = 0;
        var getInteger = (delegate* unmanaged<uint, int*, void>)SDL_GL_GetProcAddress("glGetIntegerv"u8);
        if (getInteger is not null)
        {
            getInteger(MajorVersion, &version);
        }

        return version;
    }

    /// <summary>By itself Skia finds OpenGL on X11 only.</summary>
    private static GRContext? ConnectSkia()
    {
        using var gl = GRGlInterface.Create() ?? GRGlInterface.Create(name => SDL_GL_GetProcAddress(name));
        return gl is null ? null : GRContext.CreateGl(gl);
    }

    private void Resize(int width, int height)
    {
        _surface?.Dispose();
        _size = (width, height);
        var target = new GRBackendRenderTarget(width, height, 0, 8, new GRGlFramebufferInfo(0, Rgba8));
        _surface = SKSurface.Create(_skia, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
    }
}
