namespace Quillfen.Game.Adv;

/// <summary>The lines of the scene so far, the latest at the bottom. The story rests while it is open.</summary>
public sealed class AdvBacklog : Component
{
    private readonly List<(string Name, string Text)> _lines = [];
    private readonly List<SceneObject> _rows = [];

    [Fill] public ScrollArea Scroll { get; set; } = null!;
    [Fill] public Template Row { get; set; } = null!;
    [Fill] public SceneObject Empty { get; set; } = null!;
    [Fill] public Button CloseButton { get; set; } = null!;

    public bool IsOpen => Object.ActiveSelf;

    public IReadOnlyList<(string Name, string Text)> Lines => _lines;

    public void Add(string name, string text) => _lines.Add((name, text));

    public void Open()
    {
        Object.ActiveSelf = true;
        Empty.ActiveSelf = _lines.Count == 0;
        foreach (var (name, text) in _lines.Skip(_rows.Count))
        {
            var row = Row.Create<AdvBacklogRow>(Scroll.Content.Object);
            row.Draw(name, text);
            _rows.Add(row.Object);
        }

        ScrollToEnd().Forget();
    }

    public void Clear()
    {
        UniUtility.AllDestroy(_rows);
        _rows.Clear();
        _lines.Clear();
        Close();
    }

    protected override void OnCreated() => CloseButton.OnTap(this, Close);

    private void Close() => Object.ActiveSelf = false;

    /// <summary>The new rows have their heights after the layout of this frame.</summary>
    private async Task ScrollToEnd()
    {
        await NextFrame();
        Scroll.Offset = Scroll.Range;
    }
}
