namespace Quillfen.Game.Tutorial;

/// <summary>Explains its screen page by page when the player reaches it for the first time.</summary>
public class TutorialPresenter : Component
{
    private bool _isListening;

    /// <summary>The pages still to be shown.</summary>
    [Fill]
    public List<AssetReference> TutorialReferenceQueue { get; set; } = [];

    /// <summary>Holds the pages; by default the presenter's own object.</summary>
    [Fill(Optional = true)]
    public SceneObject? InstantiateTransform { get; set; }

    /// <summary>Tells this explanation's pages from those of others.</summary>
    [Fill]
    public string TutorialCode { get; set; } = "";

    /// <summary>Set when the explanation is finished.</summary>
    [Fill]
    public TutorialType TutorialFlagKeys { get; set; }

    /// <summary>Off for an explanation that comes each time.</summary>
    public bool SaveOnEndTutorial { get; set; } = true;

    public bool IsTutorialIsEnd => IsTutorialEnd();

    public bool IsTutorialEnd() => HasFlag(TutorialFlagKeys);

    public void PlayTutorial() => ShowPage().Forget();

    public void EndTutorial()
    {
        if (SaveOnEndTutorial)
        {
            UserProfile.Instance?.SetTutorialFlag(TutorialFlagKeys);
        }
    }

    protected static bool HasFlag(TutorialType tutorial) => UserProfile.Instance?.TutorialFlags.HasFlag(tutorial) ?? false;

    protected override void OnStarted()
    {
        if (!IsTutorialEnd())
        {
            StartTutorial();
        }
    }

    /// <summary>Begins once; without pages there is nothing to explain.</summary>
    protected void StartTutorial()
    {
        if (_isListening || TutorialReferenceQueue.Count == 0)
        {
            return;
        }

        _isListening = true;
        Messenger.Receive<EndTutorialMessage>().Where(message => message.TutorialCode == TutorialCode)
            .Subscribe(_ => GoOn()).AddTo(this);
        PlayTutorial();
    }

    private void GoOn()
    {
        if (TutorialReferenceQueue.Count == 0)
        {
            EndTutorial();
        }
        else
        {
            PlayTutorial();
        }
    }

    private async Task ShowPage()
    {
        if (TutorialReferenceQueue.Count == 0)
        {
            return;
        }

        var template = await ResourceLoader.Load<Template>(TutorialReferenceQueue.Dequeue(), this);
        template.Create<TutorialWindow>(InstantiateTransform ?? Object).SetCode(TutorialCode);
    }
}

/// <summary>Explains the end of a job, when the player has finished reading about its report.</summary>
public sealed class SalesEndTutorialPresenter : FollowingTutorialPresenter
{
    protected override TutorialType Before => TutorialType.SalesReport;
}

/// <summary>Explains the result of a job, when the player has finished reading about sending heroes out.</summary>
public sealed class SalesResultTutorialPresenter : FollowingTutorialPresenter
{
    protected override TutorialType Before => TutorialType.SalesConfirm;
}

/// <summary>An explanation that needs another one before it. Its window begins it when it is the top again.</summary>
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
