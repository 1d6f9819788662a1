/*
 * Adds a selection mark that compares ItemId with the selector's ids. It follows changes of the
 * selection but not of ItemId, so call SelectSetting after drawing another item.
 */
namespace Quillfen.Game.UI;

/// <summary>An item icon for multi-selection.</summary>
public class SelectItemIconObject : ItemIconObject
{
    private readonly SelectMark _mark;

    /// <summary>
    /// Passed as delegates, so that the mark reads the object and id at each refresh, not at
    /// construction.
    /// </summary>
    public SelectItemIconObject() =>
        _mark = new SelectMark(this, () => SelectedObject, () => ItemId, () => SelectAction());

    [Fill] public SceneObject SelectedObject { get; set; } = null!;
    [Fill(Optional = true)] public Button? Selectable { get; set; }

    public void SetSelector(IIdSelector idSelector) => _mark.SetSelector(idSelector);

    public void SelectSetting() => _mark.Refresh();

    public virtual void SelectAction() => SelectSetting();
}
