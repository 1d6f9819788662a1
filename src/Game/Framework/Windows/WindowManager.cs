namespace Quillfen.Game.Framework;

/// <summary>
/// The window stack of one scene, above a base window that is never closed. Windows are opened by messages that name
/// the scene. A covering window hides everything below it; front windows are drawn over what is visible.
/// </summary>
public partial class WindowManager : Component, IBaseObjectMaker
{
    private const int FirstPopupOrder = 10;

    private readonly Stack<SceneObject> _windows = new();
    private SceneObject? _createdBase;
    private Task _lastCreation = Task.CompletedTask;
    private int _opening;
    private int _coming;

    /// <summary>The parent of the opened windows.</summary>
    [Fill] public SceneObject WindowArea { get; set; } = null!;

    /// <summary>The base window, when it is a separate template.</summary>
    [Fill(Optional = true)] public AssetReference? BaseWindow { get; set; }

    /// <summary>The base window, when it is part of the scene.</summary>
    [Fill(Optional = true)] public SceneObject? BaseObject { get; set; }

    /// <summary>The draw layer of the windows.</summary>
    public string Layer { get; set; } = DrawLayers.Default;

    /// <summary>Added to the sorting order of every window.</summary>
    public int BaseOrder { get; set; }

    /// <summary>The sorting order of the next front window. It only increases, so that later windows are drawn on top.</summary>
    public int PopupOrder { get; private set; } = FirstPopupOrder;

    public IReadOnlyCollection<SceneObject> WindowStack => _windows;

    public SceneObject? Top => _windows.TryPeek(out var top) ? top : null;

    /// <summary>A window has been asked for and doesn't lie on the stack yet.</summary>
    public bool AwaitsWindow => _coming > 0;

    /// <summary>A window is being made or drawn.</summary>
    protected override bool IsPreparing => _opening > 0 || base.IsPreparing;

    public void ReceiveMessage(WindowMessage message)
    {
        switch (message.OpenType)
        {
            case OpenWindowType.OpenWindow:
                OpenWindow(message).Forget();
                break;
            case OpenWindowType.OpenFrontWindow:
                OpenFrontWindow(message).Forget();
                break;
            case OpenWindowType.CloseWindow:
                CloseWindow(message);
                break;
            case OpenWindowType.CloseAllWindow:
                CloseAllWindow(message);
                break;
        }
    }

    /// <summary>A window that is asked for meanwhile waits for it: the first one on the stack can never be closed.</summary>
    public async Task<SceneObject?> CreateBaseObject()
    {
        if (BaseWindow is not { IsValid: true })
        {
            return null;
        }

        var creation = CreateBase(BaseWindow);
        _lastCreation = creation;
        return await creation;
    }

    public Task OpenWindow(WindowMessage message) => Open(message, PushCovering);

    public Task OpenFrontWindow(WindowMessage message) => Open(message, PushInFront);

    /// <summary>The window is made, told its arguments and not yet on the stack.</summary>
    public async Task<SceneObject> CreateWindow(WindowMessage message)
    {
        // Never in the frame of the message: a close sent after it must find the same stack, cached template or not.
        var (nextFrame, earlier) = (NextFrame(), _lastCreation);
        var template = await ResourceLoader.Load<Template>(message.Address ?? "", this);
        await nextFrame;

        // Windows that are asked for together stack in that order, whichever template arrives first.
        while (!earlier.IsCompleted)
        {
            await NextFrame();
        }

        if (message.OpenType == OpenWindowType.OpenWindow)
        {
            LastPicture.Keep();
        }

        var window = template.Create(WindowArea);
        try
        {
            // A canvas of its own, so that a front window can lie above the others.
            window.GetOrAdd<Canvas>();
            Lift(window);
            window.Get<WindowUIAnimation>()?.SetTransparent();
            window.Get<WindowBase>()?.Initialization(message);
            return window;
        }
        catch
        {
            window.Destroy();
            throw;
        }
    }

    public void AddWindow(SceneObject window) => _windows.Push(window);

    /// <summary>Reactivates the window directly below the top one, without closing anything.</summary>
    public void ActiveUnderPopup(string sceneName)
    {
        if (_windows.Count >= 2)
        {
            Wake(_windows.ElementAt(1), WindowMessage.CreateDestroyWindowMessage(sceneName));
        }
    }

