using Xunit;

namespace Quillfen.Tests.Framework;

public class ConnectingWindowMessageTests
{
    [Theory]
    [InlineData("true true false false", "True False")]
    [InlineData("false true false", "False True False")]
    public void The_indicator_is_shown_from_the_first_request_to_the_last(string calls, string shown)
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
