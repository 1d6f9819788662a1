namespace Quillfen.Game.Office.Room;

/// <summary>A wallpaper that the player can put up in the office.</summary>
public record BackGroundData(string BgTitle, string BgAddress)
{
    public string GetBgIconAddress() => "item_icon_" + BgAddress;
}
