namespace Quillfen.Game.Framework;

/// <summary>
/// The window stack of one scene, above a base window that is never closed. Windows are opened by messages that name
/// the scene. A covering window hides everything below it; front windows are drawn over what is visible.
/// </summary>
public class WindowManager : Component, IBaseObjectMaker
{
    private const int FirstPopupOrder = 10;

    private readonly Stack<SceneObject> _windows = new();
    private SceneObject? _createdBase;

    /// <summary>The parent of the opened windows.</summary>
    [Fill] public SceneObject WindowArea { get; set; } = null!;

    /// <summary>The base window, when it is a separate template.</summary>
    [Fill(Optional = true)] public AssetReference? BaseWindow { get; set; }

    /// <summary>The base window, when it is part of the scene.</summary>
    [Fill(Optional = true)] public SceneObject? BaseObject { get; set; }

    /// <summary>The sorting order of the next front window. It only increases, so that later windows are drawn on top.</summary>
    public int PopupOrder { get; private set; } = FirstPopupOrder;

    public IReadOnlyCollection<SceneObject> WindowStack => _windows;

    public SceneObject? Top => _windows.TryPeek(out var top) ? top : null;

    private string SceneName => UniUtility.GetSceneName(this);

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

    public async Task<SceneObject?> CreateBaseObject()
    {
        if (BaseWindow is not { IsValid: true })
        {
            return null;
        }

        var template = await ResourceLoader.Load<Template>(BaseWindow, this);
        _createdBase = template.Create(Object);
        AddWindow(_createdBase);
        _createdBase.Get<WindowUIAnimation>()?.SetTransparent();
        return _createdBase;
    }

    public async Task OpenWindow(WindowMessage message)
    {
        var window = await CreateWindow(message);
        foreach (var below in _windows)
        {
            below.ActiveSelf = false;
        }

        AddWindow(window);
        Messenger.Publish(new MenuMessage(MenuMessage.MenuType.Under, false));
    }

    public async Task OpenFrontWindow(WindowMessage message)
    {
        var window = await CreateWindow(message);
        foreach (var canvas in window.FindAll<Canvas>(includeHidden: true))
        {
            canvas.Order = PopupOrder;
        }

        PopupOrder++;
        AddWindow(window);
    }

    /// <summary>Instantiates and initializes the window, without pushing it onto the stack.</summary>
    public async Task<SceneObject> CreateWindow(WindowMessage message)
    {
        var template = await LoadTemplate(message.Address ?? "");
        var window = template.Create(WindowArea);

        // Its own canvas, so that a front window can be sorted above the others.
        window.GetOrAdd<Canvas>();
        window.Get<WindowUIAnimation>()?.SetTransparent();
        window.Get<WindowBase>()?.Initialization(message);
        return window;
    }

    public void AddWindow(SceneObject window) => _windows.Push(window);

    public void CloseWindow(WindowMessage message)
    {
        var count = message.Json?.Value<int?>(WindowMessage.DestroyNumKey)
            ?? throw new ArgumentException("A message that closes windows says how many", nameof(message));
        for (; count > 0 && _windows.Count > 1; count--)
        {
            CloseTopLiving();
        }

        if (_windows.Count == 1)
        {
            ShowMenus();
        }

        Wake(Top, message);
    }

    public void CloseAllWindow(WindowMessage message)
    {
        while (_windows.Count > 1)
        {
            _windows.Pop().Destroy();
        }

        ShowMenus();
        Wake(Top, message);
    }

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

    /// <summary>
    /// Falls back to the placeholder window when the template is missing or broken; the loader logs the error.
    /// </summary>
    private async Task<Template> LoadTemplate(string address)
    {
        try
        {
            return await ResourceLoader.Load<Template>(FindTemplate(address), this);
        }
        catch (AssetMissingException) when (AddressableUtility.Exists(PlainWindow.Address))
        {
            return await ResourceLoader.Load<Template>(PlainWindow.Address, this);
        }
    }

    private static string FindTemplate(string address)
    {
        if (AddressableUtility.Exists(address))
        {
            return address;
        }

        Log.Warning("There is no window '{0}'", address);
        return PlainWindow.Address;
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

    /// <summary>Skips windows that other code has already destroyed.</summary>
    private void CloseTopLiving()
    {
        while (_windows.Count > 1)
        {
            var window = _windows.Pop();
            if (window.IsAlive)
            {
                window.Destroy();
                return;
            }
        }
    }
}
