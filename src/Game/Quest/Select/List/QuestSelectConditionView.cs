/*
 * Keeps the chapter found by Init for a later tap, which opens the quest select window on it;
 * without such a chapter the component hides itself.
 */
namespace Quillfen.Game.Questselect;

/// <summary>Leads to the chapter that unlocks the one shown.</summary>
public sealed class QuestSelectConditionView : Component
{
    private ChapterMaster? _condition;

    [Fill] public Button Button { get; set; } = null!;
    [Fill] public Text ConditionName { get; set; } = null!;

    public void Init(ChapterMaster chapter)
    {
        _condition = ChapterMaster.Find(chapter.ConditionChapterId);
        Object.ActiveSelf = _condition is not null;
        ConditionName.Value = GameText.Get("UI_CHAPTER_CONDITION", _condition?.ChapterName);
    }

    protected override void OnStarted() => Button.OnTap(this, OpenCondition);

    private void OpenCondition()
    {
        // The handler reads the field at the time of the tap, so it follows the latest Init.
        if (_condition is { } chapter)
        {
            WindowMessage.CreateQuestSelectWindow(SceneName, chapter, fromPortal: false).PublishWithOverlay();
        }
    }
}
