using System.Numerics;
using R3;

namespace Quillfen.Engine;

/// <summary>
/// An object's transform and rectangle. One unit is a pixel of the 640 x 1136 reference screen in the UI and a metre in
/// the world; y grows upwards. <see cref="Position"/> is the pivot's offset from the anchor. Where the anchors differ
/// on an axis, the object stretches with its parent and <see cref="Size"/> is added to the distance between them.
/// </summary>
public sealed class Place
{
    private static readonly Vector2 Middle = new(0.5f, 0.5f);

    private readonly SceneObject _object;
    private Vector2 _anchorMin = Middle;
    private Vector2 _anchorMax = Middle;
    private Vector2 _pivot = Middle;
    private Vector2 _position;
    private Vector2 _size;
    private Vector2 _scale = Vector2.One;
    private float _rotation;

    private bool _stale = true;
    private Vector2 _extent;
    private Matrix3x2 _world;
    private Matrix3x2 _drawing;
    private Action<Vector2>? _resized;
    private Vector2 _reported;

    internal Place(SceneObject owner) => _object = owner;

    public SceneObject Object => _object;

    public Vector2 AnchorMin { get => _anchorMin; set => Set(ref _anchorMin, value); }

    public Vector2 AnchorMax { get => _anchorMax; set => Set(ref _anchorMax, value); }

    public Vector2 Pivot { get => _pivot; set => Set(ref _pivot, value); }

    public Vector2 Position { get => _position; set => Set(ref _position, value); }

    /// <summary>The size or, with stretching anchors, the difference from the anchored area.</summary>
    public Vector2 Size { get => _size; set => Set(ref _size, value); }

    public Vector2 Scale { get => _scale; set => Set(ref _scale, value); }

    /// <summary>Degrees, counterclockwise.</summary>
    public float Rotation
    {
        get => _rotation;
        set
        {
            if (_rotation != value)
            {
                _rotation = value;
                Moved();
            }
        }
    }

    /// <summary>The resulting width and height.</summary>
    public Vector2 Extent
    {
        get
        {
            Refresh();
            return _extent;
        }
    }

    /// <summary>
    /// Transforms local coordinates (origin at the pivot) to the world's, or in the UI to the screen's centre.
    /// </summary>
    public Matrix3x2 World
    {
        get
        {
            Refresh();
            return _world;
        }
    }

    public Vector2 WorldPosition
    {
        get => World.Translation;
        set => Position += ToParent(value) - ToParent(WorldPosition);
    }

    /// <summary>The centre of the rectangle, wherever the pivot is.</summary>
    public Vector2 WorldCentre => ToWorld((Middle - _pivot) * Extent);

    /// <summary>From drawing coordinates (origin at the upper left corner, y downwards) to those of <see cref="World"/>.</summary>
    internal Matrix3x2 Drawing
    {
        get
        {
            Refresh();
            return _drawing;
        }
    }

    /// <summary>Sets width or height whatever the anchors are.</summary>
    public void SetExtent(Vector2 extent) => Size += extent - Extent;

    /// <summary>Positions the object at an offset from the parent's upper left corner.</summary>
    public void PutTopLeft(float left, float top, float width, float height)
    {
        _anchorMin = _anchorMax = new Vector2(0, 1);
        _size = new Vector2(width, height);
        _position = new Vector2(left + (width * _pivot.X), -top - (height * (1 - _pivot.Y)));
        Moved();
    }

    /// <summary>Stretches over the parent, inset by the given margins.</summary>
    public void Fill(float left = 0, float top = 0, float right = 0, float bottom = 0)
    {
        _anchorMin = Vector2.Zero;
        _anchorMax = Vector2.One;
        _size = new Vector2(-left - right, -top - bottom);
        _position = new Vector2(
            (left * (1 - _pivot.X)) - (right * _pivot.X),
            (bottom * (1 - _pivot.Y)) - (top * _pivot.Y));
        Moved();
    }

    public Vector2 ToWorld(Vector2 local) => Vector2.Transform(local, World);

