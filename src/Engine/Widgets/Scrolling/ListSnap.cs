namespace Quillfen.Engine;

/// <summary>Snaps a recycling list, so that a row comes to rest at a given point of the view.</summary>
public sealed class ListSnap : Component
{
    private RecyclingList _list = null!;

    /// <summary>The point of the view, from its beginning (0) to its end (1), and the same point of the row.</summary>
    public float Align { get; set; } = 0.5f;

    public float Seconds { get; set; } = 0.2f;

    /// <summary>
    /// Overrides where the list snaps; the callback calls <see cref="SnapTo"/>.
    /// </summary>
    public Action? Instead { get; set; }

    /// <summary>The row that lies at the point of the view now.</summary>
    public int Nearest => _list.IndexAt(_list.ScrollPosition + (_list.View * Align));

    /// <summary>Comes to rest on the nearest row, or where <see cref="Instead"/> says.</summary>
    public void Snap()
    {
        if (Instead is not null)
        {
            Instead();
        }
        else
        {
            SnapTo(Nearest);
        }
    }

    public void SnapTo(int index) => _list.ScrollTo(index, Align, Seconds);

    protected override void OnCreated()
    {
        _list = Object.Get<RecyclingList>()!;
        _list.RunCreated();
        _list.Area.Released += Snap;
    }
}
