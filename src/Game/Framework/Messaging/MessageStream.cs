namespace Quillfen.Messaging;

/// <summary>The subscribers of one message type, in the order in which they came.</summary>
sealed class MessageStream<T> : Observable<T>
{
    public static readonly MessageStream<T> Shared = new();

    // Replaced, never changed: a delivery under way goes on over the subscribers of its beginning.
    Observer<T>[] subscribers = [];

    public void Deliver(T message)
    {
        foreach (var subscriber in subscribers) subscriber.OnNext(message);
    }

    protected override IDisposable SubscribeCore(Observer<T> observer)
    {
        subscribers = [.. subscribers, observer];
        return Disposable.Create(() => subscribers = subscribers.Where(other => other != observer).ToArray());
    }
}
