/*
 * Draws the model's current products as rows, or the empty message when there are none.
 */
namespace Quillfen.Game.Office.OfficeStore;

/// <summary>The products of the chosen tab.</summary>
public sealed class OfficeStoreScrollerView : Component
{
    [Fill] public RecyclingList Scroller { get; set; } = null!;
    [Fill] public SceneObject EmptyMessage { get; set; } = null!;
    [Fill] public Template ExtensionRow { get; set; } = null!;
    [Fill] public Template RewardRow { get; set; } = null!;
    [Fill] public float CellSize { get; set; }

    /// <summary>Keeps the scroll position.</summary>
    public void DrawStore(OfficeStoreModel model)
    {
        var products = model.GetDisplayableProduct();
        // The template must suit the tab: a reward row casts its product to OfficeReward, so an
        // extension given to it would throw.
        var template = model.NowSelectType.CurrentValue == OfficeStoreSelectType.Reward ? RewardRow : ExtensionRow;
        EmptyMessage.ActiveSelf = products.Count == 0;
        Scroller.Show<OfficeProductCellView, OfficeProduct>(template, CellSize, products, (row, product) => row.SetData(product));
    }
}
