/*
 * Plays a game against a server of its own, changes the server's content in mid-game and checks
 * that the player gets it by way of the title. The constructor copies the content, starts the
 * server on the copy and points the game at it. The test reaches the home, stops the server,
 * raises the master version, changes a text and a screen, starts it again and returns to the game.
 * The helpers keep names, digests and lengths in the lists in step with the changed files.
 */
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using Xunit;

namespace Quillfen.Tests;

/// <summary>The server gets new content while the game is being played.</summary>
public sealed class ContentUpdateTests : TapTest
{
    /// <summary>
    /// A copy, because the test renames and rewrites files that other tests read.
    /// </summary>
    private readonly string _content = Path.Combine(Device.DataFolder, "served");
    private readonly ServerProcess _server;

    public ContentUpdateTests()
    {
        CopyFolder(Content, _content);
        _server = new ServerProcess(Path.Combine(Device.DataFolder, "start.db"), _content);
        DomainInformationHolder.Configure(_server.Address, _server.Address + "/content");
    }

    [Fact]
    public void ItReachesTheGameByWayOfTheTitleWithoutARestart()
    {
        Run(EarlierStart.Play);
        Run(GameStart.Open);
        Tap("TapArea");
        ArriveHome();

        _server.Stop();
        // All three changes are made while the server is down, so it can't hand out a half-changed
        // state.
        RaiseMasterVersion();
        ChangeText("UI_MENU_HOME", "新しい広場");
        ChangeScreen("Main_Menu.xml", text => text.Replace("<salesnews/>", "<salesnews/><text at='0 200'>新しい札</text>"));
        _server.StartAgain();

        Device.ComeBack();
        Tap("タイトルへ");
        Tap("TapArea");
        Tap("運びこむ");
        ArriveHome();
        Assert.True(Driver.Sees("新しい広場"));
        Assert.True(Driver.Sees("新しい札"));
        Assert.False(VersionHolder.IsReleasedNewestMasterData());
    }

    public override void Dispose()
    {
        // The server goes first, as its database and content lie in the data folder of the device.
        _server.Dispose();
        base.Dispose();
    }

    private void ArriveHome()
    {
        // The home can be there while loading still goes on, so both are awaited.
        Driver.WaitUntil(() => IsHome && !SceneManager.Instance.LoadNow, "the home");
        Driver.Settle();
    }

    /// <summary>
    /// The number stands in versions.json and in the folder's name; with one of them left at 1 the
    /// new version would lead to no folder.
    /// </summary>
    private void RaiseMasterVersion()
    {
        Change(Path.Combine(_content, "versions.json"), text => text.Replace("\"master\":1", "\"master\":2"));
        var masters = Path.Combine(_content, "delivery/datas/master");
        Directory.Move(Path.Combine(masters, "1"), Path.Combine(masters, "2"));
    }

    private void ChangeText(string key, string text)
    {
        var folder = Path.Combine(_content, "delivery/datas/catalog");
        var file = Path.Combine(folder, "Japanese.json");
        var texts = JObject.Parse(File.ReadAllText(file));
        texts[key] = text;
        File.WriteAllText(file, texts.ToString());
        // Written after the text file, since it holds that file's digest and length.
        File.WriteAllText(Path.Combine(folder, "TextJsonCatalog"),
            $$"""{"Japanese.json":"{{Digest(file)}}@{{new FileInfo(file).Length}}"}""");
    }

    /// <summary>As packing does it: a bundle with other content has another name.</summary>
    private void ChangeScreen(string screen, Func<string, string> change)
    {
        var version = Path.Combine(_content, "delivery", Device.ApplicationVersion);
        var old = Directory.GetFiles(Path.Combine(version, "Assetbundle/Android"), "texts.*").Single();
        // The ending stays: "texts.x" becomes "texts.renewed.x".
        var renewed = old.Replace("texts.", "texts.renewed.");
        File.Move(old, renewed);
        // The block closes the archive, which writes it out; digest and length are taken below and
        // would be wrong before that.
        using (var archive = ZipFile.Open(renewed, ZipArchiveMode.Update))
        {
            using var file = archive.GetEntry(screen)!.Open();
            var text = change(new StreamReader(file).ReadToEnd());
            // Emptied first, or a shorter text would leave the end of the old one behind it.
            file.SetLength(0);
            file.Write(Encoding.UTF8.GetBytes(text));
        }

        // Replaces the line of the old bundle with path, digest and length of the new one and
        // keeps the others as they are.
        Change(Path.Combine(version, "assetList.Android"), list => string.Join('\n', list.Split('\n').Select(line =>
            line.Contains(Path.GetFileName(old))
                ? $"{Path.GetRelativePath(version, renewed)},{Digest(renewed)},{new FileInfo(renewed).Length}"
                : line)));
    }

    private static void Change(string file, Func<string, string> change) => File.WriteAllText(file, change(File.ReadAllText(file)));

    private static string Digest(string file) => Convert.ToHexString(MD5.HashData(File.ReadAllBytes(file)));

    /// <summary>
    /// Keeps the folder tree. An existing target file makes the copy fail, so it needs a fresh
    /// folder.
    /// </summary>
    private static void CopyFolder(string from, string to)
    {
        foreach (var file in Directory.GetFiles(from, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(to, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }
}
