namespace Quillfen.Messaging;

/// <summary>The subscribers of one message type, in subscription order.</summary>
internal sealed class MessageStream<T> : Observable<T>
{
    public static readonly MessageStream<T> Shared = new();

    /// <summary>Delivered to after the shared stream.</summary>
    public static readonly MessageStream<T> Last = new();

    // Copy-on-write: a publish in progress keeps iterating over the subscribers that it started with.
    private Observer<T>[] _subscribers = [];

    public void Deliver(T message)
    {
        foreach (var subscriber in _subscribers)
        {
            subscriber.OnNext(message);
        }
    }

    protected override IDisposable SubscribeCore(Observer<T> observer)
    {
        _subscribers = [.. _subscribers, observer];
        return Disposable.Create(() => _subscribers = _subscribers.Where(other => other != observer).ToArray());
    }
}
