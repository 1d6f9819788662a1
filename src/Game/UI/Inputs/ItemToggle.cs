namespace Quillfen.Game.UI;

/// <summary>A toggle with the picture of an item.</summary>
public sealed class ItemToggle : Component
{
    [Fill] public Image BackGround { get; set; } = null!;
    [Fill] public Image CheckMark { get; set; } = null!;

    public async Task SetImage(string address)
    {
        var picture = await ResourceLoader.Load<Sprite>(address, this);
        BackGround.Sprite = CheckMark.Sprite = picture;
    }
}
