/*
 * Checks how XML text becomes a template and how that template makes scene objects: filling
 * component properties, expanding named pieces, placing elements and reporting faults with file
 * and line. The tests pass their text to Read, which gives Template.Read a lookup into the shared
 * Pieces table, and then call Create or FindFaults and inspect the outcome. The nested components
 * are what the texts name in their class attributes, so the constructor has to register this
 * assembly before a template is read.
 */
using System.Numerics;
using System.Xml.Linq;
using Quillfen.Engine;
using Xunit;

namespace Quillfen.Tests;

public sealed class TemplateTests : EngineTest
{
    /// <summary>
    /// Pieces by the element name that calls them up. {width} and {title} take the user's
    /// attributes or else the defaults on the piece element, and the slot marks where the user's
    /// own children go.
    /// </summary>
    private static readonly Dictionary<string, string> Pieces = new()
    {
        ["frame"] = """
            <piece title="none" width="100">
              <group size="{width} 50" class="Titled" Title="{title}">
                <group id="Body" fill="4"><slot/></group>
              </group>
            </piece>
            """,
        ["bar"] = """
            <piece>
              <group>
                <group id="Area" class="Titled" Title="area of the bar"/>
                <group id="Inside" class="Titled" Title="inside"/>
                <group id="Other" class="Titled" Title="never taken by chance"/>
              </group>
            </piece>
            """,
    };

    /// <summary>
    /// xUnit builds a new instance for each test, so the registration is repeated and has to bear
    /// that.
    /// </summary>
    public TemplateTests() => ComponentClasses.Register(typeof(TemplateTests).Assembly);

    [Fact]
    public void FieldsAreFilledFromIdsAttributesAndInnerTemplates()
    {
        var made = Read("""
            <group class="Panel" Count="3">
              <group id="Area" class="Titled" Title="deep"/>
              <template id="Row"><group class="Titled" Title="row"/></template>
            </group>
            """).Create<Panel>();
        Assert.Equal(3, made.Count);
        Assert.Equal("deep", made.Area.Title);
        Assert.True(made.WasFilledWhenCreated);
        Assert.Equal("row", made.Row.Create<Titled>(made.Object).Title);
    }

    [Fact]
    public void EachInstanceHasItsOwnLists()
    {
        var template = Read("""<group class="Listing" Words="a|b" Numbers="1|2"/>""");
        var first = template.Create<Listing>();
        // Both changes reach into the first instance's collections. Were these shared, the second
        // instance would have no words and its numbers would begin with 9.
        first.Words.Clear();
        first.Numbers[0] = 9;

        var second = template.Create<Listing>();
        Assert.Equal(["a", "b"], second.Words);
        Assert.Equal([1, 2], second.Numbers);
    }

    [Fact]
    public void PiecesTakeParametersAndContentAndAreKnownByTheIdOfTheirUser()
    {
        var made = Read("""
            <group class="Panel" Count="1">
              <frame id="Area" title="from outside" at="10 20"><group id="Inner"/></frame>
              <template id="Row"><group/></template>
            </group>
            """).Create<Panel>();
        Assert.Equal("from outside", made.Area.Title);
        // Inner was written directly in the frame, but the slot stands in Body, so that is its
        // parent.
        Assert.Equal("Body", made.Object.FindChild("Inner")!.Parent!.Name);
        // The user gives no width, so the piece's default of 100 applies; the 50 is written in the
        // piece itself.
        Assert.Equal(new Vector2(100, 50), made.Area.Place.Extent);
    }

    [Fact]
    public void WhatStandsInAPieceMayBringInnerTemplates()
    {
        // Area and Row are content of the frame and pass through its slot, yet both still fill the
        // Panel outside it.
        var made = Read("""
            <frame class="Panel" Count="1">
              <group id="Area" class="Titled"/>
              <template id="Row"><group class="Titled" Title="row"/></template>
            </frame>
            """).Create<Panel>();
        Assert.Equal("row", made.Row.Create<Titled>(made.Object).Title);
    }

    [Fact]
    public void WhatMustBeFilledIsAlsoFoundInsidePiecesAndAnyOtherByItsPath()
    {
        // Area must be filled and is found by its id inside the bar. Other is optional and needs
        // the path, which goes from id to id.
        var made = Read("""
            <group class="Panel" Count="1" Other="Bar.Inside">
              <bar id="Bar"/>
              <template id="Row"><group/></template>
            </group>
            """).Create<Panel>();
        Assert.Equal("area of the bar", made.Area.Title);
        Assert.Equal("inside", made.Other!.Title);
        // Without a path Other stays null, although the bar holds a Titled with exactly that id.
        Assert.Null(Read("""
            <group class="Panel" Count="1"><bar/><template id="Row"><group/></template></group>
            """).Create<Panel>().Other);
        // Two bars offer two elements called Area. Neither is chosen, and the outcome is a single
        // fault.
        Assert.Contains("Area is not filled", Assert.Single(Read("""
            <group class="Panel" Count="1"><bar/><bar/><template id="Row"><group/></template></group>
            """).FindFaults()));
    }

    /// <summary>
    /// The element with the id Other has no Titled of its own, and the one on its child is not
    /// taken instead.
    /// </summary>
    [Fact]
    public void WhatLiesInAnElementIsNotTakenForIt() => Assert.Null(Read("""
        <group class="Panel" Count="1">
          <group id="Area" class="Titled"/><template id="Row"><group/></template>
          <group id="Other"><group class="Titled"/></group>
        </group>
        """).Create<Panel>().Other);

