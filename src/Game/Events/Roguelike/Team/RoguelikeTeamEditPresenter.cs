using Quillfen.Game.Quest;

namespace Quillfen.Game.Event.Roguelike;

/// <summary>What lies around a run's team: the support skills, the way back and, before a battle, its details and its start.</summary>
public sealed class RoguelikeTeamEditPresenter : Component
{
    private RogueTeam? _team;

    [Fill] public RoguelikeSupportSkillIconView SkillIconView { get; set; } = null!;
    [Fill] public RoguelikeSkillDetailButton DetailButton { get; set; } = null!;
    [Fill] public Button BackButton { get; set; } = null!;
    [Fill] public Button BattleButton { get; set; } = null!;
    [Fill] public Button QuestDetailButton { get; set; } = null!;
    [Fill] public Text QuestName { get; set; } = null!;
    [Fill] public Text QuestSubName { get; set; } = null!;

    /// <param name="battleEvent">Null when the team was opened from the map's menu.</param>
    public void Initialization(RogueTeam team, RogueBattleEvent? battleEvent, RogueSaveData saveData)
    {
        _team = team;
        SkillIconView.Initialization(saveData.ObserverSkillIds, canTouch: false);
        DetailButton.SetSkillIds(saveData.ObserverSkillIds);
        BackButton.OnTap(this, () => WindowMessage.CreateDestroyWindowMessage(SceneName).Publish());

        BattleButton.Object.ActiveSelf = QuestDetailButton.Object.ActiveSelf = battleEvent is not null;
        if (battleEvent is not null)
        {
            (QuestName.Value, QuestSubName.Value) = (battleEvent.QuestName, battleEvent.GetEventName());
            BattleButton.OnTap(this, () => OnClickBattleButton(team, battleEvent, saveData.NowNodeId));
            QuestDetailButton.OnTap(this, () => RogueWindowMessage.CreateRoguelikeBattleDetailWindow(SceneName, saveData, battleEvent).Publish());
        }
    }

    // Teams don't report their changes.
    protected override void OnFrame() => BattleButton.Interactable = _team?.GetWithoutSupportTeamCount > 0;

    /// <summary>The server fights with the team that it holds, and an earlier save may have been given up.</summary>
    private async Task OnClickBattleButton(RogueTeam team, RogueBattleEvent battleEvent, int nodeId)
    {
        using var overlay = LoadingOverlay.Raise(withTips: true);
        await team.Save(TeamEditSaveTiming.StartQuest).EndWith(this);
        var battle = await RoguelikeAPIConnector.StartBattleEvent(RoguelikeIds.Unexplored, nodeId, battleEvent).EndWith(this)
            ?? throw new InvalidDataException("The server sent no battle");
        LoadingOverlay.RaiseForScene(withTips: true);
        battle.StartEvent(new QuestSceneController());
    }
}
