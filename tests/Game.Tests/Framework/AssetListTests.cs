/*
 * Checks how ResourceLoader compares the local bundles with a list from the server, and how it
 * mounts what lies on disk. Check serves a list and returns the paths that would be fetched,
 * without fetching them. Deliver packs a bundle as a zip archive with an index, and ReadBoard
 * unloads, mounts again and reads one template from it. Both sides meet in the files below
 * Assetbundle/Android.
 */
using System.IO.Compression;
using Xunit;

namespace Quillfen.Tests.Framework;

public class AssetListTests : GameTest
{
    /// <summary>
    /// The MD5 digest of "abc", which fits the size of 3 in the list lines.
    /// </summary>
    private const string Digest = "900150983cd24fb0d6963f7d28e17f72";

    private List<string> Check(string list)
    {
        using var server = new TestServer(_ => new(list));
        DomainInformationHolder.Configure(gameResourceUrl: server.Url);
        var files = Run(ResourceLoader.GetDownloadAssets);
        // The address contains the application version, but the path in storage does not.
        Assert.All(files, file => Assert.Equal($"{server.Url}/{Device.ApplicationVersion}/{file.SaveTo}", file.DownloadFrom));
        return files.Select(file => file.SaveTo).ToList();
    }

    [Fact]
    public void ListedBundlesStayOthersGoAndMissingOnesAreFetched()
    {
        // This bundle is empty and matches neither digest nor size, yet it is not fetched again:
        // its presence under the listed name is enough here.
        FileOperator.Save("Assetbundle/Android/here", "");
        FileOperator.Save("Assetbundle/Android/old/left", "");

        var missing = Check($"Assetbundle/Android/b,{Digest},3\nAssetbundle/Android/here,{Digest},3\nAssetbundle/Android/a,{Digest},3\n");

        // The order is that of the list, not of the alphabet.
        Assert.Equal(["Assetbundle/Android/b", "Assetbundle/Android/a"], missing);
        Assert.Equal(["here"], ResourceLoader.GetLocalBundles().Select(Path.GetFileName));
    }

    /// <summary>
    /// In turn: a path outside the bundle folder, one that climbs out of it, an absolute one, a
    /// missing size, a short digest, a negative size, a null character and a missing file name.
    /// </summary>
    [Theory]
    [InlineData("datas/userKey," + Digest + ",3")]
    [InlineData("Assetbundle/../datas/userKey," + Digest + ",3")]
    [InlineData("/etc/passwd," + Digest + ",3")]
    [InlineData("Assetbundle/Android/a," + Digest)]
    [InlineData("Assetbundle/Android/a,123,3")]
    [InlineData("Assetbundle/Android/a," + Digest + ",-3")]
    [InlineData("Assetbundle/Android/a\0b," + Digest + ",3")]
    [InlineData("Assetbundle/," + Digest + ",3")]
    public void ABadLineIsRefusedAndKeepsEveryBundle(string line)
    {
        FileOperator.Save("Assetbundle/Android/kept", "");

        // The good line still counts, but the unlisted bundle stays: after a refused line nothing
        // is deleted.
        Assert.Equal(["Assetbundle/Android/b"], Check($"{line}\nAssetbundle/Android/b,{Digest},3"));

        Assert.Single(ResourceLoader.GetLocalBundles());
        ExpectError("A line of the asset list is refused: " + line);
    }

    [Fact]
    public void AnEmptyListKeepsEveryBundle()
    {
        FileOperator.Save("Assetbundle/Android/kept", "");
        Assert.Empty(Check("\n"));
        Assert.Single(ResourceLoader.GetLocalBundles());
    }

    [Fact]
    public void ADamagedBundleIsDeleted()
    {
        FileOperator.Save("Assetbundle/Android/broken", "no archive");

        // Mounting goes on past a file that is no archive, so Run does not throw.
        Run(ResourceLoader.MountBundles);

        Assert.Empty(ResourceLoader.GetLocalBundles());
        ExpectError("A bundle is damaged");
    }

    [Fact]
    public void NewContentTakesThePlaceOfTheOldWithoutARestart()
    {
        Deliver("screens.1", ("Board", "screen", "<text>old</text>"), ("Gone", "text", ""));
        Assert.Equal("old", ReadBoard());

        FileOperator.Remove("Assetbundle/Android/screens.1");
        Deliver("screens.2", ("Board", "screen", "<text>new</text>"));
        Assert.Equal("new", ReadBoard());
        // Only the first bundle had this address, so the old index must be gone as well.
        Assert.False(AddressableUtility.Exists("Gone"));
    }

    private string ReadBoard()
    {
        // Drops what an earlier mount left behind; otherwise the second reading could still find
        // the old template.
        ResourceLoader.UnloadAll();
        Run(ResourceLoader.MountBundles);
        return Run(() => ResourceLoader.Load<Template>("Board", "Start")).Create<Text>().Value;
    }

    private static void Deliver(string name, params (string Address, string Kind, string Content)[] assets)
    {
        var file = new MemoryStream();
        // The archive writes its directory when it is disposed, so this block must end before the
        // bytes are taken.
        using (var archive = new ZipArchive(file, ZipArchiveMode.Create, leaveOpen: true))
        {
            var entries = assets.Select(asset => new AssetEntry { Address = asset.Address, Kind = asset.Kind, File = asset.Address });
            Write(archive, AssetBundle.IndexFile, JsonConvert.SerializeObject(new AssetIndex { Assets = [.. entries] }));
            Array.ForEach(assets, asset => Write(archive, asset.Address, asset.Content));
        }

        FileOperator.Save("Assetbundle/Android/" + name, file.ToArray());
    }

    private static void Write(ZipArchive archive, string file, string content)
    {
        // An archive in Create mode allows one open entry at a time, so the writer must close
        // before the next entry is created.
        using var writer = new StreamWriter(archive.CreateEntry(file).Open());
        writer.Write(content);
    }
}
