namespace Quillfen.Engine;

/// <summary>
/// Lets only the newest of a component's overlapping loads go on, so that a recycled row never ends with an older picture.
/// <code>
/// var draw = _latest.Begin();
/// var icon = await draw.Await(ResourceLoader.Load&lt;Sprite&gt;(address, this));
/// </code>
/// An await that was overtaken is cancelled, like one whose component is gone. Where the caller must go on all
/// the same, await the load itself and ask <see cref="Turn.IsLatest"/>.
/// </summary>
public sealed class LatestLoad
{
    private int _newest;

    /// <summary>The turn that is running, for a further step of the same drawing.</summary>
    public Turn Current => new(this, _newest);

    /// <summary>Overtakes all earlier loads.</summary>
    public Turn Begin() => new(this, ++_newest);

    /// <summary>Overtakes all loads without starting one: the component shows something else now.</summary>
    public void Cancel() => _newest++;

    /// <summary>One drawing, which may wait for several loads.</summary>
    public readonly struct Turn(LatestLoad loads, int number)
    {
        public bool IsLatest => loads._newest == number;

        public async Task<T> Await<T>(Task<T> load)
        {
            await Await((Task)load);
            return await load;
        }

        public async Task Await(Task load)
        {
            await load;
            if (!IsLatest)
            {
                throw new OperationCanceledException("A newer load has overtaken this one");
            }
        }
    }
}
