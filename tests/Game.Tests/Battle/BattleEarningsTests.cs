/*
 * Checks how the list of a battle's earnings merges rewards of the same item and which ones it
 * keeps apart.
 */
using Quillfen.Game.Battle;
using Xunit;

namespace Quillfen.Tests.Battle;

public sealed class BattleEarningsTests : GameTest
{
    [Fact]
    public void LikeItemsStandOnceWithWhatTheyAddUpTo()
    {
        const int bell = 1, coin = 2;
        var earnings = new BattleEarnings(
            [new(ResourceObjectType.Item, coin, 3), new(ResourceObjectType.CardExp, 0, 50)],
            [
                new(ResourceObjectType.Item, bell, 1, bonus: 150), new(ResourceObjectType.Item, coin, 4) { IsAddDrop = true },
                new(ResourceObjectType.Item, coin, 5), new(ResourceObjectType.Item, bell, 1, bonus: 150),
                new(ResourceObjectType.SidekickCard, 9, 1), new(ResourceObjectType.SidekickCard, 9, 1),
            ]);

        var listed = earnings.ListItems([]).Select(reward => (reward.ObjectId, reward.GetBonusIncludeValue(), reward.Bonus, reward.IsAddDrop));

        // The coins 3 and 5 from both lists make 8, but the 4 of the additional drop stay apart at
        // the end. Equal sidekick cards are not merged, and the experience isn't listed.
        Assert.Equal([(bell, 2, 150, false), (coin, 8, 100, false), (9, 1, 100, false), (9, 1, 100, false), (coin, 4, 100, true)], listed);
    }
}
