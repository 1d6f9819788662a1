using System.Numerics;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>What keys can move on an object.</summary>
public enum KeyedProperty { Place, Scale, Turn, Size, Alpha, Tint, Visible }

/// <summary>A property of one object that follows keys.</summary>
internal sealed class KeyedValue(SceneObject target, Action<float> show)
{
    public void Show(float time)
    {
        if (target.IsAlive)
        {
            show(time);
        }
    }

    public static KeyedValue Of(SceneObject target, KeyedProperty property, Keys keys)
    {
        var place = target.Place;
        return new KeyedValue(target, property switch
        {
            KeyedProperty.Place => time => place.Position = Pair(keys, time),
            KeyedProperty.Scale => time => place.Scale = Pair(keys, time),
            KeyedProperty.Size => time => place.Size = Pair(keys, time),
            KeyedProperty.Turn => time => place.Rotation = keys.At(time),
            KeyedProperty.Alpha => Alpha(target, keys),
            KeyedProperty.Tint => Tint(target, keys),
            _ => time => target.ActiveSelf = keys.IsOn(time),
        });
    }

    /// <summary>A single number stands for both directions.</summary>
    private static Vector2 Pair(Keys keys, float time) => new(keys.At(time), keys.At(time, keys.Width - 1));

    /// <summary>A whole tree fades through its canvas group, a single picture by itself.</summary>
    private static Action<float> Alpha(SceneObject target, Keys keys)
    {
        if (target.Get<CanvasGroup>() is { } group)
        {
            return time => group.Opacity = keys.At(time);
        }

        if (target.Get<Graphic>() is { } graphic && target.Children.Count == 0)
        {
            return time => graphic.Alpha = keys.At(time);
        }

        var added = target.Add<CanvasGroup>();
        return time => added.Opacity = keys.At(time);
    }

    private static Action<float> Tint(SceneObject target, Keys keys)
    {
        var graphic = target.Get<Graphic>()
            ?? throw new InvalidDataException($"'{target.Name}' draws nothing that could be tinted");
        return time => graphic.Tint = new SKColorF(keys.At(time), keys.At(time, 1), keys.At(time, 2), keys.At(time, 3));
    }
}
