/*
 * Counts the achieved missions of the chosen groups and shows the number on a badge, which is
 * hidden at zero. It draws on start and on request only, so whoever changes missions or groups has
 * to ask for a redraw.
 */
namespace Quillfen.Game.UI;

/// <summary>Shows the number of missions with unclaimed rewards.</summary>
public class MissionChecker : Checker
{
    [Fill] public SceneObject Checker { get; set; } = null!;
    [Fill] public Text CheckerValueText { get; set; } = null!;

    /// <summary>The mission groups to count; when empty, all missions count.</summary>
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
        // Keeps the caller's list itself, so later changes to that list count at the next draw.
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
            // Activating recounts instead of just showing, so the badge stays hidden when the
            // count is 0.
            DrawChecker();
        }
        else
        {
            Checker.ActiveSelf = false;
        }
    }

    protected override void OnStarted() => DrawChecker();
}
