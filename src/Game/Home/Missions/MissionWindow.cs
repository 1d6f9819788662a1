namespace Quillfen.Game.Mission;

/// <summary>The mission board. Whoever opens it chooses the mission groups, the first tab and the tabs' labels.</summary>
public sealed class MissionWindow : WindowBase
{
    [Fill] public MissionBoardPresenter Presenter { get; set; } = null!;

    public override void Initialization(WindowMessage message) => BeforeOpenWindow();

    /// <summary>A reward that is on the board at midnight can still be taken, so the new day waits for that.</summary>
    public override async Task InitializationAsync(WindowMessage message)
    {
        await FollowDays(() => !Presenter.AllGetButton.Interactable);
        Presenter.Initialization(
            message.Read<List<int>?>("missionGroupIds", null) ?? [],
            (MissionCategory)message.Read("category", (int)MissionCategory.Daily),
            message.Read<Dictionary<MissionCategory, string>?>("categoryButtonLabels", null) ?? []);
        DrawAnewWhenOutdated(Presenter.Draw);
        OpenWindowAction().Forget();
    }

    /// <summary>A receipt shows here, when its popup has closed.</summary>
    public override void OnEnableAction(WindowMessage message) => Presenter.Draw();
}
