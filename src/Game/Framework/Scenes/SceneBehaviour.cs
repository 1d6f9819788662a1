namespace Quillfen.Game.Framework;

/// <summary>
/// The controller of a scene. It receives the message that opened the scene, initializes the scene in the next frame,
/// and starts it once the subclass has marked the initialization complete.
/// </summary>
public abstract class SceneBehaviour : Component
{
    /// <summary>The scene message's arguments; an empty object when it has none.</summary>
    public JObject? Argument { get; private set; }

    /// <summary>Set by the subclass, because its initialization may be asynchronous.</summary>
    public bool IsCompleteInitialization { get; protected set; }

    /// <summary>Reads <see cref="Argument"/> by key and type.</summary>
    protected JsonArguments Arguments => new(Argument, SceneName);

    protected override bool IsPreparing => !IsCompleteInitialization;

    protected virtual bool IsHandedOver => Argument != null;

    public virtual void Init(SceneMessage message) => Argument = message.SceneArgument ?? [];

    protected abstract void Initialization();

    protected abstract Task InternalStartProcessing();

    protected override void OnCreated() => Prepare().Forget();

    protected override void OnStarted() => Start().Forget();

    private async Task Prepare()
    {
        await Until(() => IsHandedOver);
        await NextFrame();
        try
        {
            Initialization();
        }
        catch (Exception failure) when (!IsCompleteInitialization)
        {
            SceneManager.ReportFailedStart(Object.Scene, failure);
        }
    }

    private async Task Start()
    {
        await Until(() => IsCompleteInitialization);
        await NextFrame();
        await SceneManager.RunStart(Object.Scene, InternalStartProcessing);
    }
}
