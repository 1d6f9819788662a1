/*
 * Runs the game against a server process of its own, so that a test can end one launch and begin
 * another with the same data. A launch begins with BeginAsGrownPlayer or BeginWithDataOf, and
 * EndKeepingData hands its folder to the next one.
 */
using Quillfen.Game.Startup;
using Quillfen.Game.UI;
using Quillfen.LocalServer;
using Quillfen.LocalServer.Players;

namespace Quillfen.Tests;

/// <summary>One launch of game and server. Two of them in a test share nothing but the data folder.</summary>
internal abstract class Launch : TapTest
{
    private ServerProcess? _server;

    private static string Records => Path.Combine(Device.DataFolder, "server.db");

    public void BeginAsGrownPlayer(string? changes = null)
    {
        // This server runs inside the test and is disposed before StartServer opens the same
        // database in a process of its own.
        var key = Run(() => Workers.Run(() => AddPlayer(changes)));
        StartServer();
        Run(EarlierStart.Play);
        UserKeyFile.Save(key);
        UserAPIConnector.ResetUserKey();
    }

    /// <summary>Returns the folder to which the data has moved.</summary>
    public string EndKeepingData()
    {
        var folder = Device.DataFolder + "-kept";
        // The database lies in the folder that is about to move, so the server has to let go of it
        // first.
        StopServer();
        Directory.Move(Device.DataFolder, folder);
        return folder;
    }

    public void BeginWithDataOf(string folder)
    {
        // Directory.Move fails if its target exists, so the present data folder goes first.
        FileOperator.RemoveDirectory("");
        Directory.Move(folder, Device.DataFolder);
        Preferences.Reload();
        StartServer();
    }

    public override void Dispose()
    {
        StopServer();
        base.Dispose();
    }

    protected void GoHomeFromTitle()
    {
        Driver.Patience = 300;
        Run(GameStart.Open);
        Tap("TapArea");
        Driver.WaitUntil(() => IsHome && !LoadingOverlay.IsRaised, "the home");
    }

    private static async Task<string> AddPlayer(string? changes)
    {
        await using var server = await GameServer.Start(new ServerOptions { Content = Content, DataFile = Records });
        return await server.AddPlayer(PlayerRecipe.Read(Path.Combine(Sources.Content, "players"), "grown", changes));
    }

    private void StartServer()
    {
        _server = new ServerProcess(Records, Content);
        DomainInformationHolder.Configure(_server.Address, _server.Address + "/content");
    }

    private void StopServer()
    {
        // Does nothing the second time, so Dispose may follow EndKeepingData.
        _server?.Dispose();
        _server = null;
    }
}
