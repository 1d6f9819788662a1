using System.Diagnostics;
using System.Numerics;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Quillfen.Engine;

/// <summary>A native window that drives the game in real time: events in, a frame, the picture out.</summary>
public sealed unsafe class GameWindow : IDisposable
{
    /// <summary>Longer pauses (a moved window, a debugger) do not make the game jump.</summary>
    private const double LongestFrame = 0.1;
    private const double ShortestFrame = 1 / 60.0;
    private const SDL_WindowFlags OutOfSight =
        SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_OCCLUDED | SDL_WindowFlags.SDL_WINDOW_HIDDEN;
    private const string NoDisplay =
        "There is no display to open a window on; --screen ADDRESS --shot FILE.png takes a picture without one.";

    private readonly GameHost _host;
    private readonly StallWatch _stalls = new();
    private readonly WindowInput _input;
    private readonly WindowTyping _typing;
    private readonly WindowSurface _surface;
    private readonly SoundOutput _sound;
    private SDL_Window* _window;
    private bool _isOpen = true;

    /// <param name="forcesOpenGl">Draws through OpenGL also where only software has it, which is slow.</param>
    /// <exception cref="StartException">There is no display.</exception>
    public GameWindow(GameHost host, string title, bool forcesOpenGl = false)
    {
        _host = host;
        if (OperatingSystem.IsLinux())
        {
            SystemLocale.Use();
        }

        SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition"u8); // A field draws it among its letters.
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8);
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"u8); // The click that brings the window to the front counts, too.
        using (DesktopWatch.Start())
        {
            _surface = Open(title, forcesOpenGl);
        }

        _sound = new SoundOutput(host.Sound);
        _input = new WindowInput(_window, host, key => KeyPressed?.Invoke(key));
        _typing = new WindowTyping(_window);
        TaskScheduler.UnobservedTaskException += TellLostFailure;
        Device.Quitting += Close;
        Device.ReadClipboard = () => SDL_GetClipboardText() ?? "";
        Device.WriteClipboard = text => SDL_SetClipboardText(text);
    }

    /// <summary>A key that types nothing, by its name: "F2", "Escape".</summary>
    public event Action<string>? KeyPressed;

    internal static bool IsOnX11 => SDL_GetCurrentVideoDriver() == "x11";

    /// <summary>Minimised, or covered where the desktop tells. The game goes on; only drawing it would be for nothing.</summary>
    private bool IsOutOfSight => (SDL_GetWindowFlags(_window) & OutOfSight) != 0;

    public void Run()
    {
        var last = Stopwatch.GetTimestamp();
        while (_isOpen)
        {
            SDL_Event e;
            while (SDL_PollEvent(&e))
            {
                _isOpen &= _typing.Take(e) || _input.Take(e);
            }

            var seconds = Stopwatch.GetElapsedTime(last).TotalSeconds;
            if (seconds < ShortestFrame)
            {
                SDL_DelayNS((ulong)((ShortestFrame - seconds) * SDL_NS_PER_SECOND));
                seconds = Stopwatch.GetElapsedTime(last).TotalSeconds;
            }

            last = Stopwatch.GetTimestamp();
            if (_stalls.NoteFrame(DateTimeOffset.UtcNow))
            {
                Device.ComeBack();
                _surface.Renew(_host);
            }

            _host.Step(Math.Min(seconds, LongestFrame));
            if (!IsOutOfSight)
            {
                _surface.Show(_host);
            }
        }
    }

    public void Close() => _isOpen = false;

    /// <summary>The picture in its title bar and in the desktop's list of windows.</summary>
    public void ShowIcon(Sprite icon)
    {
        var info = new SKImageInfo((int)icon.Source.Width, (int)icon.Source.Height, SKColorType.Bgra8888, SKAlphaType.Unpremul);
        using var pixels = new SKBitmap(info);
        icon.Image.ReadPixels(info, pixels.GetPixels(), info.RowBytes, (int)icon.Source.Left, (int)icon.Source.Top);
        var surface = SDL_CreateSurfaceFrom(
            info.Width, info.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888, pixels.GetPixels(), info.RowBytes);
        SDL_SetWindowIcon(_window, surface);
        SDL_DestroySurface(surface);
    }

    /// <summary>Call it when all that is to be kept is stored: if the desktop hangs, the program may end here.</summary>
    public void Dispose()
    {
        using var watch = DesktopWatch.End();
        TaskScheduler.UnobservedTaskException -= TellLostFailure;
        Device.Quitting -= Close;
        _sound.Dispose();
        _typing.Dispose();
        _surface.Dispose();
        if (_window is not null)
        {
            SDL_DestroyWindow(_window);
            _window = null;
        }
    }

    /// <summary>Without a display SDL may fall back to a driver that shows nothing, which only counts when asked for.</summary>
    private static bool IsUnseen() =>
        SDL_GetCurrentVideoDriver() is "offscreen" or "dummy" && SDL_GetHint(SDL_HINT_VIDEO_DRIVER) is null;

    private static void TellLostFailure(object? sender, UnobservedTaskExceptionEventArgs e) =>
        Log.Error(e.Exception, "Work that nobody waited for has failed");

    /// <summary>The window is shown when it is clear what draws it, or it would flash up twice.</summary>
    private WindowSurface Open(string title, bool forcesOpenGl)
    {
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO) || IsUnseen())
        {
            throw new StartException(NoDisplay);
        }

        if (IsOnX11)
        {
            XlibErrors.Survive();
        }

        var surface = OpenHidden(title, forcesOpenGl);
        SDL_ShowWindow(_window);
        return surface;
    }

    private static (int Width, int Height) SizeOnDesktop()
    {
        var display = SDL_GetPrimaryDisplay();
        SDL_Rect area;
        SDL_GetDisplayUsableBounds(display, &area);
        return WindowSize.For(new Vector2(area.w, area.h), SDL_GetDisplayContentScale(display));
    }

    private WindowSurface OpenHidden(string title, bool forcesOpenGl)
    {
        const SDL_WindowFlags usual = SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY
            | SDL_WindowFlags.SDL_WINDOW_HIDDEN;
        var (width, height) = SizeOnDesktop();
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        _window = SDL_CreateWindow(title, width, height, usual | SDL_WindowFlags.SDL_WINDOW_OPENGL);
        if (_window is not null)
        {
            if (OpenGlSurface.TryOpen(_window, forcesOpenGl) is { } surface)
            {
                return surface;
            }

            SDL_DestroyWindow(_window);
        }

        _window = SDL_CreateWindow(title, width, height, usual);
        return _window is null
            ? throw new StartException("The window cannot be opened: " + SDL_GetError())
            : new ProcessorSurface(_window);
    }
}
