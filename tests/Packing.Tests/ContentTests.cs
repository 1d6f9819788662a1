/*
 * Runs the packing jobs over the real content once and checks the results against what the game
 * looks up: addresses, face positions, banner titles, skill names, font weights and download size.
 * xUnit builds Packed before the first test and hands the same instance to the tests, so they
 * share its Sources, Data and Made. Wanted and Voices list the addresses that a character must
 * have, and FindFace measures a face from the sheet in its job's folder. The position tests fill
 * the static CardPositionMaster before they look anything up in it.
 */
using Newtonsoft.Json.Linq;
using Quillfen.Game.Data;
using Quillfen.Packing;
using Quillfen.Packing.Characters;
using Quillfen.Packing.Checks;
using Quillfen.Packing.Jobs;
using Quillfen.Packing.Places;
using Quillfen.Packing.Tables;
using SkiaSharp;
using Xunit;

namespace Quillfen.Tests;

/// <summary>The whole content as the game asks for it. The first run draws and plays everything.</summary>
public sealed class ContentTests(ContentTests.Packed packed) : IClassFixture<ContentTests.Packed>
{
    /// <summary>
    /// In bytes. InRange includes both ends, so exactly 60,000,000 still passes.
    /// </summary>
    private const long Download = 60_000_000;

    public sealed class Packed
    {
        /// <summary>
        /// The property initialisers have run by now, so Sources and Data are ready. The order
        /// matters: the jobs are listed, then run, and only then can the positions be taken from
        /// what was made.
        /// </summary>
        public Packed()
        {
            Jobs = PackCommand.Jobs(Sources, Data);
            Made = new JobRunner(Path.Combine(Sources.Made, "packing")).Run(Jobs);
            Data.Positions.AddAll(Made);
        }

        public Sources Sources { get; } = Quillfen.Packing.Sources.Find(AppContext.BaseDirectory);
        /// <summary>
        /// An initialiser cannot read another instance property, so the sources are found a second
        /// time here.
        /// </summary>
        public GameData Data { get; } = GameData.Build(Quillfen.Packing.Sources.Find(AppContext.BaseDirectory));
        public IReadOnlyList<Job> Jobs { get; }
        public IReadOnlyList<Made> Made { get; }
    }

    private HashSet<string> Addresses => [.. packed.Made.SelectMany(m => m.Assets.Select(a => a.Address))];

    /// <summary>
    /// The delegate hands over the fixture's results, so the check does not have to run the jobs
    /// again.
    /// </summary>
    [Fact]
    public void NothingInTheContentIsBroken() =>
        Assert.Empty(ContentCheck.Run(packed.Sources, _ => packed.Made));

    [Fact]
    public void EveryCharacterHasItsPicturesAndVoices()
    {
        var kit = new Kit(packed.Sources);
        // Wanted gives no voices for a player's recipe, so those of player1 to player5 are added
        // here.
        var wanted = kit.Ids.SelectMany(id => Wanted(CharacterJobs.ResourceName(id), kit.Recipe(id)))
            .Concat(Enumerable.Range(1, 5).SelectMany(voice => Voices($"player{voice}")));
        // Asserting on the difference, not on a yes or no, makes a failure list the missing
        // addresses.
        Assert.Empty(wanted.Except(Addresses));
    }

    /// <param name="lowest">Pixels above the middle of the figure's frame.</param>
    [Theory]
    [InlineData(DisplayType.Home, 100, 320, 180)]
    [InlineData(DisplayType.PowerUp, -40, 40, 45)]
    [InlineData(DisplayType.BattleStatus, 160, 220, 45)]
    [InlineData(DisplayType.CharacterDetail, -90, -30, 45)]
    public void WhateverAHeroWearsItsFaceIsInView(DisplayType screen, int lowest, int highest, int aside)
    {
        CardPositionMaster.Load(packed.Data.Tables["CardPositionMaster"].ToString());
        // Cards can share a stock and a name, so Distinct comes before the pairs are multiplied:
        // one hero gives 2 visuals x 2 skins = 4 figures.
        var figures = packed.Data.Tables["CardMaster"].SelectTokens("$.*")
            .Select(card => (Stock: (int)card["stockId"]!, Name: (string)card["resourceName"]!)).Distinct()
            .SelectMany(hero => new[] { VisualType.Stand, VisualType.Still }, (hero, visual) => (hero, visual))
            .SelectMany(_ => new[] { 0, 2 }, (figure, skin) => (figure.hero, figure.visual, skin)).ToList();
        // Assert.All passes on an empty list, so a path that matches nothing has to fail here.
        Assert.NotEmpty(figures);
        Assert.All(figures, figure =>
        {
            var (hero, visual, skin) = figure;
            var spot = CardPositionMaster.FindPositionInfo(hero.Stock, CardType.Hero, skin, visual, screen)!;
            var face = FindFace(ResourceAddressBuilder.GetFigureFilename(hero.Name, ResourceCardType.Hero, visual, null, skin));
            // The face is measured downwards from the middle of the frame but the spot upwards,
            // hence the minus. With Y 50, scale 0.5 and a face at -400, the result is 50 + 200 =
            // 250, which is in view for Home (100 to 320).
            Assert.InRange(spot.Y - (spot.Scale * face.MidY), lowest, highest);
            Assert.InRange(spot.X + (spot.Scale * face.MidX), -aside, aside);
        });
    }

