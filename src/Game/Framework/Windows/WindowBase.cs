namespace Quillfen.Game.Framework;

/// <summary>What every window's root carries: its whole contract with the window stack.</summary>
public abstract class WindowBase : Component
{
    private const float OpenSeconds = 0.2f;

    /// <summary>The panel that grows when the window opens.</summary>
    [Fill(Optional = true)]
    public Place? PopupRect { get; set; }

    /// <summary>Reads the arguments, once, before the window lies on the stack.</summary>
    public virtual void Initialization(WindowMessage message) { }

    /// <summary>The window is the top again; the message that closed those above it carries their results.</summary>
    public virtual void OnEnableAction(WindowMessage message) { }

    /// <summary>Lets the panel grow to its size. A window calls this when its content is ready.</summary>
    public virtual Task OpenWindowAction()
    {
        Messenger.Publish(SoundManagementRequest.CreateSERequest(
            SEAddressConstant.GetSEAddress(SEAddressConstant.SystemSEType.Swipe)));
        return Grow();
    }

    /// <summary>Keeps the panel invisible until <see cref="OpenWindowAction"/>.</summary>
    public void BeforeOpenWindow()
    {
        if (PopupRect is not null)
        {
            PopupRect.Scale = Vector2.Zero;
        }
    }

    protected string SceneName => UniUtility.GetSceneName(this);

    /// <summary>Closes this window, or several, with results for the one below.</summary>
    protected void Close(int count = 1, JObject? results = null) =>
        Messenger.Publish(WindowMessage.CreateDestroyWindowMessage(SceneName, results ?? [], count));

    private Task Grow()
    {
        if (PopupRect is null)
        {
            return Task.CompletedTask;
        }

        PopupRect.Scale = new Vector2(0.5f);
        return PopupRect.ScaleTo(Vector2.One, OpenSeconds).Task;
    }
}
