/*
 * Checks the drawing code from shapes to whole characters: how SVG elements are read, whether a
 * face patch laid over a standing figure equals that figure drawn directly, and whether battle
 * models stand right and know their motions. The figures come from real recipes through one shared
 * Kit, and pictures are compared by pixel counts and bounds with some tolerance, not byte by byte.
 */
using System.Xml.Linq;
using Quillfen.Engine.Skeletons;
using Quillfen.Game.Battle;
using Quillfen.Packing;
using Quillfen.Packing.Characters;
using Quillfen.Packing.Drawing;
using SkiaSharp;
using Xunit;

namespace Quillfen.Tests;

public sealed class DrawingTests
{
    private static readonly Kit Kit = new(Sources.Find(AppContext.BaseDirectory));

    /// <summary>
    /// A shape without a stroke has line width -1. The group's scale(2) reaches size and stroke
    /// alike: 10 x 20 becomes 20 x 40 and 3 becomes 6. The polyline's width is 0 because the bounds
    /// leave out the stroke.
    /// </summary>
    [Theory]
    [InlineData("<rect x='0' y='0' width='10' height='20' class='accent'/>", Role.Form, "accent", -1, 10, 20)]
    [InlineData("<g class='leaf' transform='scale(2)'><rect width='10' height='20' class='on' stroke-width='3'/></g>", Role.On,
        "leaf", 6, 20, 40)]
    [InlineData("<rect width='4' height='4' class='flat' fill='#ff0000'/>", Role.Flat, "#ff0000", -1, 4, 4)]
    [InlineData("<polyline points='0,0 0,30' fill='none' stroke='#102030' stroke-width='4'/>", Role.Line, "#102030", 4, 0, 30)]
    public void ShapesKeepTheirRoleColourAndSize(string svg, Role role, string colour, float line, float width, float height)
    {
        var shape = Assert.Single(SvgShapes.Read(XElement.Parse($"<g>{svg}</g>")));
        Assert.Equal((role, colour, line), (shape.Role, shape.Colour, shape.Width));
        Assert.Equal((width, height), (shape.Path.TightBounds.Width, shape.Path.TightBounds.Height));
    }

    [Fact]
    public void AnotherFaceLaidOverTheFigureIsTheFigureWithThatFace()
    {
        var standing = new StandingFigure(Kit, Kit.Recipe("hisaka-honori"));
        using var calm = standing.Draw();
        using var angry = standing.Draw("angry");
        // Value throws if there is no change to draw, which fails the test here.
        var (patch, at) = standing.Change(calm, "angry")!.Value;
        using var both = Images.Draw(calm.Width, calm.Height, c =>
        {
            c.DrawImage(calm, 0, 0, SKSamplingOptions.Default);
            c.DrawImage(patch, at.X, at.Y, SKSamplingOptions.Default);
        });

        // Single pixels on an edge may come out a shade different.
        Assert.InRange(Different(angry, both), 0, 8);
        // Without this lower bound, two equal faces would pass the check above and prove nothing.
        Assert.InRange(Different(angry, calm), 500, 20000);
        // The patch may cover at most a tenth of the figure's area.
        Assert.InRange(patch.Width * patch.Height, 100, calm.Width * calm.Height / 10);
    }

    [Theory]
    [InlineData("hisaka-honori")]
    [InlineData("yajiuma")]
    [InlineData("chuhachi")]
    public void ABattleModelStandsOnTheGroundAndFitsItsPictures(string id)
    {
        const float zoom = 0.1f;
        var (atlas, sheet) = ModelPacker.Pack(Kit, Kit.Recipe(id));
        var puppet = new Puppet(atlas, PuppetSheet.Read(sheet.Write()));
        using var idle = Images.Draw(400, 400, c =>
        {
            // Puts the model's origin at (200, 300), so the lowest visible pixel must lie near row
            // 300. At zoom 0.1 the allowed height of 40 to 260 pixels stands for 400 to 2600 model
            // units.
            c.Translate(200, 300);
            c.Scale(zoom);
            puppet.Draw(c, "Idle", 0.5f);
        });
        var box = Images.Bounds(idle, 60);
        Assert.InRange(box.Bottom, 292, 310);
        Assert.InRange(box.Height, 40, 260);
        Assert.All(sheet.Pieces,
            p => Assert.True(p.Rect[0] >= 0 && p.Rect[0] + p.Rect[2] <= atlas.Width && p.Rect[1] + p.Rect[3] <= atlas.Height));
    }

    [Fact]
    public void EveryBattleModelKnowsWhatTheBattleAsksFor()
    {
        var asked = Enum.GetNames<AnimationPattern>();
        // Lists id and motion for each gap, so a failure names what is missing. Motions beyond
        // those asked for are allowed.
        Assert.Empty(Kit.Ids.SelectMany(id => asked.Except(Kit.Motions(Kit.Recipe(id)).Keys).Select(m => $"{id} {m}")));
    }

    private static int Different(SKImage one, SKImage other)
    {
        using SKBitmap a = SKBitmap.FromImage(one), b = SKBitmap.FromImage(other);
        // Pixels are paired by position, so both pictures need the same size. A red of 100 against
        // 112 still counts as equal, against 113 as different.
        return a.Pixels.Zip(b.Pixels)
            .Count(p => Math.Abs(p.First.Red - p.Second.Red) > 12 || Math.Abs(p.First.Alpha - p.Second.Alpha) > 12);
    }
}
