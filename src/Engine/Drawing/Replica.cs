/*
 * Draws the tree under another object at the replica's place, as part of the replica's own
 * drawing. For each active object the enabled scopes are opened first, then its graphics and
 * children are drawn inside them. Layers and orders are not looked at, so the copy follows tree
 * order.
 */
using System.Numerics;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>Draws another object and its children a second time. Touches pass through.</summary>
public sealed class Replica : Graphic, IDrawn
{
    /// <summary>
    /// Changes in the shown tree do not count in this graphic's Changes, so kept pixels would go
    /// stale.
    /// </summary>
    bool IDrawn.IsSettled => false;

    public SceneObject? Of
    {
        get;
        set
        {
            field = value;
            Changed();
        }
    }

    protected internal override void Draw(SKCanvas canvas, Vector2 extent)
    {
        if (Of is { IsAlive: true } shown && Matrix3x2.Invert(shown.Place.Drawing, out var back))
        {
            var here = canvas.TotalMatrix;
            // The inverse cancels the shown object's own matrix when it is aimed, which leaves
            // exactly the replica's.
            Draw(canvas, shown, back * new Matrix3x2(
                here.ScaleX, here.SkewY, here.SkewX, here.ScaleY, here.TransX, here.TransY));
        }
    }

    protected internal override bool IsHit(Vector2 local) => false;

    private static void Draw(SKCanvas canvas, SceneObject at, Matrix3x2 view)
    {
        if (at.IsActive)
        {
            OpenScopes(canvas, at, view, 0);
        }
    }

    /// <summary>Recursive, so that each scope closes after everything inside it is drawn.</summary>
    private static void OpenScopes(SKCanvas canvas, SceneObject at, Matrix3x2 view, int from)
    {
        for (var i = from; i < at.Components.Count; i++)
        {
            if (at.Components[i] is DrawScope { Enabled: true } scope)
            {
                DrawList.Aim(canvas, at.Place.Drawing * view);
                if (scope.Open(canvas, at.Place.Extent))
                {
                    OpenScopes(canvas, at, view, i + 1);
                    scope.Close(canvas);
                }

                // The recursion has drawn the rest, or a scope that returned false has skipped it.
                return;
            }
        }

        DrawInside(canvas, at, view);
    }

    private static void DrawInside(SKCanvas canvas, SceneObject at, Matrix3x2 view)
    {
        foreach (var component in at.Components)
        {
            // Without this, a replica inside the tree it shows would draw itself endlessly.
            if (component is Graphic { Enabled: true } graphic and not Replica)
            {
                DrawList.Draw(canvas, graphic, view);
            }
        }

        foreach (var child in at.Children)
        {
            Draw(canvas, child, view);
        }
    }
}
