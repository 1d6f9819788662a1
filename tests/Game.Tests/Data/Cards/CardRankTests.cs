/*
 * Checks how the cards of one character, joined by their stock id, are ordered into ranks, and how
 * rarity shapes the names of their pictures. The constructor loads three ranks of stock 1 out of
 * order and a single card of stock 2, so the results must come from the stock order and not from
 * the place in the table.
 */
using Xunit;

namespace Quillfen.Tests.Data.Cards;

public class CardRankTests
{
    public CardRankTests() => CardMaster.Load("""
        {"13": {"heroCardId": 13, "stockId": 1, "stockOrder": 3, "rarity": 5, "resourceName": "abc"},
         "11": {"heroCardId": 11, "stockId": 1, "stockOrder": 1, "rarity": 2, "resourceName": "abc"},
         "12": {"heroCardId": 12, "stockId": 1, "stockOrder": 2, "rarity": 4, "resourceName": "abc"},
         "20": {"heroCardId": 20, "stockId": 2, "stockOrder": 1, "rarity": 3, "resourceName": "def"}}
        """);

    /// <summary>
    /// The last rank has no next card and is its own final one; a lone card is both first and
    /// final. An unknown id gives null throughout.
    /// </summary>
    [Theory]
    [InlineData(11, 11, 12, 13)]
    [InlineData(13, 11, null, 13)]
    [InlineData(20, 20, null, 20)]
    [InlineData(99, null, null, null)]
    public void ACardKnowsTheRanksOfItsCharacter(int cardId, int? initial, int? next, int? final)
    {
        Assert.Equal(initial, CardMaster.GetInitialRankCard(cardId)?.CardId);
        Assert.Equal(next, CardMaster.GetNextRankCard(cardId)?.CardId);
        Assert.Equal(final, CardMaster.GetFinalRankCard(cardId)?.CardId);
    }

    [Fact]
    public void ACharacterIsCommonByItsFirstRank()
    {
        // Stock 1 counts as rarity 2, that of its first rank, although it reaches 5. The unknown
        // stock 3 has base rarity 0 but still isn't common.
        Assert.Equal((2, 3, 0), (CardMaster.GetBaseRarity(1), CardMaster.GetBaseRarity(2), CardMaster.GetBaseRarity(3)));
        Assert.Equal([true, false, false], new[] { 1, 2, 3 }.Select(CardMaster.IsCommonCharacter));
    }

    [Fact]
    public void PicturesOfRarityFiveAreStills()
    {
        Assert.Equal("icon_abc_h01", CardMaster.Find(12)!.GetIconFilename());
        Assert.Equal("icon_abc_h02", CardMaster.Find(13)!.GetIconFilename());
        Assert.Equal("fg_abc_h02b_skin1", ResourceAddressBuilder.GetFigureFilename("abc", 5, "b", 1));
        // Given as a pattern, the same picture loses both the "b" and the skin suffix.
        Assert.Equal("fg_abc_h02", ResourceAddressBuilder.GetFigureFilename(new ImagePattern("abc", "h", "2", "b", "1")));
        Assert.Throws<ArgumentException>(() => new UserHeroCard { CardId = 13 }.GetIconFilename());
    }
}
