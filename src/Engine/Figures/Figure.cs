using System.Numerics;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>
/// Shows one named pattern of a picture set, as large as it fits into the place and standing on its lower edge. In a place
/// without a size it stands at the pivot in its own size.
/// </summary>
[Element("figure")]
public class Figure : Graphic, IMeasured
{
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Nearest);

    private readonly SKPaint _paint = new();
    private readonly SKPaint _layer = new();
    private PicturePiece[] _pieces = [];
    private SKColorF _shownTint = new(1, 1, 1, 1);

    public PictureSet? Pictures
    {
        get;
        set
        {
            field = value;
            Choose();
        }
    }

    /// <summary>The address of the picture set, for templates.</summary>
    public AssetReference? Source { get; set; }

    /// <summary>The name of the pattern that is shown; nothing is shown when the set does not have it.</summary>
    public string Pattern
    {
        get;
        set
        {
            field = value;
            Choose();
        }
    } = "";

    public bool HasPattern(string pattern) => Pictures?.Has(pattern) == true;

    public Vector2 Measure(float width) => Pictures?.Size ?? Vector2.Zero;

    protected internal override void Draw(SKCanvas canvas, Vector2 extent)
    {
        if (_pieces.Length == 0)
        {
            return;
        }

        Aim(canvas, extent, Pictures!.Size);
        SetTint();
        var isLayered = Alpha < 1 && _pieces.Length > 1;
        if (isLayered)
        {
            _layer.Color = SKColors.White.WithAlpha((byte)(Math.Clamp(Alpha, 0, 1) * 255));
            canvas.SaveLayer(new SKRect(0, 0, Pictures.Size.X, Pictures.Size.Y), _layer);
        }

        _paint.Color = isLayered ? SKColors.White : SKColors.White.WithAlpha((byte)(Math.Clamp(Alpha, 0, 1) * 255));
        foreach (var piece in _pieces)
        {
            canvas.DrawImage(Pictures.Picture, piece.Source, piece.Target, Smooth, _paint);
        }

        if (isLayered)
        {
            canvas.Restore();
        }
    }

    protected override void OnCreated()
    {
        if (Source is { IsValid: true } source)
        {
            Load(source.Address).Forget();
        }
    }

    private void Aim(SKCanvas canvas, Vector2 extent, Vector2 size)
    {
        var isSized = extent.X > 0 && extent.Y > 0;
        var scale = isSized ? Math.Min(extent.X / size.X, extent.Y / size.Y)
            : PixelSize;
        var room = extent - (size * scale);
        canvas.Translate(isSized ? room.X / 2 : room.X * Place.Pivot.X, isSized ? room.Y : room.Y * (1 - Place.Pivot.Y));
        canvas.Scale(scale);
    }

    private void SetTint()
    {
        var tint = Tint.WithAlpha(1);
        if (tint != _shownTint)
        {
            _shownTint = tint;
            _paint.ColorFilter = Tinting.Filter(tint);
        }
    }

    private void Choose()
    {
        _pieces = Pictures?.Pieces(Pattern) ?? [];
        Changed();
    }

    private async Task Load(string address)
    {
        PictureSet pictures;
        try
        {
            pictures = await this.LoadAsset<PictureSet>(address);
        }
        catch (AssetMissingException failure)
        {
            MissingPictures.Tell(failure);
            pictures = PictureSet.Missing(Pattern = address);
        }

        Pattern = Pattern.Length > 0 ? Pattern : address;
        Pictures = pictures;
    }
}
