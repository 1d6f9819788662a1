/*
 * Packs small made-up jobs and tables into a temporary folder and checks what Delivery leaves
 * there for client and server. Deliver runs jobs and publishes their bundles, WriteTables writes
 * tables but leaves publishing to the test, and Line reads a bundle's entry back from the asset
 * list. xUnit makes a new instance for each test, so each has its own root, while deliveries
 * within one test build on each other there.
 */
using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json.Linq;
using Quillfen.Engine;
using Quillfen.Packing;
using Quillfen.Packing.Bundles;
using Quillfen.Packing.Drawing;
using Quillfen.Packing.Jobs;
using SkiaSharp;
using Xunit;

namespace Quillfen.Tests;

public sealed class DeliveryTests : IDisposable
{
    private readonly DirectoryInfo _root = Directory.CreateTempSubdirectory();

    /// <summary>
    /// Lays out what the tests need under the root. The master version 7 becomes the last folder in
    /// Tables, and the Bundles folder must exist because a test writes a source file into it.
    /// </summary>
    public DeliveryTests()
    {
        Directory.CreateDirectory(Path.Combine(_root.FullName, "content"));
        Directory.CreateDirectory(Path.Combine(_root.FullName, "src", "Packing", "Bundles"));
        File.WriteAllText(Path.Combine(_root.FullName, "content", "versions.json"), """{ "master": 7, "term": "2026-01-01 00:00:00" }""");
    }

    public void Dispose() => _root.Delete(true);

    private string Delivered => Path.Combine(_root.FullName, ".build", "content", "delivery");

    [Fact]
    public void EverySpriteIsFoundInItsAtlas()
    {
        SKColor[] colors = [SKColors.Red, SKColors.Lime, SKColors.Blue, SKColors.Gold];
        Deliver(new Job("pictures", "look", bench =>
        {
            for (int i = 0; i < colors.Length; i++)
            {
                // The widths are 700, 790, 880 and 970. Side by side they would take 3340 pixels,
                // over the 2048 checked below, so they have to be stacked or spread over several
                // atlases.
                using var picture = Images.Draw(700 + i * 90, 900, c => c.Clear(colors[i]));
                bench.AddSprite($"picture_{i}", picture, "all.png", 2);
            }

            bench.AddAlias("first", "picture_0");
        }));

        using var bundle = AssetBundle.Open(Path.Combine(Delivered, Line("look").File));
        var assets = bundle.Index.Assets.ToDictionary(asset => asset.Address);
        for (int i = 0; i < colors.Length; i++)
        {
            Check(assets[$"picture_{i}"], colors[i], 700 + i * 90);
        }

        // The alias must lead to the same picture as picture_0: red and 700 wide.
        Check(assets["first"], colors[0], 700);

        void Check(AssetEntry asset, SKColor color, int width)
        {
            using var atlas = SKBitmap.Decode(bundle.Read(asset.File));
            Assert.True(atlas.Width <= 2048 && atlas.Height <= 2048);
            int[] r = asset.Rect!;
            Assert.Equal([width, 900], r[2..]);
            // The first and the last pixel inside the rectangle, so a rectangle that is off by one
            // shows up as a wrong colour. For a width of 700 the last column is r[0] + 699.
            foreach (var (x, y) in new[] { (r[0], r[1]), (r[0] + r[2] - 1, r[1] + r[3] - 1) })
            {
                Assert.Equal(color, atlas.GetPixel(x, y));
            }

            Assert.Equal(2, asset.Scale);
        }
    }

    [Fact]
    public void AChangedBundleGetsANewNameAndTheOldOneGoes()
    {
        Deliver(Text("one"));
        var before = Line("words");
        // Only a source file changes here, not the job or its output, so the bundle must keep its
        // name, digest and size.
        File.WriteAllText(Path.Combine(_root.FullName, "src", "Packing", "Bundles", "Changed.cs"), "The same bundle, made otherwise.");
        Deliver(Text("one"));
        Assert.Equal(before, Line("words"));
        Deliver(Text("two"));
        var after = Line("words");

        Assert.NotEqual(before.File, after.File);
        Assert.False(File.Exists(Path.Combine(Delivered, before.File)));
        byte[] content = File.ReadAllBytes(Path.Combine(Delivered, after.File));
        // The list must describe the very bytes on disk, with the digest as uppercase hex.
        Assert.Equal((Convert.ToHexString(MD5.HashData(content)), content.Length), (after.Hash, after.Size));
    }

