namespace Quillfen.Game.Framework;

/// <summary>Gives the image on its object a sprite that is cached for the scene.</summary>
public sealed class SpriteLoader : Component
{
    public AssetReference? SpriteAsset { get; set; }

    protected override void OnStarted()
    {
        if (SpriteAsset is { IsValid: true } && Object.Get<Image>() is { } image)
        {
            UniUtility.SetFigure(image, SpriteAsset.Address, this).Forget();
        }
    }
}
