namespace Quillfen.Game.Mission;

/// <summary>One tab of the mission board.</summary>
public sealed class MissionCategoryTab : Component
{
    [Fill] public Toggle Toggle { get; set; } = null!;
    [Fill] public TypesetTextSetter Label { get; set; } = null!;

    /// <summary>Shown while a mission of the category can be received.</summary>
    [Fill] public SceneObject Attention { get; set; } = null!;

    public MissionCategory Category { get; set; }

    public void Draw(MissionBoardModel model)
    {
        Object.ActiveSelf = model.GetMissions(Category).Count > 0;
        Toggle.IsOn = model.NowSelect == Category;
        Attention.ActiveSelf = model.CanGet(Category);
    }
}
