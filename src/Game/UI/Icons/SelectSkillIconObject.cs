/*
 * Adds a selection mark to a skill icon through SelectMark, which compares SkillId with the
 * selector's ids when it binds and at each change of the selection.
 */
using Quillfen.Game.Character.Detail;

namespace Quillfen.Game.UI;

/// <summary>A skill icon for multi-selection.</summary>
public class SelectSkillIconObject : SkillIconObject
{
    private readonly SelectMark _mark;

    public SelectSkillIconObject() =>
        _mark = new SelectMark(this, () => SelectedObject, () => SkillId, () => SelectAction());

    [Fill] public SceneObject SelectedObject { get; set; } = null!;

    public void SetSelector(IIdSelector idSelector) => _mark.SetSelector(idSelector);

    public void SelectSetting() => _mark.Refresh();

    /// <summary>
    /// Runs at each change of the selection; an override has to call SelectSetting to keep the mark
    /// current.
    /// </summary>
    public virtual void SelectAction() => SelectSetting();
}
