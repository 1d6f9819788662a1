namespace Quillfen.Game.UI;

/// <summary>The number of missions whose rewards wait to be taken.</summary>
public class MissionChecker : Checker
{
    [Fill]
    public SceneObject Checker { get; set; } = null!;

    [Fill]
    public Text CheckerValueText { get; set; } = null!;

    /// <summary>The groups that count; without any, all missions do.</summary>
    public List<int> MissionGroupIds { get; set; } = [];

    public override void DrawChecker()
    {
        var count = UserMission.GetAchievedMissionNum(MissionGroupIds);
        Checker.ActiveSelf = count > 0;
        if (count > 0)
        {
            CheckerValueText.Value = $"{count}";
        }
    }

    public void SetMissionGroupIds(List<int> missionGroupIds, bool redraw)
    {
        MissionGroupIds = missionGroupIds;
        if (redraw)
        {
            DrawChecker();
        }
    }

    public virtual void SetActiveCheckerObject(bool isActive)
    {
        if (isActive)
        {
            DrawChecker();
        }
        else
        {
            Checker.ActiveSelf = false;
        }
    }

    protected override void OnStarted() => DrawChecker();
}
