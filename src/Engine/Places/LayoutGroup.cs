/*
 * Decides when children are placed again and gives derived layouts the means to choose, size and
 * place them. Arrange calls ArrangeChildren when it is forced or when the extent differs from the
 * one it last handled. Changed settings go through Set, which reports the object to the host's
 * layout. A derived class takes its children from Arranged, asks Wanted for their sizes and hands
 * the results to Put.
 */
using System.Numerics;

namespace Quillfen.Engine;

/// <summary>Base class of the layouts that place their children in tree order.</summary>
public abstract class LayoutGroup : Component, ILayout, IMeasured
{
    /// <summary>
    /// NaN equals nothing, so the first Arrange places the children even if it isn't forced.
    /// </summary>
    private Vector2 _arrangedFor = new(float.NaN);

    public Edges Padding { get; set => Set(ref field, value); }

    public void Arrange(bool isForced)
    {
        if (isForced || Place.Extent != _arrangedFor)
        {
            _arrangedFor = Place.Extent;
            ArrangeChildren();
        }
    }

    public abstract Vector2 Measure(float width);

    protected abstract void ArrangeChildren();

    protected override void OnEnabled() => GameHost.Current.Layout.Changed(Object);

    protected void Set<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            if (Object is not null)
            {
                GameHost.Current.Layout.Changed(Object);
            }
        }
    }

    protected List<SceneObject> Arranged()
    {
        var arranged = new List<SceneObject>(Object.Children.Count);
        foreach (var child in Object.Children)
        {
            if (child.ActiveSelf && child.Get<LayoutItem>() is not { IsIgnored: true })
            {
                arranged.Add(child);
            }
        }

        return arranged;
    }

    /// <summary>A child's preferred size: its measured content, else its current size.</summary>
    /// <param name="isStretched">The child is forced to that width.</param>
    protected static Vector2 Wanted(SceneObject child, float width, bool isStretched = false)
    {
        var size = child.Place.Extent;
        if (child.Get<FitContent>() is { } fit && child.Get<IMeasured>() is { } content)
        {
            // The height can depend on the width, so content is measured at the width the child
            // will end up with: the offered one if it fits or is stretched, else its current one.
            var wanted = content.Measure(fit.FitsWidth || isStretched ? width : size.X);
            size = new Vector2(fit.FitsWidth ? wanted.X : size.X, fit.FitsHeight ? wanted.Y : size.Y);
        }

        return size;
    }

    /// <summary>The leading offset that aligns something in the spare room.</summary>
    protected static float Free(Align align, float room) => align switch
    {
        Align.Middle => room / 2,
        Align.End => room,
        _ => 0,
    };

    /// <summary>
    /// Turns an offset with y downwards into an anchored position with y upwards. Left 10, top 20,
    /// size 100 x 40 and a centred pivot give (10 + 50, -20 - 20) = (60, -40).
    /// </summary>
    protected static void Put(SceneObject child, float left, float top, Vector2 size)
    {
        var place = child.Place;
        place.AnchorMin = place.AnchorMax = new Vector2(0, 1);
        place.Size = size;
        place.Position = new Vector2(left + (size.X * place.Pivot.X), -top - (size.Y * (1 - place.Pivot.Y)));
    }
}
