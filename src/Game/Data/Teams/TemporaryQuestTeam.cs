namespace Quillfen.Game.Data;

/// <summary>The team that was used in a quest before, offered again for the next time.</summary>
public class TemporaryQuestTeam : UserTeam
{
    public override TeamType TeamType { get; set; } = TeamType.TemporaryQuestTeam;

    public override int TeamId
    {
        get => 1000;
        protected set { }
    }

    public override string Name
    {
        get => "前回編成チーム";
        protected set { }
    }

    /// <summary>Saved only when a quest starts with it.</summary>
    public override Task Save(TeamEditSaveTiming timing, int? questId = null) =>
        timing == TeamEditSaveTiming.StartQuest ? SaveForQuest(questId) : Task.CompletedTask;

    public override Task SetTeamName(string? name) => Task.CompletedTask;

    public override UserTeam ReloadTeam()
    {
        RefreshRankUpCharacter();
        return this;
    }
}
