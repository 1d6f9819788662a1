namespace Quillfen.Game.Battle;

/// <summary>The icons of a combatant's statuses, in order of arrival. Icons that are no longer needed are used again.</summary>
public sealed class StatusIconArea : Component
{
    private readonly List<StatusIcon> _icons = [];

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
