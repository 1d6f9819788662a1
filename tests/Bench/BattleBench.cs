using System.Diagnostics;
using Quillfen.Game.Battle;
using Quillfen.Packing;
using Quillfen.Packing.Tables;

namespace Quillfen.Bench;

/// <summary>The quests' own battles with five heroes and all their skills, played without a screen on one core.</summary>
public static class BattleBench
{
    private const int Rounds = 5;
    private const int BattlesARound = 400;

    // A tenth of what an open simulator of such battles takes for one, measured on the same kind of machine.
    private const double LimitMicroseconds = 37;

    public static void Run(TextWriter output)
    {
        Log.ToConsole = false;
        var sample = new SampleBattles(GameData.Build(Sources.Find()));
        PlayRound(sample, 0);
        var best = Enumerable.Range(1, Rounds).Select(round => PlayRound(sample, round)).MinBy(round => round.Seconds / round.Actions)!;
        var (seconds, turns, actions, allocated) = best;
        output.WriteLine(FormattableString.Invariant(
            $"The quests' battles with five heroes: {BattlesARound / seconds:0} battles and {turns / seconds:0} turns a second"));
        var (microseconds, bytes, length) = (seconds * 1e6 / actions, allocated / actions, (double)actions / BattlesARound);
        output.WriteLine(FormattableString.Invariant(
            $"  {microseconds:0.0} µs an action (at most {LimitMicroseconds:0}), {bytes} bytes allocated; {length:0.0} actions a battle"));
    }

    private static Round PlayRound(SampleBattles sample, int round)
    {
        var seeds = Enumerable.Range((round * BattlesARound) + 1, BattlesARound).ToList();
        var events = seeds.ConvertAll(sample.Create);
        var (turns, actions) = (0, 0);
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < BattlesARound; i++)
        {
            var states = SampleBattles.Play(events[i], seeds[i]).StateCallTime;
            turns += states[nameof(TurnStartState)];
            actions += states.GetValueOrDefault(nameof(ActionEndState)); // A quest's own condition can end a battle in its first action.
        }

        var seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
        return new Round(seconds, turns, actions, GC.GetAllocatedBytesForCurrentThread() - allocated);
    }

    private sealed record Round(double Seconds, int Turns, int Actions, long Allocated);
}