    public Vector2 ToLocal(Vector2 world) =>
        Matrix3x2.Invert(World, out var inverse) ? Vector2.Transform(world, inverse) : Vector2.Zero;

    /// <summary>Whether a point in local coordinates is inside the rectangle.</summary>
    public bool Contains(Vector2 local)
    {
        var corner = local + (_pivot * Extent);
        return corner.X >= 0 && corner.Y >= 0 && corner.X <= _extent.X && corner.Y <= _extent.Y;
    }

    /// <summary>Calls back whenever the extent has changed by the time of a frame's layout.</summary>
    public IDisposable OnResized(Action<Vector2> changed)
    {
        if (_resized is null)
        {
            _reported = Extent;
            GameHost.Current.Layout.Watch(this);
        }

        _resized += changed;
        return Disposable.Create(() => _resized -= changed);
    }

    internal bool IsWatched => _object.IsAlive && _resized is not null;

    internal void ReportSize()
    {
        if (Extent != _reported)
        {
            _reported = _extent;
            _resized?.Invoke(_extent);
        }
    }

    /// <summary>Invalidates the cached size and matrices of this object and its descendants.</summary>
    internal void Moved()
    {
        GameHost.Current.Picture.PartChanged();
        MarkStale();
    }

    internal void ChildrenChanged() => GameHost.Current.Layout.Changed(_object);

    /// <summary>The content's preferred size has changed: marks this object and the layouts that measure it.</summary>
    internal void ContentChanged()
    {
        ChildrenChanged();
        for (var above = _object.Parent; above is not null; above = above.Get<StackLayout>() is null ? null : above.Parent)
        {
            above.Place.ChildrenChanged();
        }
    }

    internal void PutWorld(Matrix3x2 world)
    {
        var parent = _object.Parent?.Place.World ?? Matrix3x2.Identity;
        if (!Matrix3x2.Invert(parent, out var inverse))
        {
            return;
        }

        var local = world * inverse;
        _scale = new Vector2(new Vector2(local.M11, local.M12).Length(), new Vector2(local.M21, local.M22).Length());
        var side = local.GetDeterminant() < 0 ? -1 : 1;
        _scale.X *= side;
        _rotation = MathF.Atan2(local.M12 * side, local.M11 * side) * 180 / MathF.PI;
        _position = local.Translation - AnchorPoint();
        Moved();
    }

    private void Set(ref Vector2 field, Vector2 value)
    {
        if (field != value)
        {
            field = value;
            Moved();
            _object.Parent?.Place.ChildrenChanged();
        }
    }

    private void MarkStale()
    {
        if (_stale)
        {
            return;
        }

        _stale = true;
        GameHost.Current.Layout.Moved(_object);
        for (var i = 0; i < _object.Children.Count; i++)
        {
            _object.Children[i].Place.MarkStale();
        }
    }

    private void Refresh()
    {
        if (!_stale)
        {
            return;
        }

        var parent = _object.Parent?.Place;
        parent?.Refresh();
        _extent = ((_anchorMax - _anchorMin) * (parent?._extent ?? Vector2.Zero)) + _size;
        var local = Matrix3x2.CreateScale(_scale);
        if (_rotation != 0)
        {
            local *= Matrix3x2.CreateRotation(_rotation * MathF.PI / 180);
        }

        local.Translation = AnchorPoint() + _position;
        _world = parent is null ? local : local * parent._world;
        _drawing = new Matrix3x2(1, 0, 0, -1, -_pivot.X * _extent.X, (1 - _pivot.Y) * _extent.Y) * _world;
        _stale = false;
    }

    /// <summary>The point in the parent's coordinates from which the position is measured.</summary>
    private Vector2 AnchorPoint()
    {
        var parent = _object.Parent?.Place;
        return parent is null
            ? Vector2.Zero
            : (_anchorMin + ((_anchorMax - _anchorMin) * _pivot) - parent._pivot) * parent.Extent;
    }

    private Vector2 ToParent(Vector2 world) => _object.Parent?.Place.ToLocal(world) ?? world;
}
