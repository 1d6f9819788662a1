/*
 * Checks how card stats are interpolated between growth points and how weapon attack follows from
 * level. Both end in integers without their fraction, so the expected values depend on
 * single-precision rounding.
 */
using Xunit;

namespace Quillfen.Tests.Data.Cards;

public class CardGrowthTests
{
    private static readonly List<CardParameter> Growths =
        [new(7, 0, 0, 0, 1), new(852, 0, 0, 0, 20), new(1000, 0, 0, 0, 30)];

    /// <summary>
    /// Level 10 gives 7 + 845 * 9 / 19 = 407.26, cut to 407. Level 20 gives 851 although its point
    /// holds 852, as the sum ends just below it.
    /// </summary>
    [Theory]
    [InlineData(1, 7)]
    [InlineData(10, 407)]
    [InlineData(20, 851)]
    [InlineData(30, 1000)]
    public void StatsGrowBetweenThePointsInSinglePrecision(int level, int hp) =>
        Assert.Equal(hp, CardGrowthCalculator.CalculateParameter(Growths, level)!.HP);

    [Fact]
    public void ThereAreNoStatsOutsideThePoints()
    {
        Assert.Null(CardGrowthCalculator.CalculateParameter(Growths, 31));
        Assert.Null(CardGrowthCalculator.CalculateParameter(Growths, 0));
        // One point spans no range, so even its own level yields null.
        Assert.Null(CardGrowthCalculator.CalculateParameter([new(7, 0, 0, 0, 1)], 1));
    }

    /// <summary>
    /// The level difference 3 - 3 is the divisor, so the result is infinite before its conversion
    /// to an integer.
    /// </summary>
    [Fact]
    public void TwoPointsAtOneLevelGiveTheSmallestInteger() =>
        Assert.Equal(int.MinValue, CardGrowthCalculator.Lerp(1, 5, 3, 3, 4));

    /// <summary>
    /// 2.5 * 3 = 7.5 is cut to 7, while the largest float times 100 overflows to infinity.
    /// </summary>
    [Theory]
    [InlineData(2.5, 3, 7)]
    [InlineData(0.29, 100, 29)]
    [InlineData(float.MaxValue, 100, int.MinValue)]
    public void AWeaponGivesItsBaseForEachLevel(float attackBase, int level, int attack)
    {
        ParallelWeaponFormMaster.Load(new JArray(new JObject
        {
            ["parallelWeaponFormId"] = 2,
            ["atkBase"] = attackBase,
        }).ToString());
        var weapon = new UserParallelWeapon { Form = ParallelWeaponForm.Physical, Level = level };

        Assert.Equal((attack, 0), (weapon.Attack, weapon.Hp));
        Assert.Equal(0, new UserParallelWeapon { Form = ParallelWeaponForm.Guard, Level = level }.Attack);
    }
}
