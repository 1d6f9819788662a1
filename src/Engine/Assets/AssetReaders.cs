using System.Collections.Concurrent;
using System.Text;
using Newtonsoft.Json;
using Quillfen.Engine.Skeletons;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>A reader's input: the file's content and access to the other files of its bundle.</summary>
public sealed class AssetFile(Assets assets, AssetBundle bundle, AssetEntry entry, AssetReaders readers)
{
    public AssetEntry Entry => entry;

    public byte[] Content => bundle.Read(entry.File);

    /// <summary>The file's location, for error messages.</summary>
    public string Name => $"{bundle.Name}/{entry.File}";

    public string Text => Encoding.UTF8.GetString(Content).TrimStart('\uFEFF');

    public T Json<T>() => JsonConvert.DeserializeObject<T>(Text)
        ?? throw new InvalidDataException("the file is empty");

    /// <summary>A decoded picture of the same bundle. Assets that share a file share its picture.</summary>
    public SKImage Picture(string? file = null) => readers.Picture(bundle, file ?? entry.File);

    /// <summary>The file as a decoded sound. Everything that plays it shares one clip.</summary>
    public SoundClip Sound() => readers.Sound(bundle, entry);

    /// <summary>Another asset's file, when there is one of that kind.</summary>
    public AssetFile? Beside(string address, string kind) => assets.FileOf(address, kind);
}

/// <summary>Decodes files into assets of the requested type. Runs on worker threads.</summary>
public sealed class AssetReaders
{
    private static readonly ConcurrentDictionary<Type, Func<AssetFile, object>> Readers = new()
    {
        [typeof(Sprite)] = ReadSprite,
        [typeof(string)] = file => file.Text,
        [typeof(byte[])] = file => file.Content,
        [typeof(SoundClip)] = file => file.Sound(),
        [typeof(SkeletonModel)] = SkeletonModel.Read,
        [typeof(ParticleEffect)] = file => file.Entry.Kind == "sequence" ? ParticleEffect.ReadSequence(file) : ParticleEffect.Read(file),
        [typeof(PictureSet)] = PictureSet.Read,
        [typeof(Timeline)] = Timeline.Read,
        [typeof(ScenarioBooks)] = file => ScenarioBooks.Read(file.Text),
    };

    static AssetReaders() => TemplateFiles.Register();

    private readonly DecodedFiles<SKImage> _pictures = new();
    private readonly DecodedFiles<SoundClip> _sounds = new();

    /// <summary>Registers a reader for another asset type.</summary>
    public static void Register<T>(Func<AssetFile, T> read)
        where T : class => Readers[typeof(T)] = read;

    internal static T Read<T>(AssetFile file) =>
        (T)(Readers.TryGetValue(typeof(T), out var read) ? read(file) : file.Json<T>()!);

    internal SKImage Picture(AssetBundle bundle, string file) => _pictures.Get(bundle, file, content => Decode(content, file));

    internal SoundClip Sound(AssetBundle bundle, AssetEntry entry) =>
        _sounds.Get(bundle, entry.File, content => SoundClip.Read(entry.Address, content));

    private static Sprite ReadSprite(AssetFile file)
    {
        var sprite = new Sprite(file.Picture(), file.Entry);
        if (sprite.Source.Width < sprite.Image.Width)
        {
            BuildMipmaps(sprite.Image);
        }

        return sprite;
    }

    /// <summary>
    /// The renderer builds and caches a picture's mipmaps when it first draws it small. For a whole atlas that takes longer
    /// than a frame, so it is provoked here.
    /// </summary>
    private static void BuildMipmaps(SKImage atlas)
    {
        using var surface = SKSurface.Create(new SKImageInfo(1, 1));
        surface.Canvas.DrawImage(
            atlas, SKRect.Create(atlas.Width / 4f, atlas.Height / 4f), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Nearest));
    }

    private static SKImage Decode(byte[] content, string file)
    {
        using var bitmap = SKBitmap.Decode(content) ?? throw new InvalidDataException($"'{file}' is no picture");
        PictureMemory.Add(bitmap.ByteCount);
        bitmap.SetImmutable();
        return SKImage.FromBitmap(bitmap);
    }
}
