namespace Quillfen.Game.Battle;

/// <summary>One strip of the order bar, with an icon for each action of a turn. Icons that leave are kept for later.</summary>
public sealed class IconAreaInfo
{
    /// <summary>Where a new icon appears before it slides into its slot.</summary>
    private const int WaitingSlot = 10;

    private readonly Place _anchor;
    private readonly Template _template;
    private readonly List<BattleOrderIcon> _spare = [];
    private List<BattleOrderIcon> _icons = [];
    private Tween? _slide;

    /// <param name="characters">Whoever has an icon ready from the start.</param>
    /// <param name="height">In world units.</param>
    public IconAreaInfo(Place anchor, Template template, IReadOnlyList<BattleCharacter> characters, float height)
    {
        (_anchor, _template) = (anchor, template);
        _icons.AddRange(characters.Select(CreateIcon));
        Reset(height);
    }

    /// <summary>Where the acting combatant's icon stands, in pixels from the anchor.</summary>
    public static Vector2 ActingPosition => new Vector2(-2.35f, -3.65f) * Screen.PixelsPerUnit;

    /// <summary>In the order of acting.</summary>
    public IReadOnlyList<BattleOrderIcon> Icons => _icons;

    /// <summary>In pixels from the anchor.</summary>
    public static Vector2 GetPosition(int slot) => new Vector2(-2.52f, (0.46f * slot) - 3.38f) * Screen.PixelsPerUnit;

    /// <summary>Keeps one icon for each living entry and no other. A fallen entry leaves its slot empty.</summary>
    /// <param name="place">Brings an icon to its slot.</param>
    public void Arrange(IReadOnlyList<BattleCharacter> order, Action<BattleOrderIcon, int> place)
    {
        var unused = _icons;
        _icons = [];
        for (var slot = 0; slot < order.Count; slot++)
        {
            if (order[slot].IsAlive)
            {
                var icon = TakeFirst(unused, order[slot]) ?? CreateIcon(order[slot]);
                _icons.Add(icon);
                place(icon, slot);
            }
        }

        unused.ForEach(PutAway);
    }

    public bool RemoveFirst(BattleCharacter character)
    {
        if (TakeFirst(_icons, character) is not { } icon)
        {
            return false;
        }

        PutAway(icon);
        return true;
    }

    public void RemoveAll(BattleCharacter character)
    {
        while (RemoveFirst(character))
        {
        }
    }

    /// <summary>Empties the strip and puts it at a height in world units.</summary>
    public void Reset(float height)
    {
        _icons.ForEach(PutAway);
        _icons.Clear();
        _slide?.Cancel();
        _anchor.Position = new Vector2(0, height * Screen.PixelsPerUnit);
    }

    /// <param name="height">In world units.</param>
    public Tween SlideTo(float height)
    {
        _slide?.Cancel();
        return _slide = _anchor.MoveToY(height * Screen.PixelsPerUnit, BattleOrderIcon.SlideSeconds);
    }

    private static BattleOrderIcon? TakeFirst(List<BattleOrderIcon> icons, BattleCharacter character)
    {
        var first = icons.Find(icon => icon.BattleCharacter == character);
        return first != null && icons.Remove(first) ? first : null;
    }

    // A spare icon serves only its own combatant, whose picture it shows already.
    private BattleOrderIcon CreateIcon(BattleCharacter character)
    {
        var icon = TakeFirst(_spare, character) ?? _template.Create<BattleOrderIcon>(_anchor.Object);
        icon.SetIcon(character);
        icon.SetInitialPosition(GetPosition(WaitingSlot));
        icon.Object.ActiveSelf = true;
        return icon;
    }

    private void PutAway(BattleOrderIcon icon)
    {
        icon.Object.ActiveSelf = false;
        _spare.Add(icon);
    }
}
