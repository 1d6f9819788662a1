namespace Quillfen.Game.Tutorial;

/// <summary>
/// Leads from a job's result to its report, and does so again for a player who quit before the report's own tutorial ended.
/// </summary>
public sealed class SalesStatusResultTutorialPresenter : TutorialPresenter
{
    protected override void OnStarted()
    {
        if (!IsTutorialEnd() || !HasFlag(TutorialType.SalesReport))
        {
            StartTutorial();
        }
    }
}
