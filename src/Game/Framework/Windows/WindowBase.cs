namespace Quillfen.Game.Framework;

/// <summary>The base class of every window's root component: its whole contract with the window stack.</summary>
public abstract class WindowBase : Component
{
    private const float OpenSeconds = 0.2f;
    private const float EmptyListHeight = 260;

    /// <summary>A panel whose pictures take longer grows without them.</summary>
    private const double MostSecondsForPictures = 1;

    /// <summary>The panel that scales up when the window opens.</summary>
    [Fill(Optional = true)] public Place? PopupRect { get; set; }

    /// <summary>True for a window that stands in for the base window: closing all windows stops above it.</summary>
    public virtual bool OutlastsCloseAll => false;

    /// <summary>
    /// Whether the player is in this window: nothing lies above it or is on its way there. Whatever a window begins by itself asks
    /// for this after each answer, and otherwise waits until the window is woken again.
    /// </summary>
    public bool IsOnTop => Stack is { AwaitsWindow: false } stack && stack.Top == Object;

    private WindowManager? Stack => Object.FindAbove<WindowManager>();

    /// <summary>Reads the arguments; called once, before the window is pushed onto the stack.</summary>
    public virtual void Initialization(WindowMessage message) { }

    /// <summary>
    /// Loads what the window shows, once it lies on the stack. An overlay raised for the window stays until this has ended.
    /// When it fails, or one of its requests is given up, the stack closes the window.
    /// </summary>
    public virtual Task InitializationAsync(WindowMessage message) => Task.CompletedTask;

    /// <summary>Called when the window is on top again; the message carries the results of the windows that closed.</summary>
    public virtual void OnEnableAction(WindowMessage message) { }

    /// <summary>Plays the panel's open animation, once its pictures are there. A window calls this when its content is ready.</summary>
    public virtual async Task OpenWindowAction()
    {
        BeforeOpenWindow();
        await NextFrame();
        var end = GameHost.Current.Time.Now + MostSecondsForPictures;
        await Until(() => PopupRect is not { Object.IsPreparing: true } || GameHost.Current.Time.Now >= end);
        Audio.PlaySE(SEAddressConstant.SystemSEType.Swipe);
        if (PopupRect is not null)
        {
            PopupRect.Scale = new Vector2(0.5f);
            await PopupRect.ScaleTo(Vector2.One, OpenSeconds).Task;
        }
    }

    /// <summary>Keeps the panel invisible until <see cref="OpenWindowAction"/>.</summary>
    public void BeforeOpenWindow()
    {
        if (PopupRect is not null)
        {
            PopupRect.Scale = Vector2.Zero;
        }
    }

    /// <summary>
    /// Awaited by a woken window before it touches what all screens share, such as music and menus: the window that has closed may
    /// have made way for another.
    /// </summary>
    /// <returns>False when that one covers this window, which will be woken again.</returns>
    protected async Task<bool> StaysInSight()
    {
        await NextFrame();
        await Until(() => Stack is not { AwaitsWindow: true });
        return IsActive;
    }

    /// <summary>For a window whose offers can run out while it is open, or come back with a new day.</summary>
    protected void DrawAnewWhenOutdated(Action draw)
    {
        Messenger.Receive<RequestRefusedMessage>().Subscribe(_ => draw()).AddTo(this);
        Messenger.Receive<NewDayMessage>().Subscribe(_ => draw()).AddTo(this);
    }

    /// <summary>
    /// Awaited by a window that opens with what midnight brings back: the day has begun then, and so will each that comes while the
    /// window is open.
    /// </summary>
    /// <param name="canBegin">False as long as the window needs yesterday's records.</param>
    protected async Task FollowDays(Func<bool>? canBegin = null)
    {
        DateOnly? begun = null;
        await BeginDay().IgnoreCancel();
        WallClock.Instance.NowReactive.Where(_ => IsActive).Subscribe(_ => BeginDay().Forget()).AddTo(this);

        // Once a day, also when the player gives the request up.
        Task BeginDay()
        {
            var today = JapanTime.Day(WallClock.Instance.NowUTC);
            if (today == begun || canBegin?.Invoke() == false)
            {
                return Task.CompletedTask;
            }

            begun = today;
            return UserAPIConnector.ReloginUser().EndWith(this);
        }
    }

    /// <summary>For a window that spends what is chosen in it. The choice stays as far as the true records leave room for it.</summary>
    protected void DrawAnewWithTrueRecords(Action draw) =>
        Messenger.Receive<RequestRefusedMessage>().Where(refusal => refusal.HasRecords).Subscribe(refusal =>
        {
            UnansweredRequests.NoteSeen(refusal.Url);
            draw();
        }).AddTo(this);

    /// <summary>Closes this window, or several from it downwards, with results for the one below.</summary>
    protected void Close(int count = 1, JObject? results = null) =>
        WindowMessage.CreateDestroyWindowMessage(SceneName, results ?? [], count).PublishFrom(this);

    /// <summary>Takes from the panel the height that the rows of its list leave unused. An empty list keeps room for its notice.</summary>
    protected void ShrinkPopupAround(RecyclingList list)
    {
        var used = list.Count == 0 ? EmptyListHeight : list.StartOf(list.Count) - list.Spacing + list.Padding.Bottom;
        PopupRect?.Size -= new Vector2(0, Math.Max(0, list.Place.Extent.Y - used));
    }
}
