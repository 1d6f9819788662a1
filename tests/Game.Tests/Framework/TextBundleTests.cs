/*
 * Checks how game texts are chosen and updated: built-in texts against downloaded ones, lookup by
 * key, and the list of language files to fetch. Each test first puts texts or catalogs in place,
 * then runs Initialize or CheckUpdate and looks at the result. The constructor mounts the built-in
 * Japanese text on which the Initialize tests fall back. The tests share the file names built from
 * Folder, so a saved file must carry that prefix to be seen.
 */
using Xunit;

namespace Quillfen.Tests.Framework;

public class TextBundleTests : GameTest
{
    private const string Folder = TextBundle.PATH_PREFIX;
    private const string LocalCatalog = Folder + TextBundle.VERSION_CATALOG;
    private const string RemoteCatalog = Folder + TextBundle.REMOTE_VERSION_CATALOG;

    // The MD5 of "abc".
    private const string Digest = "900150983CD24FB0D6963F7D28E17F72";
    /// <summary>
    /// An entry is a digest, optionally followed by "@" and a number. Both forms appear here, so a
    /// matching catalog covers both.
    /// </summary>
    private const string Current = $$"""{"Japanese.json":"{{Digest}}@12","English.json":"{{Digest}}"}""";

    public TextBundleTests() => Mount(("Japanese", "{\"UI_OK\":\"built in\"}"));

    /// <summary>
    /// The key is stored as UI_OK and asked for in lower case, so the lookup has to ignore that
    /// difference.
    /// </summary>
    private static string Ok => TextBundle.Instance.GetText("ui_ok");

    [Fact]
    public void DownloadedTextsReplaceTheBuiltInOnesAndTheirCatalogCounts()
    {
        Run(() => TextBundle.Initialize(loadFromBuildIn: true));
        Assert.Equal("built in", Ok);

        FileOperator.Save(Folder + "Japanese.json", "{\"UI_OK\":\"downloaded\"}");
        FileOperator.Save(RemoteCatalog, "new catalog");
        Run(() => TextBundle.Initialize(loadFromBuildIn: false));

        Assert.Equal("downloaded", Ok);
        Assert.Equal("new catalog", FileOperator.Load(LocalCatalog));
    }

    [Fact]
    public void DamagedTextsAreDeletedWithBothCatalogsSoThatTheNextStartFetchesThem()
    {
        // The same cut-off JSON goes into the text and both catalogs, and the folder must then be
        // empty.
        foreach (var file in new[] { Folder + "Japanese.json", LocalCatalog, RemoteCatalog })
        {
            FileOperator.Save(file, "{\"UI_OK\":\"downl");
        }

        Run(() => TextBundle.Initialize(loadFromBuildIn: false));

        Assert.Equal("built in", Ok);
        Assert.Empty(FileOperator.GetDirFiles(Folder));
        ExpectError("The downloaded texts are damaged");
    }

    [Fact]
    public void UnknownKeysGiveNothingAndAreLogged()
    {
        Run(() => TextBundle.Initialize(loadFromBuildIn: true));

        Assert.Equal("", TextBundle.Instance.GetText("ui_missing"));
        Assert.Equal("", TextBundle.Instance.GetText(null));
        Assert.Null(TextBundle.Instance.GetRandomTipsTextKey());
        // Two lookups fail above, but just one such line is expected: the null key gives an empty
        // text without it.
        Assert.Single(Logged, line => line == "Not Found GameText. key = UI_MISSING");
    }

    [Theory]
    [InlineData(Current, "English.json", null)]
    [InlineData(Current, "English.json", "abd")]
    [InlineData("", "Japanese.json English.json")]
    [InlineData("{ damaged", "Japanese.json English.json")]
    [InlineData("{\"Japanese.json\":{},\"English.json\":\"" + Digest + "\"}", "Japanese.json")]
    [InlineData(Current, "")]
    [InlineData("{\"Japanese.json\":\"900150983cd24fb0d6963f7d28e17f72@12\",\"English.json\":\"" + Digest + "@x\"}", "Japanese.json")]
    public void OnlyChangedMissingOrDamagedLanguageFilesAreFetched(string local, string expected, string? english = "abc")
    {
        // Esperanto is offered too but expected in no case, so an unknown language in the remote
        // catalog is passed over.
        using var server = new TestServer(_ =>
            new("{\"Japanese.json\":\"" + Digest + "@12\",\"English.json\":\"" + Digest + "\",\"Esperanto.json\":\"C3@1\"}"));
        DomainInformationHolder.Configure(gameResourceUrl: server.Url + "/");
        FileOperator.Save(Folder + "Japanese.json", "abc");
        if (english != null)
        {
            FileOperator.Save(Folder + "English.json", english);
        }

        if (local != "")
        {
            FileOperator.Save(LocalCatalog, local);
        }

        var files = Run(TextBundle.CheckUpdate);

        Assert.Equal(expected, string.Join(" ", files.Select(file => file.SaveTo[Folder.Length..])));
        Assert.All(files, file => Assert.Equal(server.Url + "/" + file.SaveTo, file.DownloadFrom));
        if (local.Contains("damaged"))
        {
            ExpectError("The local text catalog is damaged");
        }
    }
}
