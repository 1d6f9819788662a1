/*
 * Gives skin buttons their shared drawing and keeps the "new" mark in step with a checker.
 * Subclasses wire the tap and the choice themselves. The mark goes by group id, so one tap clears
 * it for a whole group.
 */
namespace Quillfen.Game.Character.Detail;

/// <summary>A numbered button for a skin or a group of skins, with its "new" mark.</summary>
public abstract class SkinButton : Component
{
    [Fill] public Button Button { get; set; } = null!;
    [Fill] public Text ButtonLabel { get; set; } = null!;
    [Fill] public SceneObject Notice { get; set; } = null!;

    protected void DrawNumber(int number) => ButtonLabel.Value = $"{GameText.Get("UI_SKIN")}{number}";

    protected void DrawChosen(bool isChosen) => Button.Kind = isChosen ? "primary" : "plain";

    /// <summary>
    /// The group is added before the redraw, since DrawNotice asks the same checker; Save keeps the
    /// mark for checkers made later.
    /// </summary>
    protected void MarkSeen(SkinTouchedCharacterChecker checker, int groupId)
    {
        checker.Add(groupId);
        checker.Save();
        DrawNotice(checker, groupId);
    }

    protected void DrawNotice(SkinTouchedCharacterChecker checker, int groupId) => Notice.ActiveSelf = checker.IsNotTouched(groupId);
}
