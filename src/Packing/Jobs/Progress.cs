using System.Diagnostics;

namespace Quillfen.Packing.Jobs;

/// <summary>Tells how far the jobs are, a line every few seconds, so that a quick run says nothing.</summary>
internal sealed class Progress(IReadOnlyList<Job> jobs, TextWriter output)
{
    private static readonly TimeSpan Interval = TimeSpan.FromSeconds(3);

    private readonly Stopwatch _silence = Stopwatch.StartNew();
    private readonly int _cost = jobs.Sum(job => job.Cost);
    private int _done, _doneCost;

    public void Finished(Job job)
    {
        lock (_silence)
        {
            _done++;
            _doneCost += job.Cost;
            if (_silence.Elapsed >= Interval)
            {
                output.WriteLine($"packing: {100 * _doneCost / _cost} %, {_done} of {jobs.Count} parts ({job.Name})");
                _silence.Restart();
            }
        }
    }
}
