/*
 * Takes windows off the scene's stack and wakes the one that comes to light. CloseWindow lifts off
 * what lies above the sender, closes the asked number from there downwards and puts the lifted
 * windows back. CloseAllWindow pops down to the base window or one that outlasts it. Neither
 * removes the lowest entry.
 */
namespace Quillfen.Game.Framework;

// Closing windows. What they have covered comes back.
public partial class WindowManager
{
    public void CloseWindow(WindowMessage message)
    {
        var closed = message.Read<int>(WindowMessage.DestroyNumKey);
        // A second close from a destroyed sender could otherwise take away whatever window is on
        // top by now.
        if (message.Closing is { IsAlive: false })
        {
            return;
        }

        var above = TakeWhatLiesAbove(FindWindowAround(message.Closing));
        // An inactive top beneath lifted windows is covered by one of them, so it must stay hidden
        // and not be woken.
        var isCovered = above.Count > 0 && Top is { IsAlive: true, ActiveSelf: false };
        KeepWhatHides(_windows.Where(window => window.IsAlive).Skip(closed).FirstOrDefault() ?? _windows.LastOrDefault());
        // With 2 asked for and a stack of destroyed, B, C, base, both B and C go, because the
        // destroyed one isn't counted.
        for (var count = closed; count > 0 && _windows.Count > 1; count--)
        {
            CloseTopLiving();
        }

        // Needed even for a count of 0, which skips the loop: Discard relies on it to remove the
        // window it has just destroyed.
        DropDestroyed();
        var next = Top;
        above.ForEach(AddWindow);
        if (!isCovered)
        {
            ShowMenusOver(next);
            Wake(next, message);
        }
    }

    public void CloseAllWindow(WindowMessage message)
    {
        KeepWhatHides(_windows.FirstOrDefault(OutlastsCloseAll) ?? _windows.LastOrDefault());
        while (_windows.Count > 1 && !OutlastsCloseAll(Top!))
        {
            _windows.Pop().Destroy();
        }

        ShowMenus();
        Wake(Top, message);
    }

    private static bool OutlastsCloseAll(SceneObject window) => window.Get<WindowBase>() is { IsAlive: true, OutlastsCloseAll: true };

    private void ShowMenusOver(SceneObject? window)
    {
        if (window is not null && window == _windows.Last())
        {
            ShowMenus();
        }
    }

    /// <summary>Null in the base window, which stays.</summary>
    private SceneObject? FindWindowAround(Component? closing)
    {
        var at = closing?.Object;
        while (at is not null && !_windows.Contains(at))
        {
            at = at.Parent;
        }

        // A stack enumerates from the top, so its last element is the base window.
        return at == _windows.LastOrDefault() ? null : at;
    }

    /// <summary>The lowest comes first. Nothing lies above an unknown window.</summary>
    private List<SceneObject> TakeWhatLiesAbove(SceneObject? window)
    {
        var above = new List<SceneObject>();
        while (window is not null && _windows.Peek() != window)
        {
            above.Insert(0, _windows.Pop());
        }

        return above;
    }

    /// <summary>Keeping draws the whole screen once more, so it is spared where nothing closes.</summary>
    private void KeepWhatHides(SceneObject? next)
    {
        if (next == Top)
        {
            return;
        }

        if (next is { ActiveSelf: false })
        {
            LastPicture.Keep();
        }
        else
        {
            LastPicture.KeepForFollower();
        }
    }

    /// <summary>A window that other code has destroyed already does not count.</summary>
    private void CloseTopLiving()
    {
        DropDestroyed();
        if (_windows.Count > 1)
        {
            _windows.Pop().Destroy();
        }
    }

    private void DropDestroyed()
    {
        while (_windows.Count > 1 && !_windows.Peek().IsAlive)
        {
            _windows.Pop();
        }
    }
}
