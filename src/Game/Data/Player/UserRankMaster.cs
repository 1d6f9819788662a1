namespace Quillfen.Game.Data;

/// <summary>A rank of the player: the experience it begins with and the stamina it brings.</summary>
public sealed class UserRankMaster : MasterData<int, UserRankMaster>
{
    static UserRankMaster() => MasterDataFileName = "UserRankMaster";

    [JsonProperty("userRank")] public int UserRank { get; set; }

    /// <summary>Experience from the start of this rank to the next one.</summary>
    [JsonProperty("nextExp")] public int NextExp { get; set; }

    /// <summary>Total experience at which this rank begins.</summary>
    [JsonProperty("totalExp")] public int TotalExp { get; set; }

    [JsonProperty("maxStamina")] public int MaxStamina { get; set; }

    public override int GetKey() => UserRank;
}
