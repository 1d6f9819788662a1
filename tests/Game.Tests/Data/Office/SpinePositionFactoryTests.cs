/*
 * Draws positions for 500 rooms from one seeded random source and checks the rules that hold for
 * any draw. Each room has its own factory, since a factory remembers which places it has given
 * out.
 */
using System.Numerics;
using Quillfen.Game.Office.Spine;
using Xunit;
using PositionType = Quillfen.Game.Office.Spine.PositionType;

namespace Quillfen.Tests.Data;

public sealed class SpinePositionFactoryTests : PlayTest
{
    [Fact]
    public void EachOfTheStaffHasAQuarterAndNobodyStandsOnAnotherOrOnTheCushions()
    {
        Chance.Source = new Random(1);
        try
        {
            for (var room = 0; room < 500; room++)
            {
                var factory = new SpinePositionFactory();
                // ToList draws the points once; a lazy query would take new ones at each
                // enumeration.
                var points = Enumerable.Range(0, 4).Select(_ => factory.TakePoint(PositionType.Random)).ToList();
                Assert.Equal(4, points.DistinctBy(point => (point.X > 0, point.Y > 0)).Count());
                Assert.DoesNotContain(points, point => point is { X: < -0.6f, Y: > 1.5f });

                points.Add(factory.TakePoint(PositionType.FixedGuest));
                var gaps = points.SelectMany((one, index) => points.Skip(index + 1).Select(other => Vector2.Abs(one - other)));
                // Two points may be close on one axis, but not on both.
                Assert.DoesNotContain(gaps, gap => gap is { X: < 0.8f, Y: < 1 });
            }
        }
        finally
        {
            Chance.Source = Random.Shared;
        }
    }
}
