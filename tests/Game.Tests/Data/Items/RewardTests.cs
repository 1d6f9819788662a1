/*
 * Checks what a reward is worth, how equal rewards are merged, and which JSON key holds the type
 * of each kind of amount.
 */
using Xunit;

namespace Quillfen.Tests.Data.Items;

public class RewardTests
{
    /// <summary>
    /// The bonus is a percentage that counts as 100 when it is missing. The share is cut to a whole
    /// number, so 3 at 150 gives 4, and fixAddValue is added unscaled: with a bonus of 0 the 2
    /// remains.
    /// </summary>
    [Theory]
    [InlineData("{'objectValue':5}", 5)]
    [InlineData("{'objectValue':5,'fixAddValue':2}", 7)]
    [InlineData("{'objectValue':5,'fixAddValue':2,'bonus':0}", 2)]
    [InlineData("{'objectValue':3,'bonus':150}", 4)]
    [InlineData("{'objectValue':60,'bonus':210}", 126)]
    [InlineData("{'objectValue':1000,'bonus':33.3}", 333)]
    public void ARewardIsWorthItsShareAndWhatIsAdded(string json, int value) =>
        Assert.Equal(value, DataJson.Read<Reward>(json).GetRewardValue());

    [Fact]
    public void RewardsOfOneObjectBecomeOne()
    {
        List<Reward> rewards =
        [
            new(ResourceObjectType.Item, 5, 3, 150), new(ResourceObjectType.HeroCard, 5, 1),
            new(ResourceObjectType.Item, 5, 3, 150),
        ];

        // Each reward is cut before adding, so two of 3 at 150 percent make 4 + 4 = 8 and not 9.
        // The hero card has the same id but another type and stays apart.
        Assert.Equal(
            [new(ResourceObjectType.Item, 5, 8), new(ResourceObjectType.HeroCard, 5, 1)],
            CompositeRewardFactory.CreateCompositeRewards(rewards));
    }

    [Fact]
    public void EachKindOfAmountHasAKeyOfItsOwnForItsType()
    {
        // Both keys are present here, and a drop goes by rewardType.
        Assert.Equal(ResourceObjectType.HeroCard, DataJson.Read<DropReward>("{'rewardType':1,'objectType':2}").Type);
        Assert.Equal(ResourceObjectType.Item, DataJson.Read<Currency>("{'objectType':2}").Type);
        Assert.Equal(ResourceObjectType.Stamina, DataJson.Read<Currency>("{'currencyType':4}").Type);
        Assert.Contains("\"rewardType\":1", DataJson.Write(new Reward(ResourceObjectType.HeroCard, 5, 1)));
    }
}
