using SkiaSharp;

namespace Quillfen.Engine.Skeletons;

/// <summary>A jointed model as an asset: its sheet, its atlas and the rig that all its puppets share.</summary>
public sealed class SkeletonModel(string name, SKImage atlas, PuppetSheet sheet)
{
    public const string NormalSkin = "normal";

    private readonly PuppetRig _rig = new(sheet);

    public string Name => name;

    public PuppetSheet Sheet => sheet;

    public static SkeletonModel Read(AssetFile file)
    {
        var sheet = PuppetSheet.Read(file.Text);
        return new SkeletonModel(file.Entry.Address, file.Picture(sheet.Picture), sheet);
    }

    /// <summary>Every model has the skin "normal"; the others are looks that some of its pieces have.</summary>
    public bool HasSkin(string skin) => skin == NormalSkin || sheet.Pieces.Any(piece => piece.Look == skin);

    internal Puppet NewPuppet() => new(atlas, _rig);
}
