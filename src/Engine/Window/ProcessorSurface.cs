/*
 * Lets Skia draw straight into the memory of SDL's window surface. Show fetches that surface anew
 * on each call, has everything redrawn when its memory or size differs from the last, and leaves
 * the window alone while the picture needs no drawing.
 */
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Quillfen.Engine;

/// <summary>Renders on the CPU into the window's pixel buffer.</summary>
internal sealed unsafe class ProcessorSurface : WindowSurface
{
    private readonly SDL_Window* _window;
    private (nint Pixels, int Width, int Height) _shown;

    public ProcessorSurface(SDL_Window* window)
    {
        _window = window;

        // SDL would carry each finished picture to the window through OpenGL, which is software here.
        SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"u8);
        Log.Info("The processor draws the window");
    }

    public override void Show(GameHost host)
    {
        var target = SDL_GetWindowSurface(_window);
        if (target is null)
        {
            return;
        }

        var now = (target->pixels, target->w, target->h);
        // Another buffer doesn't hold the last picture, so it must be filled even if nothing in
        // the game has changed.
        if (_shown != now)
        {
            _shown = now;
            host.Picture.Changed();
        }

        if (!host.Picture.NeedsDrawing)
        {
            return;
        }

        // Rows may be longer than four bytes times the width, hence the pitch below.
        var info = new SKImageInfo(target->w, target->h, SKColorType.Bgra8888, SKAlphaType.Opaque);
        using var surface = SKSurface.Create(info, target->pixels, target->pitch);
        host.Draw(surface.Canvas, target->w, target->h);
        SDL_UpdateWindowSurface(_window);
    }

    public override void Dispose() { }
}
