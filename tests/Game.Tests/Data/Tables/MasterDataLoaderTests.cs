/*
 * Follows master data from the server's catalog into the tables. CheckUpdate compares that catalog
 * with what the device holds, UpdateLocalCatalog records the files that have arrived, LoadAll
 * reads them into the tables, and Reload fetches a single file. The tables, the stored files and
 * the version are reached through static members, so the constructor resets them before each test.
 * ServeCatalog plays the resource server and has to be called before CheckUpdate runs.
 */
using System.Security.Cryptography;
using System.Text;
using Xunit;

namespace Quillfen.Tests.Data.Tables;

public class MasterDataLoaderTests : GameTest
{
    private const string Status = "{'1':{'statusId':1,'statusName':'Burn'}}";
    private const string StatusFile = MasterDataLoader.MASTER_DATA_PATH_PREFIX + "StatusMaster";

    public MasterDataLoaderTests()
    {
        MasterDataLoader.RemoveAll();
        StatusMaster.Load("{}");
        // The number is part of the catalog path that ServeCatalog answers and of the expected
        // download address; with another one the catalog request would get a 404.
        VersionHolder.MasterDataVersion = 42;
    }

    [Fact]
    public void WhatTheDeviceLacksIsDownloadedUntilItHasIt()
    {
        // An entry reads digest@size, and 40 is the length of Status in bytes. "no size" has no @
        // and counts as 0 bytes, so the total stays 40. TagMaster is listed here but must not turn
        // up in the difference.
        using var server = ServeCatalog(new()
        {
            ["TagMaster"] = "1@1",
            ["StatusMaster"] = Digest(Status) + "@40",
            ["CardMaster"] = "no size",
        });
        FileOperator.Save(MasterDataLoader.MASTER_DATA_PATH_PREFIX + "CardMaster", "");

        var diff = Run(MasterDataLoader.CheckUpdate);
        Assert.Equal([new("CardMaster", "no size", 0), new("StatusMaster", Digest(Status), 40)], diff.UpdateMasterData);
        Assert.Equal(40, diff.TotalDiffSize);
        // CardMaster comes first although the catalog names it last, so index 1 is StatusMaster.
        var file = diff.ConvertDownloadFiles()[1];
        Assert.Equal(server.Url + "/datas/master/42/StatusMaster", file.DownloadFrom);
        Assert.Equal(ConstantsHolder.STORAGE_PATH + "/" + StatusFile, file.SaveTo);

        FileOperator.Save(StatusFile, Status);
        MasterDataLoader.UpdateLocalCatalog();
        Assert.Equal(["CardMaster"], FindMissing());

        // Only the file changes here and the local catalog stays as it is, so the check has to
        // look at the file itself.
        FileOperator.Save(StatusFile, "damaged");
        Assert.Equal(["CardMaster", "StatusMaster"], FindMissing());
    }

    [Theory]
    [InlineData("""{"CardMaster":{}}""")]
    [InlineData("""{"CardMaster":[1]}""")]
    [InlineData("[]")]
    public void ALocalCatalogOfTheWrongShapeCountsAsEmpty(string json)
    {
        // Valid JSON of the wrong shape, in a value or at the root, is reported as an error and
        // does not throw.
        FileOperator.Save(MasterDataLoader.MASTER_DATA_PATH_PREFIX + MasterDataLoader.MASTER_DATA_VERSION_CATALOG, json);

        Assert.Empty(MasterDataLoader.LoadLocalCatalog().Info);
        ExpectError("The local master catalog is damaged");
    }

    [Fact]
    public void AnotherSizeOrAMissingFileIsReasonEnough()
    {
        FileOperator.Save(StatusFile, Status);
        using var server = ServeCatalog(new() { ["StatusMaster"] = Digest(Status) + "@40" });
        // Both catalogs carry the same digest and differ only in the size, 40 against 41.
        // Recording the local file again settles that without a download.
        FileOperator.Save(
            MasterDataLoader.MASTER_DATA_PATH_PREFIX + MasterDataLoader.MASTER_DATA_VERSION_CATALOG,
            new JObject { ["StatusMaster"] = Digest(Status) + "@41" }.ToString());
        Assert.Equal(["StatusMaster"], FindMissing());

        MasterDataLoader.UpdateLocalCatalog();
        Assert.Empty(FindMissing());

        FileOperator.Remove(StatusFile);
        Assert.Equal(["StatusMaster"], FindMissing());
    }

    [Fact]
    public void EveryFileGoesIntoItsTable()
    {
        FileOperator.Save(StatusFile, Status);
        // The row loaded beforehand has to survive, since a file that holds [] does not clear its
        // table.
        ItemMaster.Load("{'1':{}}");
        FileOperator.Save(MasterDataLoader.MASTER_DATA_PATH_PREFIX + "ItemMaster", "[]");

        Run(MasterDataLoader.LoadAll);

        Assert.Equal("Burn", StatusMaster.Find(1)?.Name);
        Assert.NotNull(ItemMaster.Find(1));
        Assert.False(VersionHolder.IsReleasedNewestMasterData());
    }

    [Fact]
    public void AfterAFailedLoadTheTablesCountAsOld()
    {
        // This load succeeds and makes 42 the loaded version. The next one fails because 'none' is
        // no number, and 43 must then still count as not loaded.
        Run(MasterDataLoader.LoadAll);
        VersionHolder.MasterDataVersion = 43;
        FileOperator.Save(StatusFile, "{'1':{'statusId':'none'}}");

        Assert.ThrowsAny<JsonException>(() => Run(MasterDataLoader.LoadAll));

        ExpectError("StatusMaster");
        Assert.True(VersionHolder.IsReleasedNewestMasterData());
    }

    /// <summary>
    /// Lower-case hex is the form in which the catalog's digests are compared.
    /// </summary>
    private static string Digest(string text) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text)));

    /// <summary>
    /// With 2 failures the third request brings the file. With 99 the loader gives up after the
    /// tenth and saves nothing.
    /// </summary>
    [Theory]
    [InlineData(2, 3, Status)]
    [InlineData(99, 10, null)]
    public void ADirectReloadTriesTenTimesAndOnlySavesTheFile(int failures, int requests, string? saved)
    {
        var asked = 0;
        using var server = new TestServer(_ => asked++ < failures ? new("", 500) : new(Status));
        DomainInformationHolder.Configure(gameResourceUrl: server.Url);

        Run(() => MasterDataLoader.Reload("StatusMaster"));

        Assert.Equal(Enumerable.Repeat("GET /" + StatusFile, requests), server.Requests);
        Assert.Equal(saved, FileOperator.Load(StatusFile));
        // Reload leaves the table alone even when the file was saved; the row would appear only
        // after a load.
        Assert.Null(StatusMaster.Find(1));
        ExpectError("WebRequest Error");
    }

    /// <summary>
    /// Other paths get a 404. The caller owns the server and has to dispose it.
    /// </summary>
    private static TestServer ServeCatalog(JObject catalog)
    {
        var server = new TestServer(request => request.Url!.AbsolutePath == "/datas/master/42/MasterDataCatalog"
            ? new(catalog.ToString())
            : new("", 404));
        DomainInformationHolder.Configure(gameResourceUrl: server.Url);
        return server;
    }

    private IEnumerable<string> FindMissing() =>
        Run(MasterDataLoader.CheckUpdate).UpdateMasterData.Select(entry => entry.MasterName);
}
