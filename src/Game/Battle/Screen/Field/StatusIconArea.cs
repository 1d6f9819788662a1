namespace Quillfen.Game.Battle;

/// <summary>
/// The icons of a combatant's statuses, in order of arrival. They shrink when they would not fit. Icons that are no longer
/// needed are used again.
/// </summary>
public sealed class StatusIconArea : Component
{
    private const int Rows = 2;

    private readonly List<StatusIcon> _icons = [];
    private GridLayout _grid = null!;
    private int _columns;
    private Vector2 _size;

    public Template? IconTemplate { get; set; }

    /// <summary>
    /// Called in every frame: a status may change its icon or become persistent with conditions of its own, and tells nobody.
    /// </summary>
    public void Show(EffectList effects)
    {
        var count = 0;
        foreach (var effect in effects.Snapshot)
        {
            if (StatusIcon.IsShown(effect))
            {
                IconAt(count++).Draw(effect);
            }
        }

        for (var index = 0; index < _icons.Count; index++)
        {
            _icons[index].Object.ActiveSelf = index < count;
        }

        Fit(count);
    }

    protected override void OnCreated()
    {
        _grid = Object.Get<GridLayout>()!;
        (_columns, _size) = (_grid.Columns, Place.Size);
    }

    private void Fit(int count)
    {
        _grid.Columns = Math.Max(_columns, (count + Rows - 1) / Rows);
        var scale = (float)_columns / _grid.Columns;
        (Place.Scale, Place.Size) = (new Vector2(scale), _size / scale);
    }

    private StatusIcon IconAt(int index)
    {
        if (index == _icons.Count)
        {
            _icons.Add(IconTemplate!.Create<StatusIcon>(Object));
        }

        return _icons[index];
    }
}
