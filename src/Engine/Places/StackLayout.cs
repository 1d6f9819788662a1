/*
 * Places children one after the other along a main axis, vertical or horizontal, and aligns or
 * stretches them across it. Measure adds up the wanted sizes, the gaps and the padding without
 * placing anything. ArrangeChildren starts from the same wanted sizes and works out the free
 * length; Shorten covers a shortage from the children that yield, and Put then divides what is
 * left by share or uses it for alignment. Length and WithLength pick the main axis, so these steps
 * serve rows and columns alike.
 */
using System.Numerics;

namespace Quillfen.Engine;

/// <summary>Children in a row or a column.</summary>
[Element("column")]
[Element("row", Sets = ["IsVertical=false", "Across=Middle"])]
public sealed class StackLayout : LayoutGroup
{
    public bool IsVertical { get; set => Set(ref field, value); } = true;

    public float Spacing { get; set => Set(ref field, value); }

    /// <summary>Alignment of the children along the main axis.</summary>
    public Align Along { get; set => Set(ref field, value); }

    public Align Across { get; set => Set(ref field, value); }

    /// <summary>Stretches the children across the cross axis.</summary>
    public bool Stretches { get; set => Set(ref field, value); }

    public override Vector2 Measure(float width)
    {
        var size = Vector2.Zero;
        var children = Arranged();
        // A row offers endless width, so children that fit their width report all they want. Only
        // a column limits them to its own width less the padding.
        var inner = IsVertical ? width - Padding.Sum.X : float.PositiveInfinity;
        foreach (var child in children)
        {
            var wanted = Wanted(child, inner, IsVertical && Stretches);
            size = IsVertical
                ? new Vector2(Math.Max(size.X, wanted.X), size.Y + wanted.Y)
                : new Vector2(size.X + wanted.X, Math.Max(size.Y, wanted.Y));
        }

        // Gaps lie only between children; without the lower bound an empty stack would count minus
        // one gap.
        var gaps = Spacing * Math.Max(0, children.Count - 1);
        return size + Padding.Sum + (IsVertical ? new Vector2(0, gaps) : new Vector2(gaps, 0));
    }

    protected override void ArrangeChildren()
    {
        var children = Arranged();
        var inner = Place.Extent - Padding.Sum;
        var sizes = new Vector2[children.Count];
        var free = Length(inner) - (Spacing * Math.Max(0, children.Count - 1));
        var shares = 0f;
        for (var i = 0; i < sizes.Length; i++)
        {
            sizes[i] = Stretched(Wanted(children[i], IsVertical ? inner.X : float.PositiveInfinity, IsVertical && Stretches), inner);
            var share = Share(children[i]);
            shares += share;
            // A child with a share takes nothing here, since its length is cut from the free
            // length in Put. Inner height 100, spacing 10 and children of 20, 30 and one with a
            // share leave 100 - 20 - 50 = 30.
            free -= share > 0 ? 0 : Length(sizes[i]);
        }

        Put(children, sizes, inner, Shorten(children, sizes, free), shares);
    }

    /// <summary>Takes what is missing, a free length below 0, from the children that yield.</summary>
    /// <returns>The free length that is left.</returns>
    private float Shorten(List<SceneObject> children, Vector2[] sizes, float free)
    {
        // Children yield in tree order, each down to 0 before the next gives anything. With 30
        // missing, yielding lengths of 20 and 50 become 0 and 40.
        for (var i = 0; i < sizes.Length && free < 0; i++)
        {
            if (children[i].Get<LayoutItem>() is { Yields: true })
            {
                var left = Math.Max(0, Length(sizes[i]) + free);
                free += Length(sizes[i]) - left;
                sizes[i] = WithLength(sizes[i], left);
            }
        }

        return free;
    }

    private void Put(List<SceneObject> children, Vector2[] sizes, Vector2 inner, float free, float shares)
    {
        // Shares use up the free length, so alignment along the main axis counts only without
        // them.
        var at = shares > 0 ? 0 : Free(Along, free);
        for (var i = 0; i < sizes.Length; i++)
        {
            var size = sizes[i];
            if (Share(children[i]) is > 0 and var share)
            {
                // Shares of 1 and 3 in a free length of 80 give 20 and 60; a shortage gives 0, not
                // a negative length.
                size = WithLength(size, Math.Max(0, free * share / shares));
            }

            var aside = Free(Across, IsVertical ? inner.X - size.X : inner.Y - size.Y);
            Put(children[i], Padding.Left + (IsVertical ? aside : at), Padding.Top + (IsVertical ? at : aside), size);
            at += Length(size) + Spacing;
        }
    }

    private static float Share(SceneObject child) => child.Get<LayoutItem>()?.Share ?? 0;

    private float Length(Vector2 size) => IsVertical ? size.Y : size.X;

    private Vector2 WithLength(Vector2 size, float length) => IsVertical ? size with { Y = length } : size with { X = length };

    private Vector2 Stretched(Vector2 size, Vector2 inner) =>
        !Stretches ? size : IsVertical ? size with { X = inner.X } : size with { Y = inner.Y };
}
