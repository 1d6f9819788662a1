/*
 * Pins down the delivery rules of Messenger: order, nesting, matching by type, and the end of a
 * subscription. Handlers write to a log or a counter that is compared after Publish returns, which
 * works because delivery happens within the call.
 */
using Xunit;

namespace Quillfen.Tests.Framework;

public class MessengerTests : GameTest
{
    private record Called(string Name);

    private record LoudlyCalled(string Name) : Called(Name);

    private record Answered(string Name);

    [Fact]
    public void NestedMessagesAreHandledWholeAndInTheOrderOfSubscription()
    {
        var log = new List<string>();
        using var first = Messenger.Subscribe<Called>(message =>
        {
            log.Add("first " + message.Name);
            Messenger.Publish(new Answered(message.Name));
            log.Add("first done");
        });
        // Disposed before anything is published, so "gone" must not appear in the log.
        using (Messenger.Subscribe<Called>(_ => log.Add("gone"))) { }

        using var second = Messenger.Subscribe<Called>(message => log.Add("second " + message.Name));
        using var answer = Messenger.Subscribe<Answered>(message => log.Add("answer " + message.Name));

        // The first handler publishes Answered while it runs. That answer is delivered in full
        // before "first done", and only then does the second subscriber get its turn.
        Messenger.Publish(new Called("A"));

        Assert.Equal(["first A", "answer A", "first done", "second A"], log);
    }

    /// <summary>
    /// A subscriber to the base record must not receive the derived one.
    /// </summary>
    [Fact]
    public void OnlyTheExactTypeIsDelivered()
    {
        var received = 0;
        using var subscription = Messenger.Subscribe<Called>(_ => received++);

        Messenger.Publish(new LoudlyCalled("A"));

        Assert.Equal(0, received);
    }

    [Fact]
    public void ASubscriberThatEndsAnotherDuringDeliveryKeepsItFromBeingCalled()
    {
        var received = 0;
        // A placeholder, because the first handler captures the variable before the second
        // subscription exists.
        var late = Disposable.Empty;
        using var first = Messenger.Subscribe<Called>(_ => late.Dispose());
        late = Messenger.Subscribe<Called>(_ => received++);

        Messenger.Publish(new Called("A"));

        Assert.Equal(0, received);
    }

    [Fact]
    public void ASubscriptionEndsWithItsOwner()
    {
        var received = 0;
        var owner = new SceneObject("owner");
        Messenger.Subscribe<Called>(_ => received++, owner);

        Messenger.Publish(new Called("A"));
        owner.Destroy();
        Messenger.Publish(new Called("B"));

        Assert.Equal(1, received);
    }
}
