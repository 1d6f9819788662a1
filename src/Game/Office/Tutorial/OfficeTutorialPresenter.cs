using Quillfen.Game.Tutorial;

namespace Quillfen.Game.Office;

/// <summary>The first visit: a story, then pages over the room. The closing series follows the first look at an extension.</summary>
public sealed class OfficeTutorialPresenter : TutorialPresenter
{
    /// <summary>The introduction's story.</summary>
    [Fill] public string Label { get; set; } = "";
    [Fill] public OfficeEndTutorialPresenter ClosingSeries { get; set; } = null!;

    /// <summary>Called once the room is drawn, so that the room's music cannot start over the story's.</summary>
    public void PlayIntroduction()
    {
        if (!IsTutorialEnd())
        {
            OfficeStory.Open(SceneName, Label);
        }
    }

    public void OnEnableAction()
    {
        if (IsTutorialEnd())
        {
            ClosingSeries.OnEnableAction();
        }
        else
        {
            StartTutorial();
        }
    }

    /// <summary>The pages wait for the story.</summary>
    protected override void OnStarted() { }
}
