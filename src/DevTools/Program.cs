/*
 * Plays a series of battles of one quest, has the run scored with the help of a chat service, and
 * prints the paths it yields. Exit code 2 stands for bad arguments, 1 for a file that can't be
 * read or written.
 */
using System.Globalization;
using Quillfen.DevTools;
using Quillfen.Packing;
using Quillfen.Packing.Tables;

if (args.Contains("--help"))
{
    Console.WriteLine(ScoreOptions.Usage);
    return 0;
}

Log.ToConsole = false;
Log.Written += line =>
{
    if (line.Level == LogLevel.Error)
    {
        Console.Error.WriteLine(line);
    }
};

try
{
    var options = ScoreOptions.Parse(args);
    using var chat = ChatUploader.FromEnvironment();
    var sample = new SampleBattles(GameData.Build(Sources.Find()));
    // Thrown as a FormatException, so that an unknown quest ends like a mistyped option, with the
    // hint at the help.
    if (!sample.HasBattle(options.QuestId))
    {
        throw new FormatException($"There is no quest {options.QuestId} with a battle.");
    }

    var date = DateTime.Now.ToString("yyyyMMddHHmmss", CultureInfo.InvariantCulture);
    var series = new BattleSeries(sample, options.QuestId, options.Condition, options.Seed);
    foreach (var path in await new ScoreRun(series, date, chat).Run())
    {
        Console.WriteLine(path);
    }

    return 0;
}
catch (FormatException failure)
{
    Console.Error.WriteLine($"{failure.Message} See ./score --help.");
    return 2;
}
catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(failure.Message);
    return 1;
}
