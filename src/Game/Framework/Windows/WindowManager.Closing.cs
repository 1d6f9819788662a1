namespace Quillfen.Game.Framework;

// Closing windows. What they have covered comes back.
public partial class WindowManager
{
    public void CloseWindow(WindowMessage message)
    {
        var closed = message.Read<int>(WindowMessage.DestroyNumKey);
        KeepWhatHides(_windows.Where(window => window.IsAlive).Skip(closed).FirstOrDefault() ?? _windows.LastOrDefault());
        for (var count = closed; count > 0 && _windows.Count > 1; count--)
        {
            CloseTopLiving();
        }

        DropDestroyed();
        if (_windows.Count == 1)
        {
            ShowMenus();
        }

        Wake(Top, message);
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
