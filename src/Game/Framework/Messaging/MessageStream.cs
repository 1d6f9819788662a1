namespace Quillfen.Messaging;

/// <summary>The subscribers of one message type, in the order in which they came.</summary>
internal sealed class MessageStream<T> : Observable<T>
{
    public static readonly MessageStream<T> Shared = new();

    // Replaced, never changed: a delivery under way goes on over the subscribers of its beginning.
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
