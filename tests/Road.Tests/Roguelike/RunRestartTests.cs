/*
 * Closes the game in mid-battle and starts it again on the data it left behind. The first launch
 * plays into turn 4 and hands over its data, and the second must find the battle as it stood when
 * turn 3 ended. RunLaunch drives both and describes the battle as text for the comparison. The
 * battle is read through a static instance, so the first launch is disposed before the second
 * begins.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Event.Roguelike;
using Xunit;

namespace Quillfen.Tests;

public sealed class RunRestartTests
{
    [Fact]
    public void ARunThatWasClosedInMidBattleGoesOnAtItsLastFinishedTurn()
    {
        string saved, kept;
        using (var first = new RunLaunch())
        {
            first.BeginAsGrownPlayer("""{ "roguelike": { "wins": 7, "inBattle": true } }""");
            first.EnterBattle();
            saved = first.PlayIntoTurn(4);
            kept = first.EndKeepingData();
        }

        using var second = new RunLaunch();
        second.BeginWithDataOf(kept);
        second.EnterBattle();
        Assert.Equal(saved, RunLaunch.DescribeBattle());
        Assert.StartsWith("turn 3,", saved);
        // The restored battle must also be playable, not only look right.
        second.PlayIntoTurn(5);
    }

    private sealed class RunLaunch : Launch
    {
        private static BattleDataHolder Battle => BattleDataHolder.Instance;

        /// <summary>With the values that the won skills raise.</summary>
        public static string DescribeBattle() => $"turn {Battle.NowTurn.Value}, View {Battle.GetNowView()}: " + string.Join(", ",
            Battle.GetAllCharacter().Select(one => one.Data)
                .Select(one => (one.NowHp, one.MaxHp, one.GetModifiedAtk(), one.GetModifiedAgi())));

        public void EnterBattle()
        {
            GoHomeFromTitle();
            RogueSceneEndModel.MoveToMap();
            Driver.WaitUntil(() => Battle.IsPrepared, "the battle");
        }

        /// <summary>Returns the battle as it stood at the end of the turn before.</summary>
        public string PlayIntoTurn(int turn)
        {
            var ended = "";
            // Keeps the description from the latest end of a turn, while the counter still shows
            // the turn that ends.
            using var watching = Messenger.Subscribe<StateEndMessage>(
                end => ended = end.NextState is TurnEndOrderState ? DescribeBattle() : ended);
            BattleMode.Instance.SetAutoMode(true);
            // Only the part after the colon is compared, since the turn number differs anyway. The
            // turn is tested first: until a turn has ended the text is empty and has no second
            // part. So the call must come before the preceding turn ends.
            Driver.WaitUntil(
                () => Battle.NowTurn.Value == turn && DescribeBattle().Split(':')[1] != ended.Split(':')[1],
                $"a blow in turn {turn}");
            return ended;
        }
    }
}
