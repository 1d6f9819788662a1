using System.Text;
using System.Text.Json;
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Jobs;

/// <summary>Collects a job's output: files and their asset addresses.</summary>
public sealed class Workbench(string folder)
{
    private readonly List<Asset> _assets = [];

    public IReadOnlyList<Asset> Assets => _assets;

    /// <summary>A small picture that shares a file with others, named by atlas; there ".png" keeps every pixel.</summary>
    public void Sprite(string address, SKImage image, string atlas, float scale = 1, int[]? border = null) =>
        Add(new(address, "sprite", Write(address + ".png", Images.Store(image)))
        {
            Atlas = atlas,
            Scale = scale == 1 ? null : scale,
            Border = border,
        });

    /// <summary>A large picture in a file of its own.</summary>
    public void Picture(string address, SKImage image, float scale = 1) =>
        Add(new(address, "sprite", Write(address + ".webp", Images.Encode(image, ".webp")))
        {
            Scale = scale == 1 ? null : scale,
        });

    public void File(string address, string kind, string file, byte[] content) =>
        Add(new(address, kind, Write(file, content)));

    public void Text(string address, string kind, string file, string content) =>
        File(address, kind, file, Encoding.UTF8.GetBytes(content));

    public void Json(string address, string kind, object content) =>
        Text(address, kind, address + ".json", JsonSerializer.Serialize(content, JsonSerializerOptions.Web));

    /// <summary>A file beside others, without an address.</summary>
    public string Write(string file, byte[] content)
    {
        System.IO.File.WriteAllBytes(Path.Combine(folder, file), content);
        return file;
    }

    /// <summary>A second address for something that is there already.</summary>
    public void Alias(string address, string of) => Add(_assets.First(a => a.Address == of) with { Address = address });

    private void Add(Asset asset) => _assets.Add(asset);
}
