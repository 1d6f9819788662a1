/*
 * Checks three helpers without a game host: flooring with a tolerance, alias names of enum
 * members, and weighted random choice. The last one replaces the shared random source by a
 * scripted one and has to put it back.
 */
using Xunit;

namespace Quillfen.Tests.Framework;

public class UtilityTests
{
    private enum Pose
    {
        [AliasName("01")] Stand,
        Still,
    }

    /// <summary>
    /// 2.9995 is close enough to 3 to count as 3, while 2.998 is not. Negative values go down, not
    /// towards zero.
    /// </summary>
    [Theory]
    [InlineData(2.9995f, 3)]
    [InlineData(2.998f, 2)]
    [InlineData(-0.5f, -1)]
    public void FloorsWithTolerance(float value, int expected) =>
        Assert.Equal(expected, MathUtility.FloorToIntWithTolerance(value));

    [Fact]
    public void AnAliasIsFoundOrRefused()
    {
        Assert.Equal("01", Pose.Stand.ToAliasName());
        Assert.Throws<ArgumentException>(() => Pose.Still.ToAliasName());
    }

    [Fact]
    public void WeightsDecideHowOftenAnElementIsDrawn()
    {
        string[] list = ["seldom", "never", "often"];
        var draws = new Draws(1, 2, 4);
        Chance.Source = draws;
        try
        {
            // The weights add up to 4, with running sums 1, 1 and 4. A draw of 1 gives "seldom",
            // and 2 and 4 give "often".
            Assert.Equal(["seldom", "often", "often"], draws.Each(() => list.GetRandom([1, 0, 3])));
        }
        finally
        {
            Chance.Source = Random.Shared;
        }
    }

    private sealed class Draws(params int[] numbers) : Random
    {
        private readonly Queue<int> _rest = new(numbers);

        public override int Next(int from, int to)
        {
            var number = _rest.Dequeue();
            // Fails when a scripted number lies outside the range asked for, so a draw of 4 needs
            // an upper bound above 4.
            Assert.InRange(number, from, to - 1);
            return number;
        }

        public List<T> Each<T>(Func<T> draw) => numbers.Select(_ => draw()).ToList();
    }
}
