using System.Collections.Concurrent;
using Newtonsoft.Json;

namespace Quillfen.Packing.Jobs;

/// <summary>
/// Runs the jobs whose sources have changed, on all cores, and keeps what the others made. Every result lies in a
/// folder named by its digest, so several checkouts may share them, and going back to an older state costs nothing.
/// </summary>
internal sealed class JobRunner(string folder)
{
    public const string Record = "made.json";

    private static readonly TimeSpan Kept = TimeSpan.FromDays(3);

    private int _ran;

    /// <summary>How many jobs had to run.</summary>
    public int Ran => _ran;

    /// <exception cref="InvalidDataException">What keeps jobs from being done, a line each.</exception>
    public IReadOnlyList<Made> Run(IReadOnlyList<Job> jobs)
    {
        Directory.CreateDirectory(folder);
        var made = new Made[jobs.Count];
        var dearestFirst = Enumerable.Range(0, jobs.Count).OrderByDescending(i => jobs[i].Cost).ToList();
        var one = Partitioner.Create(dearestFirst, EnumerablePartitionerOptions.NoBuffering);
        var progress = new Progress(jobs, Console.Error);
        try
        {
            Parallel.ForEach(one, new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount }, i =>
            {
                made[i] = Find(jobs[i]);
                progress.Finished(jobs[i]);
            });
        }
        catch (AggregateException failures) when (failures.Flatten().InnerExceptions is var all && all.All(one => one is InvalidDataException))
        {
            throw new InvalidDataException(string.Join('\n', all.Select(slip => slip.Message).Distinct()), failures);
        }

        DeleteOld();
        return made;
    }

    private Made Find(Job job)
    {
        string digest = job.Digest(), result = Path.Combine(folder, $"{job.Name}.{digest[..12]}");
        string record = Path.Combine(result, Record);
        if (File.Exists(record))
        {
            Directory.SetLastWriteTimeUtc(result, DateTime.UtcNow);
        }
        else
        {
            Make(job, digest, result);
        }

        return JsonConvert.DeserializeObject<Made>(File.ReadAllText(record))! with { Folder = result };
    }

    private void Make(Job job, string digest, string result)
    {
        string unfinished = $"{result}.{Guid.NewGuid():N}";
        Directory.CreateDirectory(unfinished);
        var bench = new Workbench(unfinished);
        try
        {
            job.Make(bench);
        }
        catch (Exception slip) when (slip is not (InvalidDataException or AggregateException))
        {
            throw new InvalidOperationException($"{job.Name}: {slip.Message}", slip);
        }

        var made = new Made(job.Name, job.Bundle, "", digest, bench.Assets);
        File.WriteAllText(Path.Combine(unfinished, Record), JsonConvert.SerializeObject(made));
        Interlocked.Increment(ref _ran);
        try
        {
            Directory.Move(unfinished, result);
        }
        catch (IOException) when (Directory.Exists(result))
        {
            // Another run was faster.
            Directory.Delete(unfinished, true);
        }
    }

    private void DeleteOld()
    {
        foreach (var old in new DirectoryInfo(folder).GetDirectories())
        {
            if (DateTime.UtcNow - old.LastWriteTimeUtc > Kept)
            {
                old.Delete(true);
            }
        }
    }
}
