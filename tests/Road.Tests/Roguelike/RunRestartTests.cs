using Quillfen.Game.Battle;
using Quillfen.Game.Event.Roguelike;
using Quillfen.Game.Startup;
using Quillfen.Game.UI;
using Quillfen.LocalServer;
using Quillfen.LocalServer.Players;
using Xunit;

namespace Quillfen.Tests;

/// <summary>Two launches of game and server that share nothing but the data folder.</summary>
public sealed class RunRestartTests
{
    [Fact]
    public void ARunThatWasClosedInMidBattleGoesOnAtItsLastFinishedTurn()
    {
        var kept = Device.DataFolder + "-kept";
        string saved;
        using (var first = new Launch())
        {
            first.BeginAsGrownPlayer("""{ "roguelike": { "wins": 7, "inBattle": true } }""");
            first.EnterBattle();
            saved = first.PlayIntoTurn(4);
            first.EndKeepingDataIn(kept);
        }

        using var second = new Launch();
        second.BeginWithDataOf(kept);
        second.EnterBattle();
        Assert.Equal(saved, Launch.DescribeBattle());
        Assert.StartsWith("turn 3,", saved);
        second.PlayIntoTurn(5);
    }

    private sealed class Launch : TapTest
    {
        private ServerProcess? _server;

        private static BattleDataHolder Battle => BattleDataHolder.Instance;

        private static string Records => Path.Combine(Device.DataFolder, "server.db");

        /// <summary>With the values that the won skills raise.</summary>
        public static string DescribeBattle() => $"turn {Battle.NowTurn.Value}, View {Battle.GetNowView()}: " + string.Join(", ",
            Battle.GetAllCharacter().Select(one => one.Data).Select(one => (one.NowHp, one.MaxHp, one.GetModifiedAtk(), one.GetModifiedAgi())));

        public void BeginAsGrownPlayer(string changes)
        {
            var key = Run(() => Workers.Run(() => AddPlayer(changes)));
            StartServer();
            Run(EarlierStart.Play);
            UserKeyFile.Save(key);
            UserAPIConnector.ResetUserKey();
        }

        public void BeginWithDataOf(string folder)
        {
            FileOperator.RemoveDirectory("");
            Directory.Move(folder, Device.DataFolder);
            Preferences.Reload();
            StartServer();
        }

        public void EnterBattle()
        {
            Driver.Patience = 300;
            Run(GameStart.Open);
            Tap("TapArea");
            Driver.WaitUntil(() => IsHome && !LoadingOverlay.IsRaised, "the home");
            RogueSceneEndModel.MoveToMap();
            Driver.WaitUntil(() => Battle.IsPrepared, "the battle");
        }

        /// <summary>Returns the battle as it stood at the end of the turn before.</summary>
        public string PlayIntoTurn(int turn)
        {
            var ended = "";
            using var watching = Messenger.Subscribe<StateEndMessage>(end => ended = end.NextState is TurnEndOrderState ? DescribeBattle() : ended);
            BattleMode.Instance.SetAutoMode(true);
            Driver.WaitUntil(() => Battle.NowTurn.Value == turn && DescribeBattle().Split(':')[1] != ended.Split(':')[1], $"a blow in turn {turn}");
            return ended;
        }

        public void EndKeepingDataIn(string folder)
        {
            StopServer();
            Directory.Move(Device.DataFolder, folder);
        }

        public override void Dispose()
        {
            StopServer();
            base.Dispose();
        }

        private static async Task<string> AddPlayer(string changes)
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
            _server?.Dispose();
            _server = null;
        }
    }
}
