/*
 * Checks how bonuses on a sales job are matched and put into words. The first test asks a rank
 * bonus for its text and for the cards it counts, using rarities from CardMaster. The second
 * passes mixed sidekick bonuses with a job id to the calculator, which sums them into one line.
 */
using Quillfen.Game.Sales;
using Quillfen.Game.Sales.Bonus;
using Quillfen.Game.Sales.Bonus.Sidekick;
using Xunit;

namespace Quillfen.Tests.Data;

public class SalesBonusTests : PlayTest
{
    /// <summary>
    /// The bonus rank stands on the left of the operator: "&lt;=" means 3 &lt;= rarity, so 3 and 4
    /// count. An unknown operator counts nobody and has no text.
    /// </summary>
    [Theory]
    [InlineData("==", "only 3", new[] { 3 })]
    [InlineData("<=", "from 3", new[] { 3, 4 })]
    [InlineData(">=", "up to 3", new[] { 2, 3 })]
    [InlineData("<", "above 3", new[] { 4 })]
    [InlineData(">", "below 3", new[] { 2 })]
    [InlineData("!=", "", new int[0])]
    public void ARankBonusSaysWhomItCounts(string operation, string condition, int[] counted)
    {
        UseTexts("""
            {
              "UI_RANK_BONUS": "[{0}]", "UI_LIMITED_TO_RANK": "only {0}", "UI_RANK_HIGHER": "from {0}", "UI_RANK_LESS": "up to {0}",
              "UI_RANK_HIGHER_THAN": "above {0}", "UI_RANK_LESS_THAN": "below {0}"
            }
            """);
        CardMaster.Load("{2: {heroCardId: 2, rarity: 2}, 3: {heroCardId: 3, rarity: 3}, 4: {heroCardId: 4, rarity: 4}}");
        var bonus = new RankCountBonus([], true, 3, operation);

        Assert.Equal($"[{condition}]", bonus.GetDescription());
        Assert.Equal(counted, Enumerable.Range(2, 3).Where(id => bonus.IsBonusCharacter(new UserHeroCard { CardId = id })));
    }

    [Fact]
    public void DropsOfOneItemShareALineAndBonusesForOtherJobsAreLeftOut()
    {
        UseTexts("""{"SALES_SIDEKICK_BONUS_BASE": "+{0}", "SALES_SIDEKICK_BONUS_ADDDROP": " {0} {1}"}""");
        ItemMaster.Load("{8: {itemId: 8, itemName: 'tea'}, 9: {itemId: 9, itemName: 'candy'}}");
        List<SidekickSalesBonusBase> bonuses =
        [
            new AddDropBonus { ItemId = 9, BaseProb = 2.5f }, new BaseSidekickSalesBonus { BonusValue = 1.5f },
            new AddDropBonus { ItemId = 8, BaseProb = 7 }, new SpecifiedSalesBonus { BonusValue = 6, TargetSalesIds = [7] },
            new AddDropBonus { ItemId = 9, BaseProb = 1.5f },
        ];
        var calculator = new SidekickSalesBonusCalculator();

        // For job 7 the base is 1.5 + 6; job 1 is not a target of the 6. Candy adds up to 2.5 +
        // 1.5 = 4 and comes before tea because it appears first, not by id.
        Assert.Equal("+7.5 candy 4 tea 7", calculator.CreateBonusText(bonuses, 7));
        Assert.Equal("+1.5 candy 4 tea 7", calculator.CreateBonusText(bonuses, 1));
        Assert.Equal("+0", calculator.GetBonusText([], 7));
    }
}
