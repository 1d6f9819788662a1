namespace Quillfen.Game.Data;

/// <summary>A team whose positions a quest imposes. It lives for one step of the quest and is never saved.</summary>
public class SystemTeam : UserTeam
{
    private const int PositionCount = 5;

    public SystemTeam(List<TeamConditionBase?>? constraints, bool supportEnable)
    {
        SupportPosition = supportEnable ? GetActiveTeam().SupportPosition : 0;
        for (var id = 1; id <= PositionCount; id++)
        {
            Positions.Add(constraints?.ElementAtOrDefault(id - 1)?.GetTeamPositionInfo(id) ?? CreateFreePosition(id));
        }

        SupportPosition = Positions.Find(position => position is SupportCardPositionInfo)?.PositionId ?? 0;
    }

    [JsonConstructor]
    internal SystemTeam()
    {
    }

    public override TeamType TeamType { get; set; } = TeamType.SystemTeam;

    public override Task Save(TeamEditSaveTiming timing, int? questId = null) => Task.CompletedTask;

    public override UserTeam ReloadTeam() => this;

    private TeamPositionInfoBase CreateFreePosition(int positionId) => positionId == SupportPosition
        ? new SupportCardPositionInfo(positionId)
        : new UserCardPositionInfo(positionId);
}
