using Quillfen.Bench;

// What can be measured, by name. Without a name everything is but the balance, which has no limit to be held to.
const string Balance = "balance";
Dictionary<string, Action<TextWriter>> benches = new()
{
    ["start"] = StartBench.Run,
    ["battles"] = BattleBench.Run,
    ["data"] = DataBench.Run,
    ["list"] = ListBench.Run,
    ["sort"] = SortBench.Run,
    ["frame"] = FrameBench.Run,
    ["frames"] = BattleFrameBench.Run,
    [Balance] = BalanceTable.Run,
};

var storage = Directory.CreateTempSubdirectory("starvale-bench-");
Device.DataFolder = storage.FullName;
try
{
    foreach (var name in args.Length > 0 ? args : [.. benches.Keys.Except([Balance])])
    {
        benches[name](Console.Out);
    }
}
finally
{
    storage.Delete(recursive: true);
}