    /// <summary>Where the reception's choice shows a sidekick, the bar with its name begins this far below the middle of the frame.</summary>
    [Fact]
    public void ASidekicksFaceIsSeenAboveItsName()
    {
        const int Bar = -218;
        CardPositionMaster.Load(packed.Data.Tables["CardPositionMaster"].ToString());
        var sidekicks = packed.Data.Tables["SidekickMaster"].SelectTokens("$.*")
            .Select(card => (Stock: (int)card["stockId"]!, Name: (string)card["resourceName"]!)).Distinct()
            .Where(one => one.Stock != PlayerCharacter.CharacterId).ToList();
        Assert.NotEmpty(sidekicks);
        Assert.All(sidekicks, one =>
        {
            var spot = CardPositionMaster.FindPositionInfo(one.Stock, CardType.Sidekick, 0, VisualType.Stand, DisplayType.CharacterDetail)!;
            var face = FindFace(ResourceAddressBuilder.GetFigureFilename(one.Name, ResourceCardType.Sidekick, VisualType.Stand, null, 0));
            // The lower edge counts here, not the middle of the face: it may come down to the bar
            // at -218 but must not lie above the middle of the frame.
            Assert.InRange(spot.Y - (spot.Scale * face.Bottom), Bar, 0);
        });
    }

    [Theory]
    [InlineData("ChapterMaster", "*", "selectBannerAddress", "chapterName", "subName")]
    [InlineData("ShopMaster", "stores.*", "storeBanner", "storeName")]
    [InlineData("gacha", "*.record", "gachaBanner", "gachaName")]
    public void BannersSayWhatTheGameCallsThem(string table, string path, string banner, params string[] names)
    {
        // A duplicate address throws here, and a banner that is missing from the list throws at
        // the lookup below; both fail the test.
        var titles = packed.Sources.Read<Banner[]>("banners/list.json")
            .ToDictionary(one => one.Address, one => one.Title);
        // A table that the client does not have is looked up in the server's data instead.
        var rows = (packed.Data.Tables.GetValueOrDefault(table) ?? packed.Data.Server[table]).SelectTokens(path).ToList();
        Assert.NotEmpty(rows);
        // One matching name is enough. A title "A\nB" fits the name "AB" or "A・B".
        Assert.All(rows, row =>
            Assert.Contains(names.Select(name => (string)row[name]!), name => IsTitle(titles[(string)row[banner]!], name)));

        // A line's end can stand for the name's dot.
        static bool IsTitle(string title, string name) => title.Replace("\n", "") == name || title.Replace("\n", "・") == name;
    }

    [Fact]
    public void ASkillTreeRenamesOnlyTheSkillsThatItChanges()
    {
        var skills = packed.Data.Tables["SkillMaster"];
        // Groups a card's skills by learn number and orders them by upgrade step, so pair[0] is
        // the skill before the upgrade and pair[1] the one after. A group with a single step would
        // throw at pair[1].
        var pairs = packed.Data.Tables["CardMaster"].SelectTokens("$.*").Where(card => (bool)card["hasSkillUpgrade"]!)
            .SelectMany(card => card["skillProvider"]!["activeSkills"]!.GroupBy(entry => (int)entry["skillLearnNo"]!))
            .Select(steps => steps.OrderBy(entry => (int)entry["skillUpgrade"]!).Select(entry => skills[(string)entry["skillId"]!]!).ToList())
            .ToList();
        Assert.NotEmpty(pairs);
        // Comparing the two answers checks both directions: a skill that does the same must keep
        // its name, and one that does something else must get another.
        Assert.All(pairs, pair => Assert.Equal(Deed(pair[0]) == Deed(pair[1]),
            (string?)pair[0]["skillName"] == (string?)pair[1]["skillName"]));

        static string Deed(JToken skill) => $"{skill["useView"]} {skill["description"]}";
    }

