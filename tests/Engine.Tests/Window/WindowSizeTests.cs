/*
 * Checks WindowSize.For: 507 by 900 times the scale where that fits, otherwise the same shape
 * within nine tenths of the screen, such as 691 of 768.
 */
using System.Numerics;
using Quillfen.Engine;
using Xunit;

namespace Quillfen.Tests;

public sealed class WindowSizeTests
{
    [Theory]
    [InlineData(1920, 1040, 1, 507, 900)]
    [InlineData(1366, 768, 1, 389, 691)]
    [InlineData(3840, 2160, 2, 1014, 1800)]
    [InlineData(600, 1920, 1, 507, 900)]
    [InlineData(1080, 1920, 2, 972, 1725)]
    public void ItOpensInItsUsualSizeUnlessTheScreenIsSmaller(float width, float height, float scale, int wide, int high) =>
        Assert.Equal((wide, high), WindowSize.For(new Vector2(width, height), scale));
}
