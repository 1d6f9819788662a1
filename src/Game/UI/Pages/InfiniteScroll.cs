namespace Quillfen.Game.UI;

/// <summary>A looping carousel: after the last page comes the first again.</summary>
[Element("carousel", With = [typeof(Mask), typeof(TouchArea)])]
public class InfiniteScroll : PageView
{
    private IDisposable? _buttons;

    /// <summary>The parent under which screens instantiate pages before passing them in.</summary>
    [Fill(Optional = true)] public SceneObject? PrefabArea { get; set; }

    /// <summary>Scrolls one page to the right.</summary>
    [Fill(Optional = true)] public Button? NextButton { get; set; }

    /// <summary>Scrolls one page to the left.</summary>
    [Fill(Optional = true)] public Button? ForwardButton { get; set; }

    /// <summary>The index of the current page, in the order in which the pages were passed in.</summary>
    public ReactiveProperty<int> NowDisplayOriginalyIndex => Index;

    /// <summary>True during a drag or a page transition.</summary>
    public ReactiveProperty<bool> Moving => IsMoving;

    /// <summary>Replaces the pages and shows the first one.</summary>
    public virtual void Initialization(IReadOnlyList<SceneObject> pages)
    {
        SetPages(pages);
        _buttons?.Dispose();
        _buttons = Disposable.Combine(
            NextButton?.OnTap(this, ScrollNext) ?? Disposable.Empty,
            ForwardButton?.OnTap(this, ScrollForward) ?? Disposable.Empty);
    }

    public void Redraw(IReadOnlyList<SceneObject> pages) => Initialization(pages);

    /// <summary>Advances that many pages without animation; does nothing when it is already the current index.</summary>
    public void SetIndex(int index)
    {
        var steps = index == Index.Value ? 0 : index;
        for (var step = 0; step < steps; step++)
        {
            SetNextScroll();
        }
    }

    /// <summary>Sets the initial page. For index 0 it does nothing, so no page change is emitted.</summary>
    public void SetInitIndex(int index)
    {
        if (index != 0)
        {
            Turn(index);
        }
    }

    public void ScrollNext() => Next();

    public void ScrollForward() => Back();

    /// <summary>Completes a page turn to the right.</summary>
    public virtual void SetNextScroll() => Turn(1);

    /// <summary>Completes a page turn to the left.</summary>
    public virtual void SetForwardScroll() => Turn(-1);

    /// <summary>After a vertical drag past the threshold, moves the content a page's height that way. No page turns.</summary>
    public void CheckVerticalMove(Vector2 dragged)
    {
        var height = Pages.Count > 0 ? Pages[0].Place.Extent.Y : 0;
        if (height > 0 && MathF.Abs(dragged.Y) > height * Threshold)
        {
            Tween.To(this, () => Content.WorldPosition.Y, y => Content.WorldPosition = Content.WorldPosition with { Y = y },
                MathF.CopySign(height, dragged.Y), NextSeconds);
        }
    }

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
