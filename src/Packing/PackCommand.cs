/*
 * Packs the content when the stamp no longer matches the sources. Run takes the lock and checks
 * the stamp, then Pack calls PackAll, which builds the data, runs the jobs and hands their results
 * to Delivery. If that fails unexpectedly, Pack runs the content check to look for a cause in the
 * content.
 */
using System.Diagnostics;
using Quillfen.Packing.Bundles;
using Quillfen.Packing.Characters;
using Quillfen.Packing.Checks;
using Quillfen.Packing.Jobs;
using Quillfen.Packing.Opening;
using Quillfen.Packing.Places;
using Quillfen.Packing.Sounds;
using Quillfen.Packing.Tables;
using Quillfen.Packing.Texts;
using Quillfen.Packing.Things;

namespace Quillfen.Packing;

/// <summary>Makes everything that the server delivers and that ships with the program.</summary>
public static class PackCommand
{
    /// <summary>
    /// The makers share one CodeDigest, which remembers the folders it has hashed.
    /// </summary>
    public static IReadOnlyList<Job> Jobs(Sources sources, GameData data)
    {
        var code = new CodeDigest(sources);
        return
        [
            .. new CharacterJobs(sources, code).All(), .. new PlaceJobs(sources, code).All(),
            .. new BannerJobs(sources, code).All(), .. new ThingJobs(sources, code).All(),
            .. new SoundJobs(sources, code).All(), .. new OpeningJobs(sources, code).All(),
            .. new TextJobs(sources, data).All(), new FontJob(sources).Make(),
        ];
    }

    public static void Run(Sources sources)
    {
        var stamp = new PackStamp(sources);
        // Taken before the stamp is read, so a process that had to wait can find the work done and
        // skip it.
        using var turn = stamp.Lock();
        if (!stamp.IsCurrent)
        {
            stamp.Remove();
            Pack(sources);
            stamp.Write();
        }
    }

    /// <summary>Everything that is broken in the content, a line each.</summary>
    public static IReadOnlyList<string> Check(Sources sources) =>
        ContentCheck.Run(sources, new JobRunner(Path.Combine(sources.Made, "packing")).Run);

    private static void Pack(Sources sources)
    {
        try
        {
            PackAll(sources);
        }
        catch (Exception failure) when (failure is not InvalidDataException)
        {
            // A slip in the content can make anything fail that works with it.
            var slips = Check(sources);
            // With no slip found the content is not to blame, and the first exception goes on with
            // its stack trace.
            if (slips.Count == 0)
            {
                throw;
            }

            throw new InvalidDataException(string.Join('\n', slips), failure);
        }
    }

    private static void PackAll(Sources sources)
    {
        var watch = Stopwatch.StartNew();
        var data = GameData.Build(sources);
        ContentCheck.CheckRules(sources, data);
        // Slips stop the run before any job starts; lesser problems are only counted at the end.
        if (data.Problems.HasSlips)
        {
            throw new InvalidDataException(string.Join('\n', data.Problems.Lines));
        }

        // Check uses the same folder, so each finds results the other has cached.
        var runner = new JobRunner(Path.Combine(sources.Made, "packing"));
        // Results come back in the order of the jobs, whichever finishes first.
        var made = runner.Run(Jobs(sources, data));
        data.Positions.AddAll(made);
        var delivery = new Delivery(sources);
        delivery.WriteAddresses(made);
        delivery.WriteBundles(made);
        delivery.WriteTables(data.Tables);
        delivery.WriteTexts(data.Texts);
        delivery.WriteServerData(data.Server);
        delivery.WritePages(made);
        delivery.WriteVersions();
        delivery.Publish();
        Console.WriteLine($"packed: {runner.Ran} of {made.Count} parts anew, {watch.Elapsed.TotalSeconds:0.0} s");
        if (data.Problems.Lines is { Count: > 0 } problems)
        {
            Console.WriteLine($"{problems.Count} problems in the data; \"check\" names them, the first: {problems[0]}");
        }
    }
}
