namespace Quillfen.Game.Event.Roguelike;

/// <summary>The frames of support skills.</summary>
public static class RogueSkillRarityTextureInfo
{
    private const int HighestRarity = 3;

    /// <summary>Rarities below 1 share the plain frame. Empty for a rarity without a frame.</summary>
    public static string GetFrameAddress(int rarity) => rarity > HighestRarity ? "" : $"ui_frame_skill_{Math.Max(0, rarity)}";
}
