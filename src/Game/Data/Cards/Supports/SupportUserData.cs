using Quillfen.Game.Character;

namespace Quillfen.Game.Support;

/// <summary>Another player, or an NPC that the quest provides, with their support heroes.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class SupportUserData
{
    [JsonProperty("playerId")] public int PlayerId { get; set; }
    [JsonProperty("playerName")] public string PlayerName { get; set; } = "";
    [JsonProperty("playerRank")] public int PlayerRank { get; set; }
    [JsonProperty("lastLoginAt")] public string LastLogin { get; set; } = "";
    [JsonProperty("friendPoint")] public int FriendPoint { get; set; }
    [JsonProperty("supportType")] public CardOwnerType Owner { get; set; } = CardOwnerType.Support;

    /// <summary>By position in the support group.</summary>
    [JsonProperty("supportHeroCards")] public Dictionary<int, SupportHeroCard?>? HeroCards { get; set; }

    /// <summary>The hero lent for an element; None asks for the slot that takes any hero.</summary>
    public SupportHeroCard? GetHeroCard(Element element) => HeroCards?.GetValueOrDefault(element.ConvertElementToPositionId());
}
