/*
 * Checks that rows of running lights made at different times always light the same bulb, so the
 * position cannot depend on when a row was created.
 */
using Xunit;

namespace Quillfen.Tests;

public sealed class RunningLightsTests : GameTest
{
    /// <summary>Where one sign of waiting covers another, the lights go on as if they were the same.</summary>
    [Theory]
    [InlineData(0.05)]
    [InlineData(0.5)]
    public void RowsThatAppearOneAfterTheOtherAreInStep(double pause)
    {
        var first = Make();
        Driver.Seconds(pause);
        var second = Make();
        var seen = new HashSet<int>();
        for (var i = 0; i < 90; i++)
        {
            seen.Add(Lit(first));
            Assert.Equal(Lit(first), Lit(second));
            Driver.Frames();
        }

        // Guards against lights that agree only because they stand still or are all off, as
        // FindIndex would then give -1.
        Assert.Equal([0, 1, 2], seen.Order());
    }

    private static RunningLights Make() => Template.Read("lights", """
        <row class="RunningLights" Bulbs="A B C"><panel id="A"/><panel id="B"/><panel id="C"/></row>
        """, "lights.xml", _ => null).Create<RunningLights>();

    private static int Lit(RunningLights lights) => lights.Bulbs.FindIndex(bulb => bulb.Look == lights.Lit);
}
