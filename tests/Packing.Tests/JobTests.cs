using Quillfen.Packing.Jobs;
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
        Job changing = Copy("changing") with { Inputs = [Source] }, steady = Copy("steady");

        Assert.Equal(2, Run(changing, steady).Ran);
        Assert.Equal(0, Run(changing, steady).Ran);
        File.WriteAllText(Source, "two");
        var (ran, made) = Run(changing, steady);
        Assert.Equal(1, ran);
        Assert.Equal("two", File.ReadAllText(Path.Combine(made[0].Folder, "changing.txt")));
        Assert.Equal(1, Run(changing, steady with { Code = "drawn otherwise" }).Ran);

        // An older state is still there.
        File.WriteAllText(Source, "one");
        Assert.Equal(0, Run(changing, steady).Ran);
    }

    [Fact]
    public void AFailedJobLeavesNothingThatLooksDone()
    {
        bool broken = true;
        var job = new Job("fragile", "all", bench =>
        {
            bench.Text("half", "text", "half.txt", "half");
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
        Assert.True(new PackStamp(sources).IsCurrent);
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

    private Job Copy(string name) => new(name, "all", bench => bench.Text(name, "text", name + ".txt", File.ReadAllText(Source)));

    private (int Ran, IReadOnlyList<Made> Made) Run(params Job[] jobs)
    {
        var runner = new JobRunner(Results);
        var made = runner.Run(jobs);
        return (runner.Ran, made);
    }
}
