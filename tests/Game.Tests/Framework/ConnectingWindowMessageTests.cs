/*
 * Compares a series of SetActive calls with the messages that a subscriber receives.
 */
using Xunit;

namespace Quillfen.Tests.Framework;

public class ConnectingWindowMessageTests : GameTest
{
    /// <summary>
    /// Of two overlapping requests only the first start and the last end are told. An end without a
    /// start is told too, but leaves no debt: the next start shows at once.
    /// </summary>
    [Theory]
    [InlineData("true true false false", "True False")]
    [InlineData("false true false", "False True False")]
    public void TheIndicatorIsShownFromTheFirstRequestToTheLast(string calls, string shown)
    {
        var received = new List<bool>();
        using var subscription = Messenger.Subscribe<ConnectingWindowMessage>(message => received.Add(message.IsActive));

        foreach (var call in calls.Split(' '))
        {
            ConnectingWindowMessage.SetActive(bool.Parse(call));
        }

        Assert.Equal(shown, string.Join(" ", received));
    }
}
