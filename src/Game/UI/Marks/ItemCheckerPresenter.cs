/*
 * Shows the badge as soon as one checker in the list reports the item id; an empty list hides it.
 */
namespace Quillfen.Game.CardSelect;

/// <summary>Shows the "new" badge on an item.</summary>
public sealed class ItemCheckerPresenter : Component
{
    [Fill(Optional = true)] public List<Character.ItemCheckerBase> Checkers { get; set; } = [];
    [Fill] public SceneObject Checker { get; set; } = null!;

    public void SetChecker(int itemId) => Checker.ActiveSelf = Checkers.Exists(checker => checker.ExistCheck(itemId));
}
