/*
 * Keeps a timer for each waiting notification id and starts the notify-send command when it
 * elapses. Schedule first cancels the id's earlier timer, which would otherwise still fire. Show
 * also goes through Cancel, so an elapsed timer is removed and disposed. Schedule and Cancel
 * change the dictionary under the lock, because timers call back on pool threads.
 */
using System.ComponentModel;
using System.Diagnostics;

namespace Quillfen.Engine;

/// <summary>
/// Uses the desktop's notifications where available. They fire only while the program runs, because desktops do not
/// schedule them.
/// </summary>
public sealed class DesktopNotifications : ILocalNotifications, IDisposable
{
    private readonly Dictionary<int, Timer> _waiting = [];
    private readonly Lock _gate = new();

    public void Schedule(int id, string title, string text, DateTimeOffset at)
    {
        Cancel(id);
        var wait = at - DateTimeOffset.UtcNow;
        lock (_gate)
        {
            // A time already past becomes a wait of zero. The callback may then start at once, but
            // its Cancel waits for the lock until the timer is stored.
            _waiting[id] = new Timer(
                _ => Show(id, title, text), null, wait > TimeSpan.Zero ? wait : TimeSpan.Zero, Timeout.InfiniteTimeSpan);
        }
    }

    public void Cancel(int id)
    {
        lock (_gate)
        {
            if (_waiting.Remove(id, out var timer))
            {
                timer.Dispose();
            }
        }
    }

    public void Dispose()
    {
        foreach (var id in _waiting.Keys.ToArray())
        {
            Cancel(id);
        }
    }

    private void Show(int id, string title, string text)
    {
        Cancel(id);
        try
        {
            // After the bare dashes, a title that begins with a dash is read as text, not as an
            // option.
            var command = new ProcessStartInfo("notify-send") { ArgumentList = { "--app-name=Starvale", "--", title, text } };
            using var shown = Process.Start(command);
        }
        catch (Win32Exception)
        {
            Log.Info("This desktop shows no notifications: {0}", title);
        }
    }
}
