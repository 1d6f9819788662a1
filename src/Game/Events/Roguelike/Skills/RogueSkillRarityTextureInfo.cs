namespace Quillfen.Game.Event.Roguelike;

/// <summary>The frames of support skills and of their banners.</summary>
public static class RogueSkillRarityTextureInfo
{
    private const int HighestRarity = 3;

    /// <summary>Rarities below 1 share the plain frame. Empty for a rarity without a frame.</summary>
    public static string GetFrameAddress(int rarity) => GetAddress("ui_frame_skill_", rarity);

    /// <inheritdoc cref="GetFrameAddress"/>
    public static string GetBannerFrameAddress(int rarity) => GetAddress("ui_frame_skill_banner_", rarity);

    private static string GetAddress(string frame, int rarity) => rarity > HighestRarity ? "" : $"{frame}{Math.Max(0, rarity)}";
}
