using System.Diagnostics;
using Quillfen.Game.Battle;
using Quillfen.Packing.Tables;
using Quillfen.Tests.Battle;

namespace Quillfen.Bench;

/// <summary>Automatic battles of the sample game, four against four, played without a screen on one core.</summary>
public static class BattleBench
{
    const int WarmUp = 300;
    const int Battles = 2000;

    // A tenth of what the open simulator @pkmn/sim takes for one, measured on the same kind of machine.
    const double LimitMicroseconds = 37;

    public static void Run(TextWriter output)
    {
        Log.ToConsole = false;
        var sample = new SampleBattles(GameData.Build("content"));
        for (var seed = 1; seed <= WarmUp; seed++) Play(sample.Create(seed), seed);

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
            $"  {seconds * 1e6 / actions:0.0} µs an action (at most {LimitMicroseconds:0}), {allocated / actions} bytes allocated; {(double)actions / Battles:0.0} actions a battle"));
    }

    public static void Parts(TextWriter output)
    {
        Log.ToConsole = false;
        var sample = new SampleBattles(GameData.Build("content"));
        var events = Enumerable.Range(1, 500).Select(sample.Create).ToList();
        foreach (var e in events) Play(e, 1);
        long a = 0, b = 0; TimeSpan ta = default, tb = default;
        foreach (var e in events)
        {
            var x = GC.GetAllocatedBytesForCurrentThread(); var t = Stopwatch.GetTimestamp();
            var entity = BattleEntity.Create(e);
            a += GC.GetAllocatedBytesForCurrentThread() - x; ta += Stopwatch.GetElapsedTime(t);
            x = GC.GetAllocatedBytesForCurrentThread(); t = Stopwatch.GetTimestamp();
            new BattleDriver(e, 1) { OnTurnStart = _ => throw new OperationCanceledException() }.Run();
            b += GC.GetAllocatedBytesForCurrentThread() - x; tb += Stopwatch.GetElapsedTime(t);
        }
        output.WriteLine($"entity {a / 500} bytes {ta.TotalMicroseconds / 500:0} us; all setup {b / 500} bytes {tb.TotalMicroseconds / 500:0}");
    }

    static BattleDataHolder Play(BattleQuestEvent questEvent, int seed) => new BattleDriver(questEvent, seed).Run();
}
