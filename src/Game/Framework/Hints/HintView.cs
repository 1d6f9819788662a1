namespace Quillfen.Game.Framework;

/// <summary>One hint on the screen: a title, a text and sometimes an icon.</summary>
public sealed class HintView : Component
{
    private const int UsualLines = 2;
    private const float LineHeight = 26;

    private float? _usualHeight;

    [Fill] public Image Icon { get; set; } = null!;
    [Fill] public Text Title { get; set; } = null!;
    [Fill] public Text Detail { get; set; } = null!;

    /// <param name="position">A screen point; only its y is used, the view keeps its own x.</param>
    public void SetHint(Vector2 position, Hint hint)
    {
        MakeRoomFor(hint.Detail);
        var here = Place.WorldPosition;
        Place.WorldPosition = here with { Y = Screen.ToCanvas(position).Y };
        Title.Value = hint.Title;
        Detail.Value = hint.Detail;
        var owner = hint as ParameterDetailHint;
        Icon.Object.ActiveSelf = owner is not null;
        if (owner is not null)
        {
            // The view is reused: the icon of the hint before must not stand beside this text.
            Icon.Sprite = null;
            ResourceLoader.AsyncSpriteLoad(Icon, owner.IconAddress, owner.Caller);
        }

        Object.ActiveSelf = true;
    }

    public void HintOff() => Object.ActiveSelf = false;

    /// <summary>A list of more lines than usual makes the view higher; running text shrinks instead.</summary>
    private void MakeRoomFor(string detail)
    {
        _usualHeight ??= Place.Size.Y;
        var furtherLines = Math.Max(0, detail.AsSpan().Count('\n') + 1 - UsualLines);
        Place.Size = Place.Size with { Y = _usualHeight.Value + (furtherLines * LineHeight) };
    }
}
