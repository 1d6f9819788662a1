namespace Quillfen.Game.Character;

/// <summary>The frames that show a card's rarity.</summary>
internal static class CardFrames
{
    private const int Usual = 3;

    public static string OfHero(int rarity) => $"ui_frame_hero_{(rarity is >= 1 and <= 6 ? rarity : Usual)}";

    /// <summary>Support heroes below rarity 4 get the default frame.</summary>
    public static string OfSupportHero(int rarity) => OfHero(rarity >= 4 ? rarity : Usual);

    public static string OfSidekick(int rarity) => $"ui_frame_sidekick_{SidekickRarity(rarity)}";

    /// <summary>What lies behind a sidekick's picture.</summary>
    public static string BackOfSidekick(int rarity) => $"ui_back_sidekick_{SidekickRarity(rarity)}";

    private static int SidekickRarity(int rarity) => rarity is 1 or 2 or 4 ? rarity : Usual;
}
