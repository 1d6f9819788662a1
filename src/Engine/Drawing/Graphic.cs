using System.Numerics;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>
/// Something drawn at its object's place. Below a <see cref="Canvas"/> it is part of the interface and drawn in tree order;
/// elsewhere it stands in the world, is seen by the main camera and sorted by layer and order.
/// </summary>
public abstract class Graphic : Component, IDrawn
{
    private SKColorF _tint = new(1, 1, 1, 1);
    private int _changes;

    /// <summary>Multiplies every colour that is drawn.</summary>
    public SKColorF Tint { get => _tint; set => SetLook(ref _tint, value); }

    public float Alpha
    {
        get => _tint.Alpha;
        set => Tint = _tint.WithAlpha(value);
    }

    /// <summary>Whether touches stop at this graphic.</summary>
    public bool IsTouchable { get; set; } = true;

    /// <summary>In the world: one of the <see cref="DrawLayers"/>.</summary>
    public string Layer { get; set => SetSorting(ref field, value); } = DrawLayers.Default;

    /// <summary>In the world: a higher order is drawn in front.</summary>
    public int Order { get; set => SetSorting(ref field, value); }

    int IDrawn.Changes => _changes;

    /// <summary>The size of a reference pixel in this graphic's units (UI or world).</summary>
    private protected float PixelSize => Object.FindAbove<Canvas>() is null ? 1 / Screen.PixelsPerUnit : 1;

    /// <summary>
    /// Draws with the origin in the upper left corner of the place, y downwards. Whatever this reads has to tell of its change, by
    /// <see cref="SetLook"/> or <see cref="Changed"/>, as the pixels of what rests are kept.
    /// </summary>
    protected internal abstract void Draw(SKCanvas canvas, Vector2 extent);

    /// <summary>Whether a point in the object's own coordinates hits this graphic.</summary>
    protected internal virtual bool IsHit(Vector2 local) => Place.Contains(local);

    /// <summary>Marks the picture dirty, so that it is redrawn.</summary>
    protected void Changed()
    {
        _changes++;
        GameHost.Current.Picture.PartChanged();
    }

    /// <summary>Sets a value that <see cref="Draw"/> reads.</summary>
    protected void SetLook<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            Changed();
        }
    }

    private static void SetSorting<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            GameHost.Current.Picture.StructureChanged();
        }
    }
}
