using Quillfen.Game.Spine;

namespace Quillfen.Game.Character.Detail;

/// <summary>The items that the player holds for a hero's battle model.</summary>
public sealed class CustomizeSelector : Component
{
    [Fill] public SpineCustomizeItemScrollerController Rows { get; set; } = null!;

    [Fill] public SceneObject Empty { get; set; } = null!;

    public void OpenSelector(SpineCustomSelectModel model)
    {
        var itemIds = BattleModelCustomMaster.GetUsableItemIds(model.StockId, isHavingCheck: true);
        Empty.ActiveSelf = itemIds.Count == 0;
        Rows.SetData(itemIds, model);
    }
}
