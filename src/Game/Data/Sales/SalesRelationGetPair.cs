namespace Quillfen.Game.Sales;

/// <summary>The relation that a hero and a sidekick gained on a job.</summary>
public class SalesRelationGetPair : IReward
{
    [JsonProperty("heroCardId")]
    public int HeroCardId { get; set; }

    [JsonProperty("sidekickCardId")]
    public int SidekickCardId { get; set; }

    [JsonProperty("getRelationValue")]
    public int GetRelationValue { get; set; }

    public ResourceObjectType GetRewardType() => ResourceObjectType.RelationExp;

    public int GetRewardValue() => GetRelationValue;

    public int GetObjectId() => 0;
}
