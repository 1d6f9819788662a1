/*
 * Claims message rewards through RewardRequests, which posts the ids and converts the returned
 * list.
 */
namespace Quillfen.Game.Data;

/// <summary>Receives the presents of messages.</summary>
public static class MessageAPIConnector
{
    public static Task<List<Reward>> GetMessageReward(int messageId) =>
        RewardRequests.Claim("/api/message/receive/", new() { ["messageId"] = messageId });

    /// <summary>
    /// The ids are gathered at the call, so only messages UserMessage lists at that moment are
    /// requested.
    /// </summary>
    public static Task<List<Reward>> GetAllMessageRewards() => RewardRequests.Claim("/api/message/receive/all", new()
    {
        ["messageIds"] = new JArray(UserMessage.GetNotReceivedMessages().Select(message => message.MessageId)),
    });
}
