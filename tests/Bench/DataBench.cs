/*
 * Times the loading of generated master tables against the JSON library alone, then the reading of
 * a parameter modifier. Run writes the tables first, because the three timed passes work on them:
 * bare tokens, parsed trees and the game's own loader. Measure gives each pass the same rounds, so
 * that their medians can be compared.
 */
using System.Diagnostics;
using Quillfen.Game.Data.Parameter;

namespace Quillfen.Bench;

/// <summary>Loads master tables of a real game's size, and reads a filled parameter modifier.</summary>
public static class DataBench
{
    private const int Rounds = 5;
    private const int Reads = 1_000_000;

    public static void Run(TextWriter output)
    {
        Log.ToConsole = false;
        var bytes = MasterTables.Write();
        var tokens = Measure(() => ReadAll(ReadTokens));
        var plain = Measure(() => ReadAll(json => JToken.Parse(json)));
        var load = Measure(MasterDataLoader.LoadAll);
        output.WriteLine(FormattableString.Invariant(
            $"36 master tables, {bytes / 1e6:0.0} MB: loaded in {load:0} ms; the JSON library alone takes {plain:0} ms"));
        output.WriteLine(FormattableString.Invariant($"  ratio {load / plain:0.00} (at most 1.50); {tokens:0} ms for the tokens without keeping anything"));
        ReadModifier(output);
    }

    /// <summary>
    /// One task per table, so a pass is timed until the last of the parallel tasks is done.
    /// </summary>
    private static Task ReadAll(Action<string> read) => Task.WhenAll(MasterDataLoader.MASTER_DATA_LIST.Select(name =>
        Task.Run(() => read(FileOperator.Load(MasterDataLoader.MASTER_DATA_PATH_PREFIX + name)!))));

    private static void ReadTokens(string json)
    {
        using var reader = new JsonTextReader(new StringReader(json));
        // The empty body is the point: the tokens are read and dropped, which gives the cost
        // without building objects.
        while (reader.Read()) { }
    }

    /// <summary>The median in milliseconds, after a first round that nobody counts.</summary>
    private static double Measure(Func<Task> work)
    {
        var times = new List<double>();
        for (var round = 0; round <= Rounds; round++)
        {
            // Clears the garbage of the previous round, which could otherwise be collected within
            // this round's time.
            GC.Collect();
            var start = Stopwatch.GetTimestamp();
            work().GetAwaiter().GetResult();
            if (round > 0)
            {
                times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            }
        }

        // Five times are kept, so index 2 is the middle one; an even Rounds would give the upper
        // of two.
        return times.Order().ElementAt(Rounds / 2);
    }

    private static void ReadModifier(TextWriter output)
    {
        var modifier = new ParameterModifier();
        for (var i = 0; i < 10; i++)
        {
            // Runs through the four pairs of the enum values 0 and 1: i = 0 to 3 gives (0,0),
            // (1,0), (0,1), (1,1), and 4 starts over.
            var node = new ParameterModifyNode((EffectParameterType)(i % 2), (EffectValueType)(i / 2 % 2), 100 + i);
            modifier.AddModifyNode(node, ParameterGroup.Attack);
        }

        // The runtime optimises a method only after it has run for a while.
        for (var warming = Stopwatch.StartNew(); warming.ElapsedMilliseconds < 1000;)
        {
            modifier.GetModifiedAttack(1000);
        }

        // Counts this thread only, and encloses the timed loop so that reading the counter stays
        // out of the time.
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < Reads; i++)
        {
            modifier.GetModifiedAttack(i);
        }

        var time = Stopwatch.GetElapsedTime(start);
        allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
        output.WriteLine(FormattableString.Invariant(
            $"modifier with 10 nodes: {time.TotalNanoseconds / Reads:0} ns a read, {allocated} bytes allocated in {Reads} reads"));
    }
}
