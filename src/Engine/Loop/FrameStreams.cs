using R3;

namespace Quillfen.Engine;

/// <summary>Runs the observable streams that work once a frame.</summary>
internal sealed class FrameStreams(FrameTime time) : FrameProvider
{
    private readonly List<IFrameRunnerWorkItem> _items = [];

    public override long GetFrameCount() => time.FrameCount;

    public override void Register(IFrameRunnerWorkItem callback) => _items.Add(callback);

    public void Run()
    {
        var count = _items.Count;
        var kept = 0;
        for (var i = 0; i < _items.Count; i++)
        {
            var item = _items[i];
            if (i >= count || Move(item))
            {
                _items[kept++] = item;
            }
        }

        _items.RemoveRange(kept, _items.Count - kept);
    }

    private bool Move(IFrameRunnerWorkItem item)
    {
        try
        {
            return item.MoveNext(time.FrameCount);
        }
        catch (Exception failure)
        {
            Log.Error(failure, "A per-frame stream failed");
            return false;
        }
    }
}
