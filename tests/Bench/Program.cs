using Quillfen.Bench;

// What can be measured, by name. Without a name everything is.
Dictionary<string, Action<TextWriter>> benches = new()
{
    ["start"] = StartBench.Run,
    ["battles"] = BattleBench.Run,
    ["data"] = DataBench.Run,
    ["list"] = ListBench.Run,
    ["frame"] = FrameBench.Run,
};

var storage = Directory.CreateTempSubdirectory("starvale-bench-");
Device.DataFolder = storage.FullName;
try
{
    foreach (var name in args.Length > 0 ? args : [.. benches.Keys])
    {
        benches[name](Console.Out);
    }
}
finally
{
    storage.Delete(recursive: true);
}
