/*
 * Feeds a set of pages to the base pager and keeps buttons and arrows in step with the current
 * index. On creation it takes the preset pages, or the content's children if there are none; a
 * later SetPrefabs call replaces them. From OnStarted on, index changes redraw the arrows.
 */
namespace Quillfen.Game.UI;

/// <summary>A pager that does not loop. Any drag turns a page; the arrows fade out at the first and last page.</summary>
[Element("pager", With = [typeof(Mask), typeof(TouchArea)], Sets = ["IsRing=false", "Threshold=0"])]
public class ReactiveScroll : PageView
{
    private IDisposable? _buttons;

    /// <summary>The pages defined in the template; defaults to all children of its content.</summary>
    [Fill(Optional = true)] public List<SceneObject> PresetPages { get; set; } = [];
    [Fill(Optional = true)] public Button? NextButton { get; set; }
    [Fill(Optional = true)] public Button? ForwardButton { get; set; }
    [Fill(Optional = true)] public Graphic? NextArrow { get; set; }
    [Fill(Optional = true)] public Graphic? ForwardArrow { get; set; }

    public ReactiveProperty<int> NowDisplayOriginalyIndex => Index;

    public ReactiveProperty<bool> Moving => IsMoving;

    public int Count => Pages.Count;

    public void SetPrefabs(IReadOnlyList<SceneObject> pages)
    {
        // An empty list leaves the earlier pages and button bindings as they are.
        if (pages.Count == 0)
        {
            return;
        }

        SetPages(pages);
        // Without this, a second call would leave two tap handlers on each button.
        _buttons?.Dispose();
        _buttons = Disposable.Combine(Bind(NextButton, ScrollNext), Bind(ForwardButton, ScrollForward));
        // The page count can change while the index stays the same, so the arrows can't rely on
        // the index subscription alone.
        ShowArrows(Index.Value);
    }

    public void ScrollNext() => Next();

    public void ScrollForward() => Back();

    protected override void OnCreated()
    {
        base.OnCreated();
        SetPrefabs(PresetPages.Count > 0 ? PresetPages : [.. Content.Object.Children]);
    }

    protected override void OnStarted() => Index.Subscribe(ShowArrows).AddTo(this);

    protected override void OnStepping() => SwipeSound.Play();

    protected override void OnDestroyed() => _buttons?.Dispose();

    private IDisposable Bind(Button? button, Action step) => button?.OnTap(this, () =>
    {
        // A tap while the pager is moving is dropped, not queued.
        if (!Moving.Value)
        {
            step();
        }
    }) ?? Disposable.Empty;

    private void ShowArrows(int index)
    {
        if (ForwardArrow != null)
        {
            ForwardArrow.Alpha = index == 0 ? 0 : 1;
        }

        if (NextArrow != null)
        {
            // With 3 pages, index 2 gives 3 >= 3 and hides the arrow; with no pages, index 0 gives
            // 1 >= 0 and hides it too.
            NextArrow.Alpha = index + 1 >= Count ? 0 : 1;
        }
    }
}
