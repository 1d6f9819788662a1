using Quillfen.Messaging.Request;
using Quillfen.Messaging.Response;

namespace Quillfen.Messaging;

/// <summary>
/// The app-wide message bus. A message reaches the subscribers of exactly the type it is published as, at once and in
/// the order in which they subscribed.
/// </summary>
public static class Messenger
{
    /// <summary>Subclasses of <see cref="WindowMessage"/> go out as that, which is all that a window stack listens to.</summary>
    public static void Publish<T>(T message)
    {
        if (message is WindowMessage window)
        {
            Deliver(window);
        }
        else
        {
            Deliver(message);
        }
    }

    public static Observable<T> Receive<T>() => MessageStream<T>.Shared;

    /// <summary>Emits after all other subscribers have heard the message, for a receiver that may destroy some of them.</summary>
    public static Observable<T> ReceiveLast<T>() => MessageStream<T>.Last;

    /// <summary>The subscription ends when the owner is destroyed; without an owner the caller must dispose it.</summary>
    public static IDisposable Subscribe<T>(Action<T> handler, SceneObject? owner = null)
    {
        var subscription = Receive<T>().Subscribe(handler);
        owner?.GetOrAdd<SubscriptionOwner>().Own(subscription);
        return subscription;
    }

    /// <summary>Publishes on a worker thread, fire-and-forget.</summary>
    public static void PublishAsync<T>(T message) => _ = Workers.Run(() => Publish(message));

    /// <summary>Publishes the request and returns the first response; there is no timeout.</summary>
    public static async Task<TResponse> RequestOnceTime<TRequest, TResponse>(TRequest request)
    {
        var answer = Receive<TResponse>().FirstAsync();
        Publish(request);
        return await answer;
    }

    /// <summary>Publishes the request and returns the response that is addressed to its requester.</summary>
    public static async Task<InstanceResponse> InstanceRequest(InstanceRequest request)
    {
        var answer = Receive<InstanceResponse>().FirstAsync(response => response.IsRequest(request.Requester));
        Publish(request);
        return await answer;
    }

    private static void Deliver<T>(T message)
    {
        MessageStream<T>.Shared.Deliver(message);
        MessageStream<T>.Last.Deliver(message);
    }

    private sealed class SubscriptionOwner : Component;
}
