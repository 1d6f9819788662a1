using System.Diagnostics;
using Quillfen.Game.Battle;
using Quillfen.Packing.Tables;
using Quillfen.Tests.Battle;

namespace Quillfen.Bench;

/// <summary>Automatic battles of the sample game, four against four, played without a screen on one core.</summary>
public static class BattleBench
{
    private const int WarmUp = 300;
    private const int Battles = 2000;

    // A tenth of what the open simulator @pkmn/sim takes for one, measured on the same kind of machine.
    private const double LimitMicroseconds = 37;

    public static void Run(TextWriter output)
    {
        Log.ToConsole = false;
        var sample = new SampleBattles(GameData.Build("content"));
        for (var seed = 1; seed <= WarmUp; seed++)
        {
            Play(sample.Create(seed), seed);
        }

        var events = Enumerable.Range(1, Battles).Select(sample.Create).ToList();
        var (turns, actions) = (0, 0);
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        var start = Stopwatch.GetTimestamp();
        for (var seed = 1; seed <= Battles; seed++)
        {
            var states = Play(events[seed - 1], seed).StateCallTime;
            turns += states[nameof(TurnStartState)];
            actions += states[nameof(ActionEndState)];
        }

        var seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
        allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
        output.WriteLine(FormattableString.Invariant(
            $"{Battles} battles of 4 against 4: {Battles / seconds:0} battles and {turns / seconds:0} turns a second"));
        output.WriteLine(FormattableString.Invariant(
            $"  {seconds * 1e6 / actions:0.0} µs an action (at most {LimitMicroseconds:0}), ") + FormattableString.Invariant(
            $"{allocated / actions} bytes allocated; {(double)actions / Battles:0.0} actions a battle"));
    }

    private static BattleDataHolder Play(BattleQuestEvent questEvent, int seed) => new BattleDriver(questEvent, seed).Run();
}
