namespace Quillfen.Game.Quest;

/// <summary>
/// Placeholder for a quest event whose scene doesn't exist yet: a page that describes the event, and a button that ends
/// it.
/// </summary>
public sealed class PlainEventScene : SceneBehaviour
{
    public const string Address = "Main_QuestPlain";

    private IQuestEvent? _questEvent;

    [Fill] public Text Missing { get; set; } = null!;
    [Fill] public Button ContinueButton { get; set; } = null!;

    /// <summary>Redirects the request to this placeholder when the requested scene doesn't exist.</summary>
    public static SceneMessage Redirect(SceneMessage wanted)
    {
        if (AddressableUtility.Exists(wanted.SceneName) || !AddressableUtility.Exists(Address))
        {
            return wanted;
        }

        Log.Warning("There is no scene '{0}'", wanted.SceneName);
        return wanted.QuestEvent is { } step
            ? new SceneMessage(Address, wanted.Operation, step)
            : new SceneMessage(Address, wanted.Operation, wanted.SceneArgument);
    }

    public override void Init(SceneMessage message)
    {
        _questEvent = message.QuestEvent;
        base.Init(message);
    }

    protected override void Initialization()
    {
        Missing.Key = _questEvent switch
        {
            TeamEditQuestEvent => "UI_EVENT_TEAM",
            AdvQuestEvent => "UI_EVENT_STORY",
            _ => "UI_EVENT_OTHER",
        };
        EndOnTap().Forget();
        IsCompleteInitialization = true;
    }

    protected override Task InternalStartProcessing()
    {
        LoadingOverlay.Lower();
        return Task.CompletedTask;
    }

    private async Task EndOnTap()
    {
        await ContinueButton.NextTap(this);
        Messenger.Publish(new QuestSceneEndMessage(true, Finish()));
    }

    private TeamEditEventResult? Finish() =>
        _questEvent is TeamEditQuestEvent choice ? new TeamEditEventResult(choice.GetInitialTeam(), null) : null;
}
