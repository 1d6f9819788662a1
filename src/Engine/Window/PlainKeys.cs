using SDL;
using static SDL.SDL3;

namespace Quillfen.Engine;

/// <summary>What a key types by itself, without an input method, in the layout of the player's keyboard.</summary>
internal static class PlainKeys
{
    private const SDL_Keymod Commands = SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_LALT | SDL_Keymod.SDL_KMOD_GUI;

    /// <summary>The keypad's keys are named after what they type: "Keypad 7".</summary>
    private const string Keypad = "Keypad ";

    /// <summary>An empty text for a key that types nothing.</summary>
    public static string LetterOf(in SDL_KeyboardEvent e)
    {
        if ((e.mod & Commands) != 0)
        {
            return "";
        }

        var key = SDL_GetKeyFromScancode(e.scancode, e.mod, false);
        if (key <= (SDL_Keycode)char.MaxValue)
        {
            return char.IsControl((char)key) ? "" : ((char)key).ToString();
        }

        var name = SDL_GetKeyName(key) ?? "";
        var isOnKeypad = name.Length == Keypad.Length + 1 && name.StartsWith(Keypad, StringComparison.Ordinal);
        return isOnKeypad && (HasNumbers(e) || "+-*/".Contains(name[^1])) ? name[^1..] : "";
    }

    private static bool HasNumbers(in SDL_KeyboardEvent e) => (e.mod & SDL_Keymod.SDL_KMOD_NUM) != 0;
}
