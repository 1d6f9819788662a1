namespace Quillfen.Game.Tutorial;

/// <summary>A tutorial that requires another one first. Its window starts it when the window is on top.</summary>
public abstract class FollowingTutorialPresenter : TutorialPresenter
{
    protected abstract TutorialType Before { get; }

    public void OnEnableAction()
    {
        if (HasFlag(Before) && !IsTutorialEnd())
        {
            StartTutorial();
        }
    }

    protected override void OnStarted() { }
}
