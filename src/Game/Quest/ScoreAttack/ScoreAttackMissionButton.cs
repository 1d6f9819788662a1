namespace Quillfen.Game.Questselect;

/// <summary>Leads to a chapter's missions. It lights up and counts while rewards are waiting.</summary>
public sealed class ScoreAttackMissionButton : Component
{
    [Fill] public Button Button { get; set; } = null!;
    [Fill] public SceneObject AchievedMark { get; set; } = null!;
    [Fill] public Text AchievedNum { get; set; } = null!;

    /// <summary>The theme's control styles without and with waiting rewards.</summary>
    [Fill] public string NormalButton { get; set; } = "";
    [Fill] public string AchieveButton { get; set; } = "";

    public void DrawButton(int groupId)
    {
        var achieved = UserMission.GetAchievedMissionNum(groupId);
        Button.Kind = achieved > 0 ? AchieveButton : NormalButton;
        AchievedMark.ActiveSelf = achieved > 0;
        AchievedNum.Value = $"{achieved}";
    }
}
