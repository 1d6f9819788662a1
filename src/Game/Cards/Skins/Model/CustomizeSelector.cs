using Quillfen.Game.Spine;
using Quillfen.Game.UI;

namespace Quillfen.Game.Character.Detail;

/// <summary>The items that the player holds for a hero's battle model.</summary>
public sealed class CustomizeSelector : Component
{
    [Fill] public SceneObject InstantiateArea { get; set; } = null!;
    [Fill] public Template SelectCustomItemIconObject { get; set; } = null!;
    [Fill] public SceneObject Empty { get; set; } = null!;

    public void OpenSelector(SpineCustomSelectModel model)
    {
        var itemIds = BattleModelCustomMaster.GetUsableItemIds(model.StockId, isHavingCheck: true);
        Empty.ActiveSelf = itemIds.Count == 0;
        foreach (var itemId in itemIds)
        {
            var icon = SelectCustomItemIconObject.Create<SelectCustomItemIconObject>(InstantiateArea);
            icon.CreateIcon(itemId);
            icon.Object.Find<SpineCustomItemTouchedChecker>()!.StockId = model.StockId;
            icon.SetSelector(model);
            icon.SelectAction();
        }
    }
}
