/*
 * Start notes the position, and Show adds to the straight path an arc that is 0 at both ends and
 * height halfway.
 */
using System.Numerics;

namespace Quillfen.Engine;

/// <summary>Moves a place along a parabola.</summary>
internal sealed class JumpTween(Place place, Vector2 goal, float height, float seconds) : Tween(place.Object, seconds)
{
    private Vector2 _from;

    private protected override void Start() => _from = place.Position;

    private protected override void Show(float way) =>
        place.Position = Vector2.Lerp(_from, goal, way) + new Vector2(0, 4 * height * way * (1 - way));
}
