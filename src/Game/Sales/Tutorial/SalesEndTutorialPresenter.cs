namespace Quillfen.Game.Tutorial;

/// <summary>The tutorial for the end of a sales job; requires the one about its report.</summary>
public sealed class SalesEndTutorialPresenter : FollowingTutorialPresenter
{
    protected override TutorialType Before => TutorialType.SalesReport;
}
