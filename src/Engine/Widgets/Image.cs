using System.Numerics;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>How a picture fits its rectangle: stretch, contain, cover or tile.</summary>
public enum ImageMode { Stretch, Inside, Cover, Tile }

/// <summary>From which side a picture is revealed by its amount.</summary>
public enum FillSide { Left, Right, Top, Bottom, Around }

/// <summary>
/// A picture, set by address or as a sprite. Sprites with borders are nine-sliced. Nothing is shown while it loads; one
/// that fails to load shows a chequered placeholder.
/// </summary>
[Element("image")]
public class Image : Graphic, IMeasured
{
    private readonly SpritePainter _painter = new();
    private AssetHandle<Sprite>? _handle;
    private Sprite? _sprite;

    /// <summary>The address of the picture. The latest load wins.</summary>
    public string Picture
    {
        get => _handle?.Address ?? _sprite?.Name ?? "";
        set
        {
            if (value != _handle?.Address)
            {
                Ask(value);
            }
        }
    }

    public Sprite? Sprite
    {
        get => _sprite;
        set
        {
            Release();
            Show(value);
        }
    }

    public ImageMode Mode { get; set => Set(ref field, value); }

    /// <summary>How much of the picture is shown, from 0 to 1.</summary>
    public float Amount { get; set => Set(ref field, value); } = 1;

    public FillSide From { get; set => Set(ref field, value); }

    /// <summary>UpdateList the picture's corners.</summary>
    public Corners Radius { get; set => Set(ref field, value); }

    /// <summary>Draws the picture as a silhouette of one colour.</summary>
    public SKColor? Flat { get; set => Set(ref field, value); }

    /// <summary>The tint as a role of the theme.</summary>
    public SKColor Color { set => Tint = value; }

    public Vector2 Measure(float width) => _sprite?.Size ?? Vector2.Zero;

    /// <summary>Resizes the object to the sprite's native size.</summary>
    public void SetNativeSize() => Place.SetExtent(Measure(0));

    protected internal override void Draw(SKCanvas canvas, Vector2 extent)
    {
        if (_sprite is not null && Amount > 0)
        {
            _painter.Draw(canvas, new SpriteLook(_sprite, extent, Mode, Amount, From, Radius, Tint, Flat));
        }
    }

    protected override void OnDestroyed() => Release();

    protected void Set<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            Changed();
        }
    }

    private void Ask(string address)
    {
        Release();
        if (address.Length == 0)
        {
            Show(null);
            return;
        }

        var handle = _handle = Assets.Current.Load<Sprite>(address);
        Show(handle.Asset);
        if (handle.Asset is null)
        {
            WaitFor(handle).Forget();
        }
    }

    private async Task WaitFor(AssetHandle<Sprite> handle)
    {
        Sprite sprite;
        try
        {
            sprite = await handle.Task;
        }
        catch (AssetMissingException failure)
        {
            MissingPictures.Tell(failure);
            sprite = Sprite.Missing;
        }

        if (handle == _handle)
        {
            Show(sprite);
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
        _handle = null;
    }
}
