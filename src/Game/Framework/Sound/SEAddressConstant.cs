namespace Quillfen.Game.Framework;

/// <summary>Addresses of the UI sound effects.</summary>
public static class SEAddressConstant
{
    public const string ItemGet = "se_itemget";
    public const string Cash = "se_cash";
    public const string LevelUp = "se_lvup";

    public enum SystemSEType
    {
        Click = 0,
        Swipe = 1,
        Decide = 2,
        Cancel = 3,
    }

    /// <summary>Whether it tells of what the player has gained, and so is heard whole while windows open and buttons are tapped.</summary>
    public static bool IsJingle(string address) => address is ItemGet or Cash or LevelUp;

    public static string GetSEAddress(SystemSEType type) => type switch
    {
        SystemSEType.Click or SystemSEType.Decide => "se_click",
        SystemSEType.Swipe => "se_swipe",
        SystemSEType.Cancel => "se_picon_mecha",
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
    };
}
