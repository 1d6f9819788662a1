namespace Quillfen.Engine;

/// <summary>Advances a page view automatically after it has been idle for a while.</summary>
public sealed class AutoPaging : Component
{
    private PageView _pages = null!;
    private double _rested;

    public float Seconds { get; set; } = 5;

    protected override void OnCreated() => _pages = Object.Get<PageView>()!;

    protected override void OnFrame()
    {
        _rested = _pages.IsMoving.Value || _pages.Pages.Count < 2 ? 0 : _rested + GameHost.Current.Time.Delta;
        if (_rested >= Seconds)
        {
            _rested = 0;
            _pages.Next();
        }
    }
}
