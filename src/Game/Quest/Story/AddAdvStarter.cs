namespace Quillfen.Game.Adv;

/// <summary>
/// Plays scenarios over another screen; the piece <c>storyplayer</c> carries one. Their files stay loaded afterwards.
/// </summary>
public sealed class AddAdvStarter : Component
{
    [Fill] public AdvEngine Engine { get; set; } = null!;

    /// <inheritdoc cref="StartAdv(Queue{string}, bool)"/>
    public Task StartAdv(string label, bool isShowLoadScreen) => StartAdv(new Queue<string>([label]), isShowLoadScreen);

    /// <summary>Ends when everything has been read, or one of the scenarios skipped. A failure is logged and ends it too.</summary>
    /// <param name="isShowLoadScreen">Leaves the overlay up for the screen that follows, which has to lower it.</param>
    public async Task StartAdv(Queue<string> labelQueue, bool isShowLoadScreen)
    {
        try
        {
            await Engine.Load([.. labelQueue]);
            while (labelQueue.TryDequeue(out var label))
            {
                await StartAdvAsync(label);
                if (Engine.WasSkipped)
                {
                    break;
                }
            }
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            Log.Error(failure, "A scenario failed");
        }

        if (isShowLoadScreen)
        {
            LoadingOverlay.RaiseForScene();
        }
    }

    /// <summary>Plays one label on the engine that is loaded already.</summary>
    public async Task StartAdvAsync(string label)
    {
        await NextFrame();
        LoadingOverlay.Lower();
        await Engine.Play(label);
    }

    public void UnLoad() => AdvFiles.Unload();
}