    [Theory]
    [InlineData("<group>\n<grup/></group>", "test.xml(2): there is no element or piece 'grup'")]
    [InlineData("<group nonsense='1'/>", "test.xml(1): <group> has no 'nonsense'")]
    [InlineData("<group>\n<panel look='papr'/></group>", "test.xml(2): the theme has no panel 'papr'")]
    [InlineData("<text color='pinkish'>a</text>", "test.xml(1): the theme has no colour 'pinkish'")]
    [InlineData("<group class='Nobody'/>", "there is no class 'Nobody'")]
    [InlineData("<group class='Panel' Area='Missing'/>", "Area names 'Missing'")]
    [InlineData("<group><group id='a'/><group id='a'/></group>", "the id 'a' stands twice")]
    [InlineData("<group>", "test.xml(1)")]
    public void FaultsNameFileAndLine(string text, string message) =>
        Assert.Contains(message, Assert.Throws<TemplateException>(() => Read(text)).Message);

    /// <summary>
    /// The faults come in the order in which Panel declares its properties; Other is optional and
    /// causes none.
    /// </summary>
    [Fact]
    public void UnfilledFieldsAreFound() => Assert.Equal(
        ["test.xml(1): Panel.Count is not filled", "test.xml(1): Panel.Area is not filled", "test.xml(1): Panel.Row is not filled"],
        Read("<group class='Panel'/>").FindFaults());

    [Fact]
    public void CornersAndEdgesPlaceFromWhereTheyName()
    {
        var made = Read("""
            <group size="200 100">
              <group id="corner" anchor="bottom right" at="10 20" size="30 40"/>
              <group id="filled" fill="1 2 3 4"/>
              <group id="placed" anchor="middle" position="5 6" size="30 40"/>
            </group>
            """).Create();
        // Offsets run from middle to middle with y upwards. The parent's corner is at (100, -50);
        // going 10 and 20 inwards gives (90, -30), and half of 30 by 40 further in is (75, -10).
        Assert.Equal(new Vector2(75, -10), made.FindChild("corner")!.Place.WorldPosition - made.Place.WorldPosition);
        var filled = made.FindChild("filled")!.Place;
        // The four numbers are left, top, right and bottom: 200 - 1 - 3 = 196 and 100 - 2 - 4 =
        // 94. Unequal margins shift the middle by (1 - 3) / 2 = -1 and (4 - 2) / 2 = 1.
        Assert.Equal(new Vector2(196, 94), filled.Extent);
        Assert.Equal(new Vector2(-1, 1), filled.WorldPosition - made.Place.WorldPosition);
        Assert.Equal(new Vector2(5, 6), made.FindChild("placed")!.Place.WorldPosition - made.Place.WorldPosition);
    }

    /// <summary>
    /// The range is the content's height less the 100 of the scroll: 80 + 10 + 80 - 100 = 70, two
    /// cells of 80 give 60, and a column with a fixed height of 300 gives 200.
    /// </summary>
    [Theory]
    [InlineData("<column spacing='10'>", "</column>", 70)]
    [InlineData("<grid cell='100 80' columns='1'>", "</grid>", 60)]
    [InlineData("<column size='100 300'>", "</column>", 200)]
    public void AScrollReachesToTheEndOfItsContent(string open, string close, float range)
    {
        var scroll = Read($"<scroll size='100'>{open}<group size='80'/><group size='80'/>{close}</scroll>").Create<ScrollArea>();
        Frame(2);
        Assert.Equal(new Vector2(0, range), scroll.Range);
    }

    [Fact]
    public void AMakingThatFailsLeavesNothingBehind()
    {
        var parent = new SceneObject("parent");
        // The outer group is sound and the inner one fails, so a half-made tree must not stay
        // under the parent.
        var template = Read("<group><group class='Choosy' Kind='2'/></group>");
        Assert.ThrowsAny<Exception>(() => template.Create(parent));
        Assert.Empty(parent.Children);
    }

    /// <summary>
    /// A null from the lookup means that there is no such piece, which is how 'grup' becomes a
    /// fault. Parsing on each request gives each use its own tree.
    /// </summary>
    private static Template Read(string text) => Template.Read(
        "test", text, "test.xml", name => Pieces.TryGetValue(name, out var piece) ? XElement.Parse(piece) : null);

    public sealed class Panel : Component
    {
        [Fill] public int Count { get; set; }
        [Fill] public Titled Area { get; set; } = null!;
        [Fill] public Template Row { get; set; } = null!;
        [Fill(Optional = true)] public Titled? Other { get; set; }

        public bool WasFilledWhenCreated { get; private set; }

        /// <summary>
        /// Records whether Area was already there at this call, since components may rely on filled
        /// properties from here on.
        /// </summary>
        protected override void OnCreated() => WasFilledWhenCreated = Area is not null;
    }

    public sealed class Listing : Component
    {
        public List<string> Words { get; set; } = [];

        public int[] Numbers { get; set; } = [];
    }

    public sealed class Choosy : Component
    {
        /// <summary>
        /// Throws for any value, so a template that sets Kind fails while it is being made.
        /// </summary>
        public int Kind { set => throw new ArgumentException($"There is no kind {value}"); }
    }

    public sealed class Titled : Component
    {
        public string Title { get; set; } = "";
    }
}
