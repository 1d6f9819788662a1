using Xunit;

namespace Quillfen.Tests.Framework;

public class TextBundleTests : GameTest
{
    private const string Folder = TextBundle.PATH_PREFIX;
    private const string LocalCatalog = Folder + TextBundle.VERSION_CATALOG;
    private const string RemoteCatalog = Folder + TextBundle.REMOTE_VERSION_CATALOG;

    public TextBundleTests() => Mount(("Japanese", "{\"UI_OK\":\"built in\"}"));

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
        Assert.Single(Logged, line => line == "Not Found GameText. key = UI_MISSING");
    }

    [Theory]
    [InlineData("", "Japanese.json English.json")]
    [InlineData("{ damaged", "Japanese.json English.json")]
    [InlineData("{\"Japanese.json\":{},\"English.json\":\"B2\"}", "Japanese.json")]
    [InlineData("{\"Japanese.json\":\"A1@12\",\"English.json\":\"B2\"}", "")]
    [InlineData("{\"Japanese.json\":\"a1@12\",\"English.json\":\"B2@x\"}", "Japanese.json")]
    public void OnlyChangedLanguageFilesAreFetched(string local, string expected)
    {
        using var server = new TestServer(_ =>
            new("{\"Japanese.json\":\"A1@12\",\"English.json\":\"B2\",\"Esperanto.json\":\"C3@1\"}"));
        DomainInformationHolder.Configure(gameResourceUrl: server.Url + "/");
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
