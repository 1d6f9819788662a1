namespace Quillfen.Game.Sales;

/// <summary>A job's heroes and, if it has any, its sidekicks, each under a title.</summary>
public sealed class SalesMemberConfirmPresenter : Component
{
    [Fill] public GridSalesMemberDrawer HeroGridView { get; set; } = null!;
    [Fill] public GridSalesMemberDrawer SidekickGridView { get; set; } = null!;

    /// <summary>The sidekicks together with their title.</summary>
    [Fill] public SceneObject SidekickArea { get; set; } = null!;

    public void DrawMembers(List<int> heroIds, List<int> sidekickIds)
    {
        HeroGridView.Draw(heroIds);
        SidekickArea.ActiveSelf = sidekickIds.Count > 0;
        SidekickGridView.Draw(sidekickIds);
    }
}
