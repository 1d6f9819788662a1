using System.Diagnostics;
using Quillfen.Packing.Bundles;
using Quillfen.Packing.Characters;
using Quillfen.Packing.Jobs;
using Quillfen.Packing.Places;
using Quillfen.Packing.Sounds;
using Quillfen.Packing.Texts;
using Quillfen.Packing.Things;

namespace Quillfen.Packing;

/// <summary>Makes everything that the server delivers and that ships with the program.</summary>
public static class PackCommand
{
    public static IReadOnlyList<Job> Jobs(Sources sources)
    {
        var code = new CodeDigest(sources);
        return
        [
            .. new CharacterJobs(sources, code).All(), .. new PlaceJobs(sources, code).All(),
            .. new BannerJobs(sources, code).All(), .. new ThingJobs(sources, code).All(),
            .. new SoundJobs(sources, code).All(), .. new TextJobs(sources).All(),
        ];
    }

    public static void Run(Sources sources)
    {
        var watch = Stopwatch.StartNew();
        var runner = new JobRunner(Path.Combine(sources.Made, "packing"));
        var made = runner.Run(Jobs(sources));
        var delivery = new Delivery(sources);
        delivery.WriteAddresses(made);
        delivery.WriteBundles(made);
        delivery.WriteTables(Tables.Read(sources));
        delivery.WriteTexts(TextCatalog.Merge(sources));
        delivery.WriteVersions();
        Console.WriteLine($"packed: {runner.Ran} of {made.Count} parts anew, {watch.Elapsed.TotalSeconds:0.0} s");
    }
}