    [Fact]
    public void TheFontShipsInEveryWeight()
    {
        // The files are ordered by name and the weights are compared in that order, so the file
        // names must sort from light to heavy.
        var fonts = Directory.GetFiles(packed.Made.First(m => m.Job == "fonts").Folder, "*.otf").Order()
            .Select(file => SKTypeface.FromFile(file));
        // A font without the glyph counts as weight 0, so it fails even if its weight is right.
        Assert.Equal([500, 800, 900], fonts.Select(font => new SKFont(font).ContainsGlyph('あ') ? font.FontWeight : 0));
    }

    [Fact]
    public void TheDownloadStaysSmall()
    {
        // The jobs' own folders weigh more: they hold loose pictures that the bundles pack into atlases.
        var delivery = new DirectoryInfo(Path.Combine(packed.Sources.Made, "content", "delivery"));
        // Measures what is on disk: a missing folder throws, and an empty one fails the lower
        // bound of 1.
        Assert.InRange(delivery.EnumerateFiles("*", SearchOption.AllDirectories).Sum(file => file.Length), 1, Download);
    }

    /// <summary>Where a figure changes with its expression, from the middle of its 640 x 960.</summary>
    private SKRect FindFace(string address)
    {
        // First throws if no job made the address, so a missing figure fails the test that asked
        // for it.
        var made = packed.Made.First(made => made.Assets.Any(asset => asset.Address == address));
        var sheet = JObject.Parse(File.ReadAllText(Path.Combine(made.Folder, address + ".json")));
        var pixels = (float)sheet["pixels"]!;
        // The second entry of each pattern is the piece that changes: "at" gives its place, and
        // the last two numbers of "src" its width and height. The union covers the pieces of all
        // patterns, so the face holds whichever expression is shown.
        var face = sheet.SelectTokens("patterns.*[1]").Select(piece => SKRect.Create(
            (float)piece["at"]![0]!, (float)piece["at"]![1]!, (float)piece["src"]![2]!, (float)piece["src"]![3]!)).Aggregate(SKRect.Union);
        // Divides by the sheet's pixels per unit, then moves the origin to the middle. With pixels
        // 2, the point (640, 560) becomes (0, -200), 200 above the middle.
        return SKMatrix.CreateScaleTranslation(1 / pixels, 1 / pixels, -320, -480).MapRect(face);
    }

    private static IEnumerable<string> Wanted(string name, FigureRecipe recipe)
    {
        var card = recipe.Companion != "" || recipe.Player ? ResourceCardType.Sidekick : ResourceCardType.Hero;
        var visuals = recipe.Player || recipe.Opponent != "" ? [VisualType.Stand] : new[] { VisualType.Stand, VisualType.Still };
        // Town is asked before Boss, so a recipe with both needs three skins.
        int[] skins = recipe.Town != null ? [0, 1, 2] : recipe.Boss ? [0, 1] : [0];
        // Two addresses, icon and figure, for each visual and skin: a recipe with a town and both
        // visuals needs 2 x 3 x 2 = 12 pictures.
        var pictures = from visual in visuals
                       from skin in skins
                       from address in new[]
                       {
                           ResourceAddressBuilder.GetIconFilename(name, card, visual, skin),
                           ResourceAddressBuilder.GetFigureFilename(name, card, visual, null, skin),
                       }
                       select address;
        string[] model = [ResourceAddressBuilder.GetSpineFilename(name)];
        return pictures.Concat(model).Concat(recipe.Opponent == "" && !recipe.Player ? Voices(name) : []);
    }

    /// <summary>
    /// Read from the enum, so a new kind of voice is at once required of every name passed in.
    /// </summary>
    private static IEnumerable<string> Voices(string name) =>
        Enum.GetValues<VoiceKind>().Where(k => k != VoiceKind.None).Select(k => ResourceAddressBuilder.GetVoiceFilename(name, k));
}
