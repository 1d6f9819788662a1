using Quillfen.Game.CardSelect;

namespace Quillfen.Game.UI;

/// <summary>A selectable custom item for a battle model.</summary>
public class SelectCustomItemIconObject : SelectItemIconObject
{
    [Fill] public ItemCheckerPresenter CheckerPresenter { get; set; } = null!;

    public override void SelectAction()
    {
        SelectSetting();
        CheckerPresenter.SetChecker(ItemId);
    }
}
