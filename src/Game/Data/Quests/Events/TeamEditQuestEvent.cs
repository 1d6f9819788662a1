using Quillfen.Game.Quest;
using Quillfen.Game.Quest.Bonus;
using Quillfen.Game.Support;

namespace Quillfen.Game.Data;

/// <summary>The step in which the player chooses the team for the quest.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class TeamEditQuestEvent : IQuestEvent
{
    private List<SupportUserData>? _supports;

    [JsonProperty("eventType")] public EventType Type { get; set; } = EventType.TeamEdit;
    [JsonProperty("eventId")] public int EventId { get; set; }
    [JsonProperty("supportEnable")] public bool SupportEnable { get; set; } = true;
    [JsonProperty("isFirstEvent")] public bool IsFirstEvent { get; set; } = true;

    /// <summary>The team is built from the constraints alone; no screen opens.</summary>
    [JsonProperty("skipUserControl")] public bool SkipUserControl { get; set; }

    /// <summary>The free slots of a quest's team stay empty instead of taking the player's cards.</summary>
    [JsonProperty("notFillTeam")] public bool NotFillTeam { get; set; }

    /// <summary>The team with which the quest was played before.</summary>
    [JsonProperty("temporaryQuestTeam")] public TemporaryQuestTeam? TemporaryQuestTeam { get; set; }

    /// <summary>The constraint of each team slot.</summary>
    [JsonProperty("constraints")] public List<TeamConditionBase?>? Constraints { get; set; }

    [JsonProperty("supportPlayers")] public List<SupportUserData>? SupportPlayer { get; set; }
    [JsonProperty("npcs")] public List<SupportUserData>? NPCs { get; set; }
    [JsonProperty("questBonus")] public List<QuestBonusBase?>? QuestBonusBases { get; set; }
    [JsonProperty("supportLevelLimit")] public int SupportLevelLimit { get; set; }
    [JsonProperty("isFixSupportLevel")] public bool IsFixSupportLevel { get; set; }
    [JsonProperty("teamEditBoardAddress")] public string TeamEditBoardAddress { get; set; } = "";
    [JsonProperty("supportSelectBannerAddress")] public string SupportSelectBannerAddress { get; set; } = "";

    [JsonProperty("battleConditionSkillBonus")]
    public List<QuestBattleConditionSkillBonusGroup>? BattleConditionSkillBonus { get; set; }

    public bool HasConstraints => Constraints?.Exists(constraint => constraint is not null) ?? false;

    /// <summary>All available supports; the quest's NPCs come first.</summary>
    public List<SupportUserData> Supports => _supports ??= [.. NPCs ?? [], .. SupportPlayer ?? []];

    public void StartEvent(QuestSceneController controller)
    {
        if (SkipUserControl)
        {
            Messenger.Publish(new QuestSceneEndMessage(true, new TeamEditEventResult(GetConstraintSystemTeam(), null)));
        }
        else
        {
            controller.SendSceneMessage(new SceneMessage("Main_QuestTeamselect", SceneOperation.Move, this, null));
        }
    }

    public bool ExistTemporaryInitialTeam() => TemporaryQuestTeam is not null;

    /// <summary>The team that the screen shows first.</summary>
    public UserTeam GetInitialTeam()
    {
        if (HasConstraints)
        {
            return GetConstraintSystemTeam();
        }

        return TemporaryQuestTeam is { } before && UserProfile.UseTemporaryBeforeTeam == true
            ? before
            : UserTeam.GetActiveTeam();
    }

    /// <summary>The team that the quest imposes, with the active team's cards in the slots that allow them.</summary>
    public SystemTeam GetConstraintSystemTeam()
    {
        var team = new SystemTeam(Constraints, SupportEnable);
        if (!NotFillTeam)
        {
            team.FillFrom(UserTeam.GetActiveTeam());
        }

        return team;
    }
}
