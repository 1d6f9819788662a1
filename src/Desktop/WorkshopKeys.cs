/*
 * Switches two workshop tools on and off by key while the window is open. The constructor
 * subscribes Press to the window, Press hands the key's field to Switch, and Dispose unsubscribes
 * before it closes whatever tool is still on.
 */
using Quillfen.Engine;
using Quillfen.Engine.Workshop;

namespace Quillfen.Desktop;

/// <summary>F2 shows what a frame costs, F3 names what lies under the pointer.</summary>
internal sealed class WorkshopKeys : IDisposable
{
    private readonly GameHost _host;
    private readonly GameWindow _window;
    private IDisposable? _overlay;
    private IDisposable? _inspector;

    public WorkshopKeys(GameHost host, GameWindow window)
    {
        _host = host;
        _window = window;
        window.KeyPressed += Press;
    }

    public void Dispose()
    {
        _window.KeyPressed -= Press;
        _overlay?.Dispose();
        _inspector?.Dispose();
    }

    private void Press(string key)
    {
        switch (key)
        {
            case "F2":
                Switch(ref _overlay, () => new FrameOverlay(_host));
                break;
            case "F3":
                Switch(ref _inspector, () => new Inspector(_host));
                break;
        }
    }

    /// <summary>
    /// The field itself tells the state: null means off. It comes by reference, so that the next
    /// press sees the change.
    /// </summary>
    private static void Switch(ref IDisposable? tool, Func<IDisposable> make)
    {
        if (tool is null)
        {
            tool = make();
            return;
        }

        tool.Dispose();
        tool = null;
    }
}
