using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Quillfen.Engine;

/// <summary>Opens the system's input method while a field has the focus, and forwards typed input to it.</summary>
internal sealed unsafe class WindowTyping : IDisposable
{
    /// <summary>How high a list of ten candidates is on a desktop that is shown at 100 %.</summary>
    private const float ListHeight = 300;

    private readonly SDL_Window* _window;

    public WindowTyping(SDL_Window* window)
    {
        _window = window;
        TextInput.Current.TargetChanged += Follow;
    }

    /// <summary>
    /// X11 doesn't tell an input method that it writes a password, which would then be read among its candidates. So the keys type it.
    /// </summary>
    private static bool IsTypedByKeys => TextInput.Current.Target is { IsSecret: true } && GameWindow.IsOnX11;

    public void Dispose() => TextInput.Current.TargetChanged -= Follow;

    /// <summary>Whether the focused field has handled the event.</summary>
    public bool Take(in SDL_Event e)
    {
        if (e.Type == SDL_EventType.SDL_EVENT_WINDOW_MOVED)
        {
            SDL_SetTextInputArea(_window, null, 0); // The same area once more would tell the input method nothing.
            PlaceCandidates();
        }

        if (!TextInput.Current.IsActive)
        {
            return false;
        }

        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                TextInput.Current.Insert(e.text.GetText() ?? "");
                PlaceCandidates();
                return true;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                TextInput.Current.Compose(e.edit.GetText() ?? "", e.edit.start);
                PlaceCandidates();
                return true;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when KeyOf(e.key) is { } key:
                TextInput.Current.Press(key, e.key.mod.HasFlag(SDL_Keymod.SDL_KMOD_LSHIFT)
                    || e.key.mod.HasFlag(SDL_Keymod.SDL_KMOD_RSHIFT));
                PlaceCandidates();
                return true;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when IsTypedByKeys && PlainKeys.LetterOf(e.key) is { Length: > 0 } letter:
                TextInput.Current.Insert(letter);
                return true;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                TextInput.Current.KeepComposition();
                return false;
            default:
                return false;
        }
    }

    private static TextKey? KeyOf(in SDL_KeyboardEvent e) => e.key switch
    {
        SDL_Keycode.SDLK_LEFT => TextKey.Left,
        SDL_Keycode.SDLK_RIGHT => TextKey.Right,
        SDL_Keycode.SDLK_UP => TextKey.Up,
        SDL_Keycode.SDLK_DOWN => TextKey.Down,
        SDL_Keycode.SDLK_HOME => TextKey.Home,
        SDL_Keycode.SDLK_END => TextKey.End,
        SDL_Keycode.SDLK_BACKSPACE => TextKey.Backspace,
        SDL_Keycode.SDLK_DELETE => TextKey.Delete,
        SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => TextKey.Enter,
        SDL_Keycode.SDLK_ESCAPE => TextKey.Escape,
        SDL_Keycode.SDLK_TAB => TextKey.Tab,
        _ => (e.mod & (SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI)) != 0 ? Command(e.key) : null,
    };

    private static TextKey? Command(SDL_Keycode key) => key switch
    {
        SDL_Keycode.SDLK_A => TextKey.SelectAll,
        SDL_Keycode.SDLK_C => TextKey.Copy,
        SDL_Keycode.SDLK_X => TextKey.Cut,
        SDL_Keycode.SDLK_V => TextKey.Paste,
        _ => null,
    };

    private void Follow()
    {
        if (TextInput.Current.Target is { } target && !IsTypedByKeys)
        {
            PlaceCandidates();
            Open(target.IsSecret);
        }
        else
        {
            SDL_StopTextInput(_window);
        }
    }

    /// <summary>The system keeps its help with words away from a password.</summary>
    private void Open(bool isSecret)
    {
        var properties = SDL_CreateProperties();
        var type = isSecret ? SDL_TextInputType.SDL_TEXTINPUT_TYPE_TEXT_PASSWORD_HIDDEN : SDL_TextInputType.SDL_TEXTINPUT_TYPE_TEXT;
        SDL_SetNumberProperty(properties, SDL_PROP_TEXTINPUT_TYPE_NUMBER, (long)type);
        SDL_StartTextInputWithProperties(_window, properties);
        SDL_DestroyProperties(properties);
    }

    private void PlaceCandidates()
    {
        if (TextInput.Current.Target is not { } target)
        {
            return;
        }

        int width, height;
        SDL_GetWindowSize(_window, &width, &height);
        var caret = target.CaretArea;
        var corner = Screen.ToWindow(new Vector2(caret.Left, Math.Max(caret.Top, caret.Bottom)), width, height);
        var scale = Screen.Letterbox(width, height).Width / Screen.Width;
        var (top, lineHeight) = ((int)corner.Y, (int)(Math.Abs(caret.Height) * scale));
        var area = new SDL_Rect
        {
            x = GameWindow.IsOnX11 && !HasRoomBelow(top + lineHeight) ? width : (int)corner.X,
            y = top,
            w = 1,
            h = lineHeight,
        };
        SDL_SetTextInputArea(_window, &area, 0);
    }

    /// <summary>
    /// X11 tells an input method only a point, not the line that it must not cover. Where the list doesn't fit below that point, it
    /// ends there, over the line. So the point then lies beside the window.
    /// </summary>
    private bool HasRoomBelow(float y)
    {
        int left, top;
        SDL_Rect screen;
        return !SDL_GetWindowPosition(_window, &left, &top)
            || !SDL_GetDisplayBounds(SDL_GetDisplayForWindow(_window), &screen)
            || top + y + (ListHeight * SDL_GetWindowDisplayScale(_window)) <= screen.y + screen.h;
    }
}
