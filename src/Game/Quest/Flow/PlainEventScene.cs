using Quillfen.Game.Battle;

namespace Quillfen.Game.Quest;

/// <summary>
/// Placeholder for a quest event whose scene doesn't exist yet: a page that describes the event, and a button that ends
/// it. A battle counts as won.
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
            BattleQuestEvent => "UI_EVENT_BATTLE",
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

    private QuestEventResultBase? Finish() => _questEvent switch
    {
        TeamEditQuestEvent choice => new TeamEditEventResult(choice.GetInitialTeam(), null),
        BattleQuestEvent battle => Win(battle),
        _ => null,
    };

    private static BattleEventResult Win(BattleQuestEvent battle)
    {
        using var field = new BattleDataHolder { BattleQuestEvent = battle };
        return new BattleEventResult(true, field);
    }
}
