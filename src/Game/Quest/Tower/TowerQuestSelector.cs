namespace Quillfen.Game.Questselect;

/// <summary>The building, which comes to rest on one floor at a time, and the strip of rewards that follows it.</summary>
public sealed class TowerQuestSelector : QuestSelectorBase
{
    private List<QuestMaster> _floors = [];
    private int? _restingIndex;

    /// <summary>Both lists are padded so that their first and last rows can rest in the middle.</summary>
    [Fill] public RecyclingList FloorList { get; set; } = null!;
    [Fill] public ListSnap Snap { get; set; } = null!;
    [Fill] public Template Floor { get; set; } = null!;
    [Fill] public float FloorHeight { get; set; }
    [Fill] public RecyclingList RewardList { get; set; } = null!;
    [Fill] public Template Reward { get; set; } = null!;
    [Fill] public float RewardWidth { get; set; }

    /// <summary>The floors whose rewards stand out.</summary>
    [Fill] public List<int> HighRewardSortWeight { get; set; } = [];

    /// <summary>How far the view has come down from the top floor, in floors.</summary>
    private float Descent => FloorList.ScrollPosition / FloorHeight;

    /// <summary>Starts on the highest playable floor.</summary>
    public override void Initialization(ChapterMaster chapter)
    {
        _floors = [.. Enumerable.Reverse(chapter.GetPlayableQuests()).OrderByDescending(floor => floor.SortWeight)];
        RewardList.Show<TowerQuestRewardCell>(Reward, RewardWidth, _floors.Count, DrawReward);
        FloorList.Show<TowerQuestBannerView>(Floor, FloorHeight, _floors.Count, DrawFloor);

        var start = Math.Max(0, _floors.FindIndex(floor => floor.CheckPlayable()));
        FloorList.ScrollTo(start, Snap.Align);
        Select(start);
    }

    protected override void OnCreated()
    {
        Snap.Instead = () => RestOn(Snap.Nearest);
        FloorList.Scrolled += _ => OnScrolled();
    }

    private void DrawFloor(TowerQuestBannerView row, int index) =>
        row.DrawBanner(_floors[index], isTop: index == 0, isBottom: index == _floors.Count - 1);

    private void DrawReward(TowerQuestRewardCell cell, int index)
    {
        var floor = _floors[^(index + 1)];
        cell.SetData(floor, isLeftBar: index > 0, isRightBar: index < _floors.Count - 1, HighRewardSortWeight.Contains(floor.SortWeight));
    }

    private void OnScrolled()
    {
        if (FloorList.Area.IsDragged)
        {
            Deselect();
        }
        else if (!FloorList.Area.IsMoving && _restingIndex is { } index)
        {
            // The wheel moves less than half a floor and is never released, so each notch goes to the next floor.
            RestOn(Math.Clamp(index + Math.Sign(Descent - index), 0, _floors.Count - 1));
        }

        DrawFocus();
    }

    private void RestOn(int index)
    {
        Deselect();
        Snap.SnapTo(index);
        Select(index);
    }

    private void Select(int index)
    {
        _restingIndex = index;
        DrawFocus();
        Messenger.Publish(new SnapEndMessage(_floors[index]));
    }

    private void Deselect()
    {
        if (_restingIndex is not null)
        {
            _restingIndex = null;
            Messenger.Publish(new TowerSelectStartMessage());
        }
    }

    private void DrawFocus()
    {
        RewardList.ScrollPosition = (_floors.Count - 1 - Descent) * RewardWidth;
        foreach (var row in FloorList.Rows)
        {
            row.Object.Get<TowerQuestBannerView>()!.DrawFocus(MathF.Abs(row.DataIndex - Descent), row.DataIndex == _restingIndex);
        }
    }
}
