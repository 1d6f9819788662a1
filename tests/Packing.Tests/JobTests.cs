/*
 * Checks that packing repeats only the work whose inputs or code have changed, and that atlases,
 * the pack stamp and the font job hold to their own rules. xUnit builds a new instance of the
 * class for each test and disposes it afterwards, so the temporary folder is shared only by the
 * steps of one test. Run makes a new JobRunner over the same results folder at each call. What one
 * run knows of the one before must therefore outlive the runner object.
 */
using Quillfen.Packing.Bundles;
using Quillfen.Packing.Drawing;
using Quillfen.Packing.Jobs;
using SkiaSharp;
using Xunit;

namespace Quillfen.Tests;

public sealed class JobTests : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory();

    private string Source => Path.Combine(_folder.FullName, "source.txt");
    private string Results => Path.Combine(_folder.FullName, "results");

    public void Dispose() => _folder.Delete(true);

    [Fact]
    public void OnlyWhatChangedIsMadeAgain()
    {
        File.WriteAllText(Source, "one");
        // Both jobs read the source file, but only the first declares it as an input. An edit of
        // the file must therefore rerun the first and leave the second alone.
        Job changing = Copy("changing") with { Inputs = [Source] }, steady = Copy("steady");

        Assert.Equal(2, Run(changing, steady).Ran);
        Assert.Equal(0, Run(changing, steady).Ran);
        File.WriteAllText(Source, "two");
        var (ran, made) = Run(changing, steady);
        Assert.Equal(1, ran);
        Assert.Equal("two", File.ReadAllText(Path.Combine(made[0].Folder, "changing.txt")));
        // The text is still "two", which is already made for the first job, so the new Code alone
        // accounts for the one run.
        Assert.Equal(1, Run(changing, steady with { Code = "drawn otherwise" }).Ran);

        // An older state is still there.
        File.WriteAllText(Source, "one");
        // Both jobs are back at the state of the very first run, whose results must have survived
        // the runs in between.
        Assert.Equal(0, Run(changing, steady).Ran);
    }

    [Fact]
    public void AFailedJobLeavesNothingThatLooksDone()
    {
        bool broken = true;
        var job = new Job("fragile", "all", bench =>
        {
            // Adding the text before the exception makes the job fail with output already on its
            // bench.
            bench.AddText("half", "text", "half.txt", "half");
            if (broken)
            {
                throw new InvalidDataException("a slip");
            }
        });
        Assert.ThrowsAny<Exception>(() => Run(job));
        broken = false;
        Assert.Equal(1, Run(job).Ran);
    }

    [Fact]
    public void APictureShownSmallHasNothingOfItsNeighboursAtItsEdges()
    {
        var bench = new Workbench(_folder.FullName);
        foreach (var (name, color) in new[] { ("left", SKColors.Red), ("middle", SKColors.White), ("right", SKColors.Red) })
        {
            bench.AddSprite(name, Images.Draw(37, 45, c => c.Clear(color)), "atlas.png");
        }

        SKImage? atlas = null;
        var made = new Made("", "", _folder.FullName, "", bench.Assets);
        var packed = AtlasPacker.Pack("atlas.png", [.. bench.Assets.Select(asset => (made, asset))],
            (_, file) => atlas = SKImage.FromEncodedData(file));
        var middle = packed.Single(asset => asset.Address == "middle").Rect!;
        // An eighth of 37 by 45 is about 4.6 by 5.6 pixels, placed off the pixel grid at 10.3.
        // Linear sampling then reaches over the sprite's edges, and since sprite and background
        // are both white, red from a neighbour would show.
        var (from, to) = (SKRect.Create(middle[0], middle[1], 37, 45), SKRect.Create(10.3f, 10.3f, 37 / 8f, 45 / 8f));
        using var shown = SKBitmap.FromImage(Images.Draw(40, 40, c =>
        {
            c.Clear(SKColors.White);
            c.DrawImage(atlas, from, to, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Nearest));
        }));
        Assert.All(shown.Pixels, pixel => Assert.Equal(SKColors.White, pixel));
    }

    [Fact]
    public void PackedContentIsCurrentUntilASourceIsChangedOrRenamed()
    {
        var sources = new Packing.Sources(_folder.FullName);
        Directory.CreateDirectory(sources.In("texts"));
        File.WriteAllText(sources.In("texts", "a.json"), "one");
        var stamp = new PackStamp(sources);
        stamp.Remove();
        Assert.False(stamp.IsCurrent);
        stamp.Write();
        Assert.True(new PackStamp(sources).IsCurrent);

        File.WriteAllText(sources.In("texts", "a.json"), "two");
        Assert.False(new PackStamp(sources).IsCurrent);
        File.WriteAllText(sources.In("texts", "a.json"), "one");
        // The file has been written twice since the stamp, yet equal text makes it current again:
        // content counts, not the time of writing.
        Assert.True(new PackStamp(sources).IsCurrent);
        // The content stays "one" here, so only the new name can make the stamp outdated.
        File.Move(sources.In("texts", "a.json"), sources.In("texts", "b.json"));
        Assert.False(new PackStamp(sources).IsCurrent);
    }

    [Fact]
    public void WithoutTheFontNothingIsDrawn()
    {
        var sources = new Packing.Sources(_folder.FullName);
        Directory.CreateDirectory(sources.Content);
        File.WriteAllText(sources.In("theme.json"), """{"text": {"family": "No Such Font"}}""");

        // Jobs are listed before any of them runs.
        var refusal = Assert.Throws<InvalidDataException>(() => new Packing.Texts.FontJob(sources).Make());
        Assert.Contains("fonts-mplus", refusal.Message);
    }

    /// <summary>
    /// The source is read when the bench delegate runs, not when the job is built, so one Job value
    /// can give different texts in later runs.
    /// </summary>
    private Job Copy(string name) => new(name, "all", bench => bench.AddText(name, "text", name + ".txt", File.ReadAllText(Source)));

    private (int Ran, IReadOnlyList<Made> Made) Run(params Job[] jobs)
    {
        var runner = new JobRunner(Results);
        var made = runner.Run(jobs);
        return (runner.Ran, made);
    }
}
