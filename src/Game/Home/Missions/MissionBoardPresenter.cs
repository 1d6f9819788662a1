namespace Quillfen.Game.Mission;

/// <summary>The tabs of the mission board, the list of the selected one and the receive-all button.</summary>
public sealed class MissionBoardPresenter : Component
{
    private const float RowHeight = 124;

    private MissionBoardModel _model = null!;

    [Fill] public List<MissionCategoryTab> Tabs { get; set; } = [];
    [Fill] public Button AllGetButton { get; set; } = null!;
    [Fill] public SceneObject EmptyMessage { get; set; } = null!;
    [Fill] public RecyclingList List { get; set; } = null!;
    [Fill] public Template Row { get; set; } = null!;

    public bool HasLateRewards => _model.HasLateRewards;

    public void Initialization(List<int> missionGroupIds, MissionCategory category,
        Dictionary<MissionCategory, string> categoryButtonLabels)
    {
        _model = new MissionBoardModel(missionGroupIds);
        foreach (var tab in Tabs)
        {
            tab.Toggle.OnTap(this, () => Select(tab.Category));
            if (categoryButtonLabels.TryGetValue(tab.Category, out var key))
            {
                tab.Label.ChangeTextKey(key);
            }
        }

        AllGetButton.OnTap(this, ReceiveAll);
        _model.NowSelect = category;
        DrawDay();
    }

    /// <summary>Lists the missions that there are now.</summary>
    public void DrawDay()
    {
        _model.ListMissions();
        Draw();
    }

    /// <summary>The list keeps the reader's place.</summary>
    public void Draw()
    {
        var missions = _model.GetMissions(_model.NowSelect);
        Tabs.ForEach(tab => tab.Draw(_model));
        AllGetButton.Interactable = _model.CanGetAll;
        EmptyMessage.ActiveSelf = missions.Count == 0;
        List.Show<MissionBannerPresenter, UserMission>(Row, RowHeight, missions, (row, mission) => row.Init(mission));
    }

    private void Select(MissionCategory category)
    {
        _model.NowSelect = category;
        Draw();
    }

    /// <summary>Takes the rewards of all the window's groups, whichever tab is shown.</summary>
    private Task ReceiveAll() => MissionAPIConnector.GetMissionGroupRewards(_model.MissionGroupIds).EndWith(this).ShowRewards(SceneName);
}
