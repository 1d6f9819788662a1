/*
 * Checks how total experience is turned into a level, the rest missing to the next level, and the
 * surplus above a rarity's cap. Heroes, sidekicks and weapons have separate tables, which the
 * constructor fills with the same three levels before each test. The level calculation agrees for
 * all three, but the search for a matching record treats the boundaries differently for heroes and
 * weapons.
 */
using Xunit;

namespace Quillfen.Tests.Data.Cards;

public class ExpTests
{
    private const string First = """{"level": 1, "totalExp": 0, "nextExp": 100}""";
    private const string Second = """{"level": 2, "totalExp": 100, "nextExp": 150}""";
    private const string Third = """{"level": 3, "totalExp": 250, "nextExp": 0}""";

    public ExpTests()
    {
        // Not in the order of the levels: the tables sort them.
        HeroCardExpMaster.Load($$"""{"3": {{Third}}, "1": {{First}}, "2": {{Second}}}""");
        SidekickCardExpMaster.Load($$"""{"3": {{Third}}, "1": {{First}}, "2": {{Second}}}""");
        ParallelWeaponExpMaster.Load($"[{Third}, {First}, {Second}]");
    }

    /// <summary>
    /// The rest is totalExp + nextExp - total: at 100 it is 100 + 150 - 100 = 150. Beyond the last
    /// level the level stays at 3 and the rest turns negative, 250 + 0 - 300 = -50.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 100)]
    [InlineData(99, 1, 1)]
    [InlineData(100, 2, 150)]
    [InlineData(250, 3, 0)]
    [InlineData(300, 3, -50)]
    public void ATotalReachesALevelAndLeavesARestToTheNext(int total, int level, int missing)
    {
        var expected = new LevelCondition(level, missing);

        Assert.Equal(expected, HeroCardExpMaster.CalculateLevelCondition(total));
        Assert.Equal(expected, SidekickCardExpMaster.CalculateLevelCondition(total));
        Assert.Equal(expected, ParallelWeaponExpMaster.CalculateLevelCondition(total));
    }

    [Fact]
    public void TheBeginningOfALevelBelongsToItForHeroesAndNotForWeapons()
    {
        // At exactly 100, where level 2 starts, the hero search gives level 2 and the weapon
        // search still level 1. For the same reason a weapon total of 0 matches no record, so this
        // search can't replace the level calculation.
        Assert.Equal(2, HeroCardExpMaster.SearchHitMaster(100)?.Level);
        Assert.Equal(1, ParallelWeaponExpMaster.SearchHitMaster(100)?.Level);
        Assert.Null(HeroCardExpMaster.SearchHitMaster(-1));
        Assert.Null(ParallelWeaponExpMaster.SearchHitMaster(0));
    }

    [Fact]
    public void TheLevelsFollowATableThatIsLoadedAgain()
    {
        // Reading the maximum before the reload makes sure that a value kept from the old table
        // would be noticed.
        Assert.Equal(3, ParallelWeaponExpMaster.MaxLevel);

        ParallelWeaponExpMaster.Load($"[{First}]");

        Assert.Equal(1, ParallelWeaponExpMaster.MaxLevel);
        Assert.Equal(1, ParallelWeaponExpMaster.CalculateLevelCondition(300).ReachLevel);
    }

    /// <summary>
    /// The card already has 200. With 2300 more it stands at 2500, which is 500 above the 2000
    /// where level 20 begins, the cap for rarity 2. With 50 more it stays below. For rarity 7 the
    /// same 2500 leaves no surplus.
    /// </summary>
    [Theory]
    [InlineData(2, 50, 0)]
    [InlineData(2, 2300, 500)]
    [InlineData(7, 2300, 0)]
    public void WhatGoesBeyondTheLevelCapOfTheRarityOverflows(int rarity, int exp, int overflow)
    {
        HeroCardExpMaster.Load("""
            {"1": {"level": 1, "totalExp": 0, "nextExp": 2000}, "20": {"level": 20, "totalExp": 2000, "nextExp": 1000},
             "30": {"level": 30, "totalExp": 3000, "nextExp": 0}}
            """);
        CardMaster.Load($$"""{"1": {"heroCardId": 1, "rarity": {{rarity}} } }""");

        Assert.Equal(overflow, HeroCardExpMaster.GetOverflowExp(new UserHeroCard { CardId = 1, TotalExp = 200 }, exp));
    }
}
