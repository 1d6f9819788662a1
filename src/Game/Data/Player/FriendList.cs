/*
 * Two lists of support users filled from JSON; both start empty, so a missing key leaves an empty
 * list.
 */
using Quillfen.Game.Support;

namespace Quillfen.Game.Data;

/// <summary>The player's friends and friend requests.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class FriendList
{
    [JsonProperty("friendList")]
    public List<SupportUserData> Friends { get; set; } = [];

    [JsonProperty("receivedList")]
    public List<SupportUserData> Received { get; set; } = [];
}
