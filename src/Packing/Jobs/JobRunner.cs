using System.Collections.Concurrent;
using System.Text.Json;

namespace Quillfen.Packing.Jobs;

/// <summary>Runs the jobs whose sources have changed, on all cores, and keeps what the others made.</summary>
public sealed class JobRunner(string folder)
{
    public const string Record = "made.json";

    /// <summary>How many jobs had to run.</summary>
    public int Ran { get; private set; }

    public IReadOnlyList<Made> Run(IReadOnlyList<Job> jobs)
    {
        Directory.CreateDirectory(folder);
        var made = new Made[jobs.Count];
        int ran = 0;
        var dearestFirst = Enumerable.Range(0, jobs.Count).OrderByDescending(i => jobs[i].Cost).ToList();
        var one = Partitioner.Create(dearestFirst, EnumerablePartitionerOptions.NoBuffering);
        Parallel.ForEach(one, i =>
        {
            string digest = jobs[i].Digest();
            if (Kept(jobs[i], digest) is not { } kept)
            {
                kept = Make(jobs[i], digest);
                Interlocked.Increment(ref ran);
            }
            made[i] = kept;
        });
        Ran = ran;
        Forget(jobs);
        return made;
    }

    string FolderOf(Job job) => Path.Combine(folder, job.Name);

    Made? Kept(Job job, string digest)
    {
        string file = Path.Combine(FolderOf(job), Record);
        if (!File.Exists(file)) return null;
        var made = JsonSerializer.Deserialize<Made>(File.ReadAllText(file));
        return made?.Digest == digest ? made with { Folder = FolderOf(job) } : null;
    }

    Made Make(Job job, string digest)
    {
        string to = FolderOf(job);
        if (Directory.Exists(to)) Directory.Delete(to, true);
        Directory.CreateDirectory(to);
        var bench = new Workbench(to);
        try
        {
            job.Make(bench);
        }
        catch (Exception e) when (e is not InvalidDataException)
        {
            throw new InvalidOperationException($"{job.Name}: {e.Message}", e);
        }
        var made = new Made(job.Name, job.Bundle, to, digest, bench.Assets);
        File.WriteAllText(Path.Combine(to, Record), JsonSerializer.Serialize(made));
        return made;
    }

    void Forget(IReadOnlyList<Job> jobs)
    {
        var known = jobs.Select(j => j.Name).ToHashSet();
        foreach (string old in Directory.GetDirectories(folder))
            if (!known.Contains(Path.GetFileName(old))) Directory.Delete(old, true);
    }
}
