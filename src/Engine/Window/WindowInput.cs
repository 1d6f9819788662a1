/*
 * Turns SDL's mouse, wheel and finger events into entries of host.Touches, and hands the names of
 * pressed keys to pressKey. Take gets one event at a time and answers true even for those it
 * ignores. Mouse and fingers meet in Touch, which converts window coordinates into the game's.
 * Before that, Finger looks up or assigns the finger's pointer in _fingers, which lasts from one
 * event to the next.
 */
using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Quillfen.Engine;

/// <summary>Translates the window's events for the game.</summary>
internal sealed unsafe class WindowInput(SDL_Window* window, GameHost host, Action<string> pressKey)
{
    private const int MostFingers = 10;

    /// <summary>
    /// The finger id for each pointer. The mouse is pointer 0, fingers follow; an id of 0 marks a free slot.
    /// </summary>
    private readonly ulong[] _fingers = new ulong[MostFingers + 1];

    /// <summary>Returns false when the window is to be closed.</summary>
    public bool Take(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT or SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                return false;
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED:
                host.Picture.Changed();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_DID_ENTER_FOREGROUND:
                Device.ComeBack();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                CancelTouches(); // Another window may hear of their release.
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                Touch(TouchKind.Down, e.button.x, e.button.y);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                Touch(TouchKind.Up, e.button.x, e.button.y);
                break;
            // Moves are passed on without a pressed button too.
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                Touch(TouchKind.Move, e.motion.x, e.motion.y);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                Touch(TouchKind.Wheel, e.wheel.mouse_x, e.wheel.mouse_y, wheel: e.wheel.y);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                pressKey(SDL_GetKeyName(e.key.key) ?? "");
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN or SDL_EventType.SDL_EVENT_FINGER_MOTION
                or SDL_EventType.SDL_EVENT_FINGER_UP or SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                Finger(e.tfinger);
                break;
        }

        return true;
    }

    private void Finger(in SDL_TouchFingerEvent e)
    {
        int width, height;
        SDL_GetWindowSize(window, &width, &height);
        var id = (ulong)e.fingerID;
        // The search starts at 1 because slot 0 belongs to the mouse. With fingers A and B in
        // slots 1 and 2, lifting A frees slot 1 for the next finger while B stays pointer 2. An
        // eleventh finger finds neither its id nor a free slot, so it is dropped.
        var pointer = Array.IndexOf(_fingers, id, 1);
        pointer = pointer > 0 ? pointer : Array.IndexOf(_fingers, 0UL, 1);
        if (pointer < 1)
        {
            return;
        }

        var kind = e.type switch
        {
            SDL_EventType.SDL_EVENT_FINGER_DOWN => TouchKind.Down,
            SDL_EventType.SDL_EVENT_FINGER_MOTION => TouchKind.Move,
            SDL_EventType.SDL_EVENT_FINGER_CANCELED => TouchKind.Cancel,
            _ => TouchKind.Up,
        };
        // SDL gives finger positions as shares of the window, so 0.5 in a window 800 wide becomes
        // 400, the unit that mouse events already have.
        Touch(kind, e.x * width, e.y * height, pointer);
        _fingers[pointer] = kind is TouchKind.Up or TouchKind.Cancel ? 0 : id;
    }

    /// <summary>A finger keeps its pointer until it is lifted.</summary>
    private void CancelTouches()
    {
        // Idle pointers get a Cancel as well. The ids stay in their slots, so a finger that still
        // moves afterwards is reported under the same number.
        for (var pointer = 0; pointer < _fingers.Length; pointer++)
        {
            host.Touches.Add(new TouchInput(TouchKind.Cancel, host.Touches.Position, pointer));
        }
    }

    private void Touch(TouchKind kind, float x, float y, int pointer = 0, float wheel = 0)
    {
        int width, height;
        SDL_GetWindowSize(window, &width, &height);
        var at = Screen.FromWindow(new Vector2(x, y), width, height);
        // The wheel event itself carries no modifier keys, so their present state is asked for.
        var isZoom = kind == TouchKind.Wheel && (SDL_GetModState() & (SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI)) != 0;
        host.Touches.Add(new TouchInput(kind, at, pointer, wheel, isZoom));
    }
}
