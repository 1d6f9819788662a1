/*
 * Preselects the remembered order of lent heroes instead of the saved order of the player's own;
 * the reply is inherited.
 */
namespace Quillfen.Game.TeamEdit;

public sealed class SupportSortWindow : HeroSortWindow
{
    protected override void LoadNowSorting() => Choose((int)RememberedChoices.Instance.SupportSort.HeroSortType);
}
