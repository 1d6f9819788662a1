namespace Quillfen.Game.Framework;

/// <summary>
/// The controller of a scene. It gets the message that opened the scene, prepares the scene in the next frame, and starts
/// it when it has declared the preparation complete.
/// </summary>
public abstract class SceneBehaviour : Component
{
    /// <summary>The message's arguments; without any, an empty object.</summary>
    public JObject? Argument { get; private set; }

    /// <summary>Set by the subclass, for its preparation may take a while.</summary>
    public bool IsCompleteInitialization { get; protected set; }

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
        Initialization();
    }

    private async Task Start()
    {
        await Until(() => IsCompleteInitialization);
        await NextFrame();
        await InternalStartProcessing();
    }
}
