namespace Quillfen.Game.Home;

/// <summary>Lights the office's badge while a mission's reward or the time reward waits there.</summary>
public sealed class HomeOfficeButtonView : Component
{
    private readonly UserOfficeTimeRewardGetter _timeReward = new();

    [Fill] public SceneObject NoteButton { get; set; } = null!;

    /// <summary>When empty, all missions count.</summary>
    public List<int> MissionGroupIds { get; set; } = [];

    public bool IsShowNote => UserMission.GetAchievedMissionNum(MissionGroupIds) > 0 || _timeReward.CanEarnAnyReward();

    protected override void OnStarted() => WallClock.Instance.NowReactive.Subscribe(_ => NoteButton.ActiveSelf = IsShowNote).AddTo(this);
}
