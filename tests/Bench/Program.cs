using System.Diagnostics;
using Quillfen.Bench;

// What can be measured, by name. Without a name everything is but the balance, which has no limit to be held to.
const string Balance = "balance", Career = "career", Roguelike = "roguelike";
Dictionary<string, Action<TextWriter>> benches = new()
{
    ["start"] = StartBench.Run,
    ["battles"] = BattleBench.Run,
    ["data"] = DataBench.Run,
    ["list"] = ListBench.Run,
    ["sort"] = SortBench.Run,
    ["frame"] = FrameBench.Run,
    ["frames"] = BattleFrameBench.Run,
    ["scenes"] = SceneBench.Run,
    ["memory"] = MemoryBench.Run,
    [Balance] = BalanceTable.Run,
    [Career] = CareerTable.Run,
    [Roguelike] = RoguelikeTable.Run,
};

if (args.FirstOrDefault(name => !benches.ContainsKey(name)) is { } unknown)
{
    Console.Error.WriteLine($"'{unknown}' can't be measured. These can: {string.Join(", ", benches.Keys)}.");
    return 2;
}

return args is [var only] ? Run(only) : (args.Length > 0 ? args : benches.Keys.Except([Balance, Career, Roguelike])).Max(RunApart);

int Run(string name)
{
    var storage = Directory.CreateTempSubdirectory("starvale-bench-");
    Device.DataFolder = storage.FullName;
    try
    {
        benches[name](Console.Out);
        return 0;
    }
    finally
    {
        storage.Delete(recursive: true);
    }
}

// Master tables and records are static, and some benches load made-up ones: each bench gets a process of its own.
static int RunApart(string name)
{
    using var process = Process.Start(Environment.ProcessPath!, [name]);
    process.WaitForExit();
    return process.ExitCode;
}
