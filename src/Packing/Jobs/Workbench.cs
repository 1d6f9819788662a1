using System.Text;
using Quillfen.Packing.Drawing;
using Quillfen.Packing.Texts;
using SkiaSharp;

namespace Quillfen.Packing.Jobs;

/// <summary>Collects a job's output: files and their asset addresses.</summary>
public sealed class Workbench(string folder)
{
    private readonly List<Asset> _assets = [];

    public IReadOnlyList<Asset> Assets => _assets;

    /// <summary>A small picture that shares a file with others, named by atlas; there ".png" keeps every pixel.</summary>
    public void AddSprite(string address, SKImage image, string atlas, float scale = 1, int[]? border = null) =>
        _assets.Add(new()
        {
            Address = address,
            Kind = "sprite",
            File = Write(address + ".png", Images.Store(image)),
            Atlas = atlas,
            Scale = scale,
            Border = border,
        });

    /// <summary>A large picture in a file of its own.</summary>
    public void AddPicture(string address, SKImage image, float scale = 1) =>
        _assets.Add(new()
        {
            Address = address,
            Kind = "sprite",
            File = Write(address + ".webp", Images.Encode(image, ".webp")),
            Scale = scale,
        });

    public void AddFile(string address, string kind, string file, byte[] content) =>
        _assets.Add(new() { Address = address, Kind = kind, File = Write(file, content) });

    public void AddText(string address, string kind, string file, string content) =>
        AddFile(address, kind, file, Encoding.UTF8.GetBytes(content));

    public void AddJson(string address, string kind, object content) =>
        AddFile(address, kind, address + ".json", GameFiles.Write(content));

    /// <summary>A file beside others, without an address.</summary>
    public string Write(string file, byte[] content)
    {
        System.IO.File.WriteAllBytes(Path.Combine(folder, file), content);
        return file;
    }

    /// <summary>A second address for something that is there already.</summary>
    public void AddAlias(string address, string of) => _assets.Add(_assets.First(asset => asset.Address == of) with { Address = address });
}
