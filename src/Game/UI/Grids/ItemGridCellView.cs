/*
 * Fills a fixed set of icon slots from a list of ids and hides the slots past its end; ids beyond
 * the last slot are not drawn.
 */
namespace Quillfen.Game.UI;

/// <summary>A row of custom items for a battle model.</summary>
public class ItemGridCellView : CellView
{
    [Fill] public List<SelectCustomItemIconObject> Objects { get; set; } = [];

    public void SetData(List<int>? ids, IIdSelector idSelector)
    {
        if (ids == null)
        {
            return;
        }

        for (var i = 0; i < Objects.Count; i++)
        {
            Objects[i].Object.ActiveSelf = i < ids.Count;
            if (i >= ids.Count)
            {
                continue;
            }

            Objects[i].CreateIcon(ids[i]);
            Objects[i].SetSelector(idSelector);
            // SetSelector refreshes the mark only when it first binds, so a recycled slot needs
            // this call for its new id.
            Objects[i].SelectAction();
        }
    }
}
