using Quillfen.Game.UI;

namespace Quillfen.Game.Questselect;

/// <summary>One floor of the tower. Its enemies look out of lit windows; those of a locked floor stay unknown in the dark.</summary>
public sealed class TowerQuestBannerView : Component
{
    [Fill] public Button Button { get; set; } = null!;
    [Fill] public Button DetailButton { get; set; } = null!;
    [Fill] public Text QuestNumber { get; set; } = null!;
    [Fill] public Text EnemyLv { get; set; } = null!;
    [Fill] public SceneObject IsScenario { get; set; } = null!;
    [Fill] public SceneObject ClearMark { get; set; } = null!;
    [Fill] public SceneObject Selection { get; set; } = null!;
    [Fill] public SceneObject Shade { get; set; } = null!;
    [Fill] public SceneObject Roof { get; set; } = null!;
    [Fill] public SceneObject Entrance { get; set; } = null!;

    /// <summary>Enemies for which there is no window are left out.</summary>
    [Fill] public List<TowerEnemyView> Windows { get; set; } = [];

    /// <summary>What stands on the wall; it shrinks away from the middle of the view.</summary>
    [Fill] public Place Body { get; set; } = null!;

    /// <summary>The share of its size that the body loses for each floor of distance.</summary>
    [Fill] public float ScaleRate { get; set; }

    public int QuestId { get; private set; }

    public void DrawBanner(QuestMaster floor, bool isTop, bool isBottom)
    {
        var isPlayable = floor.CheckPlayable();
        QuestId = floor.QuestId;
        QuestNumber.Value = $"{floor.SortWeight}";
        EnemyLv.Value = GameText.Get("UI_QUEST_ENEMY_LEVEL", floor.EnemyLevel);
        IsScenario.ActiveSelf = floor.HasAdv;
        ClearMark.ActiveSelf = UserQuestLog.IsClearedQuest(QuestId);
        DetailButton.Object.ActiveSelf = isPlayable;
        Shade.ActiveSelf = !isPlayable;
        Roof.ActiveSelf = isTop;
        Entrance.ActiveSelf = isBottom;
        foreach (var (index, window) in Windows.Index())
        {
            window.Draw(floor.Enemies.ElementAtOrDefault(index), isPlayable);
        }
    }

    /// <param name="distance">From the middle of the view, in floors.</param>
    /// <param name="isSelected">Only the floor that the tower rests on answers taps.</param>
    public void DrawFocus(float distance, bool isSelected)
    {
        Body.Scale = new Vector2(1 - (distance * ScaleRate));
        Selection.ActiveSelf = Button.Interactable = DetailButton.Interactable = isSelected;
    }

    protected override void OnStarted()
    {
        Button.OnTap(this, () => QuestStartModel.QuestSelect(QuestId, this));
        DetailButton.OnTap(this, () => QuestStartModel.OpenDetailWindow(QuestId, this));
    }
}
