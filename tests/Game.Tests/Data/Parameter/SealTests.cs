/*
 * Checks how HeroCardSealModifier turns the rows of SealEffectMaster into attack, HP and view
 * costs. A row's effect is either a percentage of the base value or a fixed amount on top of it.
 */
using Quillfen.Game.Data.Parameter;
using Xunit;

namespace Quillfen.Tests.Data.Parameter;

public class SealTests
{
    /// <summary>
    /// xUnit builds a new instance for each test, so the table is filled again before each one.
    /// </summary>
    public SealTests() => SealEffectMaster.Load("""
        [{"sealLevel": 0, "sealEffectJson": {}},
         {"sealLevel": 1, "sealEffectJson": {
            "atk": {"isPercent": true, "value": 110}, "hp": {"isPercent": false, "value": 500},
            "useView": {"isPercent": true, "value": 90}}},
         {"sealLevel": 2, "sealEffectJson": {"useView": {"isPercent": true, "value": 33.33}}}]
        """);

    [Fact]
    public void ASealLevelRaisesAttackAndHpAndLowersTheCostOfHeroSkills()
    {
        // 110 percent of 1000 is 1100, and the added part is the difference, 100.
        Assert.Equal((1100, 100), (
            HeroCardSealModifier.GetModifiedAttack(1, 1000), HeroCardSealModifier.GetSealAddAttack(1, 1000)));
        Assert.Equal((3500, 500), (
            HeroCardSealModifier.GetModifiedHp(1, 3000), HeroCardSealModifier.GetSealAddHp(1, 3000)));
        Assert.Equal((27, 30), (
            HeroCardSealModifier.GetModifiedView(1, 30, true), HeroCardSealModifier.GetModifiedView(1, 30, false)));
    }

    /// <summary>
    /// The rate is 100 minus the useView percentage, so 33.33 gives 66.67. A level without that
    /// effect, or without a row, gives 0.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 10)]
    [InlineData(2, 66.67)]
    [InlineData(99, 0)]
    public void TheReductionOfViewCostsIsToldInPercent(int sealLevel, double rate) =>
        Assert.Equal(rate, HeroCardSealModifier.GetSealSkillViewChangeRate(sealLevel));

    /// <summary>
    /// A failed load must not leave half a table behind: level 5 is absent and level 1 from the
    /// constructor is still found.
    /// </summary>
    [Fact]
    public void ALevelNamedTwiceLeavesTheTableAsItWas()
    {
        Assert.Throws<ArgumentException>(() => SealEffectMaster.Load("[{'sealLevel':5},{'sealLevel':5}]"));

        Assert.Null(SealEffectMaster.Find(5));
        Assert.NotNull(SealEffectMaster.Find(1));
    }
}
