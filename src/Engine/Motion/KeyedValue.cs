/*
 * Turns the keyframes of one property into an action that writes the value for a given time.
 * Clip.Bind calls Of once for each property, which looks up the components and builds the action;
 * ClipPlayer keeps the results and calls Show whenever its time changes. A missing component
 * therefore fails at binding, not in the middle of an animation.
 */
using System.Numerics;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>The properties that keyframes can animate. Zoom is the size of a camera.</summary>
public enum KeyedProperty { Place, Scale, Turn, Size, Alpha, Tint, Visible, Zoom }

/// <summary>Applies keyframes to one property of one object.</summary>
internal sealed class KeyedValue(SceneObject target, Action<float> show)
{
    public void Show(float time)
    {
        // The player keeps its bound values, so a descendant may be destroyed while the clip runs
        // on; it is skipped and the others still move.
        if (target.IsAlive)
        {
            show(time);
        }
    }

    public static KeyedValue Of(SceneObject target, KeyedProperty property, Keys keys)
    {
        var place = target.Place;
        // The last arm serves Visible, which switches at its keyframes instead of blending.
        return new KeyedValue(target, property switch
        {
            KeyedProperty.Place => time => place.Position = Pair(keys, time),
            KeyedProperty.Scale => time => place.Scale = Pair(keys, time),
            KeyedProperty.Size => time => place.Size = Pair(keys, time),
            KeyedProperty.Turn => time => place.Rotation = keys.At(time),
            KeyedProperty.Alpha => Alpha(target, keys),
            KeyedProperty.Tint => Tint(Need<Graphic>(target), keys),
            KeyedProperty.Zoom => Zoom(Need<Camera>(target), keys),
            _ => time => target.ActiveSelf = keys.IsOn(time),
        });
    }

    /// <summary>A single number applies to both axes.</summary>
    private static Vector2 Pair(Keys keys, float time) => new(keys.At(time), keys.At(time, keys.Width - 1));

    /// <summary>A whole tree fades through its canvas group, a single picture by itself.</summary>
    private static Action<float> Alpha(SceneObject target, Keys keys)
    {
        if (target.Get<CanvasGroup>() is { } group)
        {
            return time => group.Opacity = keys.At(time);
        }

        // Children are counted at binding; a graphic that has some gets a group, so that they fade
        // with it.
        if (target.Get<Graphic>() is { } graphic && target.Children.Count == 0)
        {
            return time => graphic.Alpha = keys.At(time);
        }

        // The added group stays on the object, so a later binding finds it in the first check.
        var added = target.Add<CanvasGroup>();
        return time => added.Opacity = keys.At(time);
    }

    /// <summary>
    /// Reads four numbers, as a colour string yields; narrower keys would fail when shown.
    /// </summary>
    private static Action<float> Tint(Graphic graphic, Keys keys) =>
        time => graphic.Tint = new SKColorF(keys.At(time), keys.At(time, 1), keys.At(time, 2), keys.At(time, 3));

    private static Action<float> Zoom(Camera camera, Keys keys) => time => camera.Size = keys.At(time);

    private static T Need<T>(SceneObject target)
        where T : Component =>
        target.Get<T>() ?? throw new InvalidDataException($"'{target.Name}' has no {typeof(T).Name} for its keys");
}
