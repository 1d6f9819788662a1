namespace Quillfen.Game.UI;

/// <summary>Pages in a ring: after the last one comes the first again.</summary>
[Element("carousel", With = [typeof(Mask), typeof(TouchArea)])]
public class InfiniteScroll : PageView
{
    private IDisposable? _buttons;

    /// <summary>Where screens create their pages before they hand them over.</summary>
    [Fill(Optional = true)]
    public SceneObject? PrefabArea { get; set; }

    /// <summary>One page to the right.</summary>
    [Fill(Optional = true)]
    public Button? NextButton { get; set; }

    /// <summary>One page to the left.</summary>
    [Fill(Optional = true)]
    public Button? ForwardButton { get; set; }

    /// <summary>The number of the page shown, in the order in which the pages were given.</summary>
    public ReactiveProperty<int> NowDisplayOriginalyIndex => Index;

    /// <summary>A drag or a step is under way.</summary>
    public ReactiveProperty<bool> Moving => IsMoving;

    /// <summary>Begins anew with other pages, at the first of them.</summary>
    public virtual void Initialization(IReadOnlyList<SceneObject> pages)
    {
        SetPages(pages);
        _buttons?.Dispose();
        _buttons = Disposable.Combine(
            NextButton?.OnClickAsObservable().Subscribe(_ => ScrollNext()) ?? Disposable.Empty,
            ForwardButton?.OnClickAsObservable().Subscribe(_ => ScrollForward()) ?? Disposable.Empty);
    }

    public void Redraw(IReadOnlyList<SceneObject> pages) => Initialization(pages);

    /// <summary>Turns to a page without a movement, step by step.</summary>
    public void SetIndex(int index)
    {
        var steps = index == Index.Value ? 0 : index;
        for (var step = 0; step < steps; step++)
        {
            SetNextScroll();
        }
    }

    /// <summary>Begins with another page than the first. Nothing is told for the first one.</summary>
    public void SetInitIndex(int index)
    {
        if (index != 0)
        {
            Turn(index);
        }
    }

    public void ScrollNext() => Next();

    public void ScrollForward() => Back();

    /// <summary>Ends a step to the right.</summary>
    public virtual void SetNextScroll() => Turn(1);

    /// <summary>Ends a step to the left.</summary>
    public virtual void SetForwardScroll() => Turn(-1);

    public void DisappearArrows()
    {
        if (NextButton != null)
        {
            NextButton.Object.ActiveSelf = false;
        }

        if (ForwardButton != null)
        {
            ForwardButton.Object.ActiveSelf = false;
        }
    }

    protected override void FinishStep(int way)
    {
        if (way > 0)
        {
            SetNextScroll();
        }
        else
        {
            SetForwardScroll();
        }
    }

    protected override void OnStepping() => SwipeSound.Play();

    protected override void OnDestroyed() => _buttons?.Dispose();
}

internal static class SwipeSound
{
    public static void Play() => Messenger.Publish(SoundManagementRequest.CreateSERequest(
        SEAddressConstant.GetSEAddress(SEAddressConstant.SystemSEType.Swipe)));
}
