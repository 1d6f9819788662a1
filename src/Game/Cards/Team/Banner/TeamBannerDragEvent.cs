/*
 * Moves a banner with one pointer and publishes a ChangePositionMessage when it is let go. The
 * drop itself neither changes the banner's Position nor slides it into place; that takes a call of
 * Settle. SetCanvas has to come before the first drag, since heights are measured in the canvas's
 * own space.
 */
namespace Quillfen.Game.TeamEdit;

/// <summary>Carries a banner up and down and tells where it was dropped. Sideways drags are left to the paging.</summary>
public class TeamBannerDragEvent : Component, IDragHandler
{
    private const float SettleSeconds = 0.2f;

    private Place _canvas = null!;
    private Tween? _settling;
    private int? _dragPointer;

    [Fill] public TeamCharacterBanner TeamCharacterBanner { get; set; } = null!;

    public void SetCanvas(Canvas canvas) => _canvas = canvas.Place;

    /// <summary>Moves the banner to where its position lies.</summary>
    public void Settle()
    {
        _settling?.Cancel();
        _settling = Place.MoveToY(TeamCharacterBannerPositionConstant.PositionDictionary[TeamCharacterBanner.Position], SettleSeconds);
    }

    /// <summary>
    /// A second pointer is refused while one drags. A movement of (3, -5) is taken and (5, 3) is
    /// not; equal amounts count as vertical.
    /// </summary>
    public bool TakesDrag(Vector2 movement) => _dragPointer is null && MathF.Abs(movement.Y) >= MathF.Abs(movement.X);

    public void OnDragBegin(TouchEvent e)
    {
        Touches.TakePress(e);
        _dragPointer = e.Pointer;
        // A slide still running would pull the banner away from the pointer.
        _settling?.Cancel();
        // The last sibling is drawn over the others, so the banner passes in front of them.
        Object.SiblingIndex = Object.Parent!.Children.Count - 1;
    }

    public void OnDrag(TouchEvent e) => Place.Position = Place.Position with { Y = HeightOf(e) };

    public void OnDragEnd(TouchEvent e)
    {
        _dragPointer = null;
        var (next, _) = TeamCharacterBannerPositionConstant.GetEnd(HeightOf(e));
        Messenger.Publish(new ChangePositionMessage(next, TeamCharacterBanner.Position));
    }

    /// <summary>A hidden object gets no drag-end event.</summary>
    protected override void OnDisabled()
    {
        if (_dragPointer is not null)
        {
            // If the pointer were kept, TakesDrag would refuse every later drag.
            _dragPointer = null;
            Settle();
        }
    }

    private float HeightOf(TouchEvent e) => _canvas.ToLocal(Screen.ToCanvas(e.Position)).Y;

    public sealed record ChangePositionMessage(int NextPosition, int BeforePosition);
}
