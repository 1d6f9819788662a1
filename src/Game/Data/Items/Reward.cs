namespace Quillfen.Game.Data;

/// <summary>Anything listed as a reward.</summary>
public interface IReward
{
    ResourceObjectType GetRewardType();

    int GetRewardValue();

    int GetObjectId();
}

public class Reward : ResourceObject, IReward
{
    public Reward()
    {
    }

    public Reward(ResourceObjectType type, int objectId, int value, float bonus = 100, int fixAddValue = 0)
    {
        Type = type;
        ObjectId = objectId;
        Value = value;
        Bonus = bonus;
        FixAddValue = fixAddValue;
    }

    [JsonProperty("rewardType")]
    public override ResourceObjectType Type { get; set; }

    /// <summary>The multiplier of the value, in percent.</summary>
    [JsonProperty("bonus")]
    public float Bonus { get; set; } = 100;

    /// <summary>Added after the percentage.</summary>
    [JsonProperty("fixAddValue")]
    public int FixAddValue { get; set; }

    /// <summary>Whether the reward is an extra drop from a bonus.</summary>
    [JsonProperty("isAddDrop")]
    public bool IsAddDrop { get; set; }

    /// <summary>Whether the quest detail hides the reward until the quest is cleared.</summary>
    [JsonProperty("isHidden")]
    public bool IsHidden { get; set; }

    /// <summary>In decimals: as floating point numbers, 210 % of 60 are cut off to 125 and 33.3 % of 1000 to 332.</summary>
    public int GetBonusIncludeValue() => (int)(((decimal)Bonus * Value / 100) + FixAddValue);

    public ResourceObjectType GetRewardType() => Type;

    public int GetRewardValue() => GetBonusIncludeValue();

    public int GetObjectId() => ObjectId;
}
