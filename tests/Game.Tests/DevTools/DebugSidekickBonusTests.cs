/*
 * Fills a bonus model by hand with three sidekicks and compares the sentence it composes with the
 * expected one.
 */
using Quillfen.DevTools;
using Quillfen.Tests.Data;
using Xunit;

namespace Quillfen.Tests;

public class DebugSidekickBonusTests : PlayTest
{
    [Fact]
    public void BonusesOfOneKindAreSummedAndKindsThatNobodyHasAreLeftOut()
    {
        UserSidekickCard.Load("{}");
        var model = new DebugSidekickSalesBonusModel();
        var drop = new DebugSidekickDropItemBonus();
        // The drop bonus is described by the name of its item, so the master must know 飴.
        ItemMaster.Load($"{{{drop.GetItemId()}: {{itemId: {drop.GetItemId()}, itemName: '飴'}}}}");
        (model.BonusDict[1], model.BonusDict[2], model.BonusDict[3]) = (drop, new DebugSidekickExpBonus(), new DebugSidekickExpBonus());

        // The two equal experience bonuses of 0.1% appear once, as 0.2%.
        Assert.Equal("ヒーロー獲得経験値+0.2%上昇。飴のドロップ率0.01%上昇。", model.GetBonusText([1, 2, 3], salesId: 0));
    }
}
