using Quillfen.Game.Tutorial;

namespace Quillfen.Game.Office;

/// <summary>The office tutorial's closing series. No level scene plays before its end.</summary>
public sealed class OfficeEndTutorialPresenter : FollowingTutorialPresenter
{
    protected override TutorialType Before => TutorialType.OfficeStoreConfirm;
}
