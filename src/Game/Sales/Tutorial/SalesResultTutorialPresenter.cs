namespace Quillfen.Game.Tutorial;

/// <summary>The tutorial for the result of a sales job; requires the one about sending heroes out.</summary>
public sealed class SalesResultTutorialPresenter : FollowingTutorialPresenter
{
    protected override TutorialType Before => TutorialType.SalesConfirm;
}
