namespace Quillfen.Game.Mission;

/// <summary>The mission board. The message that opens it names the mission groups, the first tab and the tabs' labels.</summary>
public sealed class MissionWindow : WindowBase
{
    [Fill] public MissionBoardPresenter Presenter { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        BeforeOpenWindow();
        Presenter.Initialization(
            message.Read<List<int>?>("missionGroupIds", null) ?? [],
            (MissionCategory)message.Read("category", (int)MissionCategory.Daily),
            message.Read<Dictionary<MissionCategory, string>?>("categoryButtonLabels", null) ?? []);
        DrawAnewWhenOutdated(Presenter.DrawDay);
    }

    /// <summary>The new day waits for the rewards of the last one, which can be taken as long as it hasn't begun.</summary>
    public override async Task InitializationAsync(WindowMessage message)
    {
        await FollowDays(() => !Presenter.HasLateRewards);
        OpenWindowAction().Forget();
    }

    /// <summary>A receipt shows here, when its popup has closed.</summary>
    public override void OnEnableAction(WindowMessage message) => Presenter.Draw();
}
