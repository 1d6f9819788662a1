using System.Numerics;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>
/// Clips or fades its object and children: sets canvas state before they are drawn and restores it after.
/// </summary>
public abstract class DrawScope : Component, IDrawn
{
    private int _changes;

    int IDrawn.Changes => _changes;

    bool IDrawn.IsSettled => !IsBlended;

    /// <summary>Whether all inside it is drawn apart and then blended as one.</summary>
    private protected virtual bool IsBlended => false;

    /// <summary>Sets up the canvas; false skips everything inside. The canvas has this object's matrix.</summary>
    protected internal abstract bool Open(SKCanvas canvas, Vector2 extent);

    protected internal abstract void Close(SKCanvas canvas);

    protected void Changed()
    {
        _changes++;
        GameHost.Current.Picture.PartChanged();
    }

    /// <summary>Whether a touch at a point in local coordinates reaches the children.</summary>
    protected internal virtual bool LetsTouch(Vector2 local) => true;
}