    protected override void OnCreated()
    {
        Messenger.Receive<WindowMessage>()
            .Where(message => message.SceneName == SceneName).Subscribe(ReceiveMessage).AddTo(this);
        Messenger.Receive<PopupEnableMessage>()
            .Where(message => message.SceneName == SceneName).Subscribe(m => ActiveUnderPopup(m.SceneName)).AddTo(this);
    }

    protected override void OnStarted()
    {
        if (_createdBase is null && BaseObject is not null)
        {
            AddWindow(BaseObject);
        }
    }

    private async Task<SceneObject> CreateBase(AssetReference address)
    {
        var template = await ResourceLoader.Load<Template>(address, this);
        _createdBase = template.Create(Object);
        AddWindow(_createdBase);
        _createdBase.Get<WindowUIAnimation>()?.SetTransparent();
        return _createdBase;
    }

    private async Task Open(WindowMessage message, Action<SceneObject> push)
    {
        using var pending = PendingWork.Begin($"the window {message.Address}");
        using var overlay = message.TakeOverlay();
        SceneObject? window = null;
        List<SceneObject> shownBefore = [];
        _opening++;
        try
        {
            using (AwaitWindow())
            {
                var creation = CreateWindow(message);
                _lastCreation = creation;
                window = await creation;
                shownBefore.AddRange(_windows.Where(below => below.ActiveSelf));
                push(window);
                Log.Info("{0} : {1}", message.Address, message.OpenType);
            }

            if (window.Get<WindowBase>() is { } content)
            {
                await content.InitializationAsync(message).EndWith(content);
            }
        }
        catch (Exception failure)
        {
            if (failure is not OperationCanceledException)
            {
                Log.Error(failure, "The window '{0}' could not be opened", message.Address);
            }

            Discard(window, shownBefore);
        }
        finally
        {
            _opening--;
        }
    }

    private IDisposable AwaitWindow()
    {
        _coming++;
        var block = GameHost.Current.Touches.Block();
        return Disposable.Create(() =>
        {
            _coming--;
            block.Dispose();
        });
    }

    private void Lift(SceneObject window)
    {
        foreach (var canvas in window.FindAll<Canvas>(includeHidden: true))
        {
            canvas.Layer = Layer;
            canvas.Order += BaseOrder;
        }
    }

    private void PushCovering(SceneObject window)
    {
        foreach (var below in _windows)
        {
            below.ActiveSelf = false;
        }

        AddWindow(window);
        Messenger.Publish(new MenuMessage(MenuMessage.MenuType.Under, false));
    }

    private void PushInFront(SceneObject window)
    {
        foreach (var canvas in window.FindAll<Canvas>(includeHidden: true))
        {
            canvas.Order = BaseOrder + PopupOrder;
        }

        PopupOrder++;
        AddWindow(window);
    }

    /// <summary>Takes a failed window away. The top one is woken even without one, for it may have faded out to make room.</summary>
    /// <param name="window">Null when it never got onto the stack, so that the menus are still as they were.</param>
    /// <param name="shownBefore">What the window may have covered: a popup needs its background back.</param>
    private void Discard(SceneObject? window, List<SceneObject> shownBefore)
    {
        if (!IsAlive || window is { IsAlive: false })
        {
            return;
        }

        var nothingClosed = WindowMessage.CreateDestroyWindowMessage(SceneName, 0);
        if (window is null)
        {
            Wake(Top, nothingClosed);
            return;
        }

        var isBelowAnother = window != Top;
        window.Destroy();
        if (!isBelowAnother)
        {
            shownBefore.FindAll(below => below.IsAlive).ForEach(below => below.ActiveSelf = true);
            CloseWindow(nothingClosed);
        }
    }

    private static void ShowMenus() => Messenger.Publish(new MenuMessage(MenuMessage.MenuType.All, true));

    private static void Wake(SceneObject? window, WindowMessage message)
    {
        if (window is { IsAlive: true })
        {
            window.ActiveSelf = true;
            window.Get<WindowBase>()?.OnEnableAction(message);
        }
    }
}
