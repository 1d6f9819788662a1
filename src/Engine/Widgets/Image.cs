using System.Numerics;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>How a picture fits its rectangle: stretch, contain, cover or tile.</summary>
public enum ImageMode { Stretch, Inside, Cover, Tile }

/// <summary>From which side a picture is revealed by its amount.</summary>
public enum FillSide { Left, Right, Top, Bottom, Around }

/// <summary>
/// A picture, set by address or as a sprite. Sprites with borders are nine-sliced. The image keeps its picture until
/// the next has loaded, except in a row of a list, where the old picture belongs to another entry.
/// </summary>
[Element("image")]
public class Image : Graphic, IMeasured
{
    private readonly SpritePainter _painter = new();
    private AssetHandle<Sprite>? _handle;
    private AssetHandle<Sprite>? _next;
    private Sprite? _sprite;

    /// <summary>
    /// The address of the picture that was asked for last. One that is missing is logged, and an empty image then shows
    /// a chequered placeholder.
    /// </summary>
    public string Picture
    {
        get => (_next ?? _handle)?.Address ?? _sprite?.Name ?? "";
        set => Ask(value, reportsFailure: true);
    }

    /// <summary>Whether the picture that was asked for last is still on its way.</summary>
    public bool IsLoading => _next is not null;

    protected internal override bool IsPreparing => IsLoading || base.IsPreparing;

    public Sprite? Sprite
    {
        get => _sprite;
        set
        {
            Release();
            Show(value);
        }
    }

    public ImageMode Mode { get; set => SetLook(ref field, value); }

    /// <summary>How much of the picture is shown, from 0 to 1.</summary>
    public float Amount { get; set => SetLook(ref field, value); } = 1;

    public FillSide From { get; set => SetLook(ref field, value); }

    /// <summary>Rounds the picture's corners.</summary>
    public Corners Radius { get; set => SetLook(ref field, value); }

    /// <summary>Draws the picture as a silhouette of one colour.</summary>
    public SKColor? Flat { get; set => SetLook(ref field, value); }

    /// <summary>The tint as a role of the theme.</summary>
    public SKColor Color { set => Tint = value; }

    /// <summary>Like <see cref="Picture"/>, for a caller that reports a failure itself: it changes nothing here.</summary>
    public void TryPicture(string address) => Ask(address, reportsFailure: false);

    public Vector2 Measure(float width) => _sprite?.Size ?? Vector2.Zero;

    protected internal override void Draw(SKCanvas canvas, Vector2 extent)
    {
        if (_sprite is not null && Amount > 0)
        {
            _painter.Draw(canvas, new SpriteLook(_sprite, extent, Mode, Amount, From, Radius, Tint, Flat));
        }
    }

    protected override void OnDestroyed() => Release();

    private void Ask(string address, bool reportsFailure)
    {
        if (address == (_next ?? _handle)?.Address)
        {
            return;
        }

        if (address.Length == 0)
        {
            Sprite = null;
            return;
        }

        var handle = Assets.Current.Load<Sprite>(address);
        if (handle.Asset is null && Object is not null && CellView.Holds(this))
        {
            Sprite = null;
        }

        _next?.Release();
        _next = handle;
        WaitFor(handle, reportsFailure).Forget();
    }

    // A picture that is loaded already is shown before this returns.
    private async Task WaitFor(AssetHandle<Sprite> handle, bool reportsFailure)
    {
        try
        {
            var sprite = await handle.Task;
            if (handle == _next)
            {
                _handle?.Release();
                (_handle, _next) = (handle, null);
                Show(sprite);
            }
        }
        catch (AssetMissingException failure)
        {
            if (reportsFailure)
            {
                MissingPictures.Tell(failure);
            }

            GiveUp(handle, reportsFailure ? Sprite.Missing : null);
        }
    }

    private void GiveUp(AssetHandle<Sprite> handle, Sprite? placeholder)
    {
        if (handle == _next)
        {
            _next.Release();
            _next = null;
            Show(_sprite ?? placeholder);
        }
    }

    private void Show(Sprite? sprite)
    {
        if (_sprite != sprite)
        {
            _sprite = sprite;
            Changed();
            if (Object is not null && Object.Get<FitContent>() is not null)
            {
                Place.ContentChanged();
            }
        }
    }

    private void Release()
    {
        _handle?.Release();
        _next?.Release();
        _handle = _next = null;
    }
}
