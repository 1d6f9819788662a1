using SkiaSharp;

namespace Quillfen.Engine;

internal static class InkInheritance
{
    /// <summary>The ink of the nearest panel at or above an object that has one.</summary>
    public static SKColor At(SceneObject at)
    {
        for (var above = at; above is not null; above = above.Parent)
        {
            if (above.Get<Panel>() is { Style.Ink: { } ink })
            {
                return ink;
            }
        }

        return Theme.Current.DefaultInk;
    }

    /// <summary>Notifies a panel's descendants that its ink may have changed.</summary>
    public static void Spread(SceneObject from) => Spread(from, At(from), isStart: true);

    private static void Spread(SceneObject at, SKColor ink, bool isStart)
    {
        if (!isStart && at.Get<Panel>() is { Style.Ink: not null })
        {
            return;
        }

        foreach (var component in at.Components)
        {
            (component as IInheritsInk)?.TakeInk(ink);
        }

        foreach (var child in at.Children)
        {
            Spread(child, ink, isStart: false);
        }
    }
}
