namespace Quillfen.Game.UI;

/// <summary>Loads and shows the standing figure whose address is set in the template.</summary>
public sealed class AddressableDicingImageLoader : Component
{
    [Fill] public CharacterDicingImage Image { get; set; } = null!;
    [Fill] public string Address { get; set; } = "";

    public string FacePrefix { get; set; } = "";

    public int SkinNum { get; set; }

    protected override void OnStarted() => Image.SetFigure(Address, FacePrefix, SkinNum).Forget();
}
