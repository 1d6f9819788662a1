namespace Quillfen.Game.Tutorial;

/// <summary>Shows a screen's tutorial page by page on the player's first visit.</summary>
public class TutorialPresenter : Component
{
    private bool _isListening;

    /// <summary>The pages still to be shown.</summary>
    [Fill] public List<AssetReference> TutorialReferenceQueue { get; set; } = [];

    /// <summary>The parent of the pages; defaults to the presenter's own object.</summary>
    [Fill(Optional = true)] public SceneObject? InstantiateTransform { get; set; }

    /// <summary>Distinguishes this tutorial's pages from those of other tutorials.</summary>
    [Fill] public string TutorialCode { get; set; } = "";

    /// <summary>The flag that is set when the tutorial is finished.</summary>
    [Fill] public TutorialType TutorialFlagKeys { get; set; }

    /// <summary>False for a tutorial that is shown every time.</summary>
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

    /// <summary>Starts at most once; does nothing when there are no pages.</summary>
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

    /// <summary>Takes no touches meanwhile: the page would lie over whatever window they open, and may let nothing else be touched.</summary>
    private async Task ShowPage()
    {
        if (TutorialReferenceQueue.Count == 0)
        {
            return;
        }

        using var block = GameHost.Current.Touches.Block();
        var template = await ResourceLoader.Load<Template>(TutorialReferenceQueue.Dequeue(), this);
        template.Create<TutorialWindow>(InstantiateTransform ?? Object).SetCode(TutorialCode);
    }
}
