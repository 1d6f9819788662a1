/*
 * Holds the visitor's name and type on a bar that rests at one x and slides to another. A redraw
 * of the office calls Init first, then DrawNameBar if the characters are chosen anew, and Play
 * last. Without new characters the earlier text and ExistGuest still hold, so the same visitor is
 * introduced again.
 */
namespace Quillfen.Game.Office.Spine;

/// <summary>Slides in to introduce the visitor.</summary>
public sealed class OfficeSpineNameBar : Component
{
    private const float SlideSeconds = 0.5f;

    private Tween? _sliding;

    /// <summary>The bar's x while hidden and while shown.</summary>
    [Fill] public float BeforeX { get; set; }
    [Fill] public float MovePositionX { get; set; }
    [Fill] public Text Name { get; set; } = null!;
    [Fill] public Text Type { get; set; } = null!;

    public bool ExistGuest { get; private set; }

    public void Init()
    {
        // A slide still under way would carry the bar off again after the reset below.
        _sliding?.Cancel();
        Place.Position = Place.Position with { X = BeforeX };
    }

    /// <param name="visitor">Null when none is shown.</param>
    public void DrawNameBar(OfficeSpineCharacter? visitor)
    {
        ExistGuest = visitor is not null;
        Type.Value = visitor?.GetGuestType() ?? "";
        Name.Value = visitor?.GetCharacterNameBarString() ?? "";
    }

    public void Play()
    {
        if (ExistGuest)
        {
            _sliding = Place.MoveToX(MovePositionX, SlideSeconds);
        }
    }
}
