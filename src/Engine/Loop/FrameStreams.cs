/*
 * Keeps the registered stream items and moves each one on when Run is called, once per host step.
 */
using R3;

namespace Quillfen.Engine;

/// <summary>The frame provider for observable streams that run once a frame.</summary>
internal sealed class FrameStreams(FrameTime time) : FrameProvider
{
    private readonly List<IFrameRunnerWorkItem> _items = [];

    public override long GetFrameCount() => time.FrameCount;

    public override void Register(IFrameRunnerWorkItem callback) => _items.Add(callback);

    public void Run() => UpdateList.Run(_items, this, static (item, streams) => streams.Move(item));

    private bool Move(IFrameRunnerWorkItem item)
    {
        try
        {
            return item.MoveNext(time.FrameCount);
        }
        catch (Exception failure)
        {
            Log.Error(failure, "A per-frame stream failed");
            // False ends the item, as when a stream finishes, so a failure is logged once and the
            // other streams go on.
            return false;
        }
    }
}
