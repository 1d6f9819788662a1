namespace Quillfen.Game.UI;

/// <summary>
/// Shows or hides an object once certain missions' rewards are claimed. Checked once, on start.
/// </summary>
public sealed class WidgetDisplayMissionChecker : Component
{
    [Fill] public SceneObject Target { get; set; } = null!;

    public List<int> MissionId { get; set; } = [];

    /// <summary>True shows the object after the rewards are claimed, false before.</summary>
    public bool IsApeear { get; set; }

    /// <summary>A mission that the player doesn't have counts as not received.</summary>
    protected override void OnStarted() =>
        Target.ActiveSelf = MissionId.TrueForAll(id => UserMission.Find(id)?.IsReceived == true) == IsApeear;
}
