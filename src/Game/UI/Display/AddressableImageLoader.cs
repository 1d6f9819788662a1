namespace Quillfen.Game.UI;

/// <summary>Loads and shows the image whose address is set in the template.</summary>
public sealed class AddressableImageLoader : Component
{
    [Fill] public Image Image { get; set; } = null!;
    [Fill] public AssetReference SpriteReference { get; set; } = null!;

    protected override void OnStarted() => ResourceLoader.AsyncSpriteLoad(Image, SpriteReference.Address, this);
}
