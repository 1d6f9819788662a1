/*
 * Draws one mission as a list row and is the base for rows that look or act differently. Init
 * fills the row and may run again on it for another mission, so the row keeps only the mission's
 * id, and a tap or a clock tick looks up the current record by it. Subclasses change the figures,
 * the picture, the button and the tap through the virtual methods that Init and the tap handler
 * call.
 */
using Quillfen.Game.UI;
using static Quillfen.Game.Data.UserMission;

namespace Quillfen.Game.Mission;

/// <summary>One mission in a list: its first reward, progress and deadline, and the button that receives it.</summary>
public class MissionBannerPresenter : Component
{
    private readonly LatestLoad _latest = new();

    [Fill] public Button MissionButton { get; set; } = null!;
    [Fill] public Text Title { get; set; } = null!;
    [Fill] public Text Achieve { get; set; } = null!;
    [Fill] public Slider Slider { get; set; } = null!;
    [Fill] public SceneObject ClearedObject { get; set; } = null!;
    [Fill] public RewardDrawer RewardDrawer { get; set; } = null!;
    [Fill] public Text RewardCount { get; set; } = null!;
    [Fill] public LimitDrawer LimitDrawer { get; set; } = null!;

    public int MissionId { get; private set; }

    public void Init(UserMission mission)
    {
        var master = mission.GetMaster()!;
        // Has to be set before DrawLimit, which finds the mission by this id and not through the
        // argument.
        MissionId = mission.MissionId;
        Title.Value = GameText.Get(master.TextKey);
        Achieve.Value = CreateAchieve(mission.Progress, mission.TargetValue);
        Slider.Max = mission.TargetValue;
        Slider.Value = mission.Progress;
        ClearedObject.ActiveSelf = mission.GetMissionStatus() == MissionStatus.Completed;
        DrawLimit();
        DrawBanner(master);
        DrawMissionAchieveButton(mission);
        // Not awaited: the count is written at once and the icon follows when the drawer is ready.
        // A mission without rewards passes null, which leaves the count empty.
        DrawReward(master.Rewards.FirstOrDefault()).Forget();
    }

    protected override void OnCreated()
    {
        // Attached here and not in Init, which runs for each mission that the row comes to show. A
        // tap does nothing when the id has no record.
        MissionButton.OnTap(this, () => UserMission.Find(MissionId) is { } mission ? OnClickButton(mission) : Task.CompletedTask);
        WallClock.Instance.NowReactive.Subscribe(_ => DrawLimit()).AddTo(this);
    }

    protected virtual string CreateAchieve(int nowValue, int needValue) =>
        $"{GameText.Get("UI_LEVEL_OF_ACHIEVEMENT")}({nowValue:N0}/{needValue:N0})";

    protected virtual void DrawBanner(MissionMaster master)
    {
    }

    protected virtual void DrawMissionAchieveButton(UserMission mission) =>
        MissionButton.Interactable = mission.GetMissionStatus() == MissionStatus.Achieve;

    protected virtual Task OnClickButton(UserMission mission) => mission.GetMissionStatus() == MissionStatus.Achieve
        ? MissionAPIConnector.GetMissionReward(mission.MissionId).EndWith(this).ShowRewards(SceneName)
        : Task.CompletedTask;

    private void DrawLimit()
    {
        // Null both when the mission has no record and when it has no remaining time to show;
        // either way the deadline is hidden.
        var remaining = UserMission.Find(MissionId)?.GetRemainingTime();
        LimitDrawer.Object.ActiveSelf = remaining is not null;
        if (remaining is { } time)
        {
            LimitDrawer.DrawLimitText(time);
        }
    }

    private async Task DrawReward(Reward? reward)
    {
        RewardCount.Value = reward is null ? "" : GetCount(reward);

        // The row may have been recycled for another mission by the time its icons are made.
        await _latest.Begin().Await(RewardDrawer.SetInstance());
        RewardDrawer.DrawIcon(reward, isDrawValue: false);
    }

    /// <summary>A seal's experience shows the hero's icon, as the hero does, so its count says what it is.</summary>
    private static string GetCount(Reward reward) => reward.Type switch
    {
        ResourceObjectType.HeroCard or ResourceObjectType.SidekickCard => "",
        ResourceObjectType.SealExp => GameText.Get("UI_MISSION_SEAL_EXP", reward.GetBonusIncludeValue()),
        _ => $"×{reward.GetBonusIncludeValue():N0}",
    };
}
