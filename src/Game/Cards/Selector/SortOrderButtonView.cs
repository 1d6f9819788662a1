namespace Quillfen.Game.TeamEdit;

/// <summary>The mark on the button that reverses a list.</summary>
public sealed class SortOrderButtonView : Component
{
    [Fill] public SceneObject Ascend { get; set; } = null!;
    [Fill] public SceneObject Descend { get; set; } = null!;

    public void ChangeOrderView(bool isAscend) => (Ascend.ActiveSelf, Descend.ActiveSelf) = (isAscend, !isAscend);
}
