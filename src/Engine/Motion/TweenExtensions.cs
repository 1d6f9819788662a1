/*
 * Builds tweens that drive a property of a graphic, group, place or camera from its present value
 * to a goal. Fades, tints and zooms go through Tween.To with the animated target as owner. Moves
 * and scales share Move, which makes a ValueTween owned by the place's SceneObject. Jumps and
 * shakes have tween classes of their own and are given linear easing.
 */
using System.Numerics;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>Common tweens. Each is owned by its target and ends when that is destroyed.</summary>
public static class TweenExtensions
{
    public static Tween FadeTo(this Graphic graphic, float alpha, float seconds) =>
        Tween.To(graphic, () => graphic.Alpha, value => graphic.Alpha = value, alpha, seconds).EndingUnseen();

    /// <summary>
    /// At opacity 0 or below, SceneObject.IsPreparing stops looking at the children of the group's
    /// object, so a finished fade-out also ends waiting for them.
    /// </summary>
    public static Tween FadeTo(this CanvasGroup group, float opacity, float seconds) =>
        Tween.To(group, () => group.Opacity, value => group.Opacity = value, opacity, seconds).EndingUnseen();

    public static Tween TintTo(this Graphic graphic, SKColorF tint, float seconds) =>
        Tween.To(graphic, () => graphic.Tint, value => graphic.Tint = value, tint, seconds);

    public static Tween MoveTo(this Place place, Vector2 position, float seconds) =>
        Move(place, () => place.Position, value => place.Position = value, position, seconds);

    /// <summary>
    /// The setter reads the position anew and replaces only X, so it can run together with MoveToY.
    /// From (3, 7) to x 10 it ends at (10, 7) if nothing else changes Y.
    /// </summary>
    public static Tween MoveToX(this Place place, float x, float seconds) =>
        Move(place, () => place.Position.X, value => place.Position = place.Position with { X = value }, x, seconds);

    public static Tween MoveToY(this Place place, float y, float seconds) =>
        Move(place, () => place.Position.Y, value => place.Position = place.Position with { Y = value }, y, seconds);

    /// <summary>
    /// Start value, blend and goal are all world positions, so the goal is not relative to the
    /// parent.
    /// </summary>
    public static Tween MoveToWorld(this Place place, Vector2 position, float seconds) =>
        Move(place, () => place.WorldPosition, value => place.WorldPosition = value, position, seconds);

    /// <summary>Moves to a position in one arc, whose top lies the given height above the straight way.</summary>
    public static Tween JumpTo(this Place place, Vector2 position, float height, float seconds) =>
        new JumpTween(place, position, height, seconds).With(Ease.Linear);

    /// <summary>
    /// One number serves both axes: 2 becomes (2, 2) and goes to the overload below.
    /// </summary>
    public static Tween ScaleTo(this Place place, float scale, float seconds) =>
        place.ScaleTo(new Vector2(scale), seconds);

    public static Tween ScaleTo(this Place place, Vector2 scale, float seconds) =>
        Move(place, () => place.Scale, value => place.Scale = value, scale, seconds);

    public static Tween ZoomTo(this Camera camera, float size, float seconds) =>
        Tween.To(camera, () => camera.Size, value => camera.Size = value, size, seconds);

    /// <summary>Shakes the camera with a decaying amplitude in world units.</summary>
    public static Tween Shake(this Camera camera, Vector2 strength, float seconds, int times = 10) =>
        new ShakeTween(camera, strength, seconds, times).With(Ease.Linear);

    /// <summary>
    /// The tween needs the SceneObject as owner, because the place itself is only a part of it.
    /// </summary>
    private static ValueTween<T> Move<T>(Place place, Func<T> get, Action<T> set, T goal, float seconds) =>
        new(place.Object, seconds, get, set, goal);
}
