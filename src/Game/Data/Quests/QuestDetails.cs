using Quillfen.Game.Character;

namespace Quillfen.Game.Data;

/// <summary>An item that the player may use up for a stronger team in a quest.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class QuestBoostItem
{
    [JsonProperty("itemId")] public int ItemId { get; set; }

    /// <summary>The most of the item that one run may use.</summary>
    [JsonProperty("limitValue")] public int LimitValue { get; set; }

    public ItemMaster? Item => ItemMaster.Find(ItemId);
}

/// <summary>An enemy as the details of a quest show it. Equal enemies are shown once.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed record QuestInfoEnemy : IIconable
{
    public QuestInfoEnemy()
    {
    }

    public QuestInfoEnemy(string resourceName, int elementId, int speed) =>
        (ResourceName, ElementId, Spd) = (resourceName, elementId, speed);

    [JsonProperty("battleInfoIcon")] public string ResourceName { get; init; } = "";
    [JsonProperty("battleInfoElement")] public int ElementId { get; init; }
    [JsonProperty("battleInfoSpd")] public int Spd { get; init; }

    public string GetIconFilename() => ResourceName;

    public Element GetElement() => (Element)ElementId;

    public int GetSpd() => Spd;
}

public enum DropType
{
    None = 0,
    Item = 1,
    Card = 2,
}

[JsonObject(MemberSerialization.OptIn)]
public sealed class QuestDrop
{
    [JsonProperty("eventId")] public int EventId { get; set; }
    [JsonProperty("phaseNum")] public int PhaseNo { get; set; }
    [JsonProperty("dropObjectId")] public int DropObjectId { get; set; }
    [JsonProperty("dropType")] public DropType DropType { get; set; }
    [JsonProperty("dropValue")] public int DropValue { get; set; }
    [JsonProperty("dropProb")] public float DropProb { get; set; }
}

/// <summary>How often a quest or a chapter may be played.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class ExecuteLimitInformation
{
    public const int NoLimit = -1;

    [JsonProperty("executeLimit")] public int ExecuteLimit { get; set; } = NoLimit;

    /// <summary>The remaining runs: never below 0, or -1 without a limit.</summary>
    public static int GetRest(ExecuteLimitInformation? limit, int executed) =>
        limit is null or { ExecuteLimit: NoLimit } ? NoLimit : Math.Max(0, limit.ExecuteLimit - executed);
}
