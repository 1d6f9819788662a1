using Quillfen.Game.Character;

namespace Quillfen.Game.Data;

// Lookups across the ranks of one character.
public partial class CardMaster
{
    /// <summary>The card's next rank, or null.</summary>
    public CardMaster? GetNextRankCard() => GetNextRankCard(CardId);

    public static CardMaster? GetNextRankCard(int cardId) =>
        Find(cardId) is { } card
            ? Stocks.Value[card.StockId].FirstOrDefault(row => row.StockOrder == card.StockOrder + 1)
            : null;

    public static CardMaster? GetInitialRankCard(int cardId) => GetRanks(cardId).FirstOrDefault();

    public static CardMaster? GetFinalRankCard(int cardId) => GetRanks(cardId).LastOrDefault();

    /// <summary>The stats at a level. Where this rank ends before it, the next one counts that reaches it.</summary>
    public CardParameter? GetParameterInAnyRank(int level) =>
        GetParameterByLevel(level) ?? GetNextRankCard()?.GetParameterInAnyRank(level);

    public static string GetIconFilename(int stockId) => GetFirstRank(stockId)?.GetIconFilename() ?? "";

    public static Element GetElement(int stockId) => GetFirstRank(stockId)?.Element ?? Element.None;

    /// <summary>The rarity of the character's first rank, 0 for an unknown one.</summary>
    public static int GetBaseRarity(int stockId) => GetFirstRank(stockId)?.Rarity ?? 0;

    /// <summary>Whether the character starts below rarity 3.</summary>
    public static bool IsCommonCharacter(int stockId) => GetFirstRank(stockId) is { Rarity: < 3 };

    public static bool IsCommonCharacterFromCardId(int cardId) =>
        Find(cardId) is { } card && IsCommonCharacter(card.StockId);

    public static string GetSpineAddress(int cardId) => Find(cardId)?.GetSpineFilename() ?? "";

    private static CardMaster? GetFirstRank(int stockId) =>
        Stocks.Value[stockId].FirstOrDefault(row => row.StockOrder == 1);

    private static IEnumerable<CardMaster> GetRanks(int cardId) =>
        Find(cardId) is { } card ? Stocks.Value[card.StockId].OrderBy(row => row.StockOrder) : [];
}
