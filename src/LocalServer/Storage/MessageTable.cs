namespace Quillfen.LocalServer.Storage;

/// <summary>
/// A player's messages. The client lists them in the order in which they come, so they are always sent in full: what waits
/// as it was given, and of what was received, the latest first.
/// </summary>
public sealed class MessageTable(PlayerStore store, int player) : Table<UserMessage>(store, player, "messages")
{
    public override JToken Whole => ToObject(InOrder().Select(message => Text(message.MessageId)));

    protected override JToken Changes => Whole;

    private IEnumerable<UserMessage> InOrder()
    {
        var all = All.ToLookup(message => !string.IsNullOrEmpty(message.ReceivedAt));
        return all[false].Concat(all[true].OrderByDescending(message => message.ReceiveDate).ThenByDescending(message => message.MessageId));
    }
}
