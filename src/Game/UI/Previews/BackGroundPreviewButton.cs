namespace Quillfen.Game.UI;

/// <summary>A preview button that holds the background offered by a shop row.</summary>
public sealed class BackGroundPreviewButton : Button
{
    public string BgAddress { get; private set; } = "";

    public void Init(string address) => BgAddress = address;
}
