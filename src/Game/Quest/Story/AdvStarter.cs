using Quillfen.Game.Quest;

namespace Quillfen.Game.Adv;

/// <summary>The controller of the scene in which a quest tells a piece of its story.</summary>
public sealed class AdvStarter : QuestSceneBehaviour
{
    public string Label { get; private set; } = "";

    [Fill] public AdvEngine Engine { get; set; } = null!;

    /// <summary>A story that fails is logged, and the quest goes on.</summary>
    public async Task StartAdv()
    {
        Audio.StopBGM();
        try
        {
            await Engine.Load([Label]);
            LoadingOverlay.Lower();
            await Engine.Play(Label);
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            Log.Error(failure, "The scenario '{0}' failed", Label);
        }

        EndAdv();
    }

    public void EndAdv()
    {
        AdvFiles.Unload();
        LoadingOverlay.RaiseForScene(withTips: true);
        Messenger.Publish(new QuestSceneEndMessage(true, null));
    }

    protected override void Initialization()
    {
        Label = ((AdvQuestEvent)QuestEvent!).AdvLabel;
        IsCompleteInitialization = true;
    }

    protected override Task InternalStartProcessing() => StartAdv();
}