    [Fact]
    public void AnAddressThatIsMadeTwiceIsNamedWithBothMakers()
    {
        // Both jobs make the address "greeting" and differ only in name. The message must name the
        // makers in the order they were given.
        var error = Assert.Throws<InvalidDataException>(() => Deliver(Text("x"), Text("x") with { Name = "copier" }));
        Assert.Contains("greeting", error.Message);
        Assert.Contains("writer and copier", error.Message);
    }

    [Fact]
    public void TablesTravelWithTheirDigests()
    {
        var table = JToken.Parse("""{"1":{"name":"灯り"}}""");
        // The second publishing has no table "Gone", so the file left by the first must disappear.
        WriteTables(("ItemMaster", table), ("Gone", table)).Publish();
        WriteTables(("ItemMaster", table)).Publish();

        Assert.Equal(["ItemMaster", "MasterDataCatalog"], Directory.GetFiles(Tables).Select(f => Path.GetFileName(f)).Order());
        byte[] written = File.ReadAllBytes(Path.Combine(Tables, "ItemMaster"));
        // Compared as JSON, so the layout of the text may differ from the source.
        Assert.Equal(table, JToken.Parse(Encoding.UTF8.GetString(written)), JToken.EqualityComparer);
        // The catalogue holds digest@length, both taken from the written bytes and not from the
        // characters.
        Assert.Equal($$"""{"ItemMaster":"{{Convert.ToHexString(MD5.HashData(written))}}@{{written.Length}}"}""",
            File.ReadAllText(Path.Combine(Tables, "MasterDataCatalog")));
    }

    [Fact]
    public void AServerThatStartsWhileTheGameIsPackedFindsAllAsItWas()
    {
        WriteTables(("ItemMaster", new JObject { ["1"] = "lamp" }), ("ShopMaster", new JObject())).Publish();
        var before = ReadTables();

        // The first one was interrupted; nothing of it may be delivered with the next.
        WriteTables(("Forgotten", new JObject()));
        var packing = WriteTables(("ItemMaster", new JObject { ["1"] = "lantern" }));
        // Written but not yet published, so readers must still see the old tables.
        Assert.Equal(before, ReadTables());

        packing.Publish();
        Assert.Equal(["ItemMaster", "MasterDataCatalog"], ReadTables().Keys.Order());
        Assert.Contains("lantern", ReadTables()["ItemMaster"]);

        Dictionary<string, string> ReadTables() => Directory.GetFiles(Tables).ToDictionary(file => Path.GetFileName(file), File.ReadAllText);
    }

    private string Tables => Path.Combine(Delivered, "datas", "master", "7");

    /// <summary>
    /// Returns the delivery unpublished, so that a test can look at the state in between or abandon
    /// it.
    /// </summary>
    private Delivery WriteTables(params (string Name, JToken Rows)[] tables)
    {
        var delivery = new Delivery(new Sources(_root.FullName));
        delivery.WriteTables(tables.ToDictionary(table => table.Name, table => table.Rows));
        return delivery;
    }

    /// <summary>
    /// The text is also set as Code, so "one" and "two" give different jobs although name, bundle
    /// and address are equal.
    /// </summary>
    private static Job Text(string text) =>
        new("writer", "words", bench => bench.AddText("greeting", "text", "greeting.txt", text)) { Code = text };

    /// <summary>
    /// Calls within a test share the results folder, so a later run meets the results of an earlier
    /// one. Publish comes last, after addresses and bundles are written.
    /// </summary>
    private void Deliver(params Job[] jobs)
    {
        var made = new JobRunner(Path.Combine(_root.FullName, "results")).Run(jobs);
        var delivery = new Delivery(new Sources(_root.FullName));
        delivery.WriteAddresses(made);
        delivery.WriteBundles(made);
        delivery.Publish();
    }

    // File, digest and size as the client reads them; files lie below the application version.
    private (string File, string Hash, int Size) Line(string bundle)
    {
        // Single also fails if a list from an earlier delivery is left beside the new one.
        string list = Directory.GetFiles(Delivered, "assetList.Android", SearchOption.AllDirectories).Single();
        string[] line = File.ReadAllText(list).Split('\n').Single(l => l.Contains($"/{bundle}.")).Split(',');
        // The entry's path starts below the folder that holds the list, so that folder's name is
        // put in front. A list in "v" with the entry "b/words.x" gives "v/b/words.x", relative to
        // Delivered.
        return (Path.Combine(Path.GetFileName(Path.GetDirectoryName(list))!, line[0]), line[1], int.Parse(line[2]));
    }
}
