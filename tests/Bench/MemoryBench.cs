using System.Runtime.InteropServices;
using Quillfen.Game.Battle;
using Quillfen.Game.Menu;

namespace Quillfen.Bench;

/// <summary>Whether the program's memory grows when the same scenes and the same battle are visited again and again.</summary>
internal static class MemoryBench
{
    private const int Seed = 7, Quest = 101003, EarlyRound = 5, LastRound = 50;
    private const double Limit = 1.1;

    public static void Run(TextWriter output)
    {
        using var game = new DrawnGame(Seed);
        var early = 0.0;
        for (var round = 1; round <= LastRound; round++)
        {
            Play(game);
            if (round == EarlyRound)
            {
                early = MeasureMegabytes();
            }
        }

        var last = MeasureMegabytes();
        output.WriteLine(FormattableString.Invariant(
            $"Memory after {LastRound} rounds through all scenes and a battle: {last:0} MB; after {EarlyRound} it was {early:0}"));
        output.WriteLine(FormattableString.Invariant($"  ratio {last / early:0.00} (at most {Limit:0.00})"));
    }

    private static void Play(DrawnGame game)
    {
        game.Driver.Await(game.Stage.Open(nameof(SceneCategory.Add_Home), []), "the home");
        game.Driver.Settle();
        foreach (var scene in game.Driver.FindAll<UnderMenuButton>().Select(button => button.Object).ToList())
        {
            game.Driver.Tap(scene);
            game.Driver.Settle();
            game.Draw();
        }

        game.Driver.Await(game.Stage.Open("Main_QuestBattle", new JObject { ["questId"] = Quest, ["auto"] = true }), "the battle");
        while (BattleDataHolder.Instance.End is null)
        {
            game.Step();
        }

        game.Draw();
    }

    /// <summary>
    /// What the program's own objects and those of the C library take. What the system has given to it swings by a tenth from one
    /// collection to the next.
    /// </summary>
    private static double MeasureMegabytes()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        GC.WaitForPendingFinalizers();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        var native = ReadNativeHeap();
        return (GC.GetTotalMemory(forceFullCollection: true) + (double)native.UsedInArenas + native.Mapped) / (1 << 20);
    }

    [DllImport("libc", EntryPoint = "mallinfo2")]
    private static extern NativeUse ReadNativeHeap();

    /// <summary>The GNU C library's "mallinfo2", in its order.</summary>
    [StructLayout(LayoutKind.Sequential)]
    private readonly struct NativeUse
    {
        private readonly nuint _arena, _freeChunks, _fastChunks, _mappedRegions;
        public readonly nuint Mapped;
        private readonly nuint _unused, _freeFastBytes;
        public readonly nuint UsedInArenas;
        private readonly nuint _freeBytes, _releasable;
    }
}
